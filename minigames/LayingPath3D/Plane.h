#pragma once

#include "engine/animation/Animator.h"
#include "minigames/LayingPath3D/LevelInstance.h"

namespace Tarmora::LayingPath3D
{

// A seaplane that grows plump as its passengers come aboard.
class Plane final : public Engine::Component
{
public:
    // It keeps its own rotation in the world.
    void Init(const PlaneData& data);
    // 0 is empty, 1 full.
    void SetAnimationProgress(float value);

    // Inside the cabin.
    const Engine::SceneObject& ExitPoint() const { return *_exitPoint; }

    static void Describe(Engine::Fields<Plane>& fields);

private:
    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::SceneObject> _exitPoint;
    // The parts that take the colour of the route.
    std::vector<Engine::Ref<Engine::Renderer>> _renderers;
};

} // namespace Tarmora::LayingPath3D
