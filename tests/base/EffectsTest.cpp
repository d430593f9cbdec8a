/*
 * Checks how effects are lent out and taken back, first with two small made-up templates and then
 * with the game's own list. The fixture prepares the list, a test may alter it, and only then does
 * Init copy it into the manager, so changes to the fixture's list after Init have no effect. Time
 * passes only through the frames that a test runs, and the half-second check puts a frame at about
 * a sixtieth of a second.
 */
#include "base/FxManager/FxManager.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/Assets.h"
#include "tests/base/SmallBase.h"

namespace Ambrell
{

namespace
{

using Engine::SceneObject;

struct EffectsTest : SmallBase
{
    EffectsTest()
    {
        Engine::Assets::Reset();
        Engine::Scene::Create("Level").SetActive();
        Effects = {{MakeTemplate("Puff"), "Smoke", 1}, {MakeTemplate("Ring"), "Rings", 0}};
    }
    ~EffectsTest() override
    {
        // The scenes go first, so that effects still standing in them are gone before their
        // templates are destroyed.
        Engine::Scene::UnloadAll();
        for (const Fx& fx : Effects)
            Engine::DestroyNow(fx.Template);
        Engine::Assets::Reset();
    }

    // Two systems, of which the main one ends after a tenth of a second, and a trail.
    static Engine::Ref<SceneObject> MakeTemplate(const char* name)
    {
        // A scale other than 1 lets ComeBackAsTheyWere tell the template's own scale from a plain
        // reset to one.
        SceneObject& object = SceneObject::CreateTemplate(name).SetLocalScale(2);
        // The first pair fixes the element type for the bare braces after it. The root gets the
        // short lifetime and the child the long one, so that tests can see which of them decides.
        for (const auto& [part, lifetime] : {std::pair(&object, 0.1f), {&SceneObject::CreateTemplate("Sparks"), 0.4f}})
        {
            if (part != &object)
                part->PutInto(object, {0, 1, 0});
            auto& system = part->Add<Engine::ParticleSystem>();
            system.Duration = 0.1f;
            system.Bursts = {{0, 3}};
            system.StartLifetime = lifetime;
        }
        object.Add<Engine::TrailRenderer>();
        return object;
    }

    void Init() const
    {
        Engine::Assets::Make<FxManager>("FXs").Effects = Effects;
        FxManager::Init();
    }
    static std::size_t CountMade()
    {
        const auto roots = Engine::Scene::Persistent().Roots();
        return roots.empty() ? 0 : roots.front()->ChildCount();
    }

    std::vector<Fx> Effects;
};

} // namespace

TEST_F(EffectsTest, AreMadeAheadAFewInEachFrame)
{
    Effects[0].InstancesCount = 20;
    Effects[1].InstancesCount = 5;
    // The empty entry and the second Puff cost one error each, and the second Puff's count of 0
    // does not replace the first one's 20, so 20 + 5 = 25 are made.
    Effects.push_back({});
    Effects.push_back(Effects[0]);
    Effects.back().InstancesCount = 0;
    Init();
    std::vector<std::size_t> made{CountMade()};
    for (int i = 0; i < 4; ++i) {
        RunFrames();
        made.push_back(CountMade());
    }
    // One effect stands ready right after Init, then each frame adds up to ten: 1, 11, 21, and the
    // last four make 25.
    EXPECT_THAT(made, ElementsAre(1, 11, 21, 25, 25));
    EXPECT_THAT(Errors(), ElementsAre("[FX] Эффект Puffуже присутствует.", "FX is missing"));
}

TEST_F(EffectsTest, GoBackByThemselvesOrAfterATimeOrByGroup)
{
    Init();
    const auto puff = FxManager::GetAndPlay("Puff");
    EXPECT_FALSE(FxManager::Get("Boom"));
    EXPECT_THAT(Logged(Engine::LogLevel::Warning), ElementsAre("FX Boom not exist"));
    EXPECT_TRUE(puff->InUse());
    RunFrames(6);
    EXPECT_TRUE(puff->InUse());
    // Twelve frames are about 0.2 seconds. The sparks live for 0.4, so the root's system alone
    // decides when the effect goes back.
    RunFrames(6);
    EXPECT_FALSE(puff->InUse());

    EXPECT_EQ(FxManager::GetAndPlay("Puff"), puff);
    // The given time takes the place of the particles' end: the effect is still out after 29
    // frames, though without a timer it was back after 12, and it goes near the 30th.
    puff->ReleaseAfter(Engine::Seconds(0.5));
    RunFrames(29);
    EXPECT_TRUE(puff->InUse());
    RunFrames(2);
    EXPECT_FALSE(puff->InUse());

    const auto ring = FxManager::Get("Ring", {}, {0, 0, 0}, false);
    // Takes the parked puff out again; otherwise the check after the group's release would pass
    // for an effect that was back already.
    FxManager::Get("Puff");
    FxManager::Release("Smoke");
    EXPECT_FALSE(puff->InUse());
    EXPECT_TRUE(ring->InUse());
    FxManager::ResetFx.Add(Lifetime, [this](PoolableFx& effect) { Story.push_back(effect.Name()); });
    ring->Release();
    // The second release must neither raise the event again nor park the ring twice, or the two
    // Gets below could hand out the same object.
    ring->Release();
    EXPECT_THAT(Story, ElementsAre("Ring"));
    EXPECT_NE(FxManager::Get("Ring"), FxManager::Get("Ring"));
}

TEST_F(EffectsTest, NothingReachesTheNextOneWhoGetsIt)
{
    Init();
    const auto puff = FxManager::GetAndPlay("Puff");
    puff->ReleaseAfter(Engine::Seconds(0.1));
    RunFrames(2);
    puff->Release();
    // One timer is left over from the former use and another is started on an effect already
    // returned. Both would run out after some six frames, well within the sixty below.
    puff->ReleaseAfter(Engine::Seconds(0.1));
    EXPECT_EQ(FxManager::Get("Puff"), puff);
    RunFrames(60);
    EXPECT_TRUE(puff->InUse()) << "neither the old timer nor the old particles take it away";
}

TEST_F(EffectsTest, GoBackFromWhatIsSwitchedOff)
{
    Init();
    SceneObject& popup = SceneObject::Create("Popup");
    const auto puff = FxManager::GetAndPlay("Puff", popup);
    const auto kept = FxManager::GetAndPlay("Ring", popup, {0, 0, 0}, false);
    popup.SetActive(false);
    RunFrames();
    EXPECT_FALSE(puff->InUse());
    EXPECT_TRUE(kept->InUse());
    // The puff has left the popup, while the ring, taken with false as its last argument, is still
    // its child.
    EXPECT_EQ(popup.ChildCount(), 1);
}

TEST_F(EffectsTest, ADetachedOneStaysWhereItIsAndSendsOutNoMore)
{
    Init();
    const auto puff = FxManager::GetAndPlay("Puff", SceneObject::Create("Cart").SetLocalPosition({1, 2, 3}));
    EXPECT_TRUE(puff->IsPlaying());
    puff->DetachFromObject();
    EXPECT_FALSE(puff->IsPlaying());
    // The local position equals the cart's place because the cart is no longer the parent; under
    // it, it would be zero.
    EXPECT_EQ(puff->Object().LocalPosition(), Engine::Vector3(1, 2, 3));
}

TEST_F(EffectsTest, ComeBackAsTheyWere)
{
    Init();
    SceneObject& parent = SceneObject::Create("Small").SetLocalScale(0.5f);
    const auto puff = FxManager::GetAndPlay("Puff", parent, {1, 2, 3});
    EXPECT_EQ(puff->Object().LocalPosition(), Engine::Vector3(1, 2, 3));
    // Position and scale are local and are not corrected for the parent's 0.5.
    EXPECT_EQ(puff->Object().LocalScale(), Engine::Vector3(2));
    puff->SetLayer(21).Flip().AppendLifetime(1);
    // The effect's lifetime is that of its longest system: 0.4 from the sparks, plus 1.
    EXPECT_FLOAT_EQ(puff->GetLifeTime(), 1.4f);
    EXPECT_EQ(puff->ParticleSystems()[1]->StartRotation.Max, 180);
    EXPECT_EQ(puff->Object().Child(0).LocalPosition().y, -1);
    puff->Object().SetLocalScale(0.3f).SetLocalRotation({0, 0, 45});
    puff->Release();

    // The only parked Puff is taken again, so the checks below look at the object that was changed
    // above.
    FxManager::Get("Puff");
    EXPECT_EQ(puff->Object().LocalScale(), Engine::Vector3(2));
    EXPECT_EQ(puff->Object().LocalRotation(), Engine::Quaternion(1, 0, 0, 0));
    EXPECT_EQ(puff->Object().Child(0).Layer(), 0);
    EXPECT_EQ(puff->Object().Child(0).LocalPosition().y, 1);
    EXPECT_FLOAT_EQ(puff->GetLifeTime(), 0.4f);
    EXPECT_EQ(puff->ParticleSystems()[1]->StartRotation.Max, 0);
}

TEST_F(EffectsTest, DestroyedOnesAreReplaced)
{
    Init();
    for (int level = 0; level < 3; ++level) {
        const auto lost = FxManager::GetAndPlay("Puff", SceneObject::Create("Thing"));
        ASSERT_TRUE(lost);
        Engine::Scene::Active().Unload();
        RunFrames();
        EXPECT_FALSE(lost);
        // The group still had an effect that died with its scene; releasing it must cope with that
        // and log no error.
        FxManager::Release("Smoke");
        Engine::Scene::Create("Next").SetActive();
    }
    const auto doomed = FxManager::Get("Puff");
    // Destroy takes effect only with the next frame, so the effect is returned while it still
    // exists and dies afterwards. The next Get must not hand out the dead one.
    Engine::Destroy(doomed->Object());
    doomed->Release();
    RunFrames();
    EXPECT_FALSE(doomed);
    EXPECT_TRUE(FxManager::Get("Puff"));
    EXPECT_THAT(Errors(), IsEmpty());
}

// Every effect of the game, through its whole life.
TEST(GameEffects, PlayAndEnd)
{
    Engine::Platform::Reset();
    Engine::Assets::Reset();
    Engine::Graphics::Register();
    RegisterBase();
    for (const Fx& fx : FxManager::Instance().Effects) {
        SCOPED_TRACE(fx.Name());
        const auto effect = FxManager::GetAndPlay(fx.Name());
        ASSERT_TRUE(effect);
        int most = 0;
        // An effect that does not loop must be back within 240 frames, about four seconds; a
        // looping one is still out when the loop ends.
        for (int i = 0; i < 240 && effect->InUse(); ++i) {
            Engine::Frame::Run();
            for (const auto& system : effect->ParticleSystems())
                most = std::max(most, system->Count());
        }
        EXPECT_GT(most, 0);
        EXPECT_EQ(effect->InUse(), effect->ParticleSystems().front()->IsLooping);
    }
    // This number has to change together with the game's list of effects.
    EXPECT_EQ(FxManager::Instance().Effects.size(), 11);
    Engine::Scene::UnloadAll();
    Engine::Assets::Reset();
}

} // namespace Ambrell
