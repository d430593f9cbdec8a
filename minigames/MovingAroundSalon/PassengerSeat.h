#pragma once

#include "core/kit/BaseRayCastTarget.h"
#include "engine/tweens/Tween.h"
#include "minigames/MovingAroundSalon/GameModeConfig.h"
#include "minigames/MovingAroundSalon/JumpPointData.h"
#include "minigames/MovingAroundSalon/Passenger.h"

namespace Tarmora::MovingAroundSalon
{

using SeatingPeople::BaseRayCastTarget;
using SeatingPeople::TargetType;

// Of the aisle, as the sign of x.
enum class Side : std::int32_t
{
    Left = -1,
    Right = 1
};

// A seat with its table, its passenger and the bubble that shows his order. It decides how a throw ends.
class PassengerSeat final : public BaseRayCastTarget
{
public:
    static constexpr float BubbleDuration = 0.2f;
    // Of the model's pulse in the bubble.
    static constexpr float BounceLoopDuration = 0.5f;
    static constexpr float TargetScaleCoefficient = 1.07f;
    // The table point lies the collider's depth and this much before the seat.
    static constexpr float ThrowPointOffsetZ = 0.25f;
    // Of a miss.
    static constexpr float MinJumpPower = 0.2f;
    static constexpr float DefeatDuration = 0.35f;
    // Of a direct throw.
    static constexpr float RightThrownJumpPower = 0.85f;
    static constexpr float RightThrownDuration = 0.48f;

    MovingAroundSalon::SeatNumber SeatNumber() const { return _seatNumber; }
    MovingAroundSalon::Side Side() const { return _side; }
    // None for an empty seat.
    Tarmora::CharacterType CharacterType() const { return _characterType; }

    // Hides the bubble.
    void Init();
    // Puts a copy of that model into the bubble.
    void SetActivePassengerSeat(const Engine::SceneObject& bubble);
    void SetCharacter(Passenger& passenger, const CharacterData& passengerData);

    void ShowBubble();
    void HideBubble();

    // A direct throw or a miss, with equal chances; always direct if isMoveTable. The passenger reacts when it arrives.
    JumpPointData GetJumpPointData(bool isMoveTable);
    Engine::Vector3 GetDropPositionInTable() const;

    void SetPaused(bool isPaused) const;

    static void Describe(Engine::Fields<PassengerSeat>& fields);

private:
    float SideSign() const { return static_cast<float>(_side); }
    void PlayLoopBounceAnimation();
    void ReactAfter(float seconds, void (Passenger::*reaction)()) const;

    MovingAroundSalon::SeatNumber _seatNumber{};
    MovingAroundSalon::Side _side = MovingAroundSalon::Side::Left;
    Engine::Ref<Engine::SceneObject> _passengerParent;
    Engine::Ref<Engine::SceneObject> _bubble;
    // In the world. A miss ends on its near side.
    Engine::Bounds _thrownBounds;
    // From the table point to a seat on the right, in x and y.
    Engine::Vector2 _productOffset{0.1f, -0.23f};
    // For a seat on the right.
    Engine::Vector3 _startModelBubbleLocalPosition{0.3f, 0, 0};

    Engine::Ref<Passenger> _passenger;
    Tarmora::CharacterType _characterType = Tarmora::CharacterType::None;
    Engine::Ref<Engine::SceneObject> _modelBubbleTransform;
    Engine::Tween _bounceSequence;
    Engine::Tween _bubbleTween;
    Engine::Vector3 _bubbleScale{1};
};

} // namespace Tarmora::MovingAroundSalon
