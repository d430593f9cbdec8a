#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::FillBus
{

// A hand that pops up, presses, holds and lets go, over and over.
class TutorialHand final : public Engine::Component
{
public:
    // Hides it until it plays.
    void Init();
    void PlayHandTapAnimation();
    void PauseGamePlay() { _handAnimation.Pause(); }
    void ResumeGamePLay() { _handAnimation.Play(); }

    static void Describe(Engine::Fields<TutorialHand>& fields);

private:
    Engine::Vector3 _tapAngle{30, 0, 0};

    Engine::Vector3 _handScale{1};
    Engine::Tween _handAnimation;
};

} // namespace Tarmora::FillBus
