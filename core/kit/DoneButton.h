#pragma once

#include "engine/tweens/Tween.h"
#include "ui/widgets/BaseButton.h"

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora::FoodDiscovery
{

// Slides in when the player may end a stage. It waits beside the screen, where its scene has put it, and stands at
// x 0 of its parent when it is shown.
class DoneButton final : public Ambrell::UI::BaseButton, public Ambrell::UI::IPressable
{
public:
    // Presses and clicks do nothing.
    bool Locked = false;

    // Once, where it waits.
    void Init();
    // It can be touched when it has arrived.
    void ShowButton();
    Engine::Tween HideButton();
    bool IsShown() const { return _isShown; }

    void OnClick() override;
    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnUp(const Ambrell::UI::InputPoint& point) override;

    static void Describe(Engine::Fields<DoneButton>& fields);

private:
    static constexpr float MoveDuration = 0.35f;
    static constexpr float FadeDuration = 0.25f;

    void SetUsable(bool isUsable);

    Engine::Ref<Ambrell::UI::Text> _buttonText;
    Engine::Ref<Engine::SceneObject> _shinePanel;      // shown while it can be touched
    Engine::Vector3 InteractionScale{-0.1f, -0.1f, 0}; // added under the finger

    Engine::Vector3 _startScale{1, 1, 1};
    Engine::Vector3 _startPosition{0, 0, 0};
    bool _isShown = false;
    Engine::Tween _sequence;
};

} // namespace Tarmora::FoodDiscovery
