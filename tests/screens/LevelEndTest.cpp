/*
 * Follows the game from a level's end to the next level or the menu, through keepsakes, roulette,
 * videos and defeats. What the player has in memory is compared with the saved files, often after
 * each frame through the AfterFrame hook, because the game may be closed at any of them. The tests
 * set Loops, in which each character of the string is one level, then call Start and Play and end
 * levels through Door. The last test does this by chance, for 29 levels.
 */
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/saves/SaveManager.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Clock.h"
#include "screens/offers/RoulettePopup.h"
#include "screens/offers/VipLoopPopup.h"
#include "screens/popups/ChancePopup.h"
#include "screens/popups/DefeatPopup.h"
#include "screens/popups/GiftVictoryPopup.h"
#include "tests/screens/RoadWorld.h"

#include <random>
#include <set>

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using Ambrell::UI::PopupManager;
using testing::ElementsAre;
using testing::IsEmpty;

struct LevelEndTest : RoadWorld
{
    // The kind of retry has to be set before the defeat, since the popup that follows offers
    // either Retry or RetryForVideo.
    void Lose(bool isRetryFree)
    {
        Door()->SetFreeRestart(isRetryFree);
        Door()->OnDefeat();
        WaitFor<ChancePopup>();
    }

    // Each of these is shown for a while and then given back, so a count above zero after the game
    // has come to rest means that someone kept it.
    static void ExpectNothingOnLoan()
    {
        for (const char* loan : {"Ambrell.UI.Blocker", "Tarmora.FadeScreen", "Tarmora.TransitionAnimation",
                                 "Tarmora.PopupMessage", "Tarmora.AdvertisementPicture"})
            EXPECT_EQ(Count(loan), 0u) << loan;
    }
};

} // namespace

TEST_F(LevelEndTest, EndedAtAnyFrameAfterAWinTheGameHasLostNothing)
{
    Loops[0] = Loop(CharacterType::Lady, ".r.", {RewardType::WomensHat});
    Start();
    Play();
    // The level that the file must name. The stars that were picked up in the level last as soon as it counts.
    std::function<int()> savedLevel;
    // Wins the level and from then on compares the files with the game after each frame. The
    // expected level is a function, as it changes while the test waits. The old level and stars
    // are captured by value, because the hook outlives this call.
    const auto win = [&](std::function<int()> level) {
        const int oldLevel = LevelController::LevelNumber();
        const int oldStars = PlayerData::Stars();
        // Only the memory has these stars at first. The file must keep the old number until the
        // win counts, and then have them all.
        PlayerData::AddStarsWithoutSave(200);
        Door()->Complete();
        savedLevel = std::move(level);
        AfterFrame = [&, oldLevel, oldStars] {
            ASSERT_EQ(SavedPlace().LevelNumber, savedLevel());
            ASSERT_EQ(SavedPlayer().Stars, savedLevel() == oldLevel ? oldStars : PlayerData::Stars());
            ASSERT_EQ(SavedPlayer().Rewards, PlayerData::Rewards());
        };
    };

    // An ordinary level counts at once.
    win(LevelController::LevelNumber);
    WaitForPlay();
    EXPECT_EQ(SavedPlace().LevelNumber, 1);

    // A reward level counts with its keepsake.
    win([] { return PlayerData::Rewards().empty() ? 1 : 2; });
    WaitFor<GiftVictoryPopup>();
    Press("OpenForStars");
    WaitForMenu();
    Start();
    // Two wins brought 400 stars, and the keepsake took 250.
    EXPECT_EQ(PlayerData::Stars(), 150);
    EXPECT_EQ(Count("Tarmora.CharacterRewardItem"), 1u);

    // The last one counts with the roulette's stars.
    Play();
    // The three levels are 0 to 2. While the stars are 150 + 200 = 350, the roulette has given
    // nothing and the file stays at 2. With its stars the file says 3, past the last level, and in
    // the next loop it is 0.
    win([] { return LevelController::LevelLoop() == 1 ? 0 : PlayerData::Stars() == 350 ? 2 : 3; });
    WaitFor<RoulettePopup>();
    Press("PlainStars");
    WaitForMenu();
    EXPECT_EQ(SavedPlace().LevelLoop, 1);
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Rock);
    EXPECT_EQ(Count("Tarmora.CharacterRewardItem"), 0u);
    EXPECT_THAT(Heard("interstitial"), ElementsAre("ad_interstitial_next_cycle"));
}

TEST_F(LevelEndTest, WhatAVideoEarnsIsSavedBeforeTheConfettiFalls)
{
    Loops = {Loop(CharacterType::Lady, "."), Loop(CharacterType::Dastrel, "."), Loop(CharacterType::Rock, ".")};
    Loops[1].Vip = true;
    // Waits for the picture to come and then to go, so the checks after it see the files just as
    // the video has ended.
    const auto watch = [this](const char* button) {
        const auto isPlaying = [] { return Count("Tarmora.AdvertisementPicture") > 0; };
        Drive("ads Complete 30");
        Press(button);
        WaitUntil(isPlaying);
        WaitUntil(std::not_fn(isPlaying));
    };
    Start();
    Play();
    Door()->Complete();
    WaitFor<RoulettePopup>();
    watch("Multiply");
    // The file has the stars already, while the player's own number is still 0. A game closed
    // during the confetti would not lose them.
    const int stars = SavedPlayer().Stars;
    EXPECT_GE(stars, 100);
    EXPECT_EQ(PlayerData::Stars(), 0) << "they fly after it";
    EXPECT_EQ(SavedPlace().LevelNumber, 1);

    WaitFor<VipLoopPopup>();
    watch("Invite");
    EXPECT_EQ(SavedPlace().LevelLoop, 1);
    WaitForMenu();
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Dastrel);
    EXPECT_EQ(PlayerData::Stars(), stars);
}

TEST_F(LevelEndTest, APlaceThatIsMissingAtOneStartIsLeftOnlyWithTheNextWin)
{
    Loops = {Loop(CharacterType::Lady, ".r.", {RewardType::WomensHat}), Loop(CharacterType::Rock, "."),
             Loop(CharacterType::Lady, "r.", {RewardType::WomensHat})};
    const std::vector<SettingModel> all = Loops, fewer(all.begin(), all.end() - 1);
    // This place lies in loop 2, the last of the three, which the shorter list lacks.
    const LevelData place{2, 1, 3, 4, {CharacterType::Lady, CharacterType::Rock}, false};
    SaveManager::Save(LevelController::Path(), place);
    Start();
    PlayerData::AddReward(CharacterType::Lady, RewardType::WomensHat, 0);
    PlayerData::AddStars(250, "Test");
    // The file loses the place and its keepsake together.
    AfterFrame = [&] { ASSERT_EQ(SavedPlayer().Rewards.size(), SavedPlace() == place ? 1u : 0u); };

    // The game now starts in loop 0, but the file keeps the old place. A defeat and a retry don't
    // write over it, so with the full list it is found again, together with its keepsake.
    Loops = fewer;
    Start();
    Play();
    EXPECT_EQ(LevelController::LevelLoop(), 0);
    Lose(true);
    Press("ChancePopup/Retry");
    WaitForPlay();
    EXPECT_EQ(SavedPlace(), place);
    Loops = all;
    Start();
    EXPECT_EQ(LevelController::LevelLoop(), 2);
    EXPECT_EQ(Count("Tarmora.CharacterRewardItem"), 1u);

    Loops = fewer;
    Start();
    Play();
    // The win is the first thing to save a new place. From then on the hook expects the old
    // keepsake to be gone from the file too.
    Door()->Complete();
    WaitForPlay();
    EXPECT_EQ(SavedPlace().LevelNumber, 1);
    // The next keepsake is earned in the new place, where the hook would still expect none.
    AfterFrame = {};
    Door()->Complete();
    Press("OpenForStars");
    WaitForMenu();
    EXPECT_EQ(Count("Tarmora.CharacterRewardItem"), 1u) << "the old one is gone from the shelf";
}

TEST_F(LevelEndTest, AKeepsakeLeadsToTheShelfAndADeclinedOneToTheNextLevel)
{
    // The third reward level has none, and the open door is heard as well as any other.
    Loops[0] = Loop(CharacterType::Lady, "rrro.", {RewardType::WomensHat, RewardType::LadiesHandbag});
    Start();
    Play();
    Door()->Complete();
    WaitFor<GiftVictoryPopup>();
    // After a failed video the popup must still be there with its button working, so the same
    // button is pressed again.
    Drive("ads Failed");
    Press("OpenForVideo");
    Step(30);
    Drive("ads Complete");
    Press("OpenForVideo");
    WaitForMenu();
    EXPECT_EQ(Count("Tarmora.CharacterRewardItem"), 1u);
    EXPECT_EQ(Scene::Active().Name(), "MainMenu");
    EXPECT_FALSE(Door());

    Play();
    Door()->Complete();
    // The 60 frames keep the interstitial up long enough to read the file under it.
    Drive("ads Complete 60");
    Press("NoThanks");
    WaitUntil([] { return Count("Tarmora.AdvertisementPicture") > 0; });
    EXPECT_EQ(SavedPlace().LevelNumber, 2) << "closed now, the game would lose the win";
    WaitForPlay();
    EXPECT_EQ(PlayerData::Rewards().size(), 1u);
    EXPECT_THAT(Heard("interstitial"), ElementsAre("ad_interstitial_next_level"));

    Door()->Complete();
    // The first wait ends at the open door, which passes by itself, and the second in the level
    // behind it. So one win leads from level 2 to 4.
    WaitForPlay();
    WaitForPlay();
    EXPECT_EQ(LevelController::LevelNumber(), 4);
}

TEST_F(LevelEndTest, ALostLevelIsTriedAgainOrGivenUp)
{
    Loops[0] = Loop(CharacterType::Lady, "..");
    Start();
    Play();
    for (const bool isFree : {true, false}) {
        Lose(isFree);
        Press(isFree ? "ChancePopup/Retry" : "ChancePopup/RetryForVideo");
        WaitForPlay();
        // A retry keeps the level either way. Only the one that isn't free costs a video.
        EXPECT_EQ(Heard("rewarded video").size(), isFree ? 0u : 1u);
        EXPECT_EQ(LevelController::LevelNumber(), 0);
    }

    Lose(false);
    Press("NoThanks");
    EXPECT_EQ(SavedPlace().LevelNumber, 1);
    EXPECT_EQ(Count("GamePlayPage/Sky"), 1u) << "the old level comes into view again";
    WaitFor<DefeatPopup>();
    WaitForPlay();
    // Nothing in this test completes a level, so both events come from the loss: a level that is
    // given up counts as completed and as failed.
    EXPECT_EQ(Heard("level completed").size(), 1u);
    EXPECT_EQ(Heard("level failed").size(), 1u);
    EXPECT_THAT(Heard("interstitial"), IsEmpty());

    Lose(false);
    Press("NoThanks");
    // The loop's last level leads to the roulette and the next loop also when it is lost.
    WaitFor<RoulettePopup>();
    Press("PlainStars");
    WaitForMenu();
    EXPECT_EQ(LevelController::LevelLoop(), 1);
}

TEST_F(LevelEndTest, RandomTapsAndAdvertisementsNeverLeaveThePlayerStuck)
{
    Loops = {Loop(CharacterType::Lady, ".r.r", {RewardType::WomensHat, RewardType::LadiesHandbag}),
             Loop(CharacterType::Rock, "or.", {RewardType::RockerMask1}), Loop(CharacterType::Korean, "..")};
    Loops[2].Vip = true;
    Tuning.ShowPopupInternetConnection = true;
    Tuning.StartingBannerLevel = 0;
    Tuning.WheelData = {.ShowWheel = true, .StartLevel = 1, .Time = 240};
    Tuning.RateUsLoop = Tuning.RateUsLevel = 1;
    Start();

    // The seed is fixed and the generator's sequence is laid down by the C++ standard. The
    // remainder is used instead of a distribution, whose results may differ between libraries.
    std::mt19937 random(12);
    const auto below = [&](unsigned count) { return static_cast<int>(random() % count); };
    std::set<std::string> videos;
    const char* const outcomes[] = {"Complete", "Complete", "Skipped", "Failed", "Unavailable"};
    for (int level = 1; level < 30; level = LevelController::GlobalLevel()) {
        const std::int64_t start = Clock::Frame();
        while (LevelController::GlobalLevel() == level) {
            // Taps go on all the time, so 20000 frames on one level mean that no way leads out of
            // it.
            ASSERT_LT(Clock::Frame() - start, 20000) << "at level " << level;
            Drive(std::string("ads ") + outcomes[below(5)] + " " + std::to_string(below(40)));
            Drive(below(3) == 0 ? "network off" : "network on");
            Tap(below(12) == 0 ? Vector2(500, 104) : Vector2(below(540), below(960)));
            Step(below(8));
            std::ranges::move(Heard("rewarded video"), std::inserter(videos, videos.end()));
            // The level is ended only after three taps have reached it, which also proves that
            // nothing lies over it for good.
            if (!Door() || Door()->Presses < 3)
                continue;
            // The level then ends in one of three ways by chance: won, lost with or without a free
            // retry, or restarted.
            Door()->SetFreeRestart(below(2) == 0);
            (Door().Get()->*std::array{&BaseGameMode::Complete, &BaseGameMode::OnDefeat,
                                       &BaseGameMode::RestartWithoutUi}[random() % 3])();
        }
    }

    EXPECT_THAT(videos, testing::IsSupersetOf({"ad_rewarded_chest_opened", "ad_rewarded_Runner_restart",
                                               "ad_rewarded_stars_multiply", "ad_rewarded_vip_Korean"}));

    // On to a level in which nothing is open.
    Drive("network on");
    // Takes away the starts heard so far, so that the loop below waits for a new one.
    Heard("play");
    for (int taps = 0; !HasHeard("play") || Door()->Option == Hall::DoorMode::OpenDoor; ++taps) {
        ASSERT_LT(taps, 5000);
        Tap({below(540), 200 + below(760)});
    }
    // Gives messages, covers and pictures the time to go before they are counted.
    Step(300);
    EXPECT_TRUE(PopupManager::IsStackEmpty());
    EXPECT_FALSE(BaseGameMode::Pause);
    ExpectNothingOnLoan();
    // The way on from a keepsake that was taken on a loop's last level.
    EXPECT_THAT(Errors(), testing::Each("[SceneInfo] Scene with index 4 not found!"));
}

} // namespace Tarmora::Test
