#pragma once

#include "engine/tweens/Tween.h"
#include "minigames/FoodDiscovery/Plates/IceCream/GrooveDeformer.h"

#include <vector>

namespace Engine
{

class Animator;
class Deformable;
class MeshRenderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// One groove in the ice cream, and the ball that rolls up in it.
class Track final : public Engine::Component
{
public:
    // Lays it at that x of the world, shortened by the factor. The grooves of nearby tracks dent its ball.
    void Init(float positionX, float lengthFactor, const std::vector<Engine::Ref<Track>>& tracks);
    // From 0 to 1: how far the groove is dug and the ball rolled.
    void SetProgress(float value);
    // The ball looks scooped all over.
    void BakeIceCreamBall();
    // A soft copy grows inside the ball, to spread on the dish.
    Engine::Tween AddMelting(float duration);

    GrooveDeformer& TrackDeformer() const { return *_trackDeformer; }
    // Its object is the ball.
    Engine::Animator& RollAnimator() const { return *_rollAnimator; }

    static void Describe(Engine::Fields<Track>& fields);

private:
    void OnCreated() override;

    Engine::Ref<GrooveDeformer> _trackDeformer;
    Engine::Ref<Engine::Animator> _rollAnimator;
    Engine::Ref<Engine::MeshRenderer> _rollMeshRenderer;
    Engine::Ref<Engine::Deformable> _rollDeformable;
    Engine::Ref<Engine::MeshRenderer> _meltingBall;
    Engine::Ref<Engine::Deformable> _ballMeltDeformable;
    float _outerDeformersMaxDistance = 0.1f; // squared
    float _progressAnimationOffset = 0.05f;
};

} // namespace Tarmora::FoodDiscovery
