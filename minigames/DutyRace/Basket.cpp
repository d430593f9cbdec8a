#include "minigames/DutyRace/Basket.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void Basket::Describe(Fields<Basket>& fields) { fields.Add<&Basket::_glowFx, &Basket::ItemsTransform>(); }

void Basket::Init()
{
    _glowFx->Stop();
    Object().Get<Collider>()->SetEnabled(false);
}

void Basket::GiveAway(SceneObject& parent, bool isAnimated)
{
    if (!isAnimated) {
        Object().PutInto(parent);
        return;
    }
    Object().PutUnder(parent);
    Sequence()
        .Append(MoveLocal(Object(), Vector3(0), 0.25f))
        .Join(RotateLocal(Object(), Vector3(0), 0.25f))
        .Ease(Ease::InQuad);
}

void Basket::AddThing(Thing& thing)
{
    // It appears where others still are. Slippery and pushed aside, it goes between them, and doesn't lift them as a
    // tower.
    thing.MakeSolid(0);
    thing.Object().PutInto(ItemsTransform).SetActive(true);
    thing.Drop();
    const Vector2 aside = Random::InUnitCircle() * 2.0f;
    thing.Rigidbody().SetVelocity({aside.x, 0, aside.y});
    _things.emplace_back(thing);
}

} // namespace Tarmora::DutyRace
