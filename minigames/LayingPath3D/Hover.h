#pragma once

#include "engine/objects/Component.h"

namespace Tarmora::LayingPath3D
{

class GameController;

// What is seen of a tile, whose child it is. While the tile hangs, this sways under its balloons and is shrunk,
// so that the empty places in the water show between the tiles. As the tile falls, this takes its shape and the
// balloons fly off. While a walking busload holds back touches, whatever still hangs is shrunk further.
class Hover final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<Hover>& fields);

private:
    void OnStarted() override;
    void OnLateUpdate() override;
    // The share goes from 0 to 1 while the tile falls.
    void LetBalloonsGo(float share, float scale);

    // A child of the tile's holder, with its origin in the middle of the hanging tile.
    Engine::Ref<Engine::SceneObject> _balloons;
    float _scale = 1;
    // How far it swings to each side, and by how many degrees it leans there.
    float _swing = 0, _lean = 0;

    Engine::Ref<GameController> _game;
    // 1 while touches are held back.
    float _rest = 0;
};

} // namespace Tarmora::LayingPath3D
