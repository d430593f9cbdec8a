#pragma once

#include "engine/animation/Animator.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Routine.h"
#include "engine/tweens/Tween.h"

#include <cstdint>

namespace Tarmora::Runner
{

enum class CharacterAnimationState : std::uint8_t
{
    Movement,
    Fall,
    Final // past the stop line
};

// The rider. He goes along +z by himself and is steered along x; whatever solid he touches throws him off. His root has
// a yaw of 90 degrees when he heads straight on.
class Character final : public Engine::Component
{
public:
    // How far he can be steered, in the world.
    static constexpr float MinX = -1.65f, MaxX = 2.5f;
    static constexpr float SpeedX = 2.3f, SpeedZ = 7.2f;

    // A crash raises both, in this order. The second tells a point behind him, and the track's largest and least x.
    Engine::Event<> Fell;
    Engine::Event<Engine::Vector3, float, float> CharacterFell;
    // He has passed the stop line.
    Engine::Event<> RanAwayCop;
    // Some time after either.
    Engine::Event<> LevelCompleted;

    // Carries the suitcase, and stays behind with it when the ride is over.
    Engine::SceneObject& SuitcaseTransform() const { return *_suitcaseTransform; }

    void Init(const Engine::Vector3& position, Engine::SceneObject& parent);
    // Crouches on a suitcase that is under him already.
    void Ready();
    // Goes to the suitcase at that position, and mounts it.
    Engine::Tween MoveToSuitcase(const Engine::Vector3& targetPosition, const Engine::Vector3& jumpOffset,
                                 bool isPremiumSuitcase);
    // Rides up to the z of the first point, then runs to the second.
    void Move(const Engine::Vector3& targetMove, Engine::Ref<Engine::SceneObject> finalPoint);

    // Steers for one frame: 0 is hard right, 1 hard left.
    void MoveX(float inverse);
    // Turns straight again, and stops doing so.
    void ResetRotate();
    void KillRotate() { _rotateSequence.Kill(); }

    void PauseGamePlay();
    void ResumeGamePLay();

    static void Describe(Engine::Fields<Character>& fields);

private:
    void OnUpdate() override;
    void OnContactEnter(Engine::Collider& own, Engine::Collider& other) override;

    Engine::Tween LeapOn(const Engine::Vector3& targetPosition);
    Engine::Tween StepOn(const Engine::Vector3& targetPosition);
    void Crouch();
    void RotationY(float inverse);
    Engine::Task<> Ride(float stopLine, Engine::Ref<Engine::SceneObject> finalPoint);
    Engine::Task<> Fall(Engine::Tween knock);
    Engine::Task<> LevelComplete(Engine::Ref<Engine::SceneObject> finalPoint);
    Engine::Tween LeapOff();
    Engine::Tween RunTo(const Engine::Vector3& finalPosition);

    Engine::Ref<Engine::SceneObject> _suitcaseTransform;
    // Holds the figure.
    Engine::Ref<Engine::SceneObject> _characterContainer;
    // The trails and puffs behind the wheels.
    Engine::Ref<Engine::SceneObject> _wake;
    // Arrows that ask the player to steer. They lie in the wake, and shrink away for good once he does.
    Engine::Ref<Engine::SceneObject> _dragSign;
    Engine::Ref<Engine::ParticleSystem> _crashFx;

    Engine::Ref<Engine::Animator> _animator;
    Engine::Routine _ride;
    Engine::Tween _moveSequence, _rotateSequence;
    // From the start point to the deck of a premium suitcase.
    Engine::Vector3 _jumpOffset{0};
    // 0 leans to the left, 1 to the right.
    float _lean = 0.5f;
    CharacterAnimationState _currentState = CharacterAnimationState::Movement;
    bool _isGameOver = false;
    bool _isPremiumSuitcase = false;
    bool _wasSteered = false;
};

} // namespace Tarmora::Runner
