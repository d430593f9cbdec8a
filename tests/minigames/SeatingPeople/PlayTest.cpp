/*
 * Plays SeatingPeople levels by drawing lines from the called passenger to his seat, and checks
 * the walk, failed lines, the upgrade offer, the photo feed, skips, pauses and the debug looks.
 * Next waits until someone is called, Send draws his way through the aisle, and a test then waits
 * for the seat to fill. Answer lets the enrolled player go on until the offer is up and taps one
 * of its buttons. Heard and Reported are read as what came since their last call, so the order of
 * those calls matters.
 */
#include "core/config/DefaultGameModeConfig.h"
#include "core/config/GameModeConfigs.h"
#include "core/kit/TutorialHand.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/animation/Animator.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/physics/CapsuleCollider.h"
#include "minigames/SeatingPeople/BusinessClassButton.h"
#include "minigames/SeatingPeople/CharacterLine.h"
#include "minigames/SeatingPeople/DebugLevelInstance.h"
#include "screens/AdsManager.h"
#include "screens/settings/SettingsPopup.h"
#include "tests/minigames/LevelWorld.h"
#include "tests/minigames/SeatingPeople/Cabin.h"

#include <glm/geometric.hpp>
#include <map>

namespace Tarmora::SeatingPeople
{

namespace
{

using namespace Engine;
using Ambrell::UI::Text;
using Test::Aim;
using testing::Contains;
using testing::Not;

class SeatingTest : public Test::LevelWorld
{
protected:
    void Start(int option = 0)
    {
        LevelWorld::Start(GameModes::SeatingPeople, option);
        Step(60);
    }

    void Reload(DebugLevelType look)
    {
        // Set before the restart, since the level takes the look up as it starts and puts it back
        // to None.
        GameMode::DebugLevelType = look;
        Mode().RestartWithoutUi();
        WaitForPlay();
        Step(60);
    }

    // Returned by reference, so he can still be followed once he has left the queue and Called
    // gives someone else.
    AirplaneCharacter& Next()
    {
        Thumb.WaitUntil([] { return static_cast<bool>(Cabin::Called()); });
        Step(1);
        return *Cabin::Called();
    }

    static PassengerSeat& SeatOf(const AirplaneCharacter& passenger) { return Cabin::Seat(passenger.PlaceNumber()); }
    static std::size_t Lines() { return Scene::Active().FindAll<CharacterLine>(Search::ActiveOnly).size(); }
    static bool IsBusiness(const PassengerSeat& seat)
    {
        return seat.Object().At("Business/Model")->Get<MeshRenderer>()->IsEnabled();
    }
    static bool IsDimmed() { return static_cast<bool>(Scene::Persistent().Find<FadeScreen>(Search::ActiveOnly)); }

    // Draws his way, with so many loops round the middle of the cabin.
    void Send(const AirplaneCharacter& passenger, int loops = 0)
    {
        // With two loops the way has 1 + 2 * 4 + 2 = 11 points. The point in the aisle has to come
        // before the seat, for a way without one is refused.
        std::vector<Aim> way{passenger};
        for (int i = 0; i < loops; ++i)
            way.insert(way.end(), Loop.begin(), Loop.end());
        way.insert(way.end(), {Cabin::AisleAt(SeatOf(passenger)), SeatOf(passenger)});
        Thumb.DragAlong(way, 500);
    }

    void Answer(const char* button)
    {
        PlayUntil(Cabin::IsOfferOpen);
        Step(300);
        Thumb.Tap(("AirplaneSeatUpgradePopup/" + std::string(button)).c_str());
    }

    // Through the first two rows, on the side of the A seats.
    const std::vector<Vector3> Loop{{1.3f, 0.4f, 9}, {2.6f, 0.4f, 9}, {2.6f, 0.4f, 7}, {1.3f, 0.4f, 7}};
};

} // namespace

TEST_F(SeatingTest, LevelsKeepTheirRules)
{
    Start();
    const auto config = GameModeConfigs::GetModeConfig<DefaultGameModeConfig>(GameModes::SeatingPeople);
    const std::vector heroes{CharacterType::Lady,   CharacterType::African, CharacterType::Grendox,
                             CharacterType::Rock,   CharacterType::Velmor,  CharacterType::Zumbric,
                             CharacterType::Korean, CharacterType::Dastrel};
    ASSERT_EQ(config->OptionsCount(), 14);
    for (std::size_t option = 0; option < 14; ++option) {
        SCOPED_TRACE(option);
        const LevelInstance& level = *config->Options()[option].OptionTemplate().Get()->Get<LevelInstance>();
        // Seats are taken out of this map person by person, first for the preset ones, then for
        // the queue. A second person for the same place is caught as well, since the seat is gone
        // by then.
        std::map<PlaceNumber, Ref<PassengerSeat>> free;
        for (const Ref<PassengerSeat>& seat : level.Seats) {
            EXPECT_TRUE(free.try_emplace(seat->Number(), seat).second);
            // Mirrored for the left side, so that it grows toward the window on both; the inner
            // edge of the seat has to lie beyond SeatOffsetX.
            const float fromAisle = seat->LocalPosition().x * (seat->Side() == Side::Right ? 1.0f : -1.0f);
            EXPECT_GT(fromAisle - seat->Size3D().x / 2, CharacterLogic::SeatOffsetX);
        }
        for (const auto& people : {level.PresetData, level.CharactersData})
            for (const LevelInstance::CharacterData& person : people) {
                SCOPED_TRACE(NameOf(person.PlaceNumber));
                ASSERT_TRUE(free.contains(person.PlaceNumber));
                // A ratio above 1 means the same side and farther from the aisle: from a seat at x
                // 1, one at 2 gives 2, and one across the aisle gives less than 0. Seats that
                // nobody takes count too, so a row has to fill up from the window.
                const Ref<PassengerSeat> seat = free.extract(person.PlaceNumber).mapped();
                // Whoever came to the window after him would walk through him.
                for (const auto& [number, other] : free)
                    EXPECT_FALSE(other->LocalPosition().z == seat->LocalPosition().z &&
                                 other->LocalPosition().x / seat->LocalPosition().x > 1)
                        << NameOf(number);
            }

        const auto& photos = level.InstagramDatas;
        EXPECT_EQ(level.ShowInstagram, photos.LeftTopSprite && photos.RightTopSprite && photos.CenterSprite);
        // Options 0 to 7 each have their own hero in the queue exactly once; 8 to 13 are the
        // looks, named like the enum value of the same number.
        if (option < heroes.size())
            EXPECT_EQ(std::ranges::count(level.CharactersData, heroes[option], &LevelInstance::CharacterData::Type), 1);
        else
            EXPECT_EQ(level.Object().Name(), NameOf(static_cast<DebugLevelType>(option)));
    }
}

TEST_F(SeatingTest, ALoopingLineIsWalkedLoopByLoopAndHeSitsLikeTheOthers)
{
    Start();
    EXPECT_EQ(Find<GameController>()->CountEmptySeats(), 4);
    AirplaneCharacter& passenger = Next();
    Send(passenger, 2);
    EXPECT_THAT(Heard("haptic"), testing::AllOf(Contains("Success").Times(1), Not(Contains("Warning"))));
    // The corners are waited for in order and twice over, so a walk that cuts a loop short doesn't
    // get through.
    for (int loop = 0; loop < 2; ++loop)
        for (const Vector3& corner : Loop)
            Thumb.WaitUntil([&] { return glm::distance(passenger.Position(), corner) < 0.4f; });

    Thumb.WaitUntil([&] { return !SeatOf(passenger).IsEmpty(); });
    Step(40);
    EXPECT_EQ(Find<GameController>()->CountEmptySeats(), 3);
    // A2 holds someone seated by the level itself, and the one who walked must end in the same
    // pose.
    for (const PlaceNumber number : {passenger.PlaceNumber(), PlaceNumber::A2}) {
        const AirplaneCharacter& seated = *Cabin::Seat(number).Object().Find<AirplaneCharacter>();
        EXPECT_LT(glm::distance(seated.Position(), Cabin::Seat(number).Position()), 1e-3f);
        EXPECT_NEAR(seated.Object().Forward().z, 1, 1e-3);
        EXPECT_NEAR(seated.Object().Up().y, 1, 1e-3);
        EXPECT_EQ(seated.Animator().State(), "Sit");
        EXPECT_EQ(seated.Animator().Speed(), 1);
    }
}

TEST_F(SeatingTest, ALineThatEndsNowhereFadesAndHeCanBeTriedAgain)
{
    Start();
    AirplaneCharacter& passenger = Next();
    // Right after the failure the line is still there; it fades within 35 frames, and the same
    // passenger is called. Exactly one Warning fits both uses because the first has already taken
    // the earlier one.
    const auto expectFailed = [&] {
        EXPECT_THAT(Heard("haptic"), testing::AllOf(Contains("Warning").Times(1), Not(Contains("Success"))));
        EXPECT_EQ(Lines(), 1);
        Step(35);
        EXPECT_EQ(Lines(), 0);
        EXPECT_EQ(Cabin::Called().Get(), &passenger);
    };
    Thumb.Drag(passenger, Cabin::Seat(PlaceNumber::A2));
    expectFailed();
    // A leap, with the finger down.
    Thumb.Press(passenger);
    Thumb.MoveTowards(Cabin::Seat(PlaceNumber::B3), 1e6f);
    Step(2);
    expectFailed();
    Thumb.Lift();

    Thumb.Tap(passenger);
    Send(passenger);
    Thumb.WaitUntil([&] { return !SeatOf(passenger).IsEmpty(); });
}

TEST_F(SeatingTest, ALineCanBeginAtHisHat)
{
    Start();
    AirplaneCharacter& passenger = Next();
    const PassengerSeat& seat = SeatOf(passenger);
    Thumb.DragAlong({passenger.Position() + Vector3(0, 1.45f, 0), Cabin::AisleAt(seat), seat}, 500);
    EXPECT_THAT(Heard("haptic"), testing::AllOf(Contains("Success"), Not(Contains("Warning"))));
}

TEST_F(SeatingTest, AWayWithoutAPointInTheAisleIsRefused)
{
    Start();
    AirplaneCharacter& passenger = Next();
    // The seat now stands at 1.3, the x of the aisle, so the straight drag meets it with no aisle
    // point before it. The line is accepted at first and the way then refused, hence both haptics,
    // and he is called once more.
    SeatOf(passenger).Object().SetPositionX(1.3f);
    Thumb.Drag(passenger, SeatOf(passenger));
    EXPECT_THAT(Heard("haptic"), testing::IsSupersetOf({"Success", "Warning"}));
    Step(90);
    EXPECT_EQ(Cabin::Called().Get(), &passenger);
}

TEST_F(SeatingTest, ATouchDuringTheWalkStartsNoSecondLine)
{
    Start();
    AirplaneCharacter& passenger = Next();
    // The drag is cut short as soon as he leaves his place, so the finger is still down when the
    // walk begins.
    Thumb.DoUntil([&] { return passenger.LocalPosition() != Vector3(0); }, [&] { Send(passenger); });
    Thumb.Lift();
    Thumb.Tap(passenger);
    EXPECT_EQ(Lines(), 1);
    Step(60);
    EXPECT_EQ(Lines(), 0);
    EXPECT_THAT(Heard("haptic"), Not(Contains("Warning")));
}

TEST_F(SeatingTest, WhoWalksPastTheNextOneKeepsNoTouchFromHim)
{
    Start();
    AirplaneCharacter& walker = Next();
    Send(walker, 2);
    const AirplaneCharacter& next = Next();
    Step(30);
    ASSERT_EQ(Lines(), 0);
    // Two loops keep the walker busy while the next one is called. He is put half a unit from him,
    // and a press there must start a line of the next one; no line was left before, so the 1 is
    // new.
    walker.Object().SetPosition(next.Position() + Vector3(0, 0, 0.5f));
    Thumb.Press(next);
    EXPECT_EQ(Lines(), 1);
}

TEST_F(SeatingTest, TwoWhoSitDownAfterTheQueueRanOutWinOnceAndNotInAPause)
{
    Start();
    // The offer goes to the passenger of the player's own type; Rock is set so that it doesn't
    // break in here.
    PlayerData::SetCharacterType(CharacterType::Rock);
    int wins = 0;
    Find<GameController>()->Completed.Add(Mode(), [&] { ++wins; });
    Send(Next(), 6);
    Step(30);
    for (int i = 0; i < 2; ++i) {
        Send(Next());
        Step(25);
    }
    ASSERT_TRUE(Cabin::Seat(PlaceNumber::B1).IsEmpty()) << "the first one still walks";
    Mode().PauseGame();
    // Four seats were empty and three people were sent, so 1 means that all have sat down, and
    // they did it during the pause. The win waits for the pause to end and comes once.
    Thumb.WaitUntil([] { return Find<GameController>()->CountEmptySeats() == 1; });
    Step(60);
    EXPECT_EQ(wins, 0);
    Mode().ResumeGame();
    Step(2);
    EXPECT_EQ(wins, 1);
}

TEST_F(SeatingTest, TheVideoBringsTheThroneTheFeedAndHearts)
{
    Start(2);
    Answer("Upgrade");
    const PassengerSeat& seat = Cabin::Seat(PlaceNumber::B3);
    Thumb.WaitUntil([&] { return IsBusiness(seat); });
    EXPECT_FALSE(seat.Object().At("Plain")->Get<MeshRenderer>()->IsEnabled());
    EXPECT_FALSE(seat.Object().At("Tag")->Find<Text>()->Visible());

    // Too early.
    Step(90);
    Thumb.Tap(Aim::Share(0.5f, 0.5f));
    Thumb.WaitUntil(Cabin::IsFeedOpen);
    EXPECT_EQ(seat.Object().At("Business")->LocalScale(), Vector3(1));
    for (const Ref<Publication>& post : FindAll<Publication>()) {
        const Text& likes = *post->Object().At("Card/Likes")->Get<Text>();
        EXPECT_THAT(std::stoi(likes.Value()), testing::AllOf(testing::Ge(200), testing::Lt(800)));
        EXPECT_EQ(likes.Color().A, 1);
    }
    EXPECT_TRUE(IsDimmed());
    EXPECT_FALSE(Cabin::Called());

    Step(2);
    Thumb.Tap(Aim::Share(0.5f, 0.5f));
    Step(30);
    EXPECT_FALSE(IsDimmed());
    EXPECT_GT(seat.Object().At("Hearts")->Get<ParticleSystem>()->Count(), 0);
    Win();
}

TEST_F(SeatingTest, WithoutAFeedTheLevelGoesOnAfterEitherAnswer)
{
    for (const bool isTaken : {true, false}) {
        SCOPED_TRACE(isTaken);
        Start(1);
        // When the video fails the offer has to stay or come back, since the second Answer waits
        // for it and declines.
        if (!isTaken) {
            Drive("ads Failed");
            Answer("Upgrade");
        }
        Answer(isTaken ? "Upgrade" : "NoThanks");
        AirplaneCharacter& next = Next();
        EXPECT_EQ(IsBusiness(Cabin::Seat(PlaceNumber::B3)), isTaken);
        Send(next);
        Thumb.WaitUntil([&] { return !SeatOf(next).IsEmpty(); });
        Win();
    }
}

TEST_F(SeatingTest, TheOfferClosesTheSettingsForGood)
{
    Start();
    AirplaneCharacter& passenger = Next();
    PlayerData::SetCharacterType(passenger.Type());
    Send(passenger);
    // Opened while he walks, so the offer finds the settings in its way when he sits down.
    Ambrell::UI::PopupManager::Open<SettingsPopup>();
    Thumb.WaitUntil(Cabin::IsOfferOpen);
    EXPECT_FALSE(Ambrell::UI::BasePopup::IsOpen<SettingsPopup>());
    Answer("NoThanks");
    Next();
    EXPECT_FALSE(Ambrell::UI::BasePopup::IsOpen<SettingsPopup>());
}

TEST_F(SeatingTest, TheBannerIsAwayFromTheOfferToTheEndOfTheFeed)
{
    Start(2);
    while (!LevelController::CanShowBanner())
        LevelController::IncrementLevel();
    // Just the changes since the last call: a lone false means one hiding between the offer and
    // the feed.
    const auto bannerShown = [this] {
        std::vector<bool> changes;
        for (const Report& report : Reported("banner"))
            changes.push_back(std::get<bool>(report.Values.at(0).second.Value));
        return changes;
    };
    AdsManager::ShowBanner();
    Step(60);
    ASSERT_THAT(bannerShown(), testing::ElementsAre(true));

    Answer("Upgrade");
    Thumb.WaitUntil(Cabin::IsFeedOpen);
    EXPECT_THAT(bannerShown(), testing::ElementsAre(false));
    PlayUntil([] { return static_cast<bool>(Cabin::Called()); });
    EXPECT_THAT(bannerShown(), testing::ElementsAre(true));
}

TEST_F(SeatingTest, ALevelThatEndsUnderTheFeedGivesEverythingBackAsItWas)
{
    Start();
    Answer("Upgrade");
    Thumb.WaitUntil(Cabin::IsFeedOpen);
    // The objects are kept, not their AirplaneCharacter, because that component is gone once the
    // level is unloaded while the figures live on. They have to come back bare: no circle, the
    // collider off with radius 0.3, upright and standing.
    std::vector<Ref<SceneObject>> figures;
    for (const Ref<AirplaneCharacter>& passenger : FindAll<AirplaneCharacter>())
        figures.emplace_back(passenger->Object());
    ASSERT_EQ(figures.size(), 5);

    Scene::Active().Unload();
    Step(2);
    EXPECT_FALSE(IsDimmed());
    for (const Ref<SceneObject>& figure : figures) {
        EXPECT_FALSE(figure->Get<AirplaneCharacter>());
        EXPECT_FALSE(figure->Find<CharacterCircle>());
        EXPECT_FALSE(figure->Get<CapsuleCollider>()->IsEnabled());
        EXPECT_FLOAT_EQ(figure->Get<CapsuleCollider>()->Radius(), 0.3f);
        figure->SetActive(true);
        Step(30);
        EXPECT_EQ(figure->Get<Animator>()->State(), "Stand");
        EXPECT_NEAR(figure->Up().y, 1, 1e-3);
    }
}

TEST_F(SeatingTest, AfterASkipTheLineFadesAndNobodyIsCalled)
{
    Start();
    // Without its handlers the completion leads nowhere, so the skipped level stays and can be
    // looked at.
    Mode().Completed.Clear();
    Send(Next());
    Step(5);
    Mode().Skip().Forget();
    Step(60);
    EXPECT_EQ(Lines(), 0);
    Step(60);
    EXPECT_FALSE(Cabin::Called());
}

TEST_F(SeatingTest, ASkipHidesTheHand)
{
    Start();
    Mode().Completed.Clear();
    const Ref<WeightSuitcases::TutorialHand> hand = Find<WeightSuitcases::TutorialHand>();
    ASSERT_TRUE(hand->IsPlaying());
    Mode().Skip().Forget();
    Step(30);
    EXPECT_FALSE(hand->Object().IsActive());
}

TEST_F(SeatingTest, NothingIsOfferedToWhoSitsDownAfterASkip)
{
    Start();
    Mode().Completed.Clear();
    PlayUntil([] { return Cabin::Called() && Cabin::Called()->Type() == PlayerData::CharacterType(); });
    AirplaneCharacter& passenger = Next();
    Send(passenger);
    Step(10);
    // The skip has to fall into the walk: he still sits down after it, but no offer may follow.
    ASSERT_TRUE(SeatOf(passenger).IsEmpty());
    Mode().Skip().Forget();
    Thumb.WaitUntil([&] { return !SeatOf(passenger).IsEmpty(); });
    Step(60);
    EXPECT_FALSE(Cabin::IsOfferOpen());
}

TEST_F(SeatingTest, ALookIsForOneLevelAndMakesNoOffer)
{
    Start();
    const auto pitch = [] { return Camera::Main()->Object().Parent()->EulerAngles().x; };
    Reload(DebugLevelType::BlueWallAndCarpet);
    const DebugLevelInstance& look = *Find<DebugLevelInstance>();
    EXPECT_TRUE(LevelController::IsDebugLevel);
    EXPECT_NEAR(pitch(), 80, 0.01);
    EXPECT_EQ(Camera::Main()->BackgroundColor(), look.CameraBackgroundColor);
    EXPECT_EQ(look.Object().At("Floor/CenterLine")->Get<MeshRenderer>()->OwnMaterial()->TilingOf(Property::MainTex),
              Vector2(1, 2));
    PlayUntil([] { return !Cabin::Seat(PlaceNumber::A3).IsEmpty(); });
    Step(60);
    EXPECT_FALSE(Ambrell::UI::BasePopup::IsOpen<AirplaneSeatUpgradePopup>());

    // The second one lies beyond the list.
    for (const DebugLevelType next : {GameMode::DebugLevelType, static_cast<DebugLevelType>(14)}) {
        // The first round restarts with whatever the look left behind, which must be None; 14 is
        // one past the last of the options 0 to 13. Both give the plain level, with a pitch of 78
        // instead of 80.
        Reload(next);
        EXPECT_FALSE(Find<DebugLevelInstance>());
        EXPECT_FALSE(LevelController::IsDebugLevel);
        EXPECT_NEAR(pitch(), 78, 0.01);
        EXPECT_EQ(GameMode::DebugLevelType, DebugLevelType::None);
    }
}

TEST_F(SeatingTest, EveryLookIsWonFromAbove)
{
    for (const auto& [name, look] : EntriesOf<DebugLevelType>().subspan(1)) {
        Start();
        Reload(look);
        EXPECT_EQ(Find<DebugLevelInstance>()->Object().Name(), name);
        Win();
    }
}

TEST_F(SeatingTest, APassengerCanBeSentWithoutThePlayer)
{
    Start();
    const Ref<AirplaneCharacter> passenger = FindAll<AirplaneCharacter>().back();
    PassengerSeat& other = Cabin::Seat(PlaceNumber::A1);
    // Kept in scope until the walk is over. ForcePass sends him without a drawn line, to a seat
    // handed in apart from the one the logic was made with.
    CharacterLogic logic(*passenger, SeatOf(*passenger), Camera::Main());
    logic.ForcePass(other, {Cabin::AisleAt(other)});
    Thumb.WaitUntil([&] { return !other.IsEmpty(); });
    EXPECT_EQ(other.Object().Find<AirplaneCharacter>(), passenger);
}

TEST_F(SeatingTest, ASeatsButtonShowsItsNumber)
{
    Start();
    SceneObject& object = SceneObject::Create("Button");
    const Text& label = object.Add<Text>();
    // Its _text is set by name through the type's description, which has to happen before SetInfo
    // writes the number to the label.
    auto& button = object.Add<BusinessClassButton>();
    *static_cast<Ref<Text>*>(DescriptionOf<BusinessClassButton>().Find("_text")->In(&button)) = object.Get<Text>();
    button.SetInfo(PlaceNumber::B3);
    EXPECT_EQ(label.Value(), "B3");
}

} // namespace Tarmora::SeatingPeople
