/*
 * Drives a capsule through a hanging strip and checks where the strip's tip goes. The tests set
 * the capsule's height and place, run engine frames so that the strip can react, and then read the
 * last of its points. At rest the tip hangs at the origin, so its y tells how far it is lifted and
 * its z how far it is pushed aside.
 */
#include "minigames/BaggageSorting/HangingStrip.h"

#include "tests/engine/physics/SmallWorld.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;

namespace
{

// A strip of length 1 that hangs down to the ground, and a capsule that stands behind it.
struct HangingStripTest : SmallWorld
{
    HangingStripTest()
    {
        Capsule.SetRadius(0.25f);
        Strip.SetCapsules({Capsule});
    }

    // The capsule's top is that high.
    void PutCapsule(float top, float z) { Capsule.Object().SetPosition({0, top - 1, z}); }

    // Returns how high the strip's tip has been.
    float Push(float top, float from, float to)
    {
        float highest = 0;
        // Both ends are included: frame 0 puts the capsule at "from", frame 90 exactly at "to".
        for (int frame = 0; frame <= 90; ++frame) {
            PutCapsule(top, from + (to - from) * static_cast<float>(frame) / 90);
            Frame::Run(nullptr);
            highest = std::max(highest, Tip().y);
        }
        return highest;
    }

    static void Wait(int frames)
    {
        for (; frames > 0; --frames)
            Frame::Run(nullptr);
    }

    Vector3 Tip() const { return Strip.Points().back(); }

    HangingStrip& Strip = Make<HangingStrip>("Strip", {0, 1, 0});
    CapsuleCollider& Capsule = Make<CapsuleCollider>("Capsule", {0, 0, 1});
};

} // namespace

TEST_F(HangingStripTest, SlidesOverWhatPassesAndHangsStraightAgain)
{
    for (const float top : {0.4f, 0.8f}) {
        EXPECT_NEAR(Push(top, 0.5f, -1.5f), top, 0.1f);
        Wait(180);
        // The resting place is the origin, so the vector's length is the distance from it.
        EXPECT_LT(glm::length(Tip()), 0.03f);
    }
}

TEST_F(HangingStripTest, RestsAgainstACapsuleUntilThatIsSwitchedOff)
{
    Push(0.7f, 0.5f, 0);
    Wait(240);
    const Vector3 resting = Tip();
    // The capsule came from positive z and stopped right below the strip's fixing, so the tip has
    // to lie on the far side, about one radius of 0.25 away.
    EXPECT_LT(resting.z, -0.24f);
    for (int frame = 0; frame < 30; ++frame) {
        Wait(1);
        EXPECT_LT(glm::distance(Tip(), resting), 1e-3f);
    }

    Capsule.SetEnabled(false);
    Wait(180);
    EXPECT_NEAR(Tip().z, 0, 0.01f);
}

} // namespace Tarmora::BaggageSorting
