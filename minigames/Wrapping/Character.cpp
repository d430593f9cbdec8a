/*
 * Builds a customer's figure from a template and makes the two tweens in which it takes an item
 * and walks off. CreateSkin has to succeed before either tween plays, since their callbacks use
 * the animator that it finds in the copy. Both methods hand the tween back, so the caller decides
 * when one follows the other.
 */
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

void Character::Describe(Fields<Character>& fields)
{
    // The animator is optional because CreateSkin fills it in.
    fields.Add<&Character::_itemContainer, &Character::_awayPosition>().AddOptional<&Character::_animator>();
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

Tween Character::DoTakeItem(ItemData& item)
{
    const Ref<SceneObject> thing = item.Object();
    // The jump's target is read now, while the item changes parents later, when the callback runs.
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
