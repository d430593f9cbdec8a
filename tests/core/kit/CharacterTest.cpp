#include "core/kit/Character.h"

#include "core/kit/NameGenerator.h"
#include "core/services/ObjectPools.h"
#include "engine/animation/Animator.h"
#include "tests/core/kit/KitWorld.h"

namespace Tarmora
{

namespace
{

using Ambrell::ObjectPool::Characters;

struct CharacterTest : KitWorld
{
    CharacterTest() { Characters::Init(); }
};

} // namespace

TEST_F(CharacterTest, ThePoolHasWhomItNames)
{
    EXPECT_FALSE(Characters::Instance().Items.empty());
    for (const Characters::Item& item : Characters::Instance().Items) {
        const Engine::Ref<Character> figure = Characters::Get<Character>(item.Key);
        EXPECT_EQ(figure->Type(), item.Key);
        EXPECT_FALSE(figure->Collider3D()->IsEnabled());
    }
}

TEST_F(CharacterTest, WalksAndStandsStill)
{
    const Engine::Ref<Character> figure = Characters::Get<Character>(CharacterType::Rock, {0, 0, 0});
    figure->Move({2, 0, 0}, 0.5f, 1.5f);
    RunSeconds(0.25);
    EXPECT_EQ(figure->Animator().State(), "Walk");
    EXPECT_EQ(figure->Animator().Speed(), 1.5f);
    EXPECT_NEAR(figure->Position().x, 1, 0.05f);
    RunSeconds(0.3);
    EXPECT_EQ(figure->Animator().State(), "Stand");
    EXPECT_EQ(figure->Animator().Speed(), 1);
    figure->ShowHappyAnimation();
    RunFrames();
    EXPECT_EQ(figure->Animator().State(), "Cheer");
}

TEST_F(CharacterTest, TheNextUserGetsAFigureAtRest)
{
    const Engine::Ref<Character> figure = Characters::Get<Character>(CharacterType::Rock, {0, 0, 0});
    figure->SetProfessionType(ProfessionType::Army);
    figure->Move({2, 0, 0}, 0.5f, 2);
    RunFrames(3);
    Characters::Release(*figure);

    EXPECT_EQ(Characters::Get<Character>(CharacterType::Rock, {5, 0, 0}), figure);
    EXPECT_EQ(figure->ProfessionType(), ProfessionType::Musician);
    RunSeconds(0.6);
    EXPECT_EQ(figure->Position().x, 5);
    EXPECT_EQ(figure->Animator().State(), "Stand");
    EXPECT_EQ(figure->Animator().Speed(), 1);
}

TEST(NameGeneratorTest, GivesFirstAndLastNames)
{
    std::set<std::string> men, women;
    for (int i = 0; i < 2000; ++i) {
        men.insert(NameGenerator::Get(SexType::Man));
        women.insert(NameGenerator::Get(SexType::Female));
    }
    EXPECT_TRUE(men.contains("Harry Smith") && women.contains("adrian Smith"));
    EXPECT_FALSE(men.contains("Helena Smith") || women.contains("Harry Smith"));
}

} // namespace Tarmora
