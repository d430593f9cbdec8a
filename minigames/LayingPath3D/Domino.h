#pragma once

#include "engine/graphics/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"

#include <algorithm>
#include <vector>

namespace Tarmora::LayingPath3D
{

// A tile of a walkway. A level has it lying in the water; it is raised when the level is built, and falls back once.
class Domino final : public Engine::Component
{
public:
    // Passengers walk from the bottom point to the top one.
    Engine::Ref<Engine::SceneObject> TopPosition, BottomPosition;

    // Colours it and hangs it upright at that height, on that layer. Only once: it takes its present pose for the one
    // to fall back into.
    void Init(const Engine::Color& materialColor, const Engine::Color& specularColor, float localPositionY, int layer);
    // Ends when it has landed; at once if it was let fall before.
    Engine::Task<> Fall();
    void PauseGamePlay();
    void ResumeGamePlay();
    // Stops its bobbing.
    void Complete() { _idleSequence.Kill(); }

    // True as soon as its fall has begun.
    bool IsFell() const { return _isFell; }
    bool HasLanded() const { return _isFell && !_fallSequence; }

    static void Describe(Engine::Fields<Domino>& fields);

private:
    Engine::Tween Tip();
    void Splash();
    void Bob();

    Engine::Ref<Engine::ParticleSystem> _splashFx;
    Engine::Ref<Engine::Renderer> _meshRenderer;
    Engine::Ref<Engine::Collider> _collider;

    Engine::Tween _fallSequence, _idleSequence;
    Engine::Vector3 _startLocalRotation{0}, _startLocalPosition{0};
    int _defaultLayer = 0;
    bool _isFell = false;
};

using Tiles = std::vector<Engine::Ref<Domino>>;

inline bool Contains(const Tiles& tiles, const Engine::Ref<Domino>& tile)
{
    return std::ranges::find(tiles, tile) != tiles.end();
}

} // namespace Tarmora::LayingPath3D
