/*
 * Runs the champagne from its rise off the cart to its removal. MoveAnimation ends by switching
 * presses from selecting to shaking; OnUpdate then turns the finger's vertical travel into a place
 * and tilt on a track, until the summed travel passes WholeShake and PopCork brings in the tray.
 * The glasses report through GlassFilled, and the last one starts ReturnChampagne. _isSelect and
 * _isDragging decide what a press or a frame does.
 */
#include "minigames/FoodDiscovery/Drinks/ChampagneController.h"

#include "core/VibrationManager.h"
#include "core/kit/VideoWiggle.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/BoxCollider.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Dishes.h"
#include "minigames/FoodDiscovery/Drinks/Champagne.h"
#include "minigames/FoodDiscovery/Drinks/ChampagneGlass.h"

#include <algorithm>
#include <cmath>
#include <glm/ext/quaternion_common.hpp>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

constexpr float OffsetFinalY = 0.075f;
constexpr Vector3 OpenedTilt{0, 0, -17.248f};
// How far the finger has to travel up and down.
constexpr float WholeShake = 1;
// How quickly the bottle leans into a stroke.
constexpr float TiltSpeed = 15;
constexpr float SecondsPerTurnOfTray = 10;

} // namespace

void ChampagneController::Describe(Fields<ChampagneController>& fields)
{
    using C = ChampagneController;
    fields.Base<Food>()
        .Add<&C::_bottleController, &C::_startParent, &C::_bottleGraspingHandContainer, &C::_tray, &C::_glasses,
             &C::_minPos, &C::_maxPos, &C::_leftBoundAngle, &C::_rightBoundAngle>();
}

void ChampagneController::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable,
                               Ref<Dishes>)
{
    // The base gets no dishes, and the ones passed in are ignored, because this food brings its
    // own tray.
    Food::Init(parentOnCart, targetMove, parentOnTable, {});
    // Kept because the layer changes for the shaking; ReturnChampagne puts it back.
    _defaultLayer = Object().Layer();
    _tray->InitStartPosition();
    // Detached, so that the food's own moves, turns and scaling don't carry the waiting tray
    // along.
    _tray->Object().RemoveParent();
    _bottleController->Init();
    for (const Ref<ChampagneGlass>& glass : _glasses) {
        glass->Init();
        glass->GlassFilled.Add<&ChampagneController::OnGlassFilled>(*this);
    }
}

void ChampagneController::PauseOrResumeGamePlay(bool isPause)
{
    Food::PauseOrResumeGamePlay(isPause);
    // The tray's endless turn is held in a field of this class, so it has to be paused here as
    // well.
    _rotationTrayTween.SetPaused(isPause);
}

Tween ChampagneController::PremiumFoodRotate()
{
    // The wiggle turns the parent, so the body hangs under it for that time. The end handler
    // levels the parent and returns the body to the bottle, even if the wiggle is cut short.
    _bottleController->Container->PutUnder(_startParent);
    return VideoWiggle(*_startParent, Vector3(0), GetOffsetRotation()).OnEnded(*this, [this] {
        _startParent->SetLocalRotation(Vector3(0));
        _bottleController->Container->PutUnder(_bottleController->Object());
    });
}

Task<> ChampagneController::MoveAnimation()
{
    // First the rise, then the move, both turns and the scaling together, and the bounce last.
    // Nothing below runs before all of it is over.
    MoveSequence = Rise(OffsetFinalY)
                       .Append(MoveLocal(Object(), {0, 0, 0}, Duration))
                       .Join(RotateTo(Object(), {0, 0, 0}, Duration))
                       .Join(RotateLocal(_bottleController->Container, OpenedTilt, Duration))
                       .Join(ScaleTo(Object(), DefaultScale, Duration))
                       .Append(EndMoveBounce());
    co_await MoveSequence;
    // The drag ray sees only this layer, so strokes can be measured from here on.
    Object().SetLayer(GamePlayItemLayer);
    _bottleController->PlayAnimationSelectedFood();
    _isSelect = false;
    BoxCollider& box = *Object().Get<BoxCollider>();
    // Strokes are measured on this box, so its x and y size limits where they count. The depth is
    // kept.
    box.SetSize({1, 1, box.Size().z});
    box.SetEnabled(true);
}

// --- Shaking ---

void ChampagneController::OnPointerPressed()
{
    // Until the food has risen, a press selects it as with any other food.
    if (_isSelect || _isDragging)
        return Food::OnPointerPressed();
    if (BaseGameMode::Pause)
        return;
    // Killing the hint also puts the body back at its rest position, from which the first stroke
    // then moves it.
    _bottleController->StopAnimationSelectedFood();
    _ray.Begin();
    _isDragging = true;
}

void ChampagneController::OnUpdate()
{
    if (BaseGameMode::Pause || !_isDragging)
        return;
    if (const std::optional<Vector3> delta = _ray.Advance()) {
        // Both directions count, and the sum is kept between presses: 0.6 up and 0.5 down make
        // 1.1, which is enough to pop the cork.
        _shakeDistance += std::abs(delta->y);
        MoveAlongTrack(delta->y);
        _haptics.Vibrate();
    }
    SceneObject& bottle = *_bottleController->Container;
    // At 60 frames a second the bottle covers a quarter of the remaining tilt per frame. The cap
    // keeps a frame longer than 1/15 second from overshooting.
    const float share = std::min(static_cast<float>(Clock::FrameTime()) * TiltSpeed, 1.0f);
    bottle.SetLocalRotation(glm::slerp(bottle.LocalRotation(), _targetRotation, share));
    if (_shakeDistance > WholeShake)
        PopCork().Forget();
}

void ChampagneController::MoveAlongTrack(float rise)
{
    SceneObject& bottle = *_bottleController->Container;
    // Height alone decides the place on the track; x and tilt follow from it. With ends (0, 1) and
    // (0.2, 3), a bottle at height 1.5 that rises 0.5 is half way, so it goes to (0.1, 2) and aims
    // for the middle tilt.
    const float share = InverseLerp(_minPos.y, _maxPos.y, bottle.Position().y + rise);
    const Vector2 place = glm::mix(_minPos, _maxPos, share);
    bottle.SetPositionXY(place.x, place.y);
    // Only the target is set. The position jumps at once, while OnUpdate eases the tilt towards
    // it.
    _targetRotation = FromAngles(glm::mix(_leftBoundAngle, _rightBoundAngle, share));
}

Task<> ChampagneController::PopCork()
{
    // Ends the shaking before anything is awaited, so that later frames return early instead of
    // popping the cork again.
    _isDragging = false;
    ShakingFinished(*_bottleGraspingHandContainer);
    VibrationManager::Vibrate(HapticType::HeavyImpact);
    SetParametersGraspingHand(_tray->GrabbingHandParent());
    _tray->Object().SetLayer(GamePlayItemLayer);
    SetStateCollider(false);
    EndMoveBounce();
    // The steps wait for each other: the tray comes in once the bottle is ready to pour, and the
    // invitation follows when the tray has arrived.
    co_await (MoveSequence = _bottleController->StartingSpillage());
    co_await (MoveSequence = _tray->Show(Dishes::DishesMoveDuration));
    _bottleController->InviteToPour();
    // 36 degrees a second. Linear easing keeps the speed even where one loop meets the next.
    _rotationTrayTween = TurnBy(_tray->Object(), {0, 360, 0}, SecondsPerTurnOfTray).Ease(Ease::Linear).Loops(Endless);
}

// --- The end ---

void ChampagneController::OnGlassFilled()
{
    // A glass reports only once, so a count is enough. With three glasses, the first two reports
    // return here at 1 and 2.
    if (++_numberFilledGlasses != _glasses.size())
        return;
    VibrationManager::Vibrate(HapticType::Success);
    _bottleController->SmoothStop();
    ReturnChampagne();
}

void ChampagneController::ReturnChampagne()
{
    // The endless turn has to go first, or it would compete with the tray's last rotation below.
    _rotationTrayTween.Kill();
    HideBackground();
    SceneObject& tray = _tray->Object();
    // After the pause the tray gets its new parent, and only then do its local move and rotation
    // begin, since they are measured from that parent. They run along with the bottle's jump.
    const TweenSequence away = Sequence()
                                   .AppendInterval(0.5f)
                                   .AppendCallback(*this, [this] { _tray->Object().PutUnder(DefaultParent); })
                                   .Append(JumpTo(Object(), {1, 0, 0}, 0.15f, 1, 1.0f).Ease(Ease::OutCubic))
                                   .Join(MoveLocal(tray, {0, -0.0967f, 0}, Duration).Ease(Ease::InQuad))
                                   .Join(ScaleTo(tray, 1.4f, Duration).Ease(Ease::InQuad))
                                   .Join(RotateLocal(tray, {0, -90, 0}, Duration).Ease(Ease::InQuad));
    // Joined to the same step, so the indicators fade while the tray leaves.
    for (const Ref<ChampagneGlass>& glass : _glasses)
        away.Join(glass->GlassAttribute().HideIndicator(Duration, Ease::OutQuad));
    // Both objects get back the layer noted in Init before the food is removed.
    MoveSequence = away.OnCompleted(*this, [this] {
        Object().SetLayer(_defaultLayer);
        _tray->Object().SetLayer(_defaultLayer);
        RemoveFood();
    });
}

} // namespace Tarmora::FoodDiscovery
