#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "ui/input/Controls.h"

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// The "No, thanks" below an offer: a label that appears late. It takes touches while the component is enabled.
class CancelButtonView final : public Engine::Component, public Ambrell::UI::IPressable, public Ambrell::UI::IClickable
{
public:
    Engine::Event<> Click;

    // Added to its scale and to its place while it is pressed.
    Engine::Vector3 InteractionScale{-0.1f, -0.1f, 0};
    Engine::Vector3 InteractionMove{0, 0, 0};

    // The label fades in, as late and as clearly as the settings from afar say. That doesn't enable the button.
    Engine::Tween Show();
    // The same, and the button works from the moment at which the label is there.
    void ShowAndEnable();
    // Keeps it off while the offer is being taken. Unlocked, it works again as soon as its label has appeared.
    void SetLocked(bool isLocked);
    // Unseen, off, and not locked any more.
    void Hide();

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnUp(const Ambrell::UI::InputPoint& point) override;
    void OnClick() override;

    static void Describe(Engine::Fields<CancelButtonView>& fields);

private:
    void OnCreated() override;
    void OnDisabled() override { SpringBack(); }
    void SpringBack();

    Engine::Ref<Ambrell::UI::Text> _text;

    Engine::Vector3 _startScale{1, 1, 1};
    Engine::Vector3 _startPosition{0, 0, 0};
    Engine::Tween _appearing;
    bool _hasAppeared = false;
    bool _isLocked = false;
    bool _isDown = false;
};

} // namespace Tarmora
