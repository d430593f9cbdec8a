#include "minigames/Wrapping/Character.h"

#include "engine/animation/Animator.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/Wrapping/ItemData.h"

namespace Tarmora::Wrapping
{

using namespace Engine;

namespace
{

// For the way aside: two steps, and how long it takes to turn that way and back.
constexpr float WalkTime = 0.5f, TurnTime = 0.15f;

} // namespace

void Character::Describe(Fields<Character>& fields)
{
    fields.Add<&Character::_itemContainer, &Character::_awayPosition, &Character::_wayAside>()
        .AddOptional<&Character::_animator>();
}

void Character::OnCreated()
{
    _startPosition = Object().LocalPosition();
    _startRotation = Object().LocalEulerAngles();
}

void Character::CreateSkin(Ref<SceneObject> skinTemplate)
{
    if (!skinTemplate) {
        Log::Warning("[Wrapping] The customer has no template");
        return;
    }
    if (_animator)
        Destroy(_animator->Object());
    _animator = Copy(*skinTemplate, Object()).SetLocalRotation(Vector3(0)).Find<Animator>();
}

void Character::StepAside(bool isAside)
{
    if (!_animator || std::exchange(_isAside, isAside) == isAside)
        return;
    _walk.Kill();
    const Vector3 place = isAside ? _startPosition + _wayAside : _startPosition;
    const Vector3 way = place - Object().LocalPosition();
    const Vector3 ahead{0, glm::degrees(std::atan2(way.x, way.z)), 0};
    _animator->FadeTo("Walking (2)", 0.1f);
    _walk = Sequence()
                .Append(MoveLocal(Object(), place, WalkTime).Ease(Ease::Linear))
                .Insert(0, RotateLocal(Object(), ahead, TurnTime))
                .Insert(WalkTime - TurnTime / 2, RotateLocal(Object(), _startRotation, TurnTime))
                .InsertCallback(WalkTime, *this, [this] { _animator->FadeTo("Stand", 0.1f); });
}

Tween Character::DoTakeItem(ItemData& item)
{
    const Ref<SceneObject> thing = item.Object();
    return Sequence()
        .AppendCallback(*this,
                        [this, thing] {
                            _animator->FadeTo("Carrying", 0.1f);
                            thing->PutUnder(_itemContainer);
                        })
        .Append(RotateLocal(thing, Vector3(0), 0.8f))
        .Join(JumpTo(thing, _itemContainer->Position(), 1, 1, 0.8f));
}

Tween Character::DoGoAway()
{
    return Sequence()
        .Append(LookAt(Object(), _awayPosition->Position(), 0.5f))
        .AppendCallback(*this, [this] { _animator->Play("Walking (2)"); })
        .Append(MoveTo(Object(), _awayPosition->Position(), 2));
}

} // namespace Tarmora::Wrapping
