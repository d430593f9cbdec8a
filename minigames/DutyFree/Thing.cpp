/*
 * Takes an article from the shelf into the trolley. Contact with the claw starts
 * PlayAnimationOfFalling, which reports the fall, makes the article a child of the trolley and
 * lets it hop; the end of the hop calls Falling, which starts the drop and hands the article over
 * in MoveComplete. Since hop and drop are both in the trolley's space, the article keeps up while
 * the trolley moves. SwitchTarget has to come before any of this.
 */
#include "minigames/DutyFree/Thing.h"

#include "core/VibrationManager.h"
#include "core/kit/TintTo.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/DutyFree/Basket.h"
#include "minigames/DutyFree/Garbage.h"
#include "minigames/DutyFree/Hand.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

namespace
{

// Of the mesh that has its own colour.
constexpr int MainSlot = 1;

} // namespace

void Thing::Describe(Fields<Thing>& fields)
{
    fields.Add<&Thing::_thingType>().AddOptional<&Thing::_garbage, &Thing::_paleMesh>();
}

Bounds Thing::ColliderBounds() const { return Object().Get<Collider>()->WorldBounds(); }

void Thing::Init()
{
    if (_garbage)
        _garbage->DisableFx();
}

void Thing::SwitchTarget(Basket& basket)
{
    _fallingTarget = basket;
    if (_garbage)
        _garbage->Init();
}

// The object itself stays in the trolley; just its renderer and this component are switched off.
void Thing::Hide()
{
    if (_garbage)
        _garbage->EnableObjects();
    Object().Get<MeshRenderer>()->SetEnabled(false);
    SetEnabled(false);
}

void Thing::TurnPale()
{
    if (!_paleMesh)
        return;
    MeshRenderer& renderer = *Object().Get<MeshRenderer>();
    // Half of its colour fades away slowly.
    const Color faded = Mix(renderer.ColorOf(Property::Color, MainSlot), Color{}, 0.5f);
    // The colour had to be read before this, because MainSlot belongs to the mesh that is replaced
    // here.
    renderer.SetMesh(_paleMesh);
    renderer.SetColor(Property::Color, faded);
    TintTo(renderer, Color{}, 0.4f);
}

void Thing::OnContactEnter(Collider& own, Collider& other)
{
    // An article falls once, and not before SwitchTarget has given it a trolley. Contacts with
    // anything but the claw, such as its neighbours, leave it in place.
    if (_isFelling || !_fallingTarget || !other.Object().Get<Hand>())
        return;
    // Or the goods in the trolley would keep meeting each other.
    own.SetEnabled(false);
    PlayAnimationOfFalling();
}

void Thing::PlayAnimationOfFalling()
{
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact, false);
    _isFelling = true;
    // ShopSection takes the article off its list in this event, so what happens to the remaining
    // goods afterwards passes it by.
    ThingFell(*this);
    if (_garbage) {
        // A cactus loses its effect at the hop, while that of Poo is handed to the trolley in
        // MoveComplete.
        if (_thingType == ThingType::Cactus)
            _garbage->GetStinkFx(Object()).Stop();
        _garbage->Hide();
    }
    // It would sweep over all that stands behind it.
    Object().Get<MeshRenderer>()->SetCastsShadow(false);
    // This must come before the hop is built, as its target is given in the trolley's space.
    Object().PutUnder(_fallingTarget->Object());
    _fallingSequence = Sequence()
                           .Append(JumpLocal(Object(), GetHopTarget(), 0.05f, 1, 0.3f))
                           .Join(ScaleTo(Object(), Object().LocalScale() * 0.6f, 0.2f))
                           .OnCompleted(*this, &Thing::Falling);
}

void Thing::Falling()
{
    FollowLocal(Object(), GetPath(), 0.4f);
    MoveComplete();
}

void Thing::MoveComplete()
{
    _fallingTarget->Bounce();
    _fallingTarget->AddThing(*this);
    if (_garbage && _thingType == ThingType::Poo)
        _fallingTarget->AddStinkFx(_garbage->GetStinkFx(Object()));
}

// The hop goes up, by 0.5 towards lower z, and to the side by the distance from the trolley plus
// 0.25. An article at x 2 and height 0.8 with a standard trolley at x 1.5 aims at x 2.75 and
// height 1. Above a height of 1 the rise is 0.1 for both sorts of trolley.
Vector3 Thing::GetHopTarget() const
{
    const Vector3 place = Object().Position();
    const SceneObject& trolley = _fallingTarget->Object();
    float rise = _fallingTarget->IsPremiumBasket() ? 0.15f : 0.2f;
    if (place.y > 1)
        rise = 0.1f;
    return trolley.ToLocal(place + Vector3(std::abs(place.x - trolley.Position().x) + 0.25f, rise, -0.5f));
}

std::vector<Vector3> Thing::GetPath() const
{
    const Vector3 landing = GetLandingPosition();
    // The first point lies right above the second, so the article ends its drop straight down into
    // its place.
    return {landing + Vector3(0, 0.15f, 0), landing};
}

// Picks a random spot within the trolley's collider, a quarter of the article's size away from the
// sides. In an unturned, unscaled trolley reaching from x 0 to 1, an article 0.4 wide lands
// between 0.1 and 0.9. Glass lies at the middle height, other kinds a quarter of their height
// above it.
Vector3 Thing::GetLandingPosition() const
{
    const SceneObject& trolley = _fallingTarget->Object();
    const Bounds load = _fallingTarget->ColliderBounds();
    const Vector3 size = ColliderBounds().Size();
    const Vector3 margin(size.x / 4, 0, size.z / 4);
    const Vector3 low = trolley.ToLocal(load.Min + margin);
    const Vector3 high = trolley.ToLocal(load.Max - margin);
    const float y = trolley.ToLocal(load.Center()).y + (_thingType == ThingType::Glass ? 0 : size.y / 4);
    return {Random::Real(low.x, high.x), y, Random::Real(low.z, high.z)};
}

} // namespace Tarmora::DutyFree
