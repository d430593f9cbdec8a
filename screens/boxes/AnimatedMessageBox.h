#pragma once

#include "screens/views/MessageBox.h"
#include "screens/widgets/AnimatedPanels.h"

#include <vector>

namespace Ambrell::UI
{

class Button;

} // namespace Ambrell::UI

namespace Tarmora
{

// A message box that pops in and shrinks away, while all its sprites and labels fade. Its template derives from
// UI/MessageBox/Box.
class AnimatedMessageBox : public Ambrell::UI::MessageBox
{
public:
    // Whether what lies behind it is dimmed.
    static constexpr Ambrell::UI::ParamKey<bool> IsShowFade{"IsShowFade"};

    // Both animations begin with this: the next two act on the sprites and labels that were there then.
    void FindComponents() { _panels = AnimatedPanels(Object()); }
    void SetAlpha(float value) const { _panels.SetAlpha(value); }
    Engine::Tween TweenFade(float value, float duration, float delay, Engine::Ease ease) const
    {
        return _panels.TweenFade(value, duration, delay, ease);
    }

    static void Describe(Engine::Fields<AnimatedMessageBox>& fields);

protected:
    // Overrides of these call them.
    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;

private:
    static constexpr float AlphaOnOpen = 0.7f;  // of the dimming
    static constexpr float AlphaOnClose = 0.3f; // of the box, when it vanishes

    void PlayAnimationOpen(const Engine::Ref<View>& previousView) final;
    void PlayAnimationClose(const Engine::Ref<View>&) final { ShrinkAway().Forget(); }
    Engine::Task<> ShrinkAway();

    Engine::Ref<Engine::SceneObject> _container;
    std::vector<Engine::Ref<Ambrell::UI::Button>> _closeAreaButtons;

    AnimatedPanels _panels;
    bool _isShowFade = false;
};

} // namespace Tarmora
