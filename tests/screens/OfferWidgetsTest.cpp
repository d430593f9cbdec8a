/*
 * Tests three helpers of the offers without a popup around them: the button that declines, the
 * fade of a panel and the heartbeat of a button. RunSeconds moves the time on, so each check reads
 * an animation at a chosen moment.
 */
#include "base/Text/Text.h"
#include "engine/graphics/SpriteRenderer.h"
#include "screens/widgets/AnimatedPanels.h"
#include "screens/widgets/AnimationController.h"
#include "screens/widgets/CancelButtonView.h"
#include "tests/core/kit/KitWorld.h"
#include "ui/input/InputPoint.h"

namespace Tarmora
{

using Engine::SceneObject;

using OfferWidgetsTest = KitWorld;

TEST_F(OfferWidgetsTest, NoThanksWorksOnlyOnceItsLabelIsThereAndNotWhileItIsLocked)
{
    auto& button = Take<CancelButtonView>("UI/Offers/NoThanks");
    const Ambrell::UI::Text& label = *button.Object().Get<Ambrell::UI::Text>();
    button.Hide();
    button.ShowAndEnable();
    RunSeconds(1.2);
    button.OnDown({});
    button.OnClick();
    EXPECT_EQ(label.Color().A, 0);
    EXPECT_EQ(button.Object().LocalScale().x, 1);
    EXPECT_EQ(Pulses(), "");

    // The lock keeps touches away but doesn't stop the label from fading in: after 1.6 seconds in
    // all it is seen, and the button is still not enabled.
    button.SetLocked(true);
    RunSeconds(0.4);
    EXPECT_NEAR(label.Color().A, 0.9f, 0.01f);
    EXPECT_FALSE(button.IsEnabled());

    button.SetLocked(false);
    button.OnDown({});
    button.OnClick();
    EXPECT_FLOAT_EQ(button.Object().LocalScale().x, 0.9f);
    EXPECT_EQ(Pulses(), "Success ");
    // Locking a pressed button has to undo its press, which had shrunk it to 0.9.
    button.SetLocked(true);
    EXPECT_EQ(button.Object().LocalScale().x, 1) << "switched off under the finger";
}

TEST_F(OfferWidgetsTest, PanelsFadeWhatIsInactiveTooAndKeepItsColour)
{
    SceneObject& panel = SceneObject::Create("Panel");
    auto& sprite = SceneObject::Create("Hidden", panel).Add<Engine::SpriteRenderer>();
    // Plain red shows that the fade changes alpha alone. A fade that wrote a white colour would
    // raise green from 0.
    sprite.SetColor({1, 0, 0, 1});
    sprite.Object().SetActive(false);
    const AnimatedPanels panels(panel);
    panels.SetAlpha(0);
    panels.TweenFade(1, 1, 0.5f, Engine::Ease::Linear);
    RunSeconds(1);
    EXPECT_NEAR(sprite.Color().A, 0.5f, 0.01f);
    EXPECT_EQ(sprite.Color().G, 0);
}

TEST_F(OfferWidgetsTest, AHeartbeatThatIsKilledLeavesTheButtonAsLargeAsItWas)
{
    // A scale other than 1 shows that the beat is relative, as 2 grows by a tenth to 2.2, and that
    // a kill brings back the former size and not 1.
    SceneObject& label = SceneObject::Create("Label").SetLocalScale(2);
    const Engine::Tween beat = AnimationController::StartAnimationPlayButton(label, 0.15f, 1);
    RunSeconds(2.45);
    EXPECT_NEAR(label.LocalScale().x, 2.2f, 0.01f);
    beat.Kill();
    EXPECT_EQ(label.LocalScale().x, 2);
}

} // namespace Tarmora
