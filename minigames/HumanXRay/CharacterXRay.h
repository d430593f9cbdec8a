#pragma once

#include "core/kit/Character.h"
#include "core/kit/Side.h"
#include "engine/tasks/Task.h"
#include "minigames/HumanXRay/HiddenObject.h"

#include <functional>
#include <vector>

namespace Tarmora::HumanXRay
{

// A passenger with what he hides, and all that he goes through on the platform. Sides are those of the screen.
class CharacterXRay final : public Character
{
public:
    enum class AnimationState : std::uint8_t
    {
        Idle,
        Victory,
        Defeat,
        Fear,
        Fell,
        GettingUp
    };

    // Numbers his things.
    void Init();

    // By their ID.
    const std::vector<Engine::Ref<HiddenObject>>& Hidden() const { return _hiddenObjects; }
    // The first of his things that lies under the window, or none.
    Engine::Ref<HiddenObject> CheckObjects() const;
    bool ThereIsBomb() const;
    bool ThereAreProhibitedItems() const;
    bool AllItemsFound() const;

    AnimationState CurrentState() const { return _currentState; }
    void PlayFearAnimation();
    void ResetState();

    Engine::Tween Rotate(Side side);
    // He walks out of view to that side, and stays there.
    Engine::Tween Move(Side side);
    using Character::Move;
    // Finishes when he has turned and begins to walk.
    Engine::Task<> RotateAndMove(Side side);

    Engine::Task<> PlayVictoryAnimation();
    Engine::Task<> ShowAnimationFalling();
    Engine::Task<> ShowAnimationGettingUp(float animationSpeed, float animationTime);
    // He sets out to the right, is blown over, gets up and walks on. `complete` is called at the blast.
    Engine::Task<> RunCutsceneWithExplosion(std::function<void()> complete);

    void PauseGamePlay();
    void ResumeGamePlay();

    static void Describe(Engine::Fields<CharacterXRay>& fields);

private:
    // Motions go on while their target is switched off.
    void OnDisabled() override { _moveTween.Kill(); }

    void Enter(AnimationState state, std::string_view trigger);
    // Makes this his running motion, and ends the turn or walk before it.
    Engine::Tween Begin(Engine::Tween motion);
    Engine::Tween WalkTo(float x, float seconds);
    // A pause doesn't lengthen the seconds, but is waited out after them.
    Engine::Task<> WaitFor(float seconds);
    void Explode();

    std::vector<Engine::Ref<HiddenObject>> _hiddenObjects;
    Engine::Ref<Engine::SceneObject> _centerPoint; // of the blast
    Engine::Vector3 _correctRotation{0, -90, 0};   // facing right
    Engine::Vector3 _inCorrectRotation{0, 90, 0};  // facing left

    AnimationState _currentState = AnimationState::Idle;
    Engine::Tween _moveTween;
};

} // namespace Tarmora::HumanXRay
