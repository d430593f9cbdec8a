/*
 * Turns trigger contacts of the sweeper into falling goods: a Thing is shown, detached from its
 * parent and dropped, and other colliders are ignored.
 */
#include "minigames/DutyRace/MotionColliderObjects.h"

#include "engine/objects/SceneObject.h"
#include "minigames/DutyRace/Thing.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void MotionColliderObjects::OnTriggerEnter(Collider&, Collider& other)
{
    if (const Ref<Thing> thing = other.Object().Get<Thing>()) {
        thing->Enable(true);
        thing->Object().RemoveParent();
        thing->Drop();
    }
}

} // namespace Tarmora::DutyRace
