/*
 * Lets the player switch vibration, share the game or follow it, and pays stars for the last two.
 * A preference for each of the two remembers the payment between openings, and the button's label
 * shows whether a reward is still due. The popup animates itself: its parts drop in over a
 * borrowed fade screen, and FlyAway plays the reverse before it gives the screen back. Each
 * animation has to end with its CompleteAnimation call.
 */
#include "screens/settings/SettingsPopup.h"

#include "base/Text/Text.h"
#include "core/progress/PlayerData.h"
#include "core/saves/Settings.h"
#include "engine/objects/Values.h"
#include "engine/platform/Phone.h"
#include "engine/platform/Preferences.h"
#include "engine/platform/Text.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/views/Button.h"
#include "screens/widgets/AnimatedPanels.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"
#include "ui/widgets/CheckBox.h"

#include <utility>

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::Button;
using Ambrell::UI::LayerManager;
using Ambrell::UI::Recycler;

namespace
{

constexpr const char* SocialLink = "https://example.com/skyquay";

// The preferences that say which reward has been paid.
constexpr const char* SharedKey = "LinkShared";
constexpr const char* FollowedKey = "InstagramShowed";

constexpr float AnimationDuration = 0.3f;
// Seconds by which one part follows another.
constexpr float Lag = 0.1f;
// The parts come from the viewer's side, and go back there.
constexpr float NearScale = 2;

// Alpha and scale are set at the call, so a part that waits for its delay is already invisible and
// large. Only the scaling is delayed: with a delay of 0.1 the fade runs from 0 to 0.3 seconds, and
// the scaling from 0.1 to 0.4.
Tween DropIn(SceneObject& part, float delay)
{
    const AnimatedPanels elements(part);
    elements.SetAlpha(0);
    return Sequence()
        .Insert(delay, ScaleTo(part.SetLocalScale(NearScale), 1, AnimationDuration).Ease(Ease::OutBack))
        .Insert(0, elements.TweenFade(1, AnimationDuration, 0, Ease::Linear));
}

// The fade again ignores the delay. With 0.1, the part is transparent at 0.3 seconds, while its
// scaling runs on unseen to 0.4.
Tween LiftOff(SceneObject& part, float delay)
{
    return Sequence()
        .Insert(delay, ScaleTo(part, NearScale, AnimationDuration).Ease(Ease::InBack))
        .Insert(0, AnimatedPanels(part).TweenFade(0, AnimationDuration, 0, Ease::Linear));
}

void ShowReward(const Button& button, int stars, const char* paidKey)
{
    button.Label()->SetValue(Format("+{0} <q=StarIcon>", stars));
    // Active only while something is due: with 50 stars and nothing paid it reads "+50" and the
    // icon; with 0 stars, or once paid, it is hidden.
    button.Label()->Object().SetActive(stars > 0 && Preferences::GetWhole(paidKey) == 0);
}

// What the button's label promises, if it promises anything.
void PayReward(const Button& button, int stars, const char* paidKey, const char* place)
{
    // The label's state is the condition for paying, so ShowReward has to have run in this
    // opening.
    SceneObject& label = button.Label()->Object();
    if (!label.IsActive())
        return;
    PlayerData::AddStars(stars, place, button.Position());
    // The preference keeps the next opening from promising the reward again; hiding the label
    // keeps a second tap in this one from being paid.
    Preferences::SetWhole(paidKey, 1);
    label.SetActive(false);
}

} // namespace

void SettingsPopup::SettingsConfig::Describe(Fields<SettingsConfig>& fields)
{
    fields.Add<&SettingsConfig::AndroidShareText, &SettingsConfig::ShareReward, &SettingsConfig::InstagramReward>();
}

void SettingsPopup::Describe(Fields<SettingsPopup>& fields)
{
    using Self = SettingsPopup;
    fields.Add<&Self::_mainPanel, &Self::_bottomPanel, &Self::_hapticCheckBox, &Self::_closeButton, &Self::_shareButton,
               &Self::_instagramButton, &Self::_config>();
}

void SettingsPopup::OnCreate()
{
    Popup::OnCreate();
    _closeButton->Click.Add(*this, [this] { Close(); });
    _shareButton->Click.Add<&SettingsPopup::Share>(*this);
    _instagramButton->Click.Add<&SettingsPopup::Follow>(*this);
    _hapticCheckBox->Changed.Add(*this, [](bool isOn) {
        // Opening sets the switch, too.
        if (!OpenInProgress())
            Settings::SetIsVibrationOn(isOn);
    });
}

void SettingsPopup::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>&)
{
    _hapticCheckBox->SetValue(Settings::IsVibrationOn());
    ShowReward(*_shareButton, _config.ShareReward, SharedKey);
    ShowReward(*_instagramButton, _config.InstagramReward, FollowedKey);
}

void SettingsPopup::Share()
{
    Phone::Share("Skyquay", _config.AndroidShareText);
    PayReward(*_shareButton, _config.ShareReward, SharedKey, "ShareButton");
}

void SettingsPopup::Follow()
{
    Phone::OpenLink(SocialLink);
    PayReward(*_instagramButton, _config.InstagramReward, FollowedKey, "InstagramButton");
}

void SettingsPopup::PlayAnimationOpen(const Ref<View>&)
{
    // Puts the blocker at the camera's depth; without a main camera it stays where it is.
    if (const Ref<Engine::Camera> camera = Engine::Camera::Main())
        Blocker3D->SetPositionZ(camera->Object().Position().z);
    // Brings the popup back from where FlyAway left it, off the screen.
    SetPosition2D({0, 0});
    // The inherited field has the same name as its type, so the type needs its namespace here.
    FadeScreen = Recycler::Get<Tarmora::FadeScreen>();
    // The last parts settle at 0.4 seconds, a lag of 0.1 and a scaling of 0.3. Only then does the
    // popup count as open.
    Sequence()
        .Insert(0, DropIn(*_mainPanel, 0))
        .Insert(0, DropIn(*_bottomPanel, Lag))
        .Insert(0, DropIn(_closeButton->Object(), Lag))
        .Insert(0, FadeScreen->DoFade(FadeScreen::DefaultInColor, FadeScreen::DefaultOutColor.A, 0.24f,
                                      LayerManager::Popup()))
        .OnCompleted(*this, [this] { CompleteAnimationOpen(); });
}

Task<> SettingsPopup::FlyAway()
{
    // The close button leaves first and the panels follow. The dimming lifts from 0.06 to 0.24
    // seconds, before the parts have finished.
    co_await Sequence()
        .Insert(0, LiftOff(_closeButton->Object(), 0))
        .Insert(0, LiftOff(*_bottomPanel, Lag))
        .Insert(0, LiftOff(*_mainPanel, Lag))
        .Insert(0.06f, FadeScreen->DoFade(FadeScreen::DefaultOutColor, 0, 0.18f, LayerManager::Popup()));
    MoveOffScreen();
    // Emptied in the same step, so that the field doesn't keep a screen which the recycler may
    // lend to somebody else.
    Recycler::Release(std::exchange(FadeScreen, {}));
    CompleteAnimationClose();
}

} // namespace Tarmora
