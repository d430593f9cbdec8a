/*
 * Checks the pooled figures and keepsakes, the art that the loops need, how a figure walks, and
 * the name generator. The fixture sets up both pools first, since tests take figures from them
 * with Get. A figure given back with Release can come out of the next Get, so what its last user
 * did to it has to be undone by then.
 */
#include "core/kit/Character.h"

#include "core/config/LevelCycleConfig.h"
#include "core/config/SceneLoader.h"
#include "core/kit/NameGenerator.h"
#include "core/services/ObjectPools.h"
#include "engine/animation/Animator.h"
#include "engine/physics/BoxCollider.h"
#include "tests/core/kit/KitWorld.h"

namespace Tarmora
{

namespace
{

using Ambrell::ObjectPool::CharacterRewards;
using Ambrell::ObjectPool::Characters;

struct CharacterTest : KitWorld
{
    CharacterTest()
    {
        Characters::Init();
        CharacterRewards::Init();
    }
};

} // namespace

TEST_F(CharacterTest, ThePoolsHaveAllKinds)
{
    // Goes through the enum itself, so a new kind without a figure in the pool fails here.
    for (const auto& [name, kind] : Engine::EntriesOf<CharacterType>()) {
        SCOPED_TRACE(name);
        if (kind == CharacterType::None)
            continue;
        const Engine::Ref<Character> figure = Characters::Get<Character>(kind);
        ASSERT_TRUE(figure);
        EXPECT_EQ(figure->Type(), kind);
        EXPECT_FALSE(figure->Collider3D()->IsEnabled());
    }
    for (const auto& [name, kind] : Engine::EntriesOf<RewardType>()) {
        SCOPED_TRACE(name);
        const Engine::Ref<Engine::BoxCollider> box = CharacterRewards::Get<Engine::BoxCollider>(kind, {0, 0, 0});
        ASSERT_TRUE(box);
        // It stands where half its height is added.
        EXPECT_NEAR(box->WorldBounds().Center().y, 0, 0.001f);
        // Heights from 0.34 to 0.52 are accepted.
        EXPECT_NEAR(box->WorldBounds().Size().y, 0.43f, 0.09f);
    }
}

TEST_F(CharacterTest, EveryLoopHasItsArt)
{
    const LevelCycleConfig& art = LevelCycleConfig::Instance();
    EXPECT_GT(SceneLoader::MaxCountLoops(), 0);
    for (const SettingModel& loop : SceneLoader::Instance().AllModesList()) {
        SCOPED_TRACE(Engine::NameOf(loop.CharacterType));
        const CycleData* const data = art.GetDataForCycle(loop.CharacterType);
        ASSERT_TRUE(data);
        ASSERT_TRUE(data->Character && data->Suitcase);
        // Nothing is checked on the copy; it is enough that the suitcase can be copied.
        Engine::Copy(*data->Suitcase.Get());
        const Engine::Ref<Engine::Animator> figure = Engine::Copy(*data->Character.Get()).Get<Engine::Animator>();
        figure->SetBool("IsDance", true);
        // The animator has to run before the new parameter shows in its state.
        Run(2);
        EXPECT_EQ(figure->State(), "Dance");
        EXPECT_TRUE(data->CharacterPhoto && data->CharacterSilhouette);
        for (const RewardModel& reward : loop.Rewards)
            EXPECT_TRUE(art.GetGiftSprite(reward.GiftSpriteName));
    }
}

TEST_F(CharacterTest, WalksAndStandsStill)
{
    const Engine::Ref<Character> figure = Characters::Get<Character>(CharacterType::Rock, {0, 0, 0});
    figure->Move({2, 0, 0}, 0.5f, 1.5f);
    RunSeconds(0.25);
    EXPECT_EQ(figure->Animator().State(), "Walk");
    EXPECT_EQ(figure->Animator().Speed(), 1.5f);
    // Half of the 0.5 seconds have passed, so the figure is halfway to 2.
    EXPECT_NEAR(figure->Position().x, 1, 0.05f);
    // 0.55 seconds in all, just past the end of the walk. The playback speed of 1.5 was for the
    // walk alone and is back at 1.
    RunSeconds(0.3);
    EXPECT_EQ(figure->Animator().State(), "Stand");
    EXPECT_EQ(figure->Animator().Speed(), 1);
    figure->ShowHappyAnimation();
    Run();
    EXPECT_EQ(figure->Animator().State(), "Cheer");
}

TEST_F(CharacterTest, TheNextUserGetsAFigureAtRest)
{
    const Engine::Ref<Character> figure = Characters::Get<Character>(CharacterType::Rock, {0, 0, 0});
    figure->SetProfessionType(ProfessionType::Army);
    figure->Move({2, 0, 0}, 0.5f, 2);
    figure->Collider3D()->SetEnabled(true);
    // Taken before the figure is put into the seat, whose scale and rotation would change both.
    const Engine::Vector3 size = figure->Object().WorldScale(), forward = figure->Object().Forward();
    figure->Object().PutInto(Engine::SceneObject::Create("Seat").SetLocalScale(3).SetRotation({0, 70, 0}));
    // The walk has begun but is far from its end when the figure is released.
    Run(3);
    Characters::Release(*figure);

    // The same object comes back, now for another place.
    EXPECT_EQ(Characters::Get<Character>(CharacterType::Rock, {5, 0, 0}), figure);
    EXPECT_EQ(figure->ProfessionType(), ProfessionType::Musician);
    EXPECT_FALSE(figure->Collider3D()->IsEnabled());
    Engine::ExpectNear(figure->Object().WorldScale(), size);
    Engine::ExpectNear(figure->Object().Forward(), forward);
    // Longer than the whole walk would have taken. If the old move were still going on, it would
    // have pulled the figure from 5 towards 2.
    RunSeconds(0.6);
    EXPECT_EQ(figure->Position().x, 5);
    EXPECT_EQ(figure->Animator().State(), "Stand");
    EXPECT_EQ(figure->Animator().Speed(), 1);
}

TEST(NameGeneratorTest, GivesFirstAndLastNames)
{
    std::set<std::string> men, women;
    // The names are drawn by chance, so it takes many draws for a certain one to turn up with near
    // certainty.
    for (int i = 0; i < 2000; ++i) {
        men.insert(NameGenerator::Get(SexType::Man));
        women.insert(NameGenerator::Get(SexType::Female));
    }
    EXPECT_TRUE(men.contains("Harry Smith") && women.contains("adrian Smith"));
    // The last name is found in both sets, while these first names must stay within their own.
    EXPECT_FALSE(men.contains("Helena Smith") || women.contains("Harry Smith"));
}

} // namespace Tarmora
