/*
 * Turns the first finger's press, hold and release into a pull along one axis. OnDown notes where
 * the pull begins, OnHold reports the share done, and OnRelease lets the derived handle decide
 * what follows. The readiness flag and the pause gate all three.
 */
#include "minigames/FoodDiscovery/Handle.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Screen.h"
#include "ui/input/InputPoint.h"

#include <glm/geometric.hpp>
#include <utility>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::UI::InputPoint;

void Handle::Describe(Fields<Handle>& fields) { fields.AddOptional<&Handle::_hint>(); }

void Handle::SetReady(bool isReady)
{
    _isReady = isReady;
    // Becoming ready doesn't show the hint: the first press does, in OnDown.
    if (_hint && !isReady)
        _hint->SetActive(false);
}

void Handle::SetStateCollider(bool isEnabled)
{
    SetReady(isEnabled);
    Object().Get<Collider>()->SetEnabled(isEnabled);
}

bool Handle::Hears(const InputPoint& point) const { return _isReady && point.FingerId == 0 && !BaseGameMode::Pause; }

void Handle::OnDown(const InputPoint& point)
{
    if (!Hears(point))
        return;
    _isHeld = true;
    _place = Place();
    _start = StartOfPull(_place);
    if (_hint)
        _hint->SetActive(true);
    // Its own motion has to stop before the finger moves it, or both would set the same pose.
    OwnMotion.Kill();
    OnTaken();
    Press();
}

void Handle::OnHold(const InputPoint& point)
{
    if (!_isHeld || !Hears(point))
        return;
    const float place = Place();
    // The exchange stores the new place while it compares the old one, so Share below already
    // counts this frame's movement.
    if (!Approximately(place, std::exchange(_place, place)))
        Vibrate();
    OnPulled(Share());
}

void Handle::OnRelease(const InputPoint& point)
{
    // The hold ends even during a pause or after the handle has stopped being ready; in those
    // cases OnLetGo is skipped.
    if (point.FingerId != 0 || !std::exchange(_isHeld, false))
        return;
    if (Hears(point))
        OnLetGo(Share());
}

float Handle::Place() const
{
    const Vector2 middle = Vector2(Screen::Width(), Screen::Height()) / (2 * Screen::PixelsInUnit());
    return glm::dot(Pointer::Place() - middle, _axis);
}

// For example, a pull from -2 to an end of 6 is half done at 2: (2 + 2) / 8.
float Handle::Share() const { return InverseLerp(_start, _end, _place); }

void Handle::Vibrate() { VibrationManager::Vibrate(Ambrell::HapticType::LightImpact); }

} // namespace Tarmora::FoodDiscovery
