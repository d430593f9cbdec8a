/*
 * Fills a bag that follows a hand and later sends it off to another place. Init ties it to the
 * hand through its PositionConstraint, AddThing puts articles inside and sets the swelling, and
 * Move cuts the tie before the bag hops. Init must come first, as the other steps use its data and
 * the constraint.
 */
#include "minigames/DutyRace/Bag.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::DutyRace
{

using namespace Engine;
using namespace std::chrono_literals;

void Bag::Describe(Fields<Bag>& fields)
{
    fields.Add<&Bag::_meshRenderer, &Bag::_animator, &Bag::_itemsTransform, &Bag::_bounds>();
}

void Bag::Init(const BagData& data, Ref<SceneObject> constraint)
{
    _data = data;
    _positionConstraint = Object().Get<PositionConstraint>();
    _positionConstraint->Source = constraint;
    _positionConstraint->Offset = data.ConstraintOffset;
    SetColor(data.Color);
}

void Bag::AddThing(Thing& thing)
{
    thing.Object().PutUnder(_itemsTransform).SetLocalPosition(Vector3(0)).SetLocalScale(1).SetActive(true);
    _things.emplace_back(thing);
    // MaxWeight is compared with the number of articles. Three of four give a fill of 0.75, five
    // of four stay at 1, and a maximum of 0 leaves the animator alone instead of dividing by it.
    if (_data.MaxWeight != 0)
        _animator->SetFloat("Fill",
                            std::min(static_cast<float>(_things.size()) / static_cast<float>(_data.MaxWeight), 1.0f));
}

// The task ends when the hop has started, not when the bag has landed.
Task<> Bag::Move(Ref<SceneObject> parent, Vector3 position)
{
    co_await Delay(170ms);
    Object().PutUnder(parent);
    // With a source the constraint would go on tying the bag to the hand during the hop.
    _positionConstraint->Source = {};

    // Read after the change of parent, so that start, top and goal are in the same space. From (1,
    // 0, 0) to (0, 0, 2) the bag passes (1, 0.5, 1).
    const Vector3 start = Object().LocalPosition();
    const Vector3 top(start.x, start.y + 0.5f, position.z / 2);
    Sequence()
        .Append(FollowLocal(Object(), {top, position}, 0.35f))
        .Join(RotateLocal(Object(), Vector3(0), 0.35f))
        .Ease(Ease::InQuad)
        .OnCompleted(*this, [this] { Object().SetLocalScale(1); });
}

} // namespace Tarmora::DutyRace
