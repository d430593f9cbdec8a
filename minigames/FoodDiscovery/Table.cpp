#include "minigames/FoodDiscovery/Table.h"

#include "core/VibrationManager.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/DragMeasure.h"
#include "ui/input/InputPoint.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::HapticType;
using Ambrell::UI::InputPoint;

namespace
{

constexpr float InitialAngleRotationX = -90;
constexpr float InverseCoefficient = 90;
constexpr float OffsetRotationX = 10;
// In shares of the screen.
constexpr Vector2 WholePull{0, -0.25f};
// Let go beyond this share of its way, it swings down.
constexpr float BoldPull = 0.3f;

} // namespace

void Table::Describe(Fields<Table>& fields) { fields.Add<&Table::_finalPointTransform>(); }

Engine::Collider& Table::Collider() const { return *Object().Get<Engine::Collider>(); }

void Table::Init()
{
    Collider().SetEnabled(false);
    _startRotation = Object().SetLocalRotationX(InitialAngleRotationX).LocalEulerAngles();
}

void Table::OnLoaded()
{
    IdleAnimation();
    _isReady = true;
    Collider().SetEnabled(true);
}

void Table::IdleAnimation()
{
    Object().SetLocalRotation(_startRotation);
    _idleTweener = RotateLocal(Object(), {Object().EulerAngles().x + OffsetRotationX, 0, 0}, 0.5f)
                       .Loops(Endless, Loop::BackAndForth)
                       .OnEnded(*this, [this] { Object().SetLocalRotationX(InitialAngleRotationX); });
}

void Table::PauseOrResumeGamePlay(bool isPause)
{
    _idleTweener.SetPaused(isPause);
    _isPause = isPause;
}

bool Table::Hears(const InputPoint& point) const { return _isReady && point.FingerId == 0 && !_isPause; }

void Table::OnDown(const InputPoint& point)
{
    if (!Hears(point))
        return;
    _idleTweener.Kill();
    Press();
    _isPress = true;
    _inverse = 0;
    _startDragPosition = _lastDragPos = DragMeasure::Of(point.Position);
    DragMeasure::PlaceMarker(*_finalPointTransform, point.Position, WholePull);
}

void Table::OnHold(const InputPoint& point)
{
    if (!_isPress || !Hears(point))
        return;
    const Vector3 current = DragMeasure::Of(point.Position);
    _inverse = InverseLerp(_startDragPosition.y, _finalPointTransform->Position().y, current.y);
    Object().SetLocalRotationX(InitialAngleRotationX + _inverse * InverseCoefficient);
    if (!Approximately(current.y, _lastDragPos.y))
        VibrationManager::Vibrate(HapticType::LightImpact);
    _lastDragPos = current;
    if (_inverse >= 1)
        OpenComplete();
}

void Table::OnRelease(const InputPoint& point)
{
    if (!Hears(point))
        return;
    _isPress = false;
    if (_inverse > BoldPull) {
        OpenComplete();
        RotateLocal(Object(), {0, 0, 0}, 0.5f);
    } else {
        _idleTweener.Kill();
        _idleTweener = RotateLocal(Object(), {270, 0, 0}, 0.25f);
    }
}

void Table::OpenComplete()
{
    _isReady = false;
    DraggingComplete();
    VibrationManager::Vibrate(HapticType::HeavyImpact);
}

} // namespace Tarmora::FoodDiscovery
