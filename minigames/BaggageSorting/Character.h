#pragma once

#include "base/GameKinds.h"
#include "base/ObjectPool/Pooled.h"
#include "engine/animation/Animator.h"
#include "engine/tasks/Routine.h"
#include "engine/tweens/Tween.h"
#include "minigames/BaggageSorting/Direction.h"
#include "ui/elements/Element.h"

#include <functional>

namespace Tarmora::BaggageSorting
{

// A passenger who waits for luggage: walks up, reaches out, throws back what is somebody else's, and leaves. Places and
// angles are those in the queue's anchor.
class Character final : public Ambrell::UI::Element, public Ambrell::ObjectPool::IReleasable
{
public:
    // The side of the queue.
    void Init(Direction direction) { _currentDirection = direction; }

    // Up to the table. `completed` may be empty.
    Engine::Task<> MoveAndRotate(Engine::Vector3 endPosition, Engine::Vector3 endRotation,
                                 std::function<void()> completed);
    // One place up the queue.
    void Step(const Engine::Vector3& endPosition);
    // Finishes when the passenger has turned and begins to walk off.
    Engine::Task<> RotateAndLeave(Direction direction);

    // Reaches out, unless the hand is out already. Finishes a moment later, when CanGive is set.
    Engine::Task<> Give();
    void ResetGive();
    // Throws. `completed` is called in each of the few frames in which the item may leave the hand.
    void SetThrowState(std::function<void()> completed);

    Tarmora::CharacterType CharacterType() const { return characterType; }
    Engine::Ref<Engine::SceneObject> HandTransform() const { return _handTransform; }
    Engine::Animator& Animator() const { return *Object().Get<Engine::Animator>(); }
    // The hand is out and ready.
    bool CanGive() const { return _canGive; }

    void OnReleased() override;

    static void Describe(Engine::Fields<Character>& fields);

private:
    enum class State : std::uint8_t
    {
        Idle,
        Give
    };

    Engine::Task<> Move(Engine::Vector3 endPosition, float time);
    Engine::Tween Rotate(const Engine::Vector3& rotation);
    Engine::Task<> GetReady();
    Engine::Task<> Throw(std::function<void()> completed);
    void BecomeIdle();

    Tarmora::CharacterType characterType = Tarmora::CharacterType::None;
    Engine::Ref<Engine::SceneObject> _handTransform;

    State _currentState = State::Idle;
    Direction _currentDirection = Direction::None;
    bool _canGive = false;
};

} // namespace Tarmora::BaggageSorting
