/*
 * Plays the stencil level through the finger and checks what the player gets from it: the bars,
 * the Done button, the panel of tiles, the roller and the end of the level. Begin starts one of
 * the configured options, Guest does the ordinary steps, and the tests step in with Thumb or Drive
 * at the moment they are about. Done has two uses here: after a layer it moves on within the
 * picture, and at the panel it asks to end the level.
 */
#include "engine/platform/Screen.h"
#include "tests/minigames/LevelWorld.h"
#include "tests/minigames/StencilDrawing/Player.h"

namespace Tarmora::StencilDrawing
{

namespace
{

using namespace Engine;
using enum PictureStencilType;
using Test::Aim;
using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;

// The two bars are told apart only by the order in which FindAll returns them, the layer's first
// and the picture's second.
class StencilPlay : public Test::LevelWorld
{
protected:
    void Begin(int option) { Start(GameModes::StencilDrawing, option); }
    void Paint(PictureStencilType type)
    {
        Guest.Choose(type);
        Guest.PaintPicture();
    }
    void WaitForEnd()
    {
        Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    }

    // Looked up anew on each call, so a level started again within a test gets its own bar.
    static SmilesProgressBar& LayerBar() { return *FindAll<SmilesProgressBar>().at(0); }
    static SmilesProgressBar& PictureBar() { return *FindAll<SmilesProgressBar>().at(1); }

    Player Guest{Thumb};
};

} // namespace

TEST_F(StencilPlay, DoneAtThePanelEndsTheLevelOnceAndLosesThePremiumPicture)
{
    Begin(0);
    Paint(Dollar);
    EXPECT_EQ(PictureBar().Value(), 0.5f);
    Guest.PressDone();
    // The tap comes right after Done and must not open the remaining picture; the single rewarded
    // offer and the single loss below would show it.
    Thumb.Tap(Player::Tiles().at(0));
    WaitForEnd();
    EXPECT_THAT(Heard("item loss"), ElementsAre("AmericanFlag"));
    EXPECT_THAT(Heard("item"), IsEmpty());
    EXPECT_THAT(Heard("rewarded offer"), ElementsAre("ad_rewarded_suitcasePacking_stencil"));
}

TEST_F(StencilPlay, ThePremiumPictureInTheMiddleLeavesATidyPanelThatStillWorks)
{
    Begin(4);
    Paint(AmericanFlag);
    Paint(Dollar);
    EXPECT_THAT(Heard("item"), ElementsAre("Dollar"));
    EXPECT_EQ(PictureBar().MaxValue(), 1);
    Thumb.WaitUntil(Player::CanChoose);
    // Stops the test here if the count is wrong, because the next lines index both tiles. The two
    // that are left must have moved together around the middle, at 0.21 to either side.
    ASSERT_EQ(Player::Tiles().size(), 2u);
    EXPECT_LT(glm::distance(Player::Tiles()[0]->LocalPosition(), Vector3(0, 0, 0.21f)), 0.001f);
    EXPECT_LT(glm::distance(Player::Tiles()[1]->LocalPosition(), Vector3(0, 0, -0.21f)), 0.001f);
    Paint(Brassiere);
    Paint(Passport);
    // Done isn't pressed at the panel: with the fourth picture painted the level has to end by
    // itself.
    WaitForEnd();
    EXPECT_THAT(Heard("item loss"), IsEmpty());

    // All ride on the lid in the order of painting, and no card is left.
    const auto layers = Find<Suitcase>()->CoverCollider->Object().FindAll<Stencil>();
    ASSERT_EQ(layers.size(), 11u);
    for (int queue = 0; const Ref<Stencil>& layer : layers) {
        // Strictly greater, so two layers with the same queue would fail as well.
        EXPECT_GT(layer->ImageMaterial().Queue, queue);
        queue = layer->ImageMaterial().Queue;
        EXPECT_FALSE(layer->Object().At("Card")->IsActive());
        // The lid must face the camera almost squarely: a cosine of 0.999 allows about 2.6
        // degrees.
        EXPECT_GT(glm::dot(layer->Object().Up(), -Camera::Main()->Object().Forward()), 0.999f);
    }
}

TEST_F(StencilPlay, DoneComesBackWhenItWasPressedDuringAnOfferThatFails)
{
    Begin(0);
    Drive("ads Failed");
    Guest.Choose(AmericanFlag);
    Thumb.WaitUntil(Player::CanChoose);
    EXPECT_FALSE(Player::Done().IsShown()) << "nothing is painted yet";
    EXPECT_THAT(Drive("find PopupMessage"), testing::HasSubstr("path"));

    Paint(Dollar);
    // This time the offer stays open for a while before it fails, which the check of CanChoose
    // confirms. The click on Done falls into that time, so it must neither end the level nor be
    // lost for good: the button has to return with the panel.
    Drive("ads Failed 60");
    Guest.Choose(AmericanFlag);
    ASSERT_FALSE(Player::CanChoose());
    Player::Done().OnClick();
    EXPECT_FALSE(Player::Done().IsShown());
    Thumb.WaitUntil(Player::CanChoose);
    EXPECT_FALSE(Mode().IsCompleted());
    Guest.PressDone();
    WaitForEnd();
}

TEST_F(StencilPlay, DoneTooEarlyLetsNoPictureBeginUntilThePanelIsBack)
{
    Begin(2);
    Paint(AmericanFlag);
    Guest.PressDone();
    Thumb.Tap(Player::Tiles().at(0));
    Step(240);
    // The tapped tile must not have begun its picture, so the current one is still the flag. One
    // painted picture isn't enough to end this option, and both the panel and Done have to come
    // back.
    EXPECT_EQ(Player::CurrentPicture().Data().Type, AmericanFlag);
    EXPECT_TRUE(Player::CanChoose());
    EXPECT_TRUE(Player::Done().IsShown());
    EXPECT_FALSE(Mode().IsCompleted());
}

TEST_F(StencilPlay, EachLayerFillsAThirdOfTheBarAndTheRollerFetchesTheNextColour)
{
    Begin(1);
    Guest.Choose(Passport);
    // Passport has three layers, so the bar should stand at 1/3, 2/3 and 1 after them.
    for (const float painted : {1.0f, 2.0f, 3.0f}) {
        Guest.WaitForRoller();
        EXPECT_FALSE(Player::Done().IsShown());
        const Color color = Player::CurrentPicture().CurrentStencil()->Color();
        const Color sleeve =
            Player::Roller().Object().At("Model/Roller/Head/Sleeve")->Get<Renderer>()->ColorOf("_Color");
        EXPECT_LT(glm::distance(Vector3(sleeve.R, sleeve.G, sleeve.B), Vector3(color.R, color.G, color.B)), 0.001f);
        EXPECT_EQ(Find<PaintBucket>()->Color(), color);

        // Drops what was heard up to now, so that the count below covers this layer alone.
        Heard("haptic");
        Guest.PaintLayer();
        // Rolls on after the layer is finished. That must bring no second success and must not
        // push the bar past this layer's third.
        Thumb.Drag(Player::Roller().Position(), Aim::Share(0.5f, 0.5f));
        EXPECT_EQ(std::ranges::count(Heard("haptic"), "Success"), 1);
        EXPECT_THAT(LayerBar().Value(), FloatNear(painted / 3, 1e-5f));
        Guest.PressDone();
    }
}

TEST_F(StencilPlay, AFingerThatTookTheRollerTooEarlyMustPressAgain)
{
    Begin(1);
    Guest.Choose(Passport);
    Guest.PaintLayer();
    Guest.PressDone();
    // Pressed while the roller is still on its way after Done. The finger stays down until the
    // roller is ready, yet moving it must not drag or paint; only the fresh press in PaintLayer
    // may.
    Thumb.Press(Player::Roller());
    Guest.WaitForRoller();
    const Vector3 start = Player::Roller().Position();
    Thumb.MoveTo(Aim::Share(0.5f, 0.5f));
    EXPECT_EQ(Player::Roller().Position(), start);
    EXPECT_FLOAT_EQ(LayerBar().Value(), 1.0f / 3);
    Thumb.Lift();
    Guest.PaintLayer();
}

TEST_F(StencilPlay, TheRollerStaysOnTheLidAndRestsInAPause)
{
    Begin(0);
    Guest.Choose(Dollar);
    Guest.WaitForRoller();
    Brush& roller = Player::Roller();
    const Vector3 start = roller.Position();
    // Pressed before the pause, so the roller is already held when the game stops and must ignore
    // the finger's move.
    Thumb.Press(roller);
    Mode().PauseGame();
    const float progress = LayerBar().Value();
    Thumb.MoveTo(Aim::Share(0.7f, 0.6f));
    EXPECT_LT(glm::distance(roller.Position(), start), 0.001f);
    EXPECT_EQ(LayerBar().Value(), progress);
    Mode().ResumeGame();

    const Bounds lid = Find<Suitcase>()->CoverCollider->WorldBounds();
    Thumb.MoveTo(Aim::Share(0.01f, 0.01f));
    // The finger is far off the lid by now. The roller must stop at the lid's corner with the
    // largest x and z and keep its height.
    EXPECT_LT(glm::distance(roller.Position(), Vector3(lid.Max.x, start.y, lid.Max.z)), 0.001f);
}

TEST_F(StencilPlay, AQuickStrokePaintsAsMuchAsASlowOne)
{
    std::vector<float> painted;
    // The second finger is twelve times as fast and covers twelve times the distance in a step.
    // Paint laid only at the points where the finger is seen would leave gaps there and a lower
    // bar.
    for (const float speed : {300.0f, 3600.0f}) {
        Begin(0);
        Guest.Choose(Dollar);
        Guest.WaitForRoller();
        Thumb.Press(Player::Roller());
        const Bounds area = Player::CurrentPicture().CurrentStencil()->Object().Find<MeshRenderer>()->WorldBounds();
        const float height = Player::Roller().Position().y;
        Thumb.MoveTo(Vector3(area.Max.x, height, area.Center().z), speed);
        Thumb.MoveTo(Vector3(area.Min.x, height, area.Center().z), speed);
        painted.push_back(LayerBar().Value());
    }
    // Without this, two strokes that both paint nothing would count as equal.
    EXPECT_GT(painted.at(0), 0.15f);
    EXPECT_NEAR(painted.at(1), painted.at(0), 0.02f);
}

TEST_F(StencilPlay, TheRollerWaitsOnTheLidForAFingerAboveTheHorizon)
{
    Begin(0);
    Guest.Choose(Dollar);
    Guest.WaitForRoller();
    const float height = Player::Roller().Position().y;
    const Vector2 finger = Aim(Player::Roller()).OnScreen();
    Drive("touch down " + std::to_string(finger.x) + " " + std::to_string(finger.y));
    // Ten screen heights off the screen, the line of sight no longer meets the lid. The roller
    // must keep its height exactly and still be usable afterwards.
    Drive("touch move " + std::to_string(finger.x) + " " + std::to_string(-10 * Screen::Height()));
    Drive("touch up");
    EXPECT_EQ(Player::Roller().Position().y, height);
    Guest.PaintLayer();
}

TEST_F(StencilPlay, TheCompletionWaitsForTheEndOfAPause)
{
    Begin(0);
    Paint(Dollar);
    Guest.PressDone();
    Mode().PauseGame();
    // The pause lasts much longer than the three steps that have to be enough after it, so the
    // completion may be held back but not forgotten.
    Step(200);
    EXPECT_FALSE(Mode().IsCompleted());
    Mode().ResumeGame();
    Step(3);
    EXPECT_TRUE(Mode().IsCompleted());
}

} // namespace Tarmora::StencilDrawing
