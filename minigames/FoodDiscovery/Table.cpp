#include "minigames/FoodDiscovery/Table.h"

#include "core/VibrationManager.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/Motions.h"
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
// In the views' units.
constexpr Vector2 WholePull{0, -14};
// Let go beyond this share of its way, it swings down.
constexpr float BoldPull = 0.3f;

} // namespace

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
    _drag.Begin(Pointer::Place(), WholePull);
}

void Table::OnHold(const InputPoint& point)
{
    if (!_isPress || !Hears(point))
        return;
    if (_drag.Follow())
        VibrationManager::Vibrate(HapticType::LightImpact);
    Object().SetLocalRotationX(InitialAngleRotationX + _drag.Share() * InverseCoefficient);
    if (_drag.Share() >= 1)
        OpenComplete();
}

void Table::OnRelease(const InputPoint& point)
{
    if (!Hears(point))
        return;
    _isPress = false;
    if (_drag.Share() > BoldPull) {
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
