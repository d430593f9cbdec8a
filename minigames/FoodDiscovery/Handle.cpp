#include "minigames/FoodDiscovery/Handle.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/input/InputPoint.h"

#include <utility>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::UI::InputPoint;

namespace
{

constexpr float SecondsToHint = 1.5f;

} // namespace

void Handle::Describe(Fields<Handle>& fields) { fields.AddOptional<&Handle::_hint>(); }

void Handle::PauseOrResumeGamePlay(bool isPause)
{
    OwnMotion.SetPaused(isPause);
    _hintDelay.SetPaused(isPause);
}

void Handle::SetStateCollider(bool isEnabled)
{
    _isReady = isEnabled;
    Object().Get<Collider>()->SetEnabled(isEnabled);
}

bool Handle::Hears(const InputPoint& point) const { return _isReady && point.FingerId == 0 && !BaseGameMode::Pause; }

void Handle::OnDown(const InputPoint& point)
{
    if (!Hears(point))
        return;
    _isHeld = true;
    BeginPull(_drag, Pointer::Place());
    _hintDelay.Kill();
    if (_hint)
        _hint->SetActive(false);
    OwnMotion.Kill();
    OnTaken();
    Press();
}

void Handle::OnHold(const InputPoint& point)
{
    if (!_isHeld || !Hears(point))
        return;
    if (_drag.Follow())
        Vibrate();
    OnPulled(_drag.Share());
}

void Handle::OnRelease(const InputPoint& point)
{
    if (point.FingerId != 0 || !std::exchange(_isHeld, false))
        return;
    if (Hears(point))
        OnLetGo(_drag.Share());
    if (_hint)
        _hintDelay =
            CallAfter(SecondsToHint, *this, [this] { _hint->SetActive(_isReady); }).SetPaused(BaseGameMode::Pause);
}

void Handle::Vibrate() { VibrationManager::Vibrate(Ambrell::HapticType::LightImpact); }

} // namespace Tarmora::FoodDiscovery
