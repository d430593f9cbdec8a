/*
 * Plays levels with a simulated thumb and judges them by what the scene shows: arrow colours, the
 * monitor's alphas, headings, haptics and the log. Most tests start a level, wait until an arrow
 * turns green, and then swipe with it or against it. The expected headings in pixel-based tests
 * follow one rule: an unturned passenger stands at 180, and a pixel to the right takes off 0.35
 * degrees until he reaches the stop at 90.
 */
#include "core/config/GameConfig.h"
#include "core/config/GameModeConfigs.h"
#include "core/progress/PlayerData.h"
#include "engine/platform/Screen.h"
#include "engine/platform/Text.h"
#include "minigames/PassportControl/GameController.h"
#include "tests/minigames/LevelWorld.h"
#include "tests/minigames/PassportControl/Gate.h"

#include <glm/geometric.hpp>
#include <map>
#include <set>

namespace Tarmora::PassportControl
{

namespace
{

using namespace Engine;
using namespace Gate;
using Ambrell::UI::Text;
using Test::Aim;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using enum Direction;

// Musicians may pass, and the sides alternate: right, left, right, left, right.
constexpr int Teaching = 0;

class PassportControlTest : public Test::LevelWorld
{
protected:
    void Start(int option = Teaching) { LevelWorld::Start(GameModes::PassportControl, option); }

    // What a test changes here counts from the next Restart on.
    static GameModeConfig& Config()
    {
        // The mode reads this same object, so the const has to be cast away for a test to change
        // its rules.
        return const_cast<GameModeConfig&>(*GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::PassportControl));
    }
    static auto& Queue() { return const_cast<Option&>(Config().Options()[Teaching]).Characters; }
    void Restart()
    {
        Mode().RestartWithoutUi();
        WaitForPlay();
    }

    Ref<Character> WaitForHint()
    {
        // The arrow turns green later than the passenger arrives, so once there is a hint, there
        // is someone at the desk to return.
        Thumb.WaitUntil([] { return Hint() != None; });
        return Passenger();
    }
    void Decide(bool isCorrect)
    {
        // Without this wait the hint could still be None, which the next line would take for Left.
        // For a wrong decision at a green left arrow, (false == false) picks Right.
        WaitForHint();
        Swipe(Thumb, (Hint() == Right) == isCorrect ? Right : Left);
    }
    void WaitForEnd()
    {
        Thumb.WaitUntil([] { return Mode().IsCompleted() || Mode().IsDefeat(); });
    }

    static Aim X(float pixel) { return Aim::Pixel({pixel, 500}); }
    static float Heading(const Ref<Character>& passenger) { return passenger->Object().LocalEulerAngles().y; }
    static Color ColorOf(std::string_view path) { return At(path).Get<SpriteRenderer>()->Color(); }
    static Text& Label(std::string_view path) { return *At(path).Get<Text>(); }

    // "card", the stamp's word, "blank", or "fading".
    static std::string Screen()
    {
        // Card and stamp take turns: a settled screen has one of them at alpha 0 and the other at
        // 0 or 1. Any value in between, or both visible at once, counts as fading, so a test that
        // looks too early fails instead of passing by luck.
        const float card = ColorOf("Gate/Monitor/Screen/Card/Band").A, stamp = ColorOf("Gate/Monitor/Screen/Stamp").A;
        if (stamp == 0 && (card == 0 || card == 1))
            return card == 1 ? "card" : "blank";
        return card == 0 && stamp == 1 ? Label("Gate/Monitor/Screen/Stamp/Word").Value() : "fading";
    }
    std::string ScreenAfterFade()
    {
        // Sixteen frames are enough for a change between card and stamp to finish.
        Step(16);
        return Screen();
    }

    static long MarksSet()
    {
        // An indicator's disc has no size until a correct decision sets it; wrong ones leave it at
        // zero.
        return std::ranges::count_if(FindAll<BaggageSorting::Indicator>(), [](const auto& mark) {
            return mark->Object().At("Body/Disc")->LocalScale().x > 0;
        });
    }
};

} // namespace

TEST_F(PassportControlTest, OptionsKeepTheRules)
{
    Start();
    std::set<ProfessionType> withIcon;
    // These two maps live across all options, so a costume or a bare figure has to keep its trade
    // from level to level, not just within one queue.
    std::map<const SceneObject*, ProfessionType> tradeOfCostume;
    std::map<CharacterType, ProfessionType> tradeOfFigure;
    // The insert fails for a second entry of the same profession, so this also catches duplicates.
    for (const GameModeConfig::GoalData& goal : Config().GoalInfo)
        EXPECT_TRUE(goal.Sprite && withIcon.insert(goal.Type).second && !Monitor::GetGoal(goal.Type).empty());
    for (const Option& option : Config().Options()) {
        SCOPED_TRACE(option.Name());
        std::set<CharacterType> figures;
        std::size_t admitted = 0;
        for (const Option::CharactersInfo& passenger : option.Characters) {
            EXPECT_TRUE(figures.insert(passenger.Type).second);
            EXPECT_TRUE(withIcon.contains(passenger.Goal));
            admitted += passenger.Goal == option.GoalType() ? 1 : 0;
            // Whoever looks the same has the same trade.
            if (const Ref<SceneObject> costume = passenger.Costume.Get()) {
                EXPECT_EQ(costume->Get<Character>()->Type(), passenger.Type);
                // When the key is already there, emplace leaves the old entry alone and returns
                // it, so the comparison is with the trade that was seen first.
                EXPECT_EQ(tradeOfCostume.emplace(costume.Get(), passenger.Goal).first->second, passenger.Goal);
            } else {
                EXPECT_EQ(tradeOfFigure.emplace(passenger.Type, passenger.Goal).first->second, passenger.Goal);
            }
        }
        EXPECT_LE(figures.size(), 16u);
        // Between a third and two thirds of the queue may pass. With 5 passengers, 3 * admitted
        // has to lie between 5 and 10, so 2 or 3 are allowed.
        EXPECT_GE(3 * admitted, figures.size());
        EXPECT_LE(3 * admitted, 2 * figures.size());
        EXPECT_TRUE(option.CharacterType() == CharacterType::None || figures.contains(option.CharacterType()));
    }
}

TEST_F(PassportControlTest, TheCardTellsWhoStandsThereAndOneArrowBlinks)
{
    Start();
    EXPECT_EQ(Label("Interface/Arrows/Right/Goal").Value(), "MUSIC");
    for (const auto& [profession, side] : {std::pair{"MUSIC", Right}, {"TRAVEL", Left}, {"MUSIC", Right}}) {
        const Ref<Character> passenger = WaitForHint();
        EXPECT_EQ(Hint(), side);
        // The band has to fade in together with the card, so the two are compared before the fade
        // is over.
        EXPECT_EQ(ColorOf("Gate/Monitor/Screen/Card/Band").A, ColorOf("Gate/Monitor/Screen/Card").A);
        const SceneObject& arrow = At(side == Right ? "Interface/Arrows/Right/Arrow" : "Interface/Arrows/Left/Arrow");
        // After 14 frames the blinking arrow is near its largest size, and the card is fully
        // visible.
        Step(14);
        EXPECT_NEAR(arrow.LocalScale().x, 1.5f, 0.01f);
        EXPECT_EQ(Screen(), "card");
        EXPECT_EQ(Label("Gate/Monitor/Screen/Card/Name").Value(), UpperCase(passenger->Name));
        // The two sides have to agree: Velmor carries the player's name, and no other figure does.
        EXPECT_EQ(passenger->Name == PlayerData::Name(), passenger->Type() == CharacterType::Velmor);
        EXPECT_EQ(Label("Gate/Monitor/Screen/Card/Profession").Value(), profession);
        EXPECT_EQ(ColorOf("Gate/Monitor/Screen/Card/Band"),
                  side == Right ? Monitor::CorrectColor : Monitor::InCorrectColor);

        Swipe(Thumb, side);
        // No frame is stepped after the swipe, so the arrow must already have gone back to its
        // plain size and to white.
        EXPECT_EQ(arrow.LocalScale().x, 1);
        EXPECT_EQ(arrow.Get<SpriteRenderer>()->Color(), Color(1, 1, 1, 1));
        // Sending the right one away is correct, too.
        EXPECT_EQ(ScreenAfterFade(), "Correct!");
    }
}

TEST_F(PassportControlTest, TheFigureAndTheStampFollowTheFinger)
{
    struct Case
    {
        float X, Heading;
        const char* Screen;
        std::vector<std::string> Haptics;
    };
    Start();
    const Ref<Character> musician = WaitForHint();
    Thumb.Press(X(200));
    // From the press at 200, 300 is 100 pixels to the right: 180 - 35 = 145. At 500 the turn would
    // be 105 degrees, but it stops at 90. Going back to 480 then counts from the stop, 90 + 7 =
    // 97, and not from the press, which would give 82.
    for (const Case& to : {Case{210, 176.5f, "card", {}},
                           {300, 145, "Correct!", {"Success"}},
                           {200, 180, "card", {"Warning"}},
                           {100, 215, "Wrong!", {"Warning"}},
                           {500, 90, "Correct!", {"Warning", "Success"}},
                           {480, 97, "Correct!", {}}})
    {
        SCOPED_TRACE(to.X);
        Thumb.MoveTo(X(to.X), 120);
        EXPECT_EQ(ScreenAfterFade(), to.Screen);
        EXPECT_NEAR(Heading(musician), to.Heading, 0.1f);
        // The haptics are those since the previous case. On the way from 100 to 500 the stamp
        // gives way to the card before the other stamp comes, hence a Warning before the Success.
        EXPECT_EQ(Heard("haptic"), to.Haptics);
    }
}

TEST_F(PassportControlTest, TheWholeDragDecidesAndInTheDeadZoneHeStaysTurned)
{
    Start();
    const Ref<Character> musician = WaitForHint();
    // The finger ends 10 pixels from where it began, which is too little for a decision although
    // it was 100 pixels away in between. He keeps the 3.5 degrees.
    Thumb.DragAlong({X(200), X(300), X(210)});
    EXPECT_EQ(ScreenAfterFade(), "card");
    EXPECT_NEAR(Heading(musician), 176.5f, 0.01f);
    Thumb.Tap(X(400));
    EXPECT_THAT(Logged(), IsEmpty());

    // Past the stop and back to where the finger came down: he is turned, but nobody was sent anywhere.
    Thumb.DragAlong({X(100), X(530), X(100)});
    // The way right ends at the stop, 90 degrees; the 430 pixels back add 150.5, so he faces
    // 240.5, on the left side. The finger's net way is zero, and that is what the log reports.
    EXPECT_EQ(ScreenAfterFade(), "Wrong!");
    EXPECT_THAT(Logged(), ElementsAre(HasSubstr("Swipe None")));
    ASSERT_EQ(Passenger(), musician);

    // Past the stop and half the way back: he looks to the left, but the finger is right of where it began.
    Thumb.Press(X(100));
    Thumb.MoveTo(X(530));
    // From the stop at 90 the 330 pixels back give 205.5, so the stamp shows the left side. The
    // lift goes by the finger instead, which is 100 pixels right of its press, and the stamp
    // changes with it.
    Thumb.MoveTo(X(200));
    EXPECT_EQ(ScreenAfterFade(), "Wrong!");
    Thumb.Lift();
    EXPECT_EQ(ScreenAfterFade(), "Correct!");
    // Together with the 16 frames of the fade this makes 90 after the lift, enough for him to
    // reach his place at x = 2.
    Step(74);
    EXPECT_NEAR(musician->Object().LocalPosition().x, 2, 0.001f);
    EXPECT_EQ(MarksSet(), 1);
}

TEST_F(PassportControlTest, WhoLeavesTakesASecondAndKeepsClearOfTheNextOne)
{
    Start();
    SceneObject& leaver = WaitForHint()->Object();
    // The second child is the next in line, who steps up while the first one walks off.
    SceneObject& next = *At("Gate/Queue").Children()[1];
    Swipe(Thumb, Right);
    float nearest = 1;
    int walked = 0;
    for (int frame = 0; frame < 90; ++frame) {
        Step(1);
        nearest = std::min(nearest, glm::distance(leaver.Position(), next.Position()));
        walked += leaver.LocalPosition().x > 0.001f && leaver.LocalPosition().x < 1.999f;
    }
    EXPECT_GT(nearest, 0.33f) << "there is no room for a suitcase or the brim of a hat";
    // The walk takes 60 frames. The last of them lands on x = 2 and isn't counted, which leaves 59
    // strictly between the ends.
    EXPECT_EQ(walked, 59);
}

TEST_F(PassportControlTest, ASharpScreenTurnsHimNoFurther)
{
    Start();
    Screen::SetSize(1440, 3120);
    const Ref<Character> musician = WaitForHint();
    // One hundredth of the width is 14.4 pixels here, yet it must stay within the dead zone.
    Thumb.Drag(Aim::Share(0.5f, 0.5f), Aim::Share(0.49f, 0.5f));
    Step(60);
    ASSERT_EQ(Passenger(), musician) << "a tremble sends nobody away";
    Thumb.Press(Aim::Share(0.5f, 0.5f));
    Thumb.MoveTo(Aim::Share(0.7f, 0.5f));
    // The turn goes by the share of the width, not by pixels. The values fit 189 degrees for a
    // full width: the tremble left him at 181.9, and 0.2 of the width takes off 37.8, which gives
    // 144.1.
    EXPECT_NEAR(Heading(musician), 144.1f, 0.2f) << "he was left slightly turned";
}

TEST_F(PassportControlTest, AFingerThatComesEarlyCountsFromWhereItIsWhenThePassengerArrives)
{
    Start();
    WaitForHint();
    Thumb.Drag(X(50), X(200));
    // The finger comes down while the queue is still stepping up, so nobody stands at the desk to
    // be turned.
    Thumb.Press(X(500));
    const Ref<Character> second = WaitForHint();
    EXPECT_NEAR(Heading(second), 180, 0.01f);
    EXPECT_THAT(Heard("haptic"), ElementsAre("Success", "Success", "Warning"))
        << "of the first one's card and his leaving, and of the second one's card";
    // To the left, though still right of where the last swipe began.
    Thumb.MoveTo(X(400));
    // The finger is 100 pixels left of where it was at his arrival, so he goes to x = -2.
    Thumb.Lift();
    Step(90);
    EXPECT_NEAR(second->Object().LocalPosition().x, -2, 0.001f);
}

TEST_F(PassportControlTest, APauseHoldsTheHintAndAFingerThatIsLiftedInItDecidesNothing)
{
    Start();
    Thumb.WaitUntil([] { return static_cast<bool>(Passenger()); });
    const Ref<Character> musician = Passenger();
    Thumb.Press(X(100));
    // These 100 pixels turn him to 145. The move and the lift during the pause must add nothing,
    // so the same heading is expected after it.
    Thumb.MoveTo(X(200));
    Mode().PauseGame();
    Thumb.MoveTo(X(400));
    Thumb.Lift();
    EXPECT_EQ(Hint(), Right);
    // The arrow's size is kept to show that the blinking stands still in the pause and moves on
    // after it.
    const float size = At("Interface/Arrows/Right/Arrow").LocalScale().x;
    Step(10);
    EXPECT_EQ(At("Interface/Arrows/Right/Arrow").LocalScale().x, size);

    Mode().ResumeGame();
    Step(10);
    EXPECT_EQ(Passenger(), musician);
    EXPECT_NEAR(Heading(musician), 145, 0.1f);
    EXPECT_NE(At("Interface/Arrows/Right/Arrow").LocalScale().x, size);
}

TEST_F(PassportControlTest, NoArrowBlinksForOneWhoWasDecidedOnAtOnce)
{
    Start();
    // This waits for the passenger and not for the hint, because the swipe has to be over before
    // the arrow turns green. The green that was due must then not come at all.
    Thumb.WaitUntil([] { return static_cast<bool>(Passenger()); });
    Swipe(Thumb, Right, 20000);
    Step(12);
    EXPECT_EQ(Hint(), None);
}

TEST_F(PassportControlTest, HalfOfTheDecisionsHaveToBeRight)
{
    struct Case
    {
        int Option, Passengers, Correct;
        bool IsWon;
    };
    for (const Case& play :
         {Case{0, 5, 0, false}, {0, 5, 2, false}, {0, 5, 3, true}, {2, 8, 3, false}, {2, 8, 4, true}})
    {
        SCOPED_TRACE(std::to_string(play.Correct) + " of " + std::to_string(play.Passengers));
        Start(play.Option);
        for (int i = 0; i < play.Passengers; ++i)
            Decide(i < play.Correct);
        WaitForEnd();
        EXPECT_EQ(MarksSet(), play.Correct);
        EXPECT_EQ(Mode().IsCompleted(), play.IsWon);
        Step(30);
        EXPECT_EQ(Screen(), "blank");
        // Alphas aren't negative, so a sum of zero means that both arrows have vanished.
        EXPECT_EQ(ColorOf("Interface/Arrows/Left/Arrow").A + ColorOf("Interface/Arrows/Right/Arrow").A, 0);
    }
}

TEST_F(PassportControlTest, TheVerdictWaitsOutAPause)
{
    Start();
    for (int i = 0; i < 5; ++i)
        Decide(true);
    Mode().PauseGame();
    // Two seconds are ample for the last one to leave, so after the pause only the verdict itself
    // is outstanding and two frames suffice.
    Step(120);
    EXPECT_THAT(Heard("level"), IsEmpty());
    Mode().ResumeGame();
    Step(2);
    EXPECT_THAT(Heard("level"), ElementsAre("completed"));
}

TEST_F(PassportControlTest, TheArrowsSlideInUnlessTheTaskStandsAtTheTop)
{
    const auto arrowX = [] { return At("Interface/Arrows/Right").LocalPosition().x; };
    Start();
    // Read right after the start, when the arrow is still about 10 units outside and its label is
    // hardly visible.
    const float outside = arrowX();
    EXPECT_LT(Label("Interface/Arrows/Right/Goal").Color().A, 0.1f);
    Step(22);
    const float place = arrowX();
    EXPECT_NEAR(outside - place, 10, 1);
    EXPECT_EQ(Label("Interface/Arrows/Right/Goal").Color().A, 1);

    GameConfig::Instance().SetGameConfigData(R"({"TaskViewType": 0})");
    Restart();
    // No frame is stepped after the restart, so the arrow has to stand in its place from the
    // beginning.
    EXPECT_EQ(arrowX(), place);
}

TEST_F(PassportControlTest, AMissingIconOrFigureIsReportedAndThePlayGoesOn)
{
    Start();
    std::erase_if(Config().GoalInfo, [](const auto& goal) { return goal.Type == ProfessionType::Travel; });
    // The two new entries stand at the head of the queue, so the play can only begin if they are
    // skipped.
    Queue().insert(Queue().begin(), 2, {ProfessionType::Army, CharacterType::None});
    Restart();
    EXPECT_THAT(Logged(), testing::Contains(HasSubstr("Character None not found!")).Times(2));
    EXPECT_EQ(FindAll<BaggageSorting::Indicator>().size(), 4u);

    Decide(true);
    // The second passenger is the first traveller. His card comes up without an icon, and the
    // error is logged once.
    WaitForHint();
    EXPECT_THAT(Logged(), ElementsAre(HasSubstr("GoalInfo has no Travel")));
    EXPECT_FALSE(At("Gate/Monitor/Screen/Card/Icon").Get<SpriteRenderer>()->Sprite());
    Win();
}

TEST_F(PassportControlTest, AnEmptyQueueIsWonWithoutATouch)
{
    Start();
    Queue().clear();
    Restart();
    // Nobody will ever swipe here, so the level has to end by itself, and none right out of none
    // has to count as enough.
    WaitForEnd();
    EXPECT_TRUE(Mode().IsCompleted());
}

TEST_F(PassportControlTest, TheMonitorChangesAtOnceWithoutAnimation)
{
    Start();
    Monitor& monitor = *Find<Monitor>();
    // The second argument turns the animation off. There is then nothing to wait for in the
    // result, and the word is on the screen without a frame in between.
    EXPECT_FALSE(monitor.ToSeal(false, false));
    EXPECT_EQ(Screen(), "Wrong!");
    EXPECT_FALSE(monitor.ShowLastInfo(false));
    EXPECT_EQ(Screen(), "card");
}

} // namespace Tarmora::PassportControl
