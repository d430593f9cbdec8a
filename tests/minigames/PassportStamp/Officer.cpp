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
    thumb.Lift();
}

} // namespace Tarmora::PassportStamp::Officer
