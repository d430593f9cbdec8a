#pragma once

#include "engine/objects/Component.h"

namespace Tarmora::LayingPath3D
{

// What is seen of a tile, whose child it is. While the tile hangs, this is shrunk and swings from side to
// side, so that the empty places in the water show between the tiles. It takes the tile's own shape as that falls.
class Hover final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<Hover>& fields);

private:
    void OnLateUpdate() override;

    float _scale = 1;
    // How far it swings to each side, and by how many degrees it leans there.
    float _swing = 0, _lean = 0;
};

} // namespace Tarmora::LayingPath3D
