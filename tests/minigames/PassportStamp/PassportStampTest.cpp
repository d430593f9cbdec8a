/*
 * Stamps passports with a simulated thumb and checks what follows: the print in the slot, the
 * poses and ways of passenger and guard, the crosses, the haptics and the camera. Most tests start
 * one option and let Officer handle the stamp; those about lifting, missing or resizing move the
 * finger themselves. The desk is watched through object positions, where a lifted stamp hovers at
 * a height of 5.8, and through the outline of its mark, which is red as long as the stamp isn't
 * over the passport.
 */
#include "core/config/GameModeConfigs.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Screen.h"
#include "minigames/PassportStamp/GameController.h"
#include "tests/minigames/LevelWorld.h"
#include "tests/minigames/PassportStamp/Officer.h"

#include <set>

namespace Tarmora::PassportStamp
{

namespace
{

using namespace Engine;
using namespace Officer;
using Test::Aim;
using Test::Finger;
using testing::ElementsAre;

constexpr StampType Green = StampType::ConsentStamp, Red = StampType::RejectionStamp;
// The photos of Strangers are true, false, true, false.
constexpr int Tutorial = 0, Strangers = 1, Twin = 5;

class PassportStampTest : public Test::LevelWorld
{
protected:
    void Start(int option) { LevelWorld::Start(GameModes::PassportStamp, option); }

    static Vector3 PlaceOf(StampType type) { return StampOf(type)->Object().Position(); }
    static Color MarkOf(StampType type)
    {
        return StampOf(type)->Object().At("Mark/Outline")->Get<Renderer>()->ColorOf(Property("_Color"));
    }
    // The index follows the order in which the scene finds the figures, and a missing one throws
    // instead of reading past the end.
    static Ref<Character> Passenger(std::size_t index) { return FindAll<Character>().at(index); }
    static std::string_view PoseOf(const Component& figure) { return figure.Object().Get<Animator>()->State(); }

    static std::vector<bool> Crosses()
    {
        std::vector<bool> crosses;
        // A cross is there from the start but has no size until a wrong verdict makes it grow.
        for (const Ref<QueueIndicator>& mark : FindAll<QueueIndicator>())
            crosses.push_back(mark->Object().At("Body/Cross")->LocalScale().x > 0);
        return crosses;
    }
};

// Without a slash rfind gives npos, and npos + 1 wraps to 0, so the whole path is returned.
std::string LastPartOf(const std::string& path) { return path.substr(path.rfind('/') + 1); }

} // namespace

TEST_F(PassportStampTest, OptionsKeepTheRules)
{
    Start(Tutorial);
    // The slots are gathered over all options: together they have to use all four, and no other
    // index.
    std::set<int> slots;
    for (const Option& option : GameModeConfigs::GetModeConfig<ModeConfig>(GameModes::PassportStamp)->Options()) {
        SCOPED_TRACE(option.Name());
        ASSERT_THAT(option.Units().size(), testing::AllOf(testing::Ge(1u), testing::Le(8u)));
        // The tutorial leads the finger to the green stamp, so its first passenger has to be one
        // who may pass.
        EXPECT_TRUE(!option.IsShowTutorial || option.Units().front().IsCorrect);
        bool hasHero = option.CharacterType() == CharacterType::None;
        for (const UnitData& unit : option.Units()) {
            const std::string figure = LastPartOf(unit.CharacterTemplate.Path());
            // A photo is right exactly when its file has the same name as the figure's template. A
            // unit marked as wrong but showing its own face would fail here, too.
            EXPECT_EQ(unit.IsCorrect, LastPartOf(unit.CharacterSpite) == figure) << figure;
            EXPECT_GT(Sprite::Load(unit.CharacterSpite)->PixelSize().x, 200) << unit.CharacterSpite;
            const Ref<SceneObject> hand =
                unit.CharacterTemplate.Get()->At("Figure/Root/Hips/Torso/UpperArm.R/LowerArm.R/Hand.R");
            // Whatever is put into the hand takes on the holder's scale, so the scales above it
            // have to cancel out.
            EXPECT_NEAR(hand->At("Holder")->WorldScale().x, 1, 0.01f) << figure;
            // An option that names a character needs that one among the passengers with a right
            // photo; for None the flag is true from the start.
            hasHero |= unit.IsCorrect && figure == NameOf(option.CharacterType());
            slots.insert(unit.IndexHiddenStamp);
        }
        EXPECT_TRUE(hasHero);
    }
    EXPECT_THAT(slots, ElementsAre(0, 1, 2, 3));
}

TEST_F(PassportStampTest, GreenPrintsInTheEmptySlotAndAdmits)
{
    Start(Strangers);
    const Ref<Passport> passport = OpenPassport();
    const Vector3 home = PlaceOf(Green), slot = passport->TargetStamp().Position();
    Decide(Thumb, Green);
    // Both stamps are locked while the verdict plays out, so a second one can't be given for the
    // same passport.
    EXPECT_FALSE(CanPickUp(Green) || CanPickUp(Red));
    // The print becomes a child of the slot, which is how its landing is noticed.
    Thumb.WaitUntil([&] { return passport->TargetStamp().ChildCount() == 1; });
    EXPECT_LT(glm::distance(PlaceOf(Green), slot + Vector3(0, 0.1f, 0)), 0.01f);
    EXPECT_EQ(passport->TargetStamp().Child(0).Name(), "ConsentPrint");
    EXPECT_EQ(PoseOf(*Passenger(0)), "Victory");
    EXPECT_THAT(Heard("haptic"), ElementsAre("Success"));

    Thumb.WaitUntil([] { return !Passenger(0)->Object().IsActive(); });
    EXPECT_GT(Passenger(0)->Object().Position().x, 1.3f);
    // He has taken his passport along, so it now hangs below him and no longer counts as the open
    // one.
    EXPECT_EQ(passport->Object().FindAbove<Character>(), Passenger(0));
    EXPECT_LT(glm::distance(PlaceOf(Green), home), 0.001f);
    EXPECT_EQ(PoseOf(*Passenger(1)), "Fear");
}

TEST_F(PassportStampTest, RedBringsTheGuardAndAPauseDoesNotLengthenTheFallButHoldsTheWayOut)
{
    Start(Twin);
    EXPECT_THAT(Crosses(), testing::IsEmpty());
    Decide(Thumb, Red);
    // The blow and the fall have to begin together, so the guard's pose is checked in the very
    // frame in which the passenger falls.
    Thumb.WaitUntil([] { return PoseOf(*Passenger(0)) == "Fall"; });
    EXPECT_EQ(PoseOf(*Find<Security>()), "Strike");

    Mode().PauseGame();
    Step(200);
    // The fall goes on behind the pause, but he stays at x = 0. Three frames after it he is
    // already moving, which shows that the 200 frames weren't added to the fall.
    EXPECT_EQ(Passenger(0)->Object().Position().x, 0);
    Mode().ResumeGame();
    Step(3);
    EXPECT_LT(Passenger(0)->Object().Position().x, 0);

    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    EXPECT_LT(Passenger(0)->Object().Position().x, -1.3f);
    EXPECT_LT(Find<Security>()->Object().Position().x, 0);
}

TEST_F(PassportStampTest, ForAQuickSecondRejectionTheGuardTurnsBackAtOnce)
{
    Start(Strangers);
    Decide(Thumb, Red);
    Thumb.WaitUntil([] { return CanPickUp(Red); });
    Thumb.Press(StampOf(Red));
    // At this speed the stamp is over the second passport while the guard is still taking the
    // first one away.
    Thumb.MoveTo(OpenPassport()->Object().Position(), 1e6f);
    Thumb.WaitUntil([] { return StampOf(Red)->IsPassport(); });
    const SceneObject& guard = Find<Security>()->Object();
    const float turningPoint = guard.Position().x;
    // The guard has to be well out on his way, or there would be no turning back to look at.
    ASSERT_LT(turningPoint, -1);
    Thumb.Lift();
    Step(1);
    // One frame later he is still near that point: he comes back from where he is and doesn't leap
    // to where he started.
    EXPECT_NEAR(guard.Position().x, turningPoint, 0.1f);
    float nearest = 1;
    Thumb.WaitUntil([&] {
        nearest = std::min(nearest, glm::distance(guard.At("Figure")->Position(), Passenger(1)->Object().Position()));
        return PoseOf(*Passenger(1)) == "Fall";
    });
    EXPECT_GT(nearest, 0.5f) << "he walks round the one at the desk";
    EXPECT_EQ(PoseOf(*Find<Security>()), "Strike");
}

TEST_F(PassportStampTest, WrongVerdictsAreCrossedAndTheLevelIsCompletedAnyway)
{
    // The photos are right, wrong, right, wrong. The first row gets all four of them wrong; in the
    // second row the first two verdicts are right, and only the last two are crossed.
    const std::pair<std::vector<StampType>, std::vector<bool>> cases[] = {
        {{Red, Green, Red, Green}, {true, true, true, true}},
        {{Green, Red, Red, Green}, {false, false, true, true}},
    };
    for (const auto& [verdicts, crosses] : cases) {
        Start(Strangers);
        for (const StampType verdict : verdicts)
            Decide(Thumb, verdict);
        // The last cross needs some frames before it has a size.
        Step(30);
        EXPECT_EQ(Crosses(), crosses);
        Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    }
}

TEST_F(PassportStampTest, MissesJoltTheViewAndLeaveTheStampInTheAir)
{
    Start(Strangers);
    const SceneObject& camera = Camera::Main()->Object();
    const Vector3 view = camera.Forward(), home = PlaceOf(Green);
    Thumb.Press(StampOf(Green));
    Step(30);
    // A lifted stamp hovers 0.3 above its place and 0.2 further in, whatever the finger does not
    // add by moving.
    EXPECT_LT(glm::distance(PlaceOf(Green), home + Vector3(0, 0.3f, 0.2f)), 0.001f);
    Thumb.Lift();
    // The jolt is short, so it is looked for after four frames; 60 frames later the camera has to
    // look exactly where it did.
    Step(4);
    EXPECT_GT(glm::distance(camera.Forward(), view), 0.001f);
    // A tap beside everything counts as a second miss while a stamp is in the air, hence the two
    // failures below.
    Thumb.Tap(Aim::Share(0.5f, 0.9f));
    Step(60);
    EXPECT_LT(glm::distance(camera.Forward(), view), 0.0001f);
    EXPECT_THAT(Heard("haptic"), ElementsAre("Failure", "Failure"));
    EXPECT_FLOAT_EQ(PlaceOf(Green).y, 5.8f);
    EXPECT_EQ(MarkOf(Green), (Color{1, 0, 0, 1}));
}

TEST_F(PassportStampTest, AFlickDuringTheLiftReachesThePassport)
{
    Start(Strangers);
    Thumb.Press(StampOf(Red));
    // The finger arrives before the lifting is over. The mark must have lost its red by then,
    // since the lift of the finger counts at once.
    Thumb.MoveTo(Aim::Share(0.5f, 0.6f), 4 * Finger::ThumbSpeed);
    EXPECT_LT(MarkOf(Red).R, 0.5f);
    Thumb.Lift();
    Step(30);
    EXPECT_THAT(Heard("haptic"), ElementsAre("Success"));
}

TEST_F(PassportStampTest, AReplacedStampGoesHomeUnlessItIsPickedUpAgain)
{
    Start(Strangers);
    const Vector3 home = PlaceOf(Red);
    Thumb.Tap(StampOf(Red));
    Step(30);
    // Taking the green stamp sends the red one home. Red is then caught on its way, which has to
    // cancel the return and send green home in its place.
    Thumb.Tap(StampOf(Green));
    Thumb.Press(StampOf(Red));
    Step(60);
    EXPECT_FLOAT_EQ(PlaceOf(Red).y, 5.8f);
    EXPECT_GT(PlaceOf(Red).z, home.z + 0.25f);
    EXPECT_FLOAT_EQ(PlaceOf(Green).y, home.y);
}

TEST_F(PassportStampTest, APauseHoldsTheStampInHandButNotTheReturnOfTheOther)
{
    Start(Strangers);
    const auto showsMark = [](StampType type) {
        return StampOf(type)->Object().At("Mark/Outline")->Get<Renderer>()->IsEnabled();
    };
    const Vector3 home = PlaceOf(Red);
    Thumb.Tap(StampOf(Red));
    Step(30);
    Thumb.Press(StampOf(Green));
    Step(5);
    EXPECT_TRUE(showsMark(Green));
    EXPECT_FALSE(showsMark(Red));

    // Red is still on its way home and green is in the hand, so the pause meets one of each.
    Mode().PauseGame();
    const Vector3 held = PlaceOf(Green);
    const auto breath = [] { return Passenger(0)->Object().Get<Animator>()->Position(); };
    const float breathBefore = breath();
    // The finger moves on during the pause, but the stamp must not follow until the game is
    // resumed.
    Thumb.MoveTo(Aim::Share(0.3f, 0.5f));
    Step(30);
    EXPECT_NE(breath(), breathBefore) << "who hasn't moved yet doesn't freeze";
    EXPECT_LT(glm::distance(PlaceOf(Red), home), 0.001f);
    EXPECT_EQ(PlaceOf(Green), held);

    Mode().ResumeGame();
    Step(2);
    EXPECT_LT(PlaceOf(Green).x, held.x - 0.05f);
}

TEST_F(PassportStampTest, OnATallPhoneAStampDoesNotLeapAside)
{
    Start(Strangers);
    Screen::SetSize(450, 1050);
    const float x = PlaceOf(Green).x;
    Thumb.Press(StampOf(Green));
    Step(20);
    EXPECT_FLOAT_EQ(PlaceOf(Green).y, 5.8f);
    // The stamp rises straight up, although the narrow view puts it elsewhere on the screen.
    EXPECT_NEAR(PlaceOf(Green).x, x, 0.001f);
}

TEST_F(PassportStampTest, AStampCannotLeaveTheViewNorBeLeftOutsideANarrowerOne)
{
    Start(Strangers);
    // From wide to narrow: each round leaves the stamp at the right edge, which lies outside the
    // next view unless the stamp is brought in.
    const std::pair<int, int> sizes[] = {{1280, 960}, {720, 960}, {450, 1050}};
    for (const auto& [width, height] : sizes) {
        SCOPED_TRACE(width);
        Screen::SetSize(width, height);
        Step(1);
        // Projecting a point that is out of view throws, so this line is the test that the stamp
        // was brought in.
        EXPECT_NO_THROW(Aim(PlaceOf(Green)).OnScreen());
        Thumb.Press(StampOf(Green));
        Thumb.MoveTo(Aim::Share(0.99f, 0.3f));
        Thumb.Lift();
        EXPECT_GT(Aim(PlaceOf(Green)).OnScreen().x, 0.9f * static_cast<float>(width));
    }
}

TEST_F(PassportStampTest, TheHandLeadsTheGreenStampToTheSlot)
{
    Start(Tutorial);
    const Ref<TutorialHand> hand = Find<TutorialHand>();
    const Ref<SceneObject> glove = hand->Object().At("Glove");
    // The glove counts as being on its target within 30 pixels, since it moves and seldom meets
    // the point exactly.
    const auto isOn = [&](const Aim& aim) { return glm::distance(Aim(glove).OnScreen(), aim.OnScreen()) < 30; };
    EXPECT_FALSE(CanPickUp(Red));
    Thumb.WaitUntil([&] { return isOn(StampOf(Green)); });
    Thumb.Press(StampOf(Green));
    Thumb.WaitUntil([&] { return isOn(OpenPassport()->TargetStamp()); });
    Thumb.MoveTo(Aim::Share(0.3f, 0.5f));
    // The hand goes on while the stamp is held. The first lift ends it, and picking the stamp up
    // again doesn't bring it back.
    EXPECT_TRUE(hand->IsPlaying());
    Thumb.Lift();
    EXPECT_FALSE(hand->IsPlaying());
    Thumb.Press(StampOf(Green));
    Step(90);
    EXPECT_FALSE(hand->IsPlaying());
}

} // namespace Tarmora::PassportStamp
