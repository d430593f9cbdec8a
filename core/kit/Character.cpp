/*
 * Moves a passenger and keeps its Animator in step. Move returns a tween that walks it and ends in
 * Stand, and Turn returns one that turns it. OnCreated records the template's profession, turn and
 * scale, and OnReleased puts them back for the next borrower.
 */
#include "core/kit/Character.h"

#include "core/kit/SolidCollider.h"
#include "engine/animation/Animator.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

using namespace Engine;

void Character::OnCreated()
{
    _initProfessionType = _professionType;
    _initRotation = Object().LocalRotation();
    _initScale = Object().LocalScale();
    MakeUntouchable();
}

void Character::MakeUntouchable()
{
    if (const Ref<Engine::Collider> collider = Collider3D())
        collider->SetEnabled(false);
}

Engine::Animator& Character::Animator() const
{
    if (!_animator)
        _animator = Object().Get<Engine::Animator>();
    return *_animator;
}

Ref<Engine::Collider> Character::Collider3D() const
{
    // Only a collider that was found is kept, so a figure without one is searched again at each
    // call.
    if (!_collider3D)
        _collider3D = SolidColliderOf(Object());
    return _collider3D;
}

Tween Character::Move(const Vector3& endPosition, float time, float speed)
{
    // How long the walk takes depends on time alone; speed goes to the Animator only.
    Animator().SetSpeed(speed);
    Animator().SetFloat("Speed", 1);
    return MoveLocal(Object(), endPosition, time).Ease(Ease::Linear).OnCompleted(*this, &Character::Stand);
}

void Character::Stand()
{
    Animator().SetFloat("Speed", 0);
    // The pace of the walk must not carry over to what plays next, such as Happy.
    Animator().SetSpeed(1);
}

Tween Character::Turn(const Vector3& endRotation, float time)
{
    return RotateLocal(Object(), endRotation, time).Ease(Ease::InOutCubic);
}

void Character::ShowHappyAnimation() { Animator().SetTrigger("Happy"); }

void Character::OnReleased()
{
    _professionType = _initProfessionType;
    // The parent goes first, so that turn and scale are set with none above it.
    Object().RemoveParent().SetLocalRotation(_initRotation).SetLocalScale(_initScale);
    MakeUntouchable();
    // It may have been on its way.
    Stand();
}

void Character::Describe(Fields<Character>& fields)
{
    fields.Add<&Character::_type, &Character::_sexType, &Character::_professionType>();
}

} // namespace Tarmora
