/*
 * Takes a thing through its states: loose under physics, held by the finger, flying into the
 * suitcase, and back. A press freezes the body and asks the last layer to let go of the thing,
 * holding moves it in a plane of fixed height, and letting go offers it to the containers below
 * before Released is raised. The flag _animationFinished links these three calls. Init has to come
 * first, since the flight and the way back use the scale and root that it stores.
 */
#include "minigames/SuitcasePacking/things/Thing.h"

#include "base/FxManager/FxManager.h"
#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/Effects.h"
#include "ui/input/InputPoint.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;
using Ambrell::UI::InputPoint;

namespace
{

// The height at which things are dragged.
constexpr float PositionY = 1.4f;

// The flight: seconds for each unit of its way, the rest before the squash, and the height of the puff over its end.
constexpr float DurationCoefficient = 0.5f;
constexpr float Duration = 0.25f;
constexpr float PlacementSuitcaseDirection = 0.1f;

constexpr float FirstUpperScaleCoefficient = 1.06f, FirstLowerScaleCoefficient = 0.94f;
constexpr float SecondUpperScaleCoefficient = 1.03f, SecondLowerScaleCoefficient = 0.97f;
// Factors of the starting scale: a thing 2 high goes to 1.88, then 2.06, then back to 2, while its
// width does the opposite.
constexpr Vector3 Squash{FirstUpperScaleCoefficient, FirstLowerScaleCoefficient, FirstUpperScaleCoefficient};
constexpr Vector3 Stretch{SecondLowerScaleCoefficient, SecondUpperScaleCoefficient, SecondLowerScaleCoefficient};

// Shrinking away: how much it first rises and grows, in how many seconds, and the size at which it is gone.
constexpr float HideCoefficient = 1.05f;
constexpr float HideDirection = 0.23f;
constexpr float HideScaleCoefficient = 0.3f;

// What trembles more slowly than this lies still: units and degrees a second.
constexpr float StillSpeed = 0.005f, StillSpin = 0.5f;

// Something on edge gains so much spin in a step: as if it had a heavy bottom, it lies down.
constexpr float SpinUpright = 100;

void Puff(const Vector3& position)
{
    if (const auto dust = Ambrell::FxManager::Get(Effects::FxList::Dust)) {
        dust->Object().SetLocalScale(0.3f).SetPosition(position);
        dust->Play();
    }
}

} // namespace

void Thing::Describe(Fields<Thing>& fields)
{
    fields.Add<&Thing::_size, &Thing::_collider, &Thing::_rigidbody, &Thing::View, &Thing::_offset, &Thing::_rotation,
               &Thing::_masks>();
}

// Call it while the thing still has its template's pose and is a child of the root, because
// OnRemoved and ResetPose restore what is read here.
void Thing::Init(SceneObject& root)
{
    _root = root;
    _startRotation = Object().EulerAngles();
    _startScale = Object().LocalScale();
}

bool Thing::IsMask(GridPlace place) const { return std::ranges::find(_masks, place) != _masks.end(); }

void Thing::OnDown(const InputPoint& point)
{
    if (!CanBeDragged())
        return;
    Pressed(*this);
    const std::optional<Vector3> finger = PointAtHeight(point.Position, PositionY);
    if (!finger)
        return;
    // Taken once, so that the thing keeps its distance from the finger: at x 2 with the finger at
    // 1.7, it goes to 2.8 when the finger reaches 2.5.
    _dragOffset = Object().Position() - *finger;
    PlayDragStartAnimation();
    if (_container)
        _container->Remove(*this);
}

void Thing::PlayDragStartAnimation()
{
    View->SetDragMode(true);
    // A kinematic body isn't pulled away from the finger by gravity, and as a trigger it doesn't
    // push the heap about.
    _rigidbody->SetKinematic(true);
    _collider->SetTrigger(true);
    Object().SetRotation(_rotation);
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    // No tween runs here, so the flag is set at once; it means that a drag is on, and OnHold waits
    // for it.
    _animationFinished = true;
}

void Thing::OnHold(const InputPoint& point)
{
    if (!_animationFinished || !CanBeDragged())
        return;
    if (const std::optional<Vector3> finger = PointAtHeight(point.Position, PositionY))
        Object().SetPosition({finger->x + _dragOffset.x, PositionY, finger->z + _dragOffset.z});
}

void Thing::OnRelease(const InputPoint&)
{
    // The flag is cleared before any container or listener is called, so IsDragged is false for
    // them and a second release does nothing.
    if (std::exchange(_animationFinished, false) && CanBeDragged() && !OfferToContainers())
        Released(*this);
}

bool Thing::OfferToContainers()
{
    const Vector3 center = Bounds().Center();
    // Stretched in height alone, to find layers far below the hand: half a height of 0.1 becomes a
    // reach of 5.
    const Vector3 reach = Extents() * Vector3(1, 50, 1);
    for (const Ref<Collider>& below : Physics::OverlapBox({center - reach, center + reach})) {
        if (const auto container = below->Object().Get<IDropContainer<Thing>>()) {
            // Kept even after a refusal; the next press then calls Remove on a layer without the
            // thing, which does nothing.
            _container = container;
            if (container->TryReceive(*this))
                return true;
        }
    }
    return false;
}

// A way of 2 units takes 1 second. The puff comes at its end, and 0.6 seconds later the thing has
// its starting scale again. The target is captured by value because the callback runs after this
// returns.
void Thing::MoveTo(const Vector3& target)
{
    View->SetDragMode(false);
    const float seconds = glm::distance(Object().Position(), target) * DurationCoefficient;
    _flight = Sequence()
                  .Append(Engine::MoveTo(Object(), target, seconds).Ease(Ease::InQuad))
                  .AppendCallback(*this, [target] { Puff(target + Vector3(0, PlacementSuitcaseDirection, 0)); })
                  .Append(MoveY(Object(), target.y, Duration).Ease(Ease::InOutSine))
                  .Append(ScaleTo(Object(), _startScale * Squash, 0.1f).Ease(Ease::OutSine))
                  .Append(ScaleTo(Object(), _startScale * Stretch, 0.1f).Ease(Ease::InOutSine))
                  .Append(ScaleTo(Object(), _startScale, 0.15f).Ease(Ease::InOutSine));
}

// The flight is stopped first, or it would go on writing position and scale. The scale is set
// after the change of parent, as it was measured under the root, and it may have been left in the
// middle of a squash.
void Thing::OnRemoved()
{
    _flight.Kill();
    Object().PutUnder(_root).SetLocalScale(_startScale);
    _container = {};
}

// Undoes the switches of PlayDragStartAnimation, but the thing keeps the rotation it had in the
// hand.
void Thing::EnablePhysics()
{
    View->SetDragMode(false);
    _collider->SetTrigger(false);
    _rigidbody->SetKinematic(false);
}

bool Thing::IsMoving() const
{
    return glm::length(_rigidbody->Velocity()) > StillSpeed || glm::length(_rigidbody->Spin()) > StillSpin;
}

void Thing::OnFixedUpdate()
{
    // The axis that turns its up towards the world's, as long as the sine of the angle between
    // them: on edge it gains 100 a step, at 30 degrees 50, and upright nothing.
    const Vector3 tilt = glm::cross(Object().Up(), Vector3(0, 1, 0));
    _rigidbody->SetSpin(_rigidbody->Spin() + tilt * SpinUpright);
}

// Stays kinematic afterwards, until EnablePhysics lets it fall.
void Thing::ResetPose()
{
    _rigidbody->SetKinematic(true);
    Object().SetRotation(_startRotation);
}

// Both targets come from the values at the call: a local height of 2 rises to 2.1. Once switched
// off, it is no longer found by the table's searches for active things.
Tween Thing::ScaleThing()
{
    const Vector3 scale = Object().LocalScale();
    return Sequence()
        .Append(MoveLocalY(Object(), Object().LocalPosition().y * HideCoefficient, HideDirection).Ease(Ease::InSine))
        .Join(ScaleTo(Object(), scale * HideCoefficient, HideDirection).Ease(Ease::InSine))
        .Append(ScaleTo(Object(), scale * HideScaleCoefficient, 0.18f).Ease(Ease::InOutSine))
        .OnCompleted(*this, [this] { Object().SetActive(false); });
}

} // namespace Tarmora::SuitcasePacking
