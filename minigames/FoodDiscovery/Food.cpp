/*
 * Carries a food from the trolley to the tray, opens it, and brings it back. OnPointerPressed
 * picks the step from _foodState: on the trolley a tap makes the food jump to the tray, after a
 * rewarded video if it is premium, and on the tray it opens it through SelectFood and
 * MoveAnimation. IsReady is the gate for taps and is cleared when a step begins. Tweens are kept
 * by purpose in _jumpSequence, MoveSequence and BounceFoodSequence, so that they can be paused or
 * killed apart. Derived foods replace parts such as MoveAnimation and end with RemoveFood.
 */
#include "minigames/FoodDiscovery/Food.h"

#include "core/VibrationManager.h"
#include "core/kit/VideoWiggle.h"
#include "core/modes/BaseGameMode.h"
#include "core/progress/LevelController.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenValue.h"
#include "minigames/FoodDiscovery/Handle.h"
#include "minigames/FoodDiscovery/Squash.h"
#include "minigames/FoodDiscovery/Widgets/BadgeButton.h"
#include "minigames/FoodDiscovery/Widgets/Sign.h"
#include "screens/AdsManager.h"
#include "screens/views/PopupMessage.h"

#include <stdexcept>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

constexpr float JumpPower = 0.22f;
constexpr float MoveTableDuration = 0.6f;
constexpr float FirstUpperScaleCoefficient = 1.06f, FirstLowerScaleCoefficient = 0.94f;
constexpr float SecondUpperScaleCoefficient = 1.03f, SecondLowerScaleCoefficient = 0.97f;
constexpr Vector3 Squashed{FirstUpperScaleCoefficient, FirstLowerScaleCoefficient, FirstUpperScaleCoefficient};
constexpr Vector3 Stretched{SecondLowerScaleCoefficient, SecondUpperScaleCoefficient, SecondLowerScaleCoefficient};
constexpr float PulseDuration = 0.25f;
constexpr Color FullGlow{0.075f, 0.075f, 0.075f, 1};
// Without it so dark a grey would add no visible light.
constexpr float GlowStrength = 4.5f;

} // namespace

void Food::Describe(Fields<Food>& fields)
{
    fields
        .Add<&Food::_foodType, &Food::_punchScale, &Food::_scale, &Food::_isPremium, &Food::_startPosition,
             &Food::_startRotation, &Food::_startScale>()
        .AddOptional<&Food::_premiumItem, &Food::_hint>();
}

void Food::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable, Ref<Dishes>)
{
    Object().PutInto(parentOnCart, _startPosition).SetLocalRotation(_startRotation).SetLocalScale(_startScale);
    _foodState = FoodState::OnCart;
    IsReady = true;
    _targetMove = targetMove;
    DefaultParent = parentOnTable;
    // _premiumItem is an optional field, and _isPremium tells whether it may be used.
    if (_isPremium)
        _premiumItem->Init();
    // Has to follow the placing above, because it reads the world scale that the food has on the
    // trolley.
    InitScales();
}

// The size of the opened food. A world scale of 0.5 and a _scale of 2 give 1.
void Food::InitScales() { DefaultScale = Object().WorldScale() * _scale; }

Engine::Collider& Food::Collider() const { return *Object().Get<Engine::Collider>(); }

void Food::SetStateCollider(bool isEnabled) { Collider().SetEnabled(isEnabled); }

void Food::PauseOrResumeGamePlay(bool isPause)
{
    _jumpSequence.SetPaused(isPause);
    BounceFoodSequence.SetPaused(isPause);
    MoveSequence.SetPaused(isPause);
    // Handles are looked up on each call, so a derived food needn't pause its own.
    for (const Ref<Handle>& handle : Object().FindAll<Handle>())
        handle->PauseOrResumeGamePlay(isPause);
    if (_isPremium)
        _premiumItem->PauseOrResumeGamePlay(isPause);
}

void Food::OnPointerPressed()
{
    if (BaseGameMode::Pause || !IsReady)
        return;
    KillBounce();
    // Tested before _isPremium, so a premium food that has reached the tray opens and doesn't ask
    // for a second video.
    if (_foodState == FoodState::OnTable)
        SelectFood().Forget();
    else if (_isPremium)
        OnAdClick().Forget();
    else
        JumpOnTable();
}

// --- On the trolley ---

void Food::ShowPremiumItem()
{
    if (_foodState != FoodState::OnCart)
        return;
    _premiumItem->Show();
    BadgeButton& badge = *_premiumItem->Object().Get<BadgeButton>();
    badge.SetTouchable(true);
    // A press on the badge takes the same path as a tap on the food, with the same checks.
    badge.Pressed.Add<&Food::OnPointerPressed>(*this);
    // Beside the food, the badge doesn't wiggle with it.
    _premiumItem->Object().PutUnder(Object().Parent());
    BounceFoodSequence = PremiumFoodRotate();
    AnalyticsController::TrackRewardedOffer(GetFoodName());
}

Tween Food::PremiumFoodRotate() { return VideoWiggle(Object(), _startRotation, GetOffsetRotation()); }

// How far the food swings about each axis while it offers its video. Kinds that aren't listed get
// zero and so no swing.
Vector3 Food::GetOffsetRotation() const
{
    switch (_foodType) {
    case FoodType::IceCream:
    case FoodType::Steak:
    case FoodType::Corn:
    case FoodType::Fruit:
        return {0, 5, 0};
    case FoodType::Champagne:
        return {0, 0, 2.5f};
    default:
        return {0, 0, 0};
    }
}

std::string_view Food::GetFoodName() const
{
    switch (_foodType) {
    case FoodType::IceCream:
        return "food_icecream";
    case FoodType::Steak:
        return "food_steak";
    case FoodType::Champagne:
        return "food_champagne";
    case FoodType::Corn:
        return "food_corn";
    case FoodType::Fruit:
        return "food_fruit";
    default:
        // A kind without a name can't be offered: ShowPremiumItem and OnAdClick both ask for one.
        throw std::out_of_range(NameOf(_foodType) + " can't be a premium food");
    }
}

Task<> Food::OnAdClick()
{
    if (IsStartGame)
        co_return;
    // Fetched before anything is locked, so if the name throws, the done button and IsReady are
    // unchanged.
    const std::string placement(GetFoodName());
    // Locked while the video runs. After a complete video it stays locked through the jump, until
    // OnLanded frees it.
    IsLockedDoneButton(true);
    IsReady = false;
    if (co_await AdsManager::ShowReward(placement, true) == AdsManager::State::Complete) {
        _premiumItem->Hide();
        _premiumItem->Object().Get<BadgeButton>()->SetTouchable(false);
        AnalyticsController::PremiumFoodSelected(LevelController::GlobalLevel());
        JumpOnTable();
    } else {
        IsLockedDoneButton(false);
        // Without a complete video the food stays on the trolley and can be tapped again.
        IsReady = true;
        PopupMessage::ShowNotAvailable({}, {0, -18, 0}, 1);
    }
}

void Food::JumpOnTable()
{
    if (IsStartGame)
        return;
    // The wiggle may have begun while the video ran.
    KillBounce();
    VibrationManager::Vibrate(HapticType::Selection);
    _foodState = FoodState::OnTable;
    IsReady = false;
    // Comes before the tweens, since the rotation and scale they aim for are local to the new
    // parent. The jump itself aims at that parent's place in the world.
    Object().PutUnder(DefaultParent);
    DefaultParent->Get<Engine::Collider>()->SetEnabled(true);
    _jumpSequence =
        Sequence()
            .Append(JumpTo(Object(), DefaultParent->Position(), JumpPower, 1, MoveTableDuration).Ease(Ease::InQuad))
            .Join(RotateLocal(Object(), {0, 0, 0}, MoveTableDuration))
            .Join(ScaleTo(Object(), 1, MoveTableDuration))
            .OnCompleted(*this, &Food::OnLanded);
}

// IsReady is still false after this, so a tap on the tray counts only once it has been set again.
void Food::OnLanded()
{
    IsLockedDoneButton(false);
    OnClickFood(*this);
    SelectBounce();
    VibrationManager::Vibrate(HapticType::Selection);
}

// --- On the tray ---

void Food::BounceLoop()
{
    // Ended before the renderers are gathered anew, so the old loop clears the glow on the ones it
    // lit.
    KillBounce();
    const Vector3 scale = Object().LocalScale();
    _glowingRenderers = Object().FindAll<MeshRenderer>();
    BounceFoodSequence =
        Sequence()
            .Append(ScaleTo(Object(), scale * Vector3(0.975f, 1.025f, 0.975f), PulseDuration).Ease(Ease::InOutSine))
            .Join(BlinkMaterial(Ease::InOutSine, true))
            .Append(ScaleTo(Object(), scale, PulseDuration).Ease(Ease::OutSine))
            .Join(BlinkMaterial(Ease::OutSine, false))
            .Loops(Endless)
            .OnEnded(*this, [this] { SetGlow(NoGlow); });
}

// True fades towards FullGlow and false towards NoGlow, starting from the colour that SetGlow
// stored last.
Tween Food::BlinkMaterial(Ease ease, bool isStandardColor)
{
    return TweenValue(*this, &Food::_currentColor, &Food::SetGlow, isStandardColor ? FullGlow : NoGlow, PulseDuration)
        .Ease(ease);
}

void Food::SetGlow(const Color& color)
{
    static const Property emission("_EmissionColor");
    _currentColor = color;
    // FullGlow comes out as 0.3375 in each channel.
    const Color light{color.R * GlowStrength, color.G * GlowStrength, color.B * GlowStrength, 1};
    for (const Ref<MeshRenderer>& renderer : _glowingRenderers)
        if (renderer)
            renderer->SetColor(emission, light);
}

Task<> Food::SelectFood()
{
    FoodSelected();
    VibrationManager::Vibrate(HapticType::Selection);
    Object().PutUnder(_targetMove);
    // With the gate shut and the collider off, a second tap can't start the move again.
    IsReady = false;
    SetStateCollider(false);
    co_await MoveAnimation();
}

// --- Open ---

TweenSequence Food::Rise(float height)
{
    // The first part of an opening, to which the caller appends its own moves. The height is added
    // to the place in the world at the time of the call, and the blink fades what is left of the
    // tray's glow.
    return Sequence()
        .Append(MoveY(Object(), Object().Position().y + height, 0.25f).Ease(Ease::InOutQuad))
        .Join(SelectBounce())
        .Join(BlinkMaterial(Ease::OutSine, false));
}

Tween Food::Settle(const Vector3& position, const Vector3& angles)
{
    return Sequence()
        .Append(MoveLocal(Object(), position, Duration))
        .Join(RotateLocal(Object(), angles, Duration))
        .Join(ScaleTo(Object(), DefaultScale, Duration))
        .Append(EndMoveBounce());
}

Task<> Food::MoveAnimation()
{
    // The food is already under _targetMove, so local zero is the place where it is shown. It
    // shrinks or grows to DefaultScale on the way, then bounces.
    MoveSequence = Rise(0.075f)
                       .Append(MoveLocal(Object(), {0, 0, 0}, Duration))
                       .Join(ScaleTo(Object(), DefaultScale, 0.35f))
                       .Append(EndMoveBounce());
    co_await MoveSequence;
    // Waits for the end of the move, because the rotation stored there must be that of the settled
    // food.
    PlayAnimationSelectedFood();
}

void Food::PlayAnimationSelectedFood()
{
    RotationInOpenFood = Object().EulerAngles();
    BounceFoodSequence =
        Sequence().Append(PunchScale(Object(), _punchScale, 0.75f, {.Vibrato = 1, .Elasticity = 1})).Loops(Endless);
}

void Food::KillAnimations()
{
    // The loop can be stopped in mid-swing, so the food is eased back to the rotation stored when
    // its loop began and to DefaultScale. That rotation has to be stored before this is called.
    MoveSequence.Kill();
    KillBounce();
    MoveSequence = Sequence()
                       .Append(RotateTo(Object(), RotationInOpenFood, 0.25f).Ease(Ease::InQuad))
                       .Join(ScaleTo(Object(), DefaultScale, 0.25f).Ease(Ease::InQuad));
}

// Needs a food that has a _hint. Without a next object the sign is shown but keeps its direction.
void Food::PointTheWay(const SceneObject* next)
{
    _hint->SetActive(true);
    if (next)
        _hint->Get<Sign>()->PointAt(*next);
}

void Food::HideBackground()
{
    if (_hint)
        _hint->SetActive(false);
    FoodReturned();
}

Task<> Food::ReturnFood(float interval)
{
    HideBackground();
    // Local zero and scale 1 under this parent are the same rest that JumpOnTable brought the food
    // to.
    Object().PutUnder(DefaultParent);
    MoveSequence.Kill();
    MoveSequence = Sequence()
                       .AppendInterval(interval)
                       .Append(JumpLocal(Object(), {0, 0, 0}, 0.16f, 1, Duration).Ease(Ease::InQuad))
                       .Join(ScaleTo(Object(), 1, Duration).Ease(Ease::InQuad))
                       .Join(RotateLocal(Object(), {0, 0, 0}, Duration).Ease(Ease::InQuad));
    co_await MoveSequence;
    RemoveFood();
}

void Food::RemoveFood()
{
    VibrationManager::Vibrate(HapticType::Selection);
    // Raised last, so this method doesn't touch the food after its listeners have run.
    FoodRemoved(*this);
}

// --- Bounces ---

Tween Food::SelectBounce() { return Squash(Object()); }

Tween Food::EndMoveBounce()
{
    // Each scale is a multiple of DefaultScale and not of the present one, so repeated or
    // interrupted bounces don't add up. It goes wide and low at 1.06 by 0.94, narrow and tall at
    // 0.97 by 1.03, then exactly to DefaultScale.
    return Sequence()
        .Append(ScaleTo(Object(), DefaultScale * Squashed, BounceDuration).Ease(Ease::OutSine))
        .Append(ScaleTo(Object(), DefaultScale * Stretched, BounceDuration).Ease(Ease::InOutSine))
        .Append(ScaleTo(Object(), DefaultScale, 0.17f).Ease(Ease::InOutSine));
}

void Food::Bounce()
{
    KillBounce();
    BounceFoodSequence = EndMoveBounce();
}

} // namespace Tarmora::FoodDiscovery
