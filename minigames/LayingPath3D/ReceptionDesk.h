#pragma once

#include "minigames/LayingPath3D/LevelInstance.h"

namespace Tarmora::LayingPath3D
{

// A desk in the material of a route. No level sets one up.
class ReceptionDesk final : public Engine::Component
{
public:
    void Init(const ReceptionDeskData& data);

    static void Describe(Engine::Fields<ReceptionDesk>& fields);

private:
    std::vector<Engine::Ref<Engine::Renderer>> _meshList;
};

} // namespace Tarmora::LayingPath3D
