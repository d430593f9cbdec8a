/*
 * Takes passengers in at the stop and keeps count of them. The owner starts PlayArrivalAnimation,
 * and at the stop Arrived is raised and the seats are worked out. While the crowd boards,
 * OnTriggerEnter adds each newcomer once, and the fixed update shows the filling and bursts the
 * vehicle as soon as it is full. When a partly filled vehicle gets FillComplete, it raises Leaved,
 * and the owner answers with PlayLeaveAnimation. After a burst or a departure nobody is counted
 * any more.
 */
#include "minigames/FillBus/Bus.h"

#include "core/kit/SetMainColor.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "minigames/FillBus/Tumbling.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::FillBus
{

using namespace Engine;

namespace
{

// Seconds of each drive.
constexpr float Duration = 1;

} // namespace

void Bus::Describe(Fields<Bus>& fields)
{
    fields.Add<&Bus::_type, &Bus::_capacity, &Bus::_startRotation, &Bus::_startScale, &Bus::_entryPointOutside,
               &Bus::_entryPointInside, &Bus::_busGrid, &Bus::_animator, &Bus::_animatorCoefficient,
               &Bus::_animationOffset, &Bus::_busMeshList, &Bus::_color, &Bus::_explosionPoint, &Bus::_burstFx>();
}

void Bus::Init(const Ref<SceneObject>& parent, const Vector3& startPos, const Ref<SceneObject>& arrivalPoint,
               const Ref<SceneObject>& leavePoint, const Color& busColor, bool isPremium)
{
    Object().PutUnder(parent).SetLocalScale(_startScale).SetLocalRotation(_startRotation).SetPosition(startPos);
    _arrivalPoint = arrivalPoint;
    _leavePoint = leavePoint;
    _passengers.reserve(static_cast<std::size_t>(_capacity));
    _startColor = _currentColor = isPremium ? busColor : Color{};
    SetMaterialColor();
    // Switched on whatever state the source of the copy was in; a choice button therefore has to
    // switch them off after this call.
    SetCollidersEnabled(true);
}

void Bus::SetCollidersEnabled(bool isEnabled)
{
    for (const Ref<Collider>& collider : Object().FindAll<Collider>())
        collider->SetEnabled(isEnabled);
}

void Bus::SetBodyColor(const Color& color)
{
    for (const Ref<Renderer>& renderer : _busMeshList)
        SetMainColor(*renderer, color);
}

// --- Coming and going ---

Tween Bus::DriveTo(const SceneObject& point) { return MoveTo(Object(), point.Position(), Duration).Ease(Ease::InQuad); }

Tween Bus::PlayArrivalAnimation() { return DriveTo(*_arrivalPoint).OnCompleted(*this, &Bus::MoveComplete); }

void Bus::MoveComplete()
{
    Arrived();
    _busGrid->InstantiateGrid();
    _positions = _busGrid->GetPositionsInGrid(0);
}

void Bus::FillComplete()
{
    if (IsBusFull()) {
        Explode();
    } else if (!_passengers.empty()) {
        // They have to hang on the vehicle before Leaved is raised, or they would stay at the stop
        // when it drives off.
        for (const Ref<Passenger>& passenger : _passengers)
            passenger->Object().PutUnder(Object());
        Leaved();
    }
}

void Bus::PlayLeaveAnimation()
{
    // Set before the drive, so that the trigger takes in nobody on the way and the fixed update
    // can no longer burst a leaving vehicle.
    _isFillComplete = true;
    for (const Ref<Passenger>& passenger : _passengers) {
        passenger->SetMovementPossibility(false);
        passenger->DisablePhysicsInfluence();
    }
    DriveTo(*_leavePoint).OnCompleted(*this, &Bus::LeaveComplete);
}

void Bus::LeaveComplete() { Object().SetActive(false); }

// --- Filling ---

void Bus::OnTriggerEnter(Collider& /*own*/, Collider& other)
{
    const Ref<Passenger> passenger = other.Object().Get<Passenger>();
    if (!passenger || _isFillComplete || _exploded || std::ranges::find(_passengers, passenger) != _passengers.end())
        return;

    _passengers.push_back(passenger);
    Removed(*passenger);
    if (_passengers.size() < _positions.size())
        passenger->AddPathSegment({_positions[_passengers.size() - 1]});
}

void Bus::OnFixedUpdate()
{
    if (_isFillComplete)
        return;
    ShowFilling();
    if (IsBusFull())
        Explode();
}

void Bus::ShowFilling()
{
    const auto aboard = static_cast<float>(CurrentCapacity());
    if (aboard <= _animationOffset)
        return;
    // With an offset of 4, a capacity of 20 and 12 aboard the share is (12 - 4) / (20 - 4) = 0.5,
    // so the colour is halfway to that of a full vehicle.
    const float share = InverseLerp(_animationOffset, static_cast<float>(_capacity), aboard);
    _animator->SetFloat("FillBus", share * _animatorCoefficient);
    _currentColor = Mix(_startColor, _color, share);
    SetMaterialColor();
}

void Bus::Explode()
{
    // Both FillComplete and the fixed update come here while the vehicle is full, so the flag lets
    // Defeat through only once.
    if (std::exchange(_exploded, true))
        return;

    for (const Ref<Passenger>& passenger : _passengers)
        passenger->SetMovementPossibility(false);
    _explosionPoint->Explode();
    for (const Ref<Body>& piece : Object().FindAll<Body>())
        StartTumbling(*piece);
    _burstFx->Play();
    Defeat();
}

} // namespace Tarmora::FillBus
