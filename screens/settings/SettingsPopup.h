#pragma once

#include "base/TextLocalizationCore/TextReference.h"
#include "screens/views/Popup.h"

namespace Ambrell::UI
{

class Button;
class CheckBox;

} // namespace Ambrell::UI

namespace Tarmora
{

// The vibration switch, and two buttons that tell the world of the game. Each of those pays stars, once for good.
class SettingsPopup final : public Ambrell::UI::Popup
{
public:
    struct SettingsConfig
    {
        Ambrell::Localization::TextReference AndroidShareText;
        // With 0 or less there is none.
        int ShareReward = 50;
        int InstagramReward = 50;

        static void Describe(Engine::Fields<SettingsConfig>& fields);
    };

    static void Describe(Engine::Fields<SettingsPopup>& fields);

private:
    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void PlayAnimationOpen(const Engine::Ref<View>& previousView) override;
    void PlayAnimationClose(const Engine::Ref<View>&) override { FlyAway().Forget(); }
    Engine::Task<> FlyAway();

    void Share();
    void Follow();

    Engine::Ref<Engine::SceneObject> _mainPanel, _bottomPanel;
    Engine::Ref<Ambrell::UI::CheckBox> _hapticCheckBox;
    // The labels of the last two show their rewards.
    Engine::Ref<Ambrell::UI::Button> _closeButton, _shareButton, _instagramButton;
    SettingsConfig _config;
};

} // namespace Tarmora
