/*
 * Sets off an explosion among kinematic crates and checks which of them are let go and thrown. The
 * point works once, so a crate that comes into reach later stays as it is.
 */
#include "core/kit/ExplosionPoint.h"

#include "engine/physics/BoxCollider.h"
#include "tests/core/kit/KitWorld.h"

namespace Tarmora
{

using namespace Engine;

using ExplosionPointTest = KitWorld;

TEST_F(ExplosionPointTest, FreesAndThrowsWhatIsWithinItsRadiusOnce)
{
    const auto crateAt = [](float x) -> Body& {
        SceneObject& crate = SceneObject::Create("Crate").SetPosition({x, 0, 0});
        crate.Add<BoxCollider>();
        Body& body = crate.Add<Body>();
        body.SetKinematic(true);
        body.SetFreeze(Freeze::Turns());
        return body;
    };
    ExplosionPoint& point = Take<ExplosionPoint>("MiniGames/FillBus/Vehicles/Frame");
    const Body& inside = crateAt(2);
    const Body& outside = crateAt(20);

    point.Explode();
    EXPECT_FALSE(inside.IsKinematic());
    EXPECT_EQ(inside.Freeze(), Freeze{.TurnY = true});
    EXPECT_GT(inside.Velocity().x, 0);
    EXPECT_GT(inside.Velocity().y, inside.Velocity().x);
    EXPECT_TRUE(outside.IsKinematic());

    // Two units away like the first crate, but on the other side, so distance cannot be why it
    // stays put.
    const Body& late = crateAt(-2);
    point.Explode();
    EXPECT_TRUE(late.IsKinematic());
}

} // namespace Tarmora
