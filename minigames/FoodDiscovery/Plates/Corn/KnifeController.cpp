/*
 * Moves the knife along its line and reports the kernels at its blade. Init parks it, ShowKnife
 * brings it in, and input counts just between Ready and ResetData. During a drag, OnUpdate first
 * moves the knife and then tests the blade, so the cut uses the new place. What happens to a
 * reported kernel is left to the listener.
 */
#include "minigames/FoodDiscovery/Plates/Corn/KnifeController.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Hull.h"
#include "engine/physics/Physics.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Plates/Corn/Maize.h"

#include <algorithm>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float KnifeScaleCoefficient = 2;

} // namespace

void KnifeController::Describe(Fields<KnifeController>& fields)
{
    using K = KnifeController;
    fields.Add<&K::_knifeCollider, &K::_knifeContainer, &K::_knifeRotation, &K::_startPosition, &K::_screenBounds>();
}

void KnifeController::Init()
{
    _knifeContainer->RemoveParent()
        .SetPosition(_startPosition)
        .SetLocalScale(KnifeScaleCoefficient)
        .SetLocalRotation(_knifeRotation);
    SetStateCollider(false);
}

Tween KnifeController::ShowKnife(int layer)
{
    Object().SetLayer(MoveLayer);
    _knifeContainer->SetLayer(layer);
    // This is the upper end of the line that Move keeps to, so the first drag starts without a
    // leap in y or z.
    const Vector3 top{_screenBounds.Center().x, _screenBounds.Max.y, _screenBounds.Max.z};
    return MoveTo(_knifeContainer, top, 0.6f).OnCompleted(*this, [this] { _knifeContainer->PutUnder(Object()); });
}

void KnifeController::Ready()
{
    _isReady = true;
    SetStateCollider(true);
}

void KnifeController::ResetData()
{
    SetStateCollider(false);
    _isDragging = _isReady = false;
}

Tween KnifeController::HideKnife() { return MoveTo(_knifeContainer, _startPosition, 0.4f).Ease(Ease::OutCubic); }

void KnifeController::SetStateCollider(bool isEnabled) { Object().Get<Collider>()->SetEnabled(isEnabled); }

void KnifeController::OnPointerPressed()
{
    if (BaseGameMode::Pause || !_isReady || _isDragging)
        return;
    _finger.Begin();
    _isDragging = true;
}

void KnifeController::OnPointerReleased()
{
    if (!BaseGameMode::Pause)
        _isDragging = false;
}

void KnifeController::OnUpdate()
{
    if (BaseGameMode::Pause || !_isDragging)
        return;
    Move();
    Cut();
}

void KnifeController::Move()
{
    const std::optional<Vector3> way = _finger.Advance();
    if (!way)
        return;
    const auto& [low, high] = _screenBounds;
    const Vector3 position = _knifeContainer->Position();
    const float y = std::clamp(position.y + way->y, low.y, high.y);
    // Depth follows height, and x stays. If y runs from 0 to 2 and z from 0 to 1, a y of 0.5 is a
    // quarter of the way and gives z 0.25.
    _knifeContainer->SetPosition({position.x, y, std::lerp(low.z, high.z, InverseLerp(low.y, high.y, y))});
    if (!Approximately(way->y, 0))
        _haptic.Vibrate();
}

void KnifeController::Cut()
{
    // The search takes in every layer, so colliders without a Maize are sorted out below. The list
    // is filled anew in each frame and may hold kernels already reported.
    Physics::Overlap(Hull::Box(_knifeCollider->WorldBounds()), LayerMask::Everything(), _atBlade);
    for (const Ref<Collider>& collider : _atBlade)
        if (const Ref<Maize> maize = collider->Object().Get<Maize>())
            DetachedMaize(*maize);
}

} // namespace Tarmora::FoodDiscovery
