/*
 * Moves a suitcase between hand and scales, turns its cover and keeps account of its weight. Init
 * has to come first: it gathers the things, adds up the weight and records the angles of the shut
 * cover. The weight methods do nothing but arithmetic, so the caller has to match them to what
 * happens to a thing. Opening makes the things touchable and closing reverses that. The cover's
 * tweens go through TurnCover, which fits the contents to each angle on the way.
 */
#include "minigames/WeightSuitcases/Suitcase.h"

#include "core/VibrationManager.h"
#include "core/kit/AnyOf.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Random.h"
#include "engine/tasks/All.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

namespace
{

constexpr float Duration = 0.4f;
constexpr float ActionCoverDuration = 0.45f;
constexpr float OffsetY = 0.21f;
constexpr float JumpPower = 0.4f;

// In the hand that takes it back; in the world on the scales; of the open cover.
constexpr Vector3 TargetRotation{35.687f, 214.988f, 29.81f};
constexpr Vector3 SuitcaseRotation{0, 180, 0};
constexpr Vector3 OpeningAngle{0, 0, -165};

// One unit in front of the camera, so that a swipe is measured in world units and not in pixels.
Vector3 PointerBeforeCamera() { return Camera::Main()->ToWorld({Pointer::Position(), 1}); }

} // namespace

void Suitcase::Describe(Fields<Suitcase>& fields)
{
    fields.Add<&Suitcase::_suitcaseType, &Suitcase::_suitcaseCover, &Suitcase::_coverCollider,
               &Suitcase::_weightSuitcase, &Suitcase::_itemsContainer>();
}

void Suitcase::Init(SceneObject& parent)
{
    // Comes first because the calls below loop over this list. Things that are inactive now are
    // left out and add no weight.
    _things = Object().FindAll<Thing>(Search::ActiveOnly);
    SetStateCollider(false);
    Object().PutUnder(parent).SetLocalPosition(Vector3(0)).SetLocalRotation(Vector3(0));

    // An empty case of 3 with things of 4 and 2.5 makes 9.5.
    _generalWeight = _weightSuitcase;
    for (const Ref<Thing>& thing : _things)
        _generalWeight += thing->Weight();
    _initLayer = Object().Layer();
    // The cover must still be shut here, as its opening is measured from these angles. It is 0
    // now, so the next call hides the contents.
    _initRotation = _suitcaseCover->LocalEulerAngles();
    FitItemsUnderCover();
}

// --- Things ---

std::pair<Ref<Thing>, Vector3> Suitcase::GetRandomThingPosition() const
{
    // Needs at least one thing. For a thing 0.4 high the point lies 0.2 + 0.21 = 0.41 above its
    // position.
    const Ref<Thing> thing = AnyOf(_things);
    return {thing, thing->Position() + Vector3(0, thing->Size3D().y / 2 + OffsetY, 0)};
}

void Suitcase::SetStateCollider(bool isEnabled)
{
    // Thrown things are passed over: in the bin they need their colliders to land on something,
    // whether the cover is open or not.
    for (const Ref<Thing>& thing : _things)
        if (thing->IsInSuitcase())
            thing->SetStateCollider(isEnabled);
}

void Suitcase::EnableDrag(bool value)
{
    for (const Ref<Thing>& thing : _things)
        thing->CanDrag = value;
}

Task<> Suitcase::SettleThings()
{
    // Switched off before the waiting, so that no new press starts a move. A thing that comes home
    // switches its collider on again, but Settle has made it deaf to the finger until the next
    // Run.
    SetStateCollider(false);
    std::vector<Task<>> arrivals;
    arrivals.reserve(_things.size());
    for (const Ref<Thing>& thing : _things)
        arrivals.push_back(thing->Settle());
    return All(std::move(arrivals));
}

void Suitcase::SetLayer(int layer)
{
    Object().SetLayer(layer);
    for (const Ref<Thing>& thing : _things)
        thing->SetLayer(layer);
}

void Suitcase::ResetLayer()
{
    Object().SetLayer(_initLayer);
    for (const Ref<Thing>& thing : _things)
        thing->ResetLayer();
}

// --- Weights ---

void Suitcase::TakeThing(const Thing& thing)
{
    // With 14 in all and a thing of 3, lifting leaves 11 and puts 3 in flight; the total stays 14.
    _flyingItemsWeight += thing.Weight();
    _generalWeight -= thing.Weight();
}

void Suitcase::ReturnThing(const Thing& thing)
{
    _flyingItemsWeight -= thing.Weight();
    _generalWeight += thing.Weight();
}

void Suitcase::ThrowThing(const Thing& thing)
{
    // Only the flying part goes, since TakeThing deducts the rest, before or after this. In the
    // example 11 and 0 remain in either order.
    _flyingItemsWeight -= thing.Weight();
    ++_thrownCount;
}

void Suitcase::RestoreThing(const Thing& thing)
{
    // The thing counts as flying until ReturnThing adds it to the general weight on landing.
    _flyingItemsWeight += thing.Weight();
    --_thrownCount;
}

// --- Moves ---

Tween Suitcase::TakeSuitcase(SceneObject& endPoint, bool isAnimated)
{
    if (!isAnimated) {
        Object().SetPosition(endPoint.Position()).SetRotation(SuitcaseRotation).PutUnder(endPoint);
        return {};
    }
    // The parent changes on arrival; until then the suitcase still belongs to the old one.
    return Sequence()
        .Append(JumpTo(Object(), endPoint.Position(), JumpPower, 1, Duration).Ease(Ease::InOutSine))
        .Join(RotateTo(Object(), SuitcaseRotation, Duration).Ease(Ease::InOutSine))
        .OnCompleted(*this, [this, parent = Ref<SceneObject>(endPoint)] { Object().PutUnder(parent); });
}

Tween Suitcase::ReturnSuitcase(SceneObject& parent, Ease ease)
{
    // The parent comes first here, because the rotation below is local to it.
    Object().PutUnder(parent);
    return Sequence()
        .Append(JumpTo(Object(), parent.Position(), 2 * JumpPower, 1, Duration).Ease(ease))
        .Join(RotateLocal(Object(), TargetRotation, Duration, Way::Full).Ease(ease));
}

// --- The cover ---

void Suitcase::OpenCover(bool isAnimated)
{
    // Set before anything else, as SetCanClose refuses to enable the cover's collider while this
    // is false.
    _isOpen = true;
    _coverSequence.Kill();
    if (!isAnimated) {
        _suitcaseCover->SetLocalRotation(OpeningAngle);
        FitItemsUnderCover();
        SetStateCollider(true);
        OnCoverOpened();
        return;
    }
    const TweenSequence opening = Sequence().Append(TurnCover(OpeningAngle, ActionCoverDuration, Ease::OutQuad));
    // The things become touchable at 0.3 s, before the turn of 0.45 s ends. In a tutorial that
    // waits for OnCoverOpened.
    if (!IsTutorial())
        opening.InsertCallback(0.3f, *this, [this] { SetStateCollider(true); });
    _coverSequence = opening.OnCompleted(*this, [this] {
        OnCoverOpened();
        VibrationManager::Vibrate(Ambrell::HapticType::Selection);
    });
}

Task<> Suitcase::CloseCover(Ease ease)
{
    // A second call while the cover is still closing also ends here, without waiting for it.
    if (!_isOpen)
        co_return;
    _isOpen = false;
    SetStateCollider(false);
    SetCanClose(false);
    _coverSequence.Kill();
    _coverSequence = TurnCover(_initRotation, ActionCoverDuration, ease);
    co_await _coverSequence;
}

void Suitcase::PlayCoverError()
{
    if (!_isOpen)
        return;
    _coverSequence.Kill();
    _coverSequence = Sequence()
                         .Append(TurnCover(OpeningAngle * 0.9f, 0.2f, Ease::OutQuad))
                         .Append(TurnCover(OpeningAngle, 0.8f, Ease::OutElastic));
}

void Suitcase::PlayCoverBouncing()
{
    // Any other turn of the cover takes precedence, and a repeated call doesn't restart the
    // nodding.
    if (!_isOpen || _coverSequence.IsPlaying())
        return;
    _coverSequence = Sequence()
                         .Append(TurnCover(OpeningAngle * 0.95f, 0.2f, Ease::OutQuad))
                         .Append(TurnCover(OpeningAngle, 0.6f, Ease::InOutSine))
                         .AppendInterval(0.2f)
                         .Loops(Endless);
}

Tween Suitcase::TurnCover(const Vector3& angles, float seconds, Ease ease)
{
    return RotateLocal(_suitcaseCover, angles, seconds).Ease(ease).OnUpdated(*this, &Suitcase::FitItemsUnderCover);
}

void Suitcase::OnCoverOpened()
{
    if (IsTutorial()) {
        ThrownTutorial(GetRandomThingPosition().second);
        SetStateCollider(true);
    }
    // A tutorial suitcase stays open to the swipe's listener until SetCanClose is called from
    // outside.
    SetCanClose(!IsTutorial());
}

void Suitcase::FitItemsUnderCover()
{
    // The remainder takes the short way round: an angle reported as 195 against 0 gives -165, so
    // an opening of 165.
    const float opening = std::abs(std::remainder(_suitcaseCover->LocalEulerAngles().z - _initRotation.z, 360.0f));
    // The height is 0.3 at 10 degrees, 0.65 at 50 and full at 90.
    _itemsContainer->SetLocalScaleY(glm::mix(0.3f, 1.0f, InverseLerp(10, 90, opening)));
    _itemsContainer->SetActive(opening > 0.1f);
}

void Suitcase::OnPointerPressed() { _mousePressPosition = PointerBeforeCamera(); }

void Suitcase::OnPointerReleased()
{
    // Compares just the two ends of the gesture, and only their height: 0.03 lower at the release
    // is enough.
    if (PointerBeforeCamera().y - _mousePressPosition.y <= -0.03f)
        CloseCoverSwipe();
}

} // namespace Tarmora::WeightSuitcases
