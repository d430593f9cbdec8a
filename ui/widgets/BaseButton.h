#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"

namespace Ambrell::UI
{

// A thing to tap.
class BaseButton : public Element, public IClickable
{
public:
    // Any button, after its own events.
    static inline Engine::Event<BaseButton&> StaticClick;

    // In this order.
    Engine::OnceEvent<> ClickOnce;
    Engine::Event<> Click;

    void OnClick() override;

    void SetVisible(bool isVisible) { Object().SetActive(isVisible); }
    void Show() { SetVisible(true); }
    void Hide() { SetVisible(false); }
};

} // namespace Ambrell::UI
