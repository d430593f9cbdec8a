#pragma once

#include "engine/animation/Animator.h"
#include "minigames/SuitcasePacking/suitcase/Cloth.h"

namespace Tarmora::SuitcasePacking
{

// A strap with the spread cloth under it. It follows its lock, and snaps tight at the end.
class Wrapping final : public Engine::Component
{
public:
    void SetColor(const Engine::Color& color) { Dye(*_mesh, color); }
    // The share of its way that the lock has gone.
    void SetProgress(float value);
    void Complete();

    static void Describe(Engine::Fields<Wrapping>& fields);

private:
    void OnCreated() override { ShowMoment(0); }

    void ShowMoment(float position) { _animator->Hold(_animationName, position); }

    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::Renderer> _mesh;
    std::string _animationName;
    // The share of the clip that follows the lock; the rest is the snap.
    float _timeFactor = 0.9f;
};

} // namespace Tarmora::SuitcasePacking
