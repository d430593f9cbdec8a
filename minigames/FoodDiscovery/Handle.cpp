#include "minigames/FoodDiscovery/Handle.h"

#include "core/VibrationManager.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"
#include "minigames/FoodDiscovery/DragMeasure.h"
#include "ui/input/InputPoint.h"

#include <utility>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::UI::InputPoint;

void Handle::SetStateCollider(bool isEnabled)
{
    _isReady = isEnabled;
    Object().Get<Collider>()->SetEnabled(isEnabled);
}

void Handle::PauseOrResumeGamePlay(bool isPause)
{
    OwnMotion.SetPaused(isPause);
    _isPause = isPause;
}

bool Handle::Hears(const InputPoint& point) const { return _isReady && point.FingerId == 0 && !_isPause; }

void Handle::OnDown(const InputPoint& point)
{
    if (!Hears(point))
        return;
    _isHeld = true;
    _inverse = 0;
    const Vector2 start = StartOfPull(point.Position);
    _startDrag = Along(DragMeasure::Of(start));
    _targetDrag = Along(DragMeasure::Ahead(start, _wholePull));
    _lastDragPos = Along(DragMeasure::Of(point.Position));
    OwnMotion.Kill();
    OnTaken();
    Press();
}

void Handle::OnHold(const InputPoint& point)
{
    if (!_isHeld || !Hears(point))
        return;
    const float current = Along(DragMeasure::Of(point.Position));
    if (!Approximately(current, std::exchange(_lastDragPos, current)))
        Vibrate();
    _inverse = InverseLerp(_startDrag, _targetDrag, current);
    OnPulled(_inverse);
}

void Handle::OnRelease(const InputPoint& point)
{
    if (point.FingerId == 0 && std::exchange(_isHeld, false) && Hears(point))
        OnLetGo(_inverse);
}

void Handle::Vibrate() { VibrationManager::Vibrate(Ambrell::HapticType::LightImpact); }

} // namespace Tarmora::FoodDiscovery
