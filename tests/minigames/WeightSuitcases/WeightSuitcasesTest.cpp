/*
 * Checks the weight mode through its desk: things thrown from a suitcase, the scales, the stamp,
 * the bin, the bribe and the change of passengers. Start brings a test to the point where the
 * first suitcase is open; the helpers then act on whichever suitcase is current, so a test that
 * needs the old one keeps a reference before the queue moves on. Results are read from the
 * display, the suitcase's weights and the haptics heard. Many checks depend on frame counts, since
 * things in flight are counted differently from those that have landed.
 */
#include "core/config/GameModeConfigs.h"
#include "core/progress/PlayerData.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Clock.h"
#include "minigames/WeightSuitcases/GameMode.h"
#include "screens/views/PopupMessage.h"
#include "tests/minigames/LevelWorld.h"

#include <numeric>

namespace Tarmora::WeightSuitcases
{

namespace
{

using namespace Engine;
using Ambrell::UI::Text;
using Test::Aim;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using enum ThingType;

// The options by their first passenger. The Russian's suitcase weighs 17.75, and 8 of that is the samovar.
constexpr int Tutorial = 0, Russian = 1, OptionCount = 6;
// Frames given to a thrown thing to reach the bin, and to a returning one to land again.
constexpr int Flight = 40, WayBack = 80;

struct WeightSuitcasesTest : Test::LevelWorld
{
    // Returns when the boarding pass has gone and the suitcase is open for play.
    void Start(int option)
    {
        LevelWorld::Start(GameModes::WeightSuitcases, option);
        Step(60);
    }

    static WeightSuitcaseController& Desk() { return *Find<WeightSuitcaseController>(); }
    static Suitcase& Case() { return Desk().CurrentSuitcase(); }
    static Stamp& TheStamp() { return *Find<Stamp>(); }
    static TrashCan& Bin() { return *Find<TrashCan>(); }
    static Animator& AnimatorOf(const Character& character) { return *character.Object().Get<Animator>(); }
    // The suitcase still lists things that were thrown, so this also finds what is in the bin. If
    // the type is missing, the index equals the size and at() throws.
    static Thing& Packed(ThingType type)
    {
        const auto& things = Case().Things();
        return *things.at(static_cast<std::size_t>(
            std::ranges::find(things, type, [](const Ref<Thing>& thing) { return thing->ThingType(); }) -
            things.begin()));
    }

    static Text& Display() { return *Find<Scales>()->Object().At("Display/Weight")->Get<Text>(); }
    static bool IsDisplayGreen()
    {
        const Color color =
            Find<Scales>()->Object().At("Model/Scales/Console/Window")->Get<MeshRenderer>()->ColorOf(Property::Color);
        // Compares the channels instead of an exact colour: more green than red means that the
        // weight is allowed.
        return color.G > color.R;
    }
    static bool IsBurning() { return Find<Scales>()->Object().Find<ParticleSystem>()->IsEmitting(); }

    void Throw(ThingType type)
    {
        Thumb.Tap(Packed(type));
        Step(Flight);
    }
    // From the back row on, while what might hide it is still there.
    void ThrowEverything()
    {
        for (const Ref<Thing>& thing : Case().Things()) {
            Thumb.Tap(thing);
            // Checked before any further frame, because a tap has to count at once and not when
            // the thing lands.
            EXPECT_FALSE(thing->IsInSuitcase()) << thing->Object().Name();
            Step(10);
        }
        Step(Flight);
    }
    // Leaves the finger down; the caller has to lift it.
    void Lift(ThingType type)
    {
        Thumb.Press(Packed(type));
        Step(30);
    }
    void WaitForNextSuitcase()
    {
        const Suitcase* const before = &Case();
        // A new suitcase alone isn't enough, since it can't be played before it is open.
        Thumb.WaitUntil([&] { return &Case() != before && Case().IsOpen(); });
    }
    void OfferBribe()
    {
        // Brings up the offer directly instead of waiting until the game makes it.
        Desk().EnableSaveMoneyButton(true, true).Forget();
        Step(30);
    }
    void BuyBribe()
    {
        Thumb.Tap("SaveMoney");
        // Things that can no longer be dragged are the sign that the bribe has taken effect.
        Thumb.WaitUntil([] { return !Case().Things().front()->CanDrag; });
    }

    static const ModeConfig& Config()
    {
        return *GameModeConfigs::GetModeConfig<ModeConfig>(GameModes::WeightSuitcases);
    }
};

} // namespace

TEST_F(WeightSuitcasesTest, ALiftedThingLeavesTheScalesAndComesBack)
{
    Start(Russian);
    EXPECT_EQ(Display().Value(), "17.75 kg");
    const Vector3 place = Packed(Samovar).Position();

    Lift(Samovar);
    // 17.75 less the samovar's 8 is 9.75, which is within the limit of 12, so the display turns
    // green although the stamp stays unusable.
    EXPECT_EQ(Display().Value(), "9.75 kg");
    EXPECT_TRUE(IsDisplayGreen());
    EXPECT_FALSE(IsBurning());
    EXPECT_FALSE(TheStamp().Active()) << "what is held still counts";

    Thumb.Lift();
    Step(WayBack);
    EXPECT_EQ(Display().Value(), "17.75 kg");
    EXPECT_FALSE(IsDisplayGreen());
    EXPECT_TRUE(IsBurning());
    EXPECT_LT(glm::distance(Packed(Samovar).Position(), place), 0.001f);
    EXPECT_THAT(Heard("haptic"), ElementsAre("LightImpact", "Selection"));
}

TEST_F(WeightSuitcasesTest, AThingIsThrownByATapAFlickOrALongDrag)
{
    Start(Russian);
    // The rest is the number of frames for which the finger is still before it lifts. With 20 the
    // speed is gone and only the distance counts; with 0 the same 90 pixels become a flick.
    const auto drag = [&](ThingType type, float pixels, int rest) {
        Lift(type);
        Thumb.MoveTo(Aim::Pixel(Thumb.Position() - Vector2(0, pixels)));
        Step(rest);
        Thumb.Lift();
        Step(WayBack);
        return !Packed(type).IsInSuitcase();
    };
    EXPECT_FALSE(drag(Mitten, 90, 20));
    EXPECT_TRUE(drag(Mitten, 90, 0));
    EXPECT_TRUE(drag(Bagel, 320, 20));
    Throw(Boots);
    EXPECT_EQ(Bin().CurrentCount(), 3);
    EXPECT_FLOAT_EQ(Case().GeneralWeight(), 15.5f);
    EXPECT_FLOAT_EQ(Case().FlyingItemsWeight(), 0);
}

TEST_F(WeightSuitcasesTest, ATapThrowsAlsoWhereFramesAreLong)
{
    Start(Russian);
    // At 12 frames a second a single frame lasts over 80 ms, so even a short press takes long, and
    // it must not be mistaken for a hold.
    Clock::SetDrivenRate(12);
    Thumb.Tap(Packed(Samovar));
    EXPECT_FALSE(Packed(Samovar).IsInSuitcase());
}

TEST_F(WeightSuitcasesTest, TheBinGivesBackTheLastThingFirst)
{
    Start(Russian);
    Throw(Samovar);
    Throw(Boots);
    Throw(Bagel);
    const struct
    {
        ThingType Back;
        const char* Owner;
        bool IsStampUsable;
    } taps[] = {{Bagel, "Fall", true}, {Boots, "Stand", true}, {Samovar, "Stand", false}, {Samovar, "Stand", false}};
    // The bin works as a stack. Bagel and boots fit in beside the missing samovar, so the stamp
    // stays usable until its 8 kg return. The fourth tap meets an empty bin and changes nothing.
    for (const auto& tap : taps) {
        Thumb.Tap(Bin());
        Step(WayBack);
        EXPECT_TRUE(Packed(tap.Back).IsInSuitcase());
        EXPECT_EQ(AnimatorOf(Desk().CurrentCharacter()).State(), tap.Owner);
        EXPECT_EQ(TheStamp().Active(), tap.IsStampUsable);
    }
    EXPECT_FLOAT_EQ(Case().GeneralWeight(), 17.75f);
    EXPECT_TRUE(IsBurning());
}

TEST_F(WeightSuitcasesTest, TheTutorialPointsAtAThingThenAtTheStampAndTakesNothingBack)
{
    Start(Tutorial);
    const TutorialHand& hand = *Find<TutorialHand>();
    EXPECT_TRUE(hand.IsPlaying());
    Throw(ThingType::Camera);
    Step(20);
    EXPECT_TRUE(hand.IsPlaying());
    // The hand has moved on from the things to the stamp, now that the suitcase is light enough.
    EXPECT_NEAR(hand.Object().Position().x, TheStamp().Object().Position().x, 0.01f);
    Thumb.Tap(Bin());
    Step(WayBack);
    EXPECT_FALSE(Packed(ThingType::Camera).IsInSuitcase());
}

TEST_F(WeightSuitcasesTest, TheStampedTicketLeavesWithTheSuitcase)
{
    Start(Russian);
    const Character& owner = Desk().CurrentCharacter();
    const Text& counter = *Find<Ambrell::UI::BaseButton>()->Parent()->At("Counter/Text")->Get<Text>();
    EXPECT_EQ(counter.Value(), "0 / 4");
    Throw(Samovar);
    // Reading the haptics also clears them, so the later list holds only what the stamping caused.
    Heard("haptic");
    Thumb.Tap(TheStamp());
    WaitForNextSuitcase();

    EXPECT_THAT(Heard("haptic"), ElementsAre("Success", "Selection"));
    EXPECT_EQ(counter.Value(), "1 / 4");
    EXPECT_FALSE(owner.Object().IsActive());
    // The ticket is found below the passenger, who carries it off with the seal on it.
    const Ref<Ticket> ticket = owner.Object().Find<Ticket>();
    ASSERT_TRUE(ticket);
    EXPECT_EQ(ticket->MaxWeightText().Value(), "12 kg");
    EXPECT_TRUE(ticket->Object().At("Seal"));
    EXPECT_GT(ticket->Object().Up().y, 0.999f);
}

TEST_F(WeightSuitcasesTest, AFallKeepsTheHeadUpSoThatNoHatEndsInTheBin)
{
    Start(Tutorial);
    Throw(Bottles);
    Step(60);
    const SceneObject& passenger = Desk().CurrentCharacter().Object();
    EXPECT_EQ(AnimatorOf(Desk().CurrentCharacter()).State(), "Fall");
    EXPECT_GT(passenger.At("Tourist/Root/Hips/Torso/Head")->Up().y, 0.9f);
}

TEST_F(WeightSuitcasesTest, AStampDoesNothingToASuitcaseThatIsTooHeavy)
{
    Start(Russian);
    Heard("haptic");
    const Vector3 home = TheStamp().Object().Position();
    // The suitcase weighs 17.75, so the stamp is inactive and must not even follow the finger.
    Thumb.Press(TheStamp());
    Step(10);
    EXPECT_EQ(TheStamp().Object().Position(), home);
    Thumb.Lift();
    EXPECT_THAT(Heard("haptic"), IsEmpty());

    // After a bribe it may be usable, though what the briber got still counts.
    TheStamp().SetActive(true);
    Thumb.Tap(TheStamp());
    EXPECT_THAT(Heard("haptic"), ElementsAre("Failure"));
    Step(40);
    EXPECT_TRUE(Case().IsOpen());
    EXPECT_LT(glm::distance(TheStamp().Object().Position(), home), 0.001f);
}

TEST_F(WeightSuitcasesTest, ASkipInTheStampsFlightLeavesNoSealAndCallsNobody)
{
    Start(Russian);
    Throw(Samovar);
    Thumb.Tap(TheStamp());
    // Kept because Case() would return the next suitcase if the queue moved, which is exactly what
    // the last check rules out.
    const Suitcase& stamped = Case();
    // The ticket is in the suitcase once the stamp is on its way, so the skip falls before the
    // seal is made.
    Thumb.WaitUntil([&] { return static_cast<bool>(stamped.Object().Find<Ticket>()); });
    Step(25);
    Desk().SkipLevel();
    Step(300);
    EXPECT_FALSE(stamped.Object().Find<Ticket>()->Object().At("Seal"));
    EXPECT_EQ(&Case(), &stamped);
}

TEST_F(WeightSuitcasesTest, AStampThatComesTooEarlyGoesHomeAndBouncesWhenItsTimeHasCome)
{
    Start(Tutorial);
    const Vector3 home = TheStamp().Object().Position(), size = TheStamp().Object().LocalScale();
    Throw(Bottles);
    Thumb.Tap(TheStamp());
    // This one is light already, but the scales have yet to say so.
    WaitForNextSuitcase();
    const Suitcase& light = Case();
    Thumb.Press(TheStamp());
    Step(10);
    // The stamp does follow the finger although it is too early; it just must not be accepted.
    ASSERT_GT(TheStamp().Object().Position().y, 4);
    Thumb.Lift();
    Step(30);
    // Nothing may bounce yet. The bounce comes later, when the scales have reported the weight and
    // the stamp has become usable.
    EXPECT_EQ(TheStamp().Object().LocalScale(), size);
    Thumb.WaitUntil([&] { return TheStamp().Object().LocalScale().y > 1.1f * size.y; });
    EXPECT_TRUE(&Case() == &light && light.IsOpen());
    EXPECT_LT(glm::distance(TheStamp().Object().Position(), home), 0.001f);
    Thumb.Tap(TheStamp());
    EXPECT_FALSE(light.IsOpen());
}

TEST_F(WeightSuitcasesTest, TheCoverWaitsForWhatDropsBackAndNothingCanBeTouchedThen)
{
    Start(Russian);
    Throw(Samovar);
    const Vector3 place = Packed(Boots).Position();
    Lift(Boots);
    // The boots are still falling back when the stamp is pressed, and they weigh in again without
    // breaking the limit. The cover may close only when they are in place.
    Thumb.Lift();
    Thumb.Press(TheStamp());
    Thumb.WaitUntil([] { return !Case().IsOpen(); });
    EXPECT_LT(glm::distance(Packed(Boots).Position(), place), 0.001f);
    Step(WayBack);
    EXPECT_FALSE(Packed(Boots).ThingCollider().IsEnabled());
}

TEST_F(WeightSuitcasesTest, ARoundingErrorOverTheLimitIsWithinItForAll)
{
    Start(Russian);
    // Puts the limit one float step, about 0.000002, below the 16.75 that remain without the
    // boots. The assertion confirms that the weight is truly above it; display, fire and stamp
    // then have to agree that it passes.
    Scales::BonusWight = std::nextafter(16.75f, 0.0f) - 12;
    Throw(Boots);
    ASSERT_GT(Case().GeneralWeight(), Scales::MaxWeight());
    EXPECT_TRUE(IsDisplayGreen());
    EXPECT_FALSE(IsBurning());
    EXPECT_TRUE(TheStamp().Active());
}

TEST_F(WeightSuitcasesTest, AWeightCountsThenBlinksThreeTimesAndOnlyThenIsShown)
{
    Start(Russian);
    Scales& scales = *Find<Scales>();
    double shown = 0;
    scales.WeightChange.Add(scales, [&] { shown = Clock::Time(); });
    const struct
    {
        float Weight;
        bool IsAnimated;
        // Blinking takes 0.72 s. Counting adds 0.25 s from 5 to 8 and 0.75 s both from 8 to 0 and
        // from 0 to 5. Each row starts at the weight of the row before, so their order matters.
        double Seconds;
    } changes[] = {{5, false, 0.72}, {8, true, 0.97}, {0, true, 1.47}, {5, true, 1.47}};
    for (const auto& change : changes) {
        scales.IsNewSuitcase = false;
        const double start = Clock::Time();
        scales.ChangeWeight(change.Weight, change.IsAnimated).Forget();
        Step(100);
        EXPECT_NEAR(shown - start, change.Seconds, 0.04) << change.Weight;
        // Only a weight other than 0 marks the suitcase as new again; the flag is cleared before
        // each row to show this.
        EXPECT_EQ(scales.IsNewSuitcase, change.Weight != 0);
    }
}

TEST_F(WeightSuitcasesTest, AChangeThatCutsABlinkShortCountsInFullColour)
{
    Start(Russian);
    Scales& scales = *Find<Scales>();
    scales.ChangeWeight(5, true).Forget();
    // Waits until the blink has nearly hidden the number, so that the next change cuts it short at
    // its faintest.
    Thumb.WaitUntil([] { return Display().Color().A < 0.3f; });
    scales.ChangeWeight(-0.0001f, true).Forget();
    Step(5);
    EXPECT_EQ(Display().Color().A, 1);
    Step(20);
    // A tiny negative weight, as rounding can leave it, must not be shown with a minus sign.
    EXPECT_EQ(Display().Value(), "0.00 kg");
}

TEST_F(WeightSuitcasesTest, WhoLeavesTheQueueInAPauseIsResumed)
{
    Start(Russian);
    Throw(Samovar);
    Thumb.Tap(TheStamp());
    Mode().PauseGame();
    // The queue moves on even in the pause, but the next passenger's animation stands still and
    // taps on things are ignored until the game resumes.
    WaitForNextSuitcase();
    const Animator& next = AnimatorOf(Desk().CurrentCharacter());
    EXPECT_EQ(next.Speed(), 0);
    Step(60);
    Thumb.Tap(Packed(Bagel));
    EXPECT_TRUE(Packed(Bagel).IsInSuitcase());
    Mode().ResumeGame();
    EXPECT_GT(next.Speed(), 0);
}

TEST_F(WeightSuitcasesTest, ABribeFetchesAllBackTakesOneThingAndRaisesTheLimit)
{
    Start(Russian);
    const int stars = PlayerData::Stars();
    Throw(Boots);
    Throw(Bagel);
    OfferBribe();
    BuyBribe();
    Step(WayBack);
    EXPECT_FLOAT_EQ(Case().GeneralWeight(), 17.75f);
    EXPECT_EQ(Bin().CurrentCount(), 0);

    Thumb.Tap(Packed(Accordion));
    Step(120);
    // The accordion has left the view, so it can no longer be aimed at.
    EXPECT_THROW(Aim(Packed(Accordion)).OnScreen(), std::exception);
    // The bribe adds 30 to the limit of 12, and the next suitcase keeps the raised limit. The 3 kg
    // given away still count as flying.
    EXPECT_EQ(Scales::MaxWeight(), 42);
    EXPECT_EQ(PlayerData::Stars(), stars + 25);
    EXPECT_FLOAT_EQ(Case().FlyingItemsWeight(), 3);
    EXPECT_FALSE(IsBurning());

    Thumb.Tap(TheStamp());
    WaitForNextSuitcase();
    EXPECT_EQ(Scales::MaxWeight(), 42);
}

TEST_F(WeightSuitcasesTest, ABribeRestoresWhatIsOnItsWayOnce)
{
    // When the bribe is bought, the samovar is either returning from the bin or still flying
    // towards it. Restoring it twice would give 25.75 instead of 17.75.
    for (const bool isComingBack : {true, false}) {
        Start(Russian);
        Drive("ads Complete 1");
        OfferBribe();
        Thumb.Tap(Packed(Samovar));
        if (isComingBack) {
            Step(Flight);
            Thumb.Tap(Bin());
        }
        BuyBribe();
        ASSERT_FALSE(Packed(Samovar).IsInSuitcase());
        Step(2 * WayBack);
        EXPECT_TRUE(Packed(Samovar).IsInSuitcase());
        EXPECT_FLOAT_EQ(Case().TotalWeight(), 17.75f);
        EXPECT_EQ(Case().ThrownCount(), 0);
        EXPECT_FALSE(TheStamp().Active());
    }
}

TEST_F(WeightSuitcasesTest, AFailedVideoLeavesTheLevelAsItWas)
{
    Start(Russian);
    Drive("ads Failed");
    OfferBribe();
    Thumb.Tap("SaveMoney");
    Thumb.WaitUntil([] { return static_cast<bool>(Desk().Object().Find<PopupMessage>()); });
    Step(30);
    // After the failure things can be thrown again, the limit is unchanged and the button can be
    // pressed for another try.
    Throw(Samovar);
    EXPECT_EQ(Bin().CurrentCount(), 1);
    EXPECT_EQ(Scales::MaxWeight(), 12);
    EXPECT_TRUE(Find<Ambrell::UI::BaseButton>()->IsEnabled());
}

TEST_F(WeightSuitcasesTest, AfterAFailedVideoAThingCannotBeTakenOnItsWayBack)
{
    // The longer press goes on when the thing has landed.
    for (const int frames : {1, WayBack}) {
        SCOPED_TRACE(frames);
        Start(Russian);
        Drive("ads Failed");
        OfferBribe();
        // The samovar is dropping back when the video is asked for. A press that begins before it
        // has landed must not end as a tap that throws it, however long it lasts.
        Lift(Samovar);
        Thumb.Lift();
        Thumb.Tap("SaveMoney");
        Thumb.WaitUntil([] { return static_cast<bool>(Desk().Object().Find<PopupMessage>()); });
        Thumb.Press(Packed(Samovar));
        Step(frames);
        Thumb.Lift();
        Step(Flight + WayBack);
        EXPECT_EQ(Display().Value(), "17.75 kg");
        EXPECT_TRUE(Packed(Samovar).IsInSuitcase());
    }
}

TEST_F(WeightSuitcasesTest, TheCoverTwitchesAndNodsAndTellsOfSwipesAndOfATutorial)
{
    Start(Tutorial);
    const SceneObject& cover = *Case().Object().At("Hinge/Cover");
    const auto narrowest = [&](int frames) {
        float angle = 180;
        // The angle is reported between 0 and 360, so 360 minus it gives how far the cover is
        // open. Each frame is read before the next step, and the smallest value is the furthest
        // the cover came down.
        for (; frames > 0; --frames, Step(1))
            angle = std::min(angle, 360 - cover.LocalEulerAngles().z);
        return angle;
    };
    Case().PlayCoverError();
    Case().PlayCoverBouncing();
    // The open cover rests at 165. The twitch takes it a tenth lower, to 148.5, and the nod a
    // twentieth, to 156.75.
    EXPECT_NEAR(narrowest(70), 148.5f, 0.1f);
    EXPECT_NEAR(narrowest(70), 165, 0.1f) << "a nod doesn't begin during a twitch";
    Case().PlayCoverBouncing();
    Step(60);
    EXPECT_NEAR(narrowest(60), 156.75f, 0.1f);

    int swipes = 0, openings = 0;
    Case().CloseCoverSwipe.Add(Desk(), [&] { ++swipes; });
    Case().ThrownTutorial.Add(Desk(), [&] { ++openings; });
    const Aim corner = Case().Object().ToWorld({0.9f, 0.1f, 0.52f});
    // The two drags differ only in their direction, and just the second counts as a swipe that
    // closes the cover.
    Thumb.Drag(corner, corner.Shifted({0, -120}));
    EXPECT_EQ(swipes, 0);
    Thumb.Drag(corner, corner.Shifted({0, 120}));
    EXPECT_EQ(swipes, 1);

    Case().CloseCover(Ease::Linear).Forget();
    Step(30);
    Case().OpenCover(true);
    Step(22);
    // Things stay untouchable while the cover is opening, and the colliders come back between the
    // 22nd and the 30th frame.
    EXPECT_FALSE(Packed(Bottles).ThingCollider().IsEnabled());
    Step(8);
    EXPECT_TRUE(Packed(Bottles).ThingCollider().IsEnabled());
    EXPECT_EQ(openings, 1);
    EXPECT_FALSE(Case().CanClose());
}

TEST_F(WeightSuitcasesTest, EveryThingTakesItsTapAndStaysInTheBin)
{
    for (int option = 0; option < OptionCount; ++option) {
        SCOPED_TRACE(option);
        Start(option);
        ThrowEverything();
        // The first suitcase is emptied already, so one round remains for each further passenger.
        // An emptied suitcase is light enough for the stamp, which calls the next one.
        for (std::size_t waiting = FindAll<Character>().size() - 1; waiting > 0; --waiting) {
            Thumb.Tap(TheStamp());
            WaitForNextSuitcase();
            Step(30);
            ThrowEverything();
        }
        // Covers the things of all suitcases, including those thrown long ago, which must not have
        // slipped out of the bin.
        for (const Ref<Thing>& thing : FindAll<Thing>()) {
            const Vector3 offset = thing->Position() - Bin().Object().Position();
            EXPECT_TRUE(std::abs(offset.x) < 0.9f && std::abs(offset.z) < 1 && offset.y > 0) << thing->Object().Name();
        }
    }
}

TEST_F(WeightSuitcasesTest, EverySuitcaseCanBeMadeLightAndEveryPassengerGetsATicket)
{
    Start(Tutorial);
    for (const OptionConfig& option : Config().Options()) {
        EXPECT_LE(option.Units().size(), FindAll<Ticket>().size());
        // The passenger whom the option is named after has to be the last in the queue.
        EXPECT_EQ(option.Units().back().Name, NameOf(option.CharacterType()));
        for (const UnitData& unit : option.Units()) {
            SCOPED_TRACE(unit.SuitcaseTemplate.Path());
            const Suitcase& suitcase = unit.SuitcaseToCopy();
            std::vector<float> weights;
            for (const Ref<Thing>& thing : suitcase.Object().FindAll<Thing>())
                weights.push_back(thing->Weight());
            std::ranges::sort(weights);
            float whole = std::accumulate(weights.begin(), weights.end(), suitcase.SelfWeight());
            EXPECT_LT(suitcase.SelfWeight(), 12);
            // 42 is the limit after a bribe, so a bribe alone makes every suitcase pass.
            EXPECT_LE(whole, 42);
            if (suitcase.SuitcaseType() == SuitcaseType::Tutorial)
                EXPECT_TRUE(whole > 12 && whole - weights.front() <= 12) << "any one thing has to be enough";

            int throws = 0;
            // Throws the heaviest first, which gives the smallest number of throws that is enough.
            // For 17.75 with a samovar of 8 it is one, leaving 9.75. An own weight below 12 ends
            // the loop before the weights run out.
            for (; whole > 12; ++throws, weights.pop_back())
                whole -= weights.back();
            if (unit.SuitcaseTemplate.Path().ends_with("Full"))
                EXPECT_TRUE(throws >= 3 && throws <= 5) << throws;
        }
    }
}

TEST_F(WeightSuitcasesTest, AnOptionThatIsMissingIsLoggedAndASkipStillCompletes)
{
    Start(Tutorial);
    // Options are counted from 0, so their number is the first index without one.
    Mode().LoadLevel(Config().OptionsCount());
    EXPECT_THAT(Logged(), Contains(HasSubstr("[WeightSuitcases] Invalid config")));
    Mode().Skip().Forget();
    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
}

} // namespace Tarmora::WeightSuitcases
