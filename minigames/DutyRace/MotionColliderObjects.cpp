#include "minigames/DutyRace/MotionColliderObjects.h"

#include "engine/objects/SceneObject.h"
#include "engine/platform/Random.h"
#include "minigames/DutyRace/Thing.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void MotionColliderObjects::OnTriggerEnter(Collider&, Collider& other)
{
    if (const Ref<Thing> thing = other.Object().Get<Thing>()) {
        thing->Enable(true);
        thing->Object().RemoveParent();
        thing->Rigidbody().SetKinematic(false);
        // Or the goods of a segment would land as a neat tower.
        const Vector2 tumble = Random::InUnitCircle() * 300.0f;
        thing->Rigidbody().SetSpin({tumble.x, 0, tumble.y});
    }
}

} // namespace Tarmora::DutyRace
