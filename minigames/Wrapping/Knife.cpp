/*
 * Cuts the film by a downward swipe. Activate flies the knife from its waiting point to the top of
 * the strip, and swipes count from its landing on. OnPointerHeld then turns the time spent swiping
 * into _t, the share of the cut from 0 to 1, from which ShowProgress places blade, slit and spool.
 * At 1 Finish calls the callback given to Activate, and the knife flies back up and is switched
 * off by Stop.
 */
#include "minigames/Wrapping/Knife.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenValue.h"
#include "ui/input/InputManager.h"

namespace Tarmora::Wrapping
{

using namespace Engine;
using Ambrell::HapticType;

void Knife::Describe(Fields<Knife>& fields)
{
    fields
        .Add<&Knife::_cameraPos, &Knife::_collider, &Knife::_topPoint, &Knife::_bottomPoint, &Knife::_filmIncision,
             &Knife::_filmIncisionMask, &Knife::_guide, &Knife::_rotatingSpool, &Knife::_spoolAnglesRange,
             &Knife::_moveSpeed>()
        .AddOptional<&Knife::OnEnd, &Knife::OnStageComplete>();
}

void Knife::OnCreated()
{
    // Read before Activate flattens the slit to a height of 0.
    _incisionInitialScale = _filmIncision->LocalScale();
    _spoolAngles = _rotatingSpool->LocalEulerAngles();
    Ambrell::UI::InputManager::Updated.Add(
        *this, [this](const Ambrell::UI::RawInputData& input) { _isOverControl = !input.Controls.empty(); });
    Stop();
}

void Knife::Activate(std::function<void()> onComplete)
{
    _t = 0;
    _completeCallback = std::move(onComplete);
    // Its front is the strip's.
    const Vector3 body = _topPoint->Parent()->LocalEulerAngles(), angles(0, body.y - 90, -body.x);
    // A body at x -90 and y 90 gives the knife the angles (0, 0, 90).
    Object().SetPosition(WaitingPoint()).SetLocalRotation(angles).SetActive(true);
    _cameraPos->SetPosition(_topPoint->Position()).SetLocalRotation(angles);
    _filmIncision->SetRotation(_topPoint->Rotation()).SetLocalScaleY(0).SetActive(true);

    _flight.Kill();
    // OnPointerHeld ignores the finger while the collider is off, so nothing is cut during the
    // flight.
    _flight = MoveTo(Object(), _topPoint->Position(), 0.5f).OnCompleted(*this, [this] {
        _guide->SetActive(true);
        _collider->SetEnabled(true);
    });
}

void Knife::Stop()
{
    // A flight left running would switch the guide and collider on again when it lands.
    _flight.Kill();
    _collider->SetEnabled(false);
    _filmIncision->SetActive(false);
    _guide->SetActive(false);
    Object().SetActive(false);
}

void Knife::OnPointerPressed()
{
    _fingerHeight = Pointer::Place().y;
    _lastMove = Clock::Time();
    // Ends the last nudge first, so that the new one starts from the guide's resting scale and
    // taps don't add up.
    _nudge.Complete();
    _nudge = PunchScale(_guide, _guide->LocalScale() * 0.3f, 0.3f, {.Vibrato = 1, .Elasticity = 0});
}

void Knife::OnPointerHeld()
{
    if (_isOverControl || !_collider->IsEnabled() || Pointer::Place().y >= _fingerHeight)
        return;
    // Only a new lowest point counts: from 500 down to 480 cuts, back up to 490 and down to 485
    // doesn't.
    _fingerHeight = Pointer::Place().y;
    // The finger may move less often than frames come, so the time since its last move counts. A rest doesn't.
    const double seconds = std::min(Clock::Time() - std::exchange(_lastMove, Clock::Time()), 0.1);
    // At a speed of 0.5 a whole cut takes 2 seconds of swiping, and one step adds 0.05 at the
    // most.
    _t = std::min(_t + _moveSpeed * static_cast<float>(seconds), 1.0f);
    ShowProgress();
    if (_t >= 1)
        Finish();
    else
        _haptics.Vibrate(HapticType::MediumImpact);
}

void Knife::ShowProgress()
{
    const Vector3 top = _topPoint->Position();
    Object().SetPosition(glm::mix(top, _bottomPoint->Position(), _t));
    // The slit's centre lies halfway between the top and the blade, and its height grows with _t,
    // so it seems to open from the top down.
    _filmIncision->SetPosition((Object().Position() + top) / 2.0f).SetLocalScaleY(_incisionInitialScale.y * _t);
    _spoolAngles.x = glm::mix(_spoolAnglesRange.x, _spoolAnglesRange.y, _t);
    _rotatingSpool->SetLocalRotation(_spoolAngles);
}

void Knife::Finish()
{
    Log::Line("[Knife] Finish");
    // Off before the callback, so a finger still held down can't finish the cut twice.
    _collider->SetEnabled(false);
    _completeCallback();
    if (OnStageComplete)
        OnStageComplete->Raise();
    _filmIncision->SetActive(false);
    _guide->SetActive(false);
    _flight = MoveTo(Object(), WaitingPoint(), 0.5f).OnCompleted(*this, &Knife::Stop);
    // Tips the spool back from wherever the cut has left it.
    TweenFromTo(*this, _spoolAngles.x, _spoolAnglesRange.x, 0.4f, [this](float angle) {
        _spoolAngles.x = angle;
        _rotatingSpool->SetLocalRotation(_spoolAngles);
    });
    VibrationManager::Vibrate(HapticType::Success);
}

Vector3 Knife::WaitingPoint() const { return _topPoint->Position() + Vector3(0, 2, 0); }
Vector3 Knife::CutPoint() const { return (_topPoint->Position() + _bottomPoint->Position()) / 2.0f; }
SceneObject& Knife::DuplacateIncisionMask() { return Copy(*_filmIncisionMask, Object()); }

} // namespace Tarmora::Wrapping
