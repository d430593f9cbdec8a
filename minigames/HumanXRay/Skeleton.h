#pragma once

#include "engine/graphics/Material.h"
#include "engine/graphics/Mesh.h"
#include "engine/objects/Component.h"

#include <vector>

namespace Tarmora::HumanXRay
{

// Gives the figure below this object its bones: a second mesh that follows the figure's own joints.
class Skeleton final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<Skeleton>& fields);

private:
    void OnCreated() override;

    std::shared_ptr<Engine::Mesh> _mesh;
    std::vector<std::shared_ptr<Engine::Material>> _materials;
};

} // namespace Tarmora::HumanXRay
