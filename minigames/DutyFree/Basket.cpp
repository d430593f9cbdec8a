/*
 * Drives a basket from its setup until it is let go: it shifts sideways, bounces, rolls its wheels
 * while the pointer is held, and keeps the latest things put in. WheelRotationAnimation records
 * the position that OnUpdate drifts back to, and PlayFx the x that Move counts from, so both have
 * to run first. StartUse turns the updates on, and ResetData ends updates and moves alike.
 */
#include "minigames/DutyFree/Basket.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void Basket::Describe(Fields<Basket>& fields)
{
    fields.Add<&Basket::_isPremium, &Basket::_basketType, &Basket::_pathFx, &Basket::_wheelTransforms>()
        .AddOptional<&Basket::_fxAttractions, &Basket::_premiumItem, &Basket::_animator>();
}

Bounds Basket::ColliderBounds() const { return Object().Get<Collider>()->WorldBounds(); }

void Basket::InitFirstBasket(const Ref<SceneObject>& parent)
{
    // The parent comes first, because the start positions recorded by the next two calls are local
    // to it.
    Object().PutUnder(parent);
    WheelRotationAnimation();
    PlayFx();
}

void Basket::WheelRotationAnimation()
{
    SetStartLocalPosition();
    // A full turn brings a wheel back to where it began, so the endless loop shows no jump.
    const Vector3 turn = _isPremium && !IsMagnet() ? Vector3(360, 0, 0) : Vector3(0, 0, 360);
    const TweenSequence wheels = Sequence();
    for (const Ref<SceneObject>& wheel : _wheelTransforms)
        wheels.Join(TurnInWorldBy(wheel, turn, 0.75f).Ease(Ease::Linear));
    // Made paused; SetRolling lets it run and halts it.
    _wheelsRotationSequence = wheels.Loops(Endless).Pause();
}

void Basket::SetStartLocalPosition() { _startLocalPosition = Object().LocalPosition(); }

void Basket::PlayFx()
{
    _startLocalPositionX = Object().LocalPosition().x;
    if (_pathFx)
        _pathFx->Play();
    if (IsMagnet())
        _fxAttractions->Play();
}

void Basket::StopPlayFx()
{
    if (_pathFx)
        _pathFx->Stop();
    if (IsMagnet())
        _fxAttractions->Stop();
}

void Basket::ShowPremium()
{
    if (!_isPremium)
        return;
    _premiumItem->Init();
    _premiumItem->Show();
}

void Basket::StartUse()
{
    // The exchange lets only the first call hide the premium item.
    if (!std::exchange(_isStartUsed, true) && _isPremium)
        _premiumItem->Hide();
}

void Basket::Move(float offsetX)
{
    if (_isCompleteMove)
        return;
    // Keeps OnUpdate from pulling the basket back while the tween is moving it.
    _isReady = false;
    _moveTween.Kill();
    // The target counts from the start and not from the current place, so offsets do not add up:
    // from a start x of 2, offsets 1 and then -1 lead to 3 and then 1.
    _moveTween =
        MoveLocalX(Object(), _startLocalPositionX + offsetX, 0.4f).OnCompleted(*this, [this] { _isReady = true; });
}

void Basket::Bounce()
{
    // A bounce under way is left to finish, so quick calls do not restart it.
    if (_scaleSequence.IsPlaying())
        return;
    _scaleSequence = Sequence()
                         .Append(ScaleTo(Object(), RunScale * 1.05f, 0.12f).Ease(Ease::OutSine))
                         .Append(ScaleTo(Object(), RunScale, 0.12f).Ease(Ease::InSine));
}

void Basket::AddThing(Thing& thing)
{
    _things.emplace_back(thing);
    if (_things.size() <= Capacity)
        return;
    // The new thing is already in, so the one at the front leaves and Capacity things remain.
    Thing& oldest = *_things.front();
    _things.pop_front();
    // A Poo that leaves takes one stink effect with it, if there is one.
    if (oldest.ThingType() == ThingType::Poo && !_stinkFxs.empty()) {
        _stinkFxs.front()->Stop();
        _stinkFxs.pop_front();
    }
    oldest.Hide();
}

void Basket::ResetData()
{
    // Works once. The flag also blocks Move and OnUpdate, so neither sets the basket going again.
    if (std::exchange(_isCompleteMove, true))
        return;
    SetRolling(false);
    _moveTween.Kill();
    Object().RemoveParent();
    StopPlayFx();
}

void Basket::OnUpdate()
{
    if (_isCompleteMove || !_isStartUsed || BaseGameMode::Pause)
        return;
    SetRolling(Pointer::IsHeld());
    // Drifts back by at most a tenth of the frame time: 0.02 gives a step of 0.002. MoveTowards
    // does not overshoot, so the basket comes to rest at its start.
    if (_isReady && Pointer::IsHeld())
        Object().SetLocalPosition(
            MoveTowards(Object().LocalPosition(), _startLocalPosition, static_cast<float>(Clock::FrameTime()) * 0.1f));
}

void Basket::SetRolling(bool isRolling)
{
    _wheelsRotationSequence.SetPaused(!isRolling);
    if (_animator)
        _animator->SetFloat("Speed", isRolling ? 1 : 0);
}

} // namespace Tarmora::DutyFree
