/*
 * Finds the stamps and the open passport in the active scene and works them with a simulated
 * thumb: press the stamp, carry it over the passport, correct its position and let go.
 */
#include "tests/minigames/PassportStamp/Officer.h"

#include "engine/objects/Scene.h"

namespace Tarmora::PassportStamp::Officer
{

using namespace Engine;

Ref<Stamp> StampOf(StampType type)
{
    for (const Ref<Stamp>& stamp : Scene::Active().FindAll<Stamp>())
        if (stamp->StampType() == type)
            return stamp;
    return {};
}

Ref<Passport> OpenPassport()
{
    // A passport that a passenger carries hangs below him in the scene, so the one without a
    // parent is the one on the desk.
    for (const Ref<Passport>& passport : Scene::Active().FindAll<Passport>())
        if (!passport->Object().Parent())
            return passport;
    return {};
}

bool CanPickUp(StampType type) { return StampOf(type)->Object().Get<Collider>()->IsEnabled(); }

void BringOverPassport(Test::Finger& thumb, StampType type)
{
    thumb.Press(StampOf(type));
    thumb.MoveTo(OpenPassport()->Object().Position() + Vector3(0, 0, -0.3f), Test::Finger::ThumbSpeed / 2);
    thumb.Wait(10);
}

void Decide(Test::Finger& thumb, StampType type)
{
    thumb.WaitUntil([type] { return CanPickUp(type); });
    thumb.Wait(30);
    BringOverPassport(thumb, type);
    // A stamp that was left in the air isn't under the finger in the same way.
    const Ref<Stamp> stamp = StampOf(type);
    for (int frames = 0; frames < 10 && !stamp->IsPassport(); ++frames) {
        // The slot is projected at the stamp's own height; otherwise the difference in height
        // would shift it on the screen. The finger moves by the remaining distance, for ten frames
        // at most.
        const Vector3 from = stamp->Object().Position(), slot = OpenPassport()->TargetStamp().Position();
        const Vector2 way = Test::Aim(Vector3(slot.x, from.y, slot.z)).OnScreen() - Test::Aim(from).OnScreen();
        thumb.MoveTowards(Test::Aim::Pixel(thumb.Position() + way));
    }
    thumb.Lift();
}

} // namespace Tarmora::PassportStamp::Officer
