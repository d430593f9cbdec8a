/*
 * Plays the card level by touch and checks when and how cards turn, match, lead to an offer and
 * win. Deal starts an option and fills Cards, and Turn taps them by index. Option 1 ends in an
 * offer, which PlayToOffer waits for; claiming it deals a new block, so those tests fetch Cards
 * again. Others work on the grid, a card or the badge directly. Frame counts pin down the moment
 * of a change, so a new animation length can break them.
 */
#include "base/Advertisements/Advertisements.h"
#include "core/config/GameModeConfigs.h"
#include "engine/graphics/Sun.h"
#include "engine/objects/EnumNames.h"
#include "minigames/FindPair/GameController.h"
#include "minigames/FindPair/PremiumAttribute.h"
#include "screens/offers/CardSpecialOfferPopup.h"
#include "tests/minigames/FindPair/Cards.h"
#include "tests/minigames/LevelWorld.h"

#include <algorithm>
#include <set>

namespace Tarmora::FindPair
{

namespace
{

using namespace Engine;
using std::ranges::all_of;
using std::ranges::count_if;
using testing::ElementsAre;

struct FindPairTest : Test::LevelWorld
{
    // Option 0 lies like this:  0 Airliner  1 Airliner
    //                           2 Food      3 Guitar
    //                           4 Guitar    5 Food
    void Deal(int option)
    {
        Start(GameModes::FindPair, option);
        Cards = FindAll<Card>();
    }
    // A tap takes three frames, so the next card is touched while the one before is still turning.
    void Turn(std::initializer_list<std::size_t> indices)
    {
        for (const std::size_t index : indices)
            Thumb.Tap(Cards.at(index));
    }
    // The 300 frames after the offer opens let the popup and the dimming come to rest before a
    // test measures or taps.
    void PlayToOffer()
    {
        PlayUntil(IsOffered);
        Step(300);
    }

    static bool IsOffered() { return Ambrell::UI::PopupManager::IsOpen<CardSpecialOfferPopup>(); }
    // What the table loses of its light.
    static float Dusk()
    {
        const Ref<FadeScreen> fade = Scene::Persistent().Find<FadeScreen>(Search::ActiveOnly);
        return fade->Object().Find<SpriteRenderer>()->Color().A;
    }
    bool IsSeen(const std::string& name) { return Drive("find " + name).find("path") != std::string::npos; }
    static auto Config() { return GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::FindPair); }

    std::vector<Ref<Card>> Cards;
};

// Checks a block laid out row by row: it is full, each picture is there twice, and in a mixed
// block no two partners touch along a side.
void ExpectSoundBlock(const std::vector<CardType>& types, int countInRow, int rows, bool isMixed)
{
    ASSERT_EQ(std::ssize(types), countInRow * rows);
    const auto columns = static_cast<std::size_t>(countInRow);
    for (std::size_t i = 0; i < types.size(); ++i) {
        EXPECT_EQ(std::ranges::count(types, types[i]), 2) << NameOf(types[i]);
        // Looking left and up is enough, as a pair is met at its later card. With two columns,
        // card 2 begins a row and is compared with card 0 above it, not with card 1.
        const bool isBesidePartner =
            (i % columns > 0 && types[i] == types[i - 1]) || (i >= columns && types[i] == types[i - columns]);
        EXPECT_FALSE(isMixed && isBesidePartner) << NameOf(types[i]);
    }
}

TEST_F(FindPairTest, EveryBlockIsFullOfPairsAndTogetherTheyShowAllPictures)
{
    Deal(0);
    const PremiumData& premium = Config()->PremiumData;
    std::set<CardType> shown;
    for (const Option& option : Config()->Options()) {
        SCOPED_TRACE(option.Name());
        std::vector<CardType> types = option.CardTypes();
        // The first option is told by its address. It may lay partners side by side, as option 0
        // does with cards 0 and 1.
        ExpectSoundBlock(types, option.CountInRow, option.CountInCol, &option != Config()->Options().data());
        EXPECT_EQ(option.IsContainPremium, !option.PremiumCardTypes().empty());
        // The premium block holds the option's own pictures followed by the premium ones, so the
        // whole list is checked again with the other row length.
        types.insert(types.end(), option.PremiumCardTypes().begin(), option.PremiumCardTypes().end());
        if (option.IsContainPremium)
            ExpectSoundBlock(types, premium.CountInRow, premium.CountInCol, true);
        shown.insert(types.begin(), types.end());
    }
    EXPECT_EQ(shown.size(), EntriesOf<CardType>().size());
}

// Its film ends with all pictures side by side.
TEST_F(FindPairTest, EveryPictureFillsItsCardAndStaysOnIt)
{
    Deal(1);
    PlayToOffer();
    Thumb.Tap("CardSpecialOfferPopup/Claim");
    Thumb.WaitUntil([] { return FindAll<Card>().size() == 24; });
    Step(30);
    Cards = FindAll<Card>();
    ASSERT_EQ(Config()->GetCardData().size(), Cards.size());
    for (const auto& [type, data] : Config()->GetCardData()) {
        SCOPED_TRACE(NameOf(type));
        // The type's value serves as the index, so the values have to run from 0 to 23 for each
        // picture to get a card of its own.
        Card& card = *Cards.at(static_cast<std::size_t>(type));
        card.Init(data, Config()->PremiumData.FrontTexture);
        const Bounds picture = card.Object().At("Container/Parts/Icon")->Get<MeshRenderer>()->WorldBounds();
        EXPECT_GT(std::max(picture.Size().x, picture.Size().z), 0.7f * card.Size3d().x);
        // The height is replaced by the card's, which leaves x and z to decide. Two opposite
        // corners inside the box put the whole picture inside.
        for (const Vector3& corner : {picture.Min, picture.Max})
            EXPECT_TRUE(card.Bounds().Contains({corner.x, card.Position().y, corner.z}));
        EXPECT_LT(picture.Max.y, card.Position().y) << "it is under the card";
        card.Open();
    }
    Step(180);
}

TEST_F(FindPairTest, AWrongPairTurnsBackAndOnlyThenCanBeTouchedAgain)
{
    Deal(0);
    Turn({0});
    Step(30);
    // Card 0 is open already, so this touch of it must not count; the comparison is between 0 and
    // 2, Airliner and Food.
    Turn({0, 2});
    Step(25);
    EXPECT_THAT(Heard("haptic"), ElementsAre("Warning"));
    EXPECT_TRUE(IsFaceUp(Cards[0]) && IsFaceUp(Cards[2]));
    Step(20);
    Turn({0});
    Step(40);
    EXPECT_TRUE(all_of(Cards, CanBeTurned));
    for (const Ref<Card>& card : Cards) {
        // Up at -1 is face down, and forward at 1 shows that the card hasn't also been spun round
        // on the table.
        EXPECT_NEAR(card->Object().Up().y, -1, 1e-4f);
        EXPECT_NEAR(card->Object().Forward().z, 1, 1e-4f);
        EXPECT_NEAR(card->LocalPosition().y, 0, 1e-4f);
    }
}

TEST_F(FindPairTest, ACardThatIsOpenedWhileItTurnsBackStaysOpen)
{
    Deal(0);
    Cards[0]->Close(true);
    Step(10);
    Cards[0]->Open();
    Step(90);
    EXPECT_TRUE(IsFaceUp(Cards[0]));
    EXPECT_FALSE(CanBeTurned(Cards[0]));
}

TEST_F(FindPairTest, APairMeetsInTheMiddleAndBursts)
{
    Deal(0);
    const Ref<ParticleSystem> burst = Find<GameController>()->Object().Find<ParticleSystem>();
    Turn({2, 5});
    Step(25);
    EXPECT_THAT(Heard("haptic"), ElementsAre("Success"));
    EXPECT_FALSE(burst->IsPlaying());
    Step(12);
    EXPECT_TRUE(burst->IsPlaying());
    EXPECT_LT(glm::distance(Cards[2]->LocalPosition(), Vector3(0, 0.1f, 0)), 1e-4f);
    EXPECT_LT(glm::length(Cards[5]->LocalPosition()), 1e-4f);
    Step(60);
    EXPECT_EQ(count_if(Cards, IsGone), 2);
    EXPECT_EQ(count_if(Cards, CanBeTurned), 4);
}

TEST_F(FindPairTest, CardsThatTurnAtOnceAreComparedInTheOrderOfTheirTouches)
{
    Deal(0);
    // Food, Guitar, Airliner, Airliner, Guitar: 2 and 3 are compared first and fail, 0 and 1
    // match, and 4 is left waiting. Had 4 been matched with the open 3, both Guitars would be
    // gone. That leaves 2, 3 and 5 to turn.
    Turn({2, 3, 0, 1, 4});
    Step(90);
    EXPECT_THAT(Heard("haptic"), ElementsAre("Warning", "Success"));
    EXPECT_TRUE(IsGone(Cards[0]) && IsGone(Cards[1]));
    EXPECT_TRUE(IsFaceUp(Cards[4]));
    EXPECT_EQ(count_if(Cards, CanBeTurned), 3);
    Win();
}

TEST_F(FindPairTest, ALevelWithoutAnOfferEndsASecondAfterItsLastPairAndPutsTheShadowsBack)
{
    Deal(0);
    Turn({0, 1, 2, 5, 3, 4});
    Step(21 + 55);
    EXPECT_FALSE(Mode().IsCompleted());
    Step(10);
    EXPECT_TRUE(Mode().IsCompleted());

    EXPECT_EQ(Sun::ShadowDistance(), 5);
    Mode().Unload().Forget();
    EXPECT_NE(Sun::ShadowDistance(), 5);
}

TEST_F(FindPairTest, AfterASkipNoOfferFollowsTheLastPair)
{
    const auto expectNoOffer = [&] {
        // Looks after each single frame, so an offer that opens and closes within the 90 is caught
        // too.
        for (int frame = 0; frame < 90; ++frame) {
            Step(1);
            ASSERT_FALSE(IsOffered());
        }
    };
    Deal(1);
    Find<GameController>()->SkipLevel();
    PlayUntil([&] { return all_of(Cards, IsGone); });
    expectNoOffer();
    EXPECT_FALSE(Mode().IsCompleted());

    Deal(1);
    PlayUntil([&] { return all_of(Cards, IsGone); });
    Mode().Skip().Forget();
    expectNoOffer();
}

TEST_F(FindPairTest, AFailedVideoLeavesTheOfferOpenAndDecliningWins)
{
    Deal(1);
    Ambrell::Services::Advertisements::Banner.Show().Forget();
    PlayToOffer();
    const auto banner = Reported("banner");
    ASSERT_FALSE(banner.empty());
    EXPECT_EQ(banner.back().Values.at(0).second, ReportValue(false));
    Drive("ads Failed");
    Thumb.Tap("CardSpecialOfferPopup/Claim");
    Thumb.WaitUntil([&] { return IsSeen("PopupMessage"); });
    Step(60);
    EXPECT_TRUE(IsOffered());
    EXPECT_FALSE(Mode().IsCompleted());

    Thumb.Tap("CardSpecialOfferPopup/NoThanks");
    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    EXPECT_FALSE(IsOffered());
    EXPECT_TRUE(all_of(FindAll<Card>(), IsGone));
    EXPECT_THAT(Heard("item loss"), ElementsAre("premium_cards"));
}

TEST_F(FindPairTest, AVideoDealsThePremiumBlockOverADimmedTableAndItsLastPairWins)
{
    Deal(1);
    PlayToOffer();
    const float dusk = Dusk();
    EXPECT_TRUE(dusk > 0.5f && dusk < 0.9f) << "the table shows through, and the offer stands out";
    Thumb.Tap("CardSpecialOfferPopup/Claim");
    Thumb.WaitUntil([] { return FindAll<Card>().size() == 24; });
    EXPECT_EQ(Dusk(), dusk);
    Cards = FindAll<Card>();
    EXPECT_THAT(Heard("item"), ElementsAre("premium_cards"));
    // Had this touch counted, card 0 would be open with its collider off, and the check below
    // would fail.
    Turn({0});
    Step(30);
    EXPECT_TRUE(all_of(Cards, CanBeTurned)) << "touches during the deal do nothing";
    for (const Ref<Card>& card : Cards)
        for (const Vector3& corner : {card->Bounds().Min, card->Bounds().Max}) {
            const Vector3 seen = Camera::Main()->ToViewport(corner);
            // On a screen of 540 x 960 this keeps 27 pixels free at each side, and 96 and 144 at
            // the two ends.
            EXPECT_TRUE(seen.x > 0.05f && seen.x < 0.95f && seen.y > 0.1f && seen.y < 0.85f);
        }
    EXPECT_TRUE(IsSeen("FadeScreen"));

    // Either end stops the play, so a second offer shows as a failure of the next check and not as
    // a long wait.
    PlayUntil([] { return IsOffered() || Mode().IsCompleted(); });
    EXPECT_TRUE(Mode().IsCompleted());
    EXPECT_TRUE(all_of(Cards, IsGone));
    EXPECT_THAT(Heard("item loss"), ElementsAre("premium_cards"));
    WaitForPlay();
    EXPECT_FALSE(IsSeen("FadeScreen"));
}

TEST_F(FindPairTest, TheGridCentresItsBlockAndGoesOnBelowIt)
{
    Deal(0);
    Grid& grid = *Find<Grid>();
    grid.RebuildGrid({Vector3(-2), Vector3(2)}, 2, 2, 0.1f, 0.02f);
    EXPECT_NEAR(grid.Bounds().Size().x, 4, 1e-4f);
    // Slots are x and z. Four cards fill the 2 x 2 block around the middle, 0.4 apart, and the
    // fifth begins a third row at z = -0.6, one more step of 0.4.
    for (const Vector2 slot : {Vector2(-0.2f, 0.2f), {0.2f, 0.2f}, {-0.2f, -0.2f}, {0.2f, -0.2f}, {-0.2f, -0.6f}}) {
        Card& card = *Copy(*Config()->Options()[0].CardTemplate).Get<Card>();
        grid.Add(card, false);
        EXPECT_LT(glm::distance(card.LocalPosition(), Vector3(slot.x, 0, slot.y)), 1e-4f);
    }
    Step(1);
    EXPECT_EQ(FindAll<Card>().size(), 5U);
}

TEST_F(FindPairTest, CardsAreGatheredInAPileAndAReleasedOneIsWholeAgain)
{
    Deal(0);
    Turn({5});
    Step(30);
    Vector3 top(0);
    // The callback notes where card 5 lies in the pile. Since top begins at 0, the check for 0.5
    // also fails if the callback hasn't come within the 26 frames.
    Find<Grid>()->HideCards([&] { top = Cards[5]->LocalPosition(); });
    Step(26);
    EXPECT_LT(glm::distance(top, Vector3(0, 0.5f, 0)), 1e-4f);
    EXPECT_TRUE(all_of(Cards, IsGone));

    // The card was open and shrunk to nothing; giving it back has to restore both its collider and
    // its scale.
    Cards[5]->OnReleased();
    EXPECT_TRUE(CanBeTurned(Cards[5]) && !IsGone(Cards[5]));
}

TEST_F(FindPairTest, TheBadgeIsShownTakesTouchesWhileItIdlesAndHides)
{
    Deal(0);
    PremiumAttribute& badge =
        *Copy(*Assets::Get<SceneObject>("MiniGames/FindPair/PremiumBadge")).Get<PremiumAttribute>();
    const auto alpha = [&](const char* name) { return badge.Object().At(name)->Get<SpriteRenderer>()->Color().A; };
    const SceneObject& button = *badge.Object().At("Button");
    const SceneObject& card = button.Child(0);
    // Read before Init, which sets the alphas to 0, and before the idle animation, which changes
    // the scale.
    const float background = alpha("Background");
    const float restingScale = card.LocalScale().x;
    const auto middle = Tarmora::Test::Aim::Share(0.5f, 0.5f);
    int clicks = 0;
    badge.ClickedPremiumButton.Add(badge, [&] { ++clicks; });

    badge.Init();
    EXPECT_EQ(alpha("Background") + alpha("Field") + alpha("Video"), 0);
    badge.Show();
    Step(60);
    EXPECT_FLOAT_EQ(alpha("Background"), background);
    EXPECT_FLOAT_EQ(alpha("Video"), 1);
    Thumb.Tap(middle);
    EXPECT_EQ(clicks, 0);

    badge.IdleAnimation();
    Step(21);
    EXPECT_NEAR(card.LocalScale().x, 1.25f * restingScale, 0.05f);
    Thumb.Tap(middle);
    EXPECT_EQ(clicks, 1);

    badge.ClickComplete();
    // ClickComplete ends the touches at once, before the badge has had time to fade out.
    Thumb.Tap(middle);
    Step(30);
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(alpha("Background") + alpha("Field") + alpha("Video"), 0);
    EXPECT_FLOAT_EQ(button.LocalPosition().y, -7);
}

} // namespace

} // namespace Tarmora::FindPair
