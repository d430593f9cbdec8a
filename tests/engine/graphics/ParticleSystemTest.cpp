/*
 * Runs particle systems and trails frame by frame and checks their counts, events, collisions and
 * places, and then pictures of them. A frame stands for a sixtieth of a second: a rate of 60 gives
 * one particle per frame, a duration of 0.2 lasts 12 frames and a lifetime of 0.5 lasts 30. The
 * first fixture keeps one system that waits for Play and counts how often it tells its end. The
 * second sets up a camera and reads single pixels. Both unload the scenes after a test, so that
 * its objects do not reach the next one.
 */
#include "engine/graphics/ParticleSystem.h"

#include "engine/Frame.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Graphics.h"
#include "engine/graphics/ParticleTarget.h"
#include "engine/graphics/TrailRenderer.h"
#include "engine/objects/Scene.h"
#include "engine/physics/BoxCollider.h"
#include "engine/platform/Screen.h"
#include "tests/engine/graphics/Studio.h"

namespace Engine
{

namespace
{

struct ParticleSystemTest : testing::Test
{
    ParticleSystemTest()
    {
        Platform::Reset();
        Particles.PlaysWhenActivated = false;
        Particles.StartLifetime = 0.5f;
        Particles.Duration = 0.2f;
        Particles.Stopped.Add(Lifetime, [this] { ++Stops; });
    }
    // This body runs before the members are destroyed, so the counter and the lifetime are still
    // there while the system is unloaded.
    ~ParticleSystemTest() override { Scene::UnloadAll(); }

    static void RunFrames(int count)
    {
        for (int i = 0; i < count; ++i)
            Frame::Run();
    }

    ParticleSystem& Particles = SceneObject::Create("Particles").Add<ParticleSystem>();
    int Stops = 0;
    Engine::Lifetime Lifetime;
};

TEST_F(ParticleSystemTest, ComesAtItsRateAndInBurstsAndTellsItsEnd)
{
    Particles.Rate = 60;
    // The burst at 0.3 lies after the end of the duration and must not come. The first frame gives
    // 5 + 1 particles; after 12 frames there are 12 + 5 + 7 = 24.
    Particles.Bursts = {{0, 5}, {0.1f, 7}, {0.3f, 100}};
    Particles.Play();
    RunFrames(1);
    EXPECT_EQ(Particles.Count(), 6);
    RunFrames(11);
    EXPECT_FALSE(Particles.IsEmitting());
    EXPECT_TRUE(Particles.IsPlaying());
    EXPECT_NEAR(Particles.Count(), 24, 1);
    // After 41 frames the last particles, born around frame 12, are still alive, and the end is
    // told only once they are gone.
    RunFrames(29);
    EXPECT_EQ(Stops, 0);
    RunFrames(2);
    EXPECT_EQ(Particles.Count(), 0);
    RunFrames(9);
    EXPECT_EQ(Stops, 1);
    EXPECT_FALSE(Particles.IsPlaying());
}

struct Target final : Component, IParticleTarget
{
    void OnParticleCollision(ParticleSystem&) override { ++Hits; }
    int Hits = 0;
};

TEST_F(ParticleSystemTest, ParticlesPassTriggersAndEndAtTheFirstColliderOfTheirLayers)
{
    // Each is much thinner than the way of one frame.
    const auto sheet = [](float height, int layer) -> Target& {
        // A sheet is 0.01 thick, while a particle covers a whole unit per frame, so testing just
        // the places where it stops would miss the sheet.
        SceneObject& object = SceneObject::Create("Sheet").SetPositionY(height).SetLayer(layer);
        object.Add<BoxCollider>().SetSize({1, 0.01f, 1});
        return object.Add<Target>();
    };
    const Target &ofOtherLayer = sheet(1.1f, 0), &trigger = sheet(2.1f, 10), &first = sheet(4.1f, 10),
                 &behind = sheet(4.2f, 10);
    trigger.Object().Get<Collider>()->SetTrigger(true);
    std::vector<int> entered;
    Particles.EnteredTrigger.Add(Lifetime, [&](int count) { entered.push_back(count); });
    Particles.CollidesWith = LayerMask::Of(10);
    Particles.Object().SetLocalScale(2);
    // The scale of 2 doubles the speed to 60 per second. The last two sheets are 0.1 apart, well
    // within one step, so the nearer of them has to be picked.
    Particles.StartSpeed = 30;
    Particles.Bursts = {{0, 5}, {0.1f, 3}};

    for (const bool staysInWorld : {false, true}) {
        Particles.StaysInWorld = staysInWorld;
        Particles.Play();
        // 14 frames are less than a lifetime, so a count of 0 means that the particles ended at a
        // sheet.
        RunFrames(14);
        EXPECT_EQ(Particles.Count(), 0);
    }
    // The trigger tells the number of particles of a burst in one call. The collider is told once
    // per burst too: 2 bursts in 2 rounds make 4 hits.
    EXPECT_EQ(entered, (std::vector{5, 3, 5, 3}));
    EXPECT_EQ(first.Hits, 4);
    EXPECT_EQ(ofOtherLayer.Hits + trigger.Hits + behind.Hits, 0);
}

TEST_F(ParticleSystemTest, ParticlesNearAPointInTheWorldCanBeRemoved)
{
    Particles.Object().SetPosition({5, 0, 0});
    Particles.Bursts = {{0, 5}};
    Particles.Play();
    RunFrames(1);
    // In the system's own space the particles are near 0, 0, 0, so this call would take them if it
    // did not measure in the world.
    Particles.RemoveWithin({0, 0, 0}, 1);
    EXPECT_EQ(Particles.Count(), 5);
    Particles.RemoveWithin({4.5f, 0, 0}, 1);
    EXPECT_EQ(Particles.Count(), 0);
}

TEST_F(ParticleSystemTest, GoesOnForEverUntilItIsStopped)
{
    Particles.IsLooping = true;
    Particles.Rate = 60;
    // At this rate and lifetime about 30 would be alive at once, so the limit is what holds the
    // count at 20.
    Particles.MaxParticles = 20;
    Particles.Play();
    RunFrames(100);
    EXPECT_EQ(Particles.Count(), 20);
    // Turning emission off lets the particles run out, but a looping system goes on playing and
    // tells no end.
    Particles.IsEmissionOn = false;
    RunFrames(31);
    EXPECT_EQ(Particles.Count(), 0);
    EXPECT_EQ(Stops, 0);

    Particles.IsEmissionOn = true;
    RunFrames(10);
    Particles.Pause();
    // Pausing twice must not set it going again.
    Particles.Pause();
    const int held = Particles.Count();
    RunFrames(100);
    EXPECT_EQ(Particles.Count(), held);
    EXPECT_FALSE(Particles.IsPlaying());
    Particles.Play();
    EXPECT_TRUE(Particles.IsEmitting());

    Particles.Stop(ParticleStop::Everything);
    EXPECT_EQ(Particles.Count(), 0);
    // The particles vanish at once, while the end is told within the next frames, and once.
    RunFrames(2);
    EXPECT_EQ(Stops, 1);
}

TEST_F(ParticleSystemTest, AResetOrRestingSystemTellsNothingAndCanPlayAgain)
{
    Particles.Bursts = {{0, 5}};
    Particles.Play();
    RunFrames(1);
    // Drops the particles without telling an end, and the next Play begins anew with the burst at
    // 0.
    Particles.Reset();
    RunFrames(2);
    Particles.Play();
    RunFrames(1);
    EXPECT_EQ(Particles.Count(), 5);

    // 13 frames in all are past the duration, but the particles still live. Play after Pause then
    // goes on from there and does not start over.
    RunFrames(12);
    Particles.Pause();
    Particles.Play();
    EXPECT_FALSE(Particles.IsEmitting()) << "it only goes on";

    Particles.Object().SetActive(false);
    EXPECT_EQ(Particles.Count(), 0);
    Particles.PlaysWhenActivated = true;
    // This starts it by itself; 50 frames cover the 12 of emission and the 30 of the last
    // lifetime.
    Particles.Object().SetActive(true);
    EXPECT_EQ(Stops, 0);
    RunFrames(50);
    EXPECT_EQ(Stops, 1);
}

TEST_F(ParticleSystemTest, SystemsBelowPlayAlongUnlessLeftOut)
{
    auto& below = SceneObject::Create("Below", Particles.Object()).Add<ParticleSystem>();
    // The new system keeps its default settings, so it is stopped first to let the calls below
    // decide what it does.
    below.Stop();
    Particles.Play(ParticleReach::Alone);
    EXPECT_FALSE(below.IsEmitting());
    Particles.Play();
    EXPECT_TRUE(below.IsEmitting());
    Particles.Stop();
    EXPECT_FALSE(below.IsEmitting());
}

TEST_F(ParticleSystemTest, ParticlesFollowTheObjectOrStayInTheWorld)
{
    auto& staying = SceneObject::Create("Staying").Add<ParticleSystem>();
    staying.StaysInWorld = true;
    for (ParticleSystem* system : {&Particles, &staying}) {
        system->Bursts = {{0, 1}};
        system->StartSpeed = 6;
        system->StartLifetime = 9;
        // Particles fly along the object's up, which this turn points to the right.
        system->Object().SetLocalScale(2).SetRotation({0, 0, -90});
        system->Play();
    }
    // The frame of birth does not move a particle yet, so 30 steps of 6 x 2 / 60 = 0.2 remain,
    // which make 6.
    RunFrames(31);
    EXPECT_NEAR(Particles.WorldBounds().Center().x, 6, 0.01f) << "half a second at twice the speed, to the right";
    EXPECT_NEAR(staying.WorldBounds().Center().x, 6, 0.01f);

    SceneObject& parent = SceneObject::Create("Parent").SetPosition({0, 50, 0});
    // The new parent stands at y = 50, but the object and its particles keep their place in the
    // world.
    Particles.Object().PutUnder(parent);
    EXPECT_NEAR(Particles.WorldBounds().Center().x, 6, 0.01f);
    for (const ParticleSystem* system : {&Particles, &staying})
        system->Object().SetPosition({0, 10, 0});
    EXPECT_NEAR(Particles.WorldBounds().Center().y, 10, 0.01f);
    EXPECT_NEAR(staying.WorldBounds().Center().y, 0, 0.01f);
}

TEST_F(ParticleSystemTest, AStreamFromAMovingObjectHasNoGaps)
{
    Particles.StaysInWorld = true;
    // Four particles per frame, while the object moves by one unit per frame.
    Particles.Rate = 240;
    Particles.Play();
    for (int i = 1; i <= 8; ++i) {
        RunFrames(1);
        Particles.Object().SetPosition({i, 0, 0});
    }
    // The object stops at whole numbers, 0.5 away from these points. With a radius of 0.3
    // something is found only if births are spread along the way.
    for (const float between : {2.5f, 3.5f, 4.5f}) {
        const int count = Particles.Count();
        Particles.RemoveWithin({between, 0, 0}, 0.3f);
        EXPECT_LT(Particles.Count(), count);
    }
}

// --- Pictures ---

struct ParticlePictures : Studio
{
    ParticlePictures()
    {
        // 160 pixels show 2 x 16 units of height, so a unit is 5 pixels wide, the factor that Seen
        // uses.
        Screen::SetSize(90, 160);
        auto& camera = SceneObject::Create("Camera").SetPosition({10, 0, 0}).SetRotation({0, -90, 0}).Add<Camera>();
        camera.SetOrthographic(true);
        camera.SetSize(16);
        camera.SetBackgroundColor({0, 0, 0, 1});
    }
    ~ParticlePictures() override { Scene::UnloadAll(); }

    // The camera looks along -x: its right is z.
    Color32 Seen(float z, float y)
    {
        // Takes a new picture at each call, with the origin at pixel 45, 80: z = 2 and y = 5 are
        // read at 55, 105.
        return TheGraphics.Shoot().At(static_cast<int>(45 + z * 5), static_cast<int>(80 + y * 5));
    }

    Graphics TheGraphics;
};

TEST_F(ParticlePictures, FaceTheCameraInTheirColorsAndSizes)
{
    auto& particles = SceneObject::Create("Particles").SetPosition({0, 5, 2}).SetLocalScale(2).Add<ParticleSystem>();
    particles.Bursts = {{0, 1}};
    particles.StartLifetime = 1;
    // Scaled by 2 the square is 4 wide and reaches 2 from its middle: 1.7 away is red up into the
    // corner, 2.4 away is black.
    particles.StartSize = 2;
    particles.StartColors = {Red};
    particles.SizeOverLife.Keys = {{0, 1}, {1, 0}};
    // The later key is written first; the particle must still begin opaque and fade towards 0.6.
    particles.ColorOverLife.AlphaKeys = {{1, 0.6f}, {0, 1}};
    Frame::Run();
    EXPECT_EQ(Seen(2, 5), Color32(Red));
    EXPECT_EQ(Seen(3.7f, 6.7f), Color32(Red));
    EXPECT_EQ(Seen(4.4f, 5), Color32(0, 0, 0));
    // About three quarters of its life are over by then, so the shrunken square no longer reaches
    // 1.7 from the middle.
    for (int i = 0; i < 45; ++i)
        Frame::Run();
    EXPECT_EQ(Seen(3.7f, 6.7f), Color32(0, 0, 0));
    EXPECT_THAT(Seen(2, 5), IsAbout(Color32(159, 0, 0), 8));
}

TEST_F(ParticlePictures, ATrailLiesWhereTheObjectWas)
{
    SceneObject& object = SceneObject::Create("Comet").SetPosition({0, 0, -6});
    auto& trail = object.Add<TrailRenderer>();
    // 12 frames of 0.5 units each leave a trail 6 units long behind an object that ends at z = 6.
    // It passed z = -3 about 18 frames ago, which is too long.
    trail.Duration = 0.2f;
    trail.StartWidth = trail.EndWidth = 2;
    for (int i = 0; i < 24; ++i) {
        Frame::Run();
        object.SetPositionZ(object.Position().z + 0.5f);
    }
    EXPECT_EQ(Seen(3, 0.7f), Color32(255, 255, 255));
    EXPECT_EQ(Seen(3, 1.4f), Color32(0, 0, 0));
    EXPECT_EQ(Seen(-3, 0), Color32(0, 0, 0)) << "too long ago";
    // Works at once: no frame runs before the next picture.
    trail.ClearPoints();
    EXPECT_EQ(Seen(3, 0), Color32(0, 0, 0));
}

} // namespace

} // namespace Engine
