#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"

namespace Ambrell::UI
{

// Each tap turns it on or off.
class CheckBox : public Element, public IClickable
{
public:
    // After every change, and after every SetValue.
    Engine::Event<bool> Changed;

    bool Value() const { return _value; }
    void SetValue(bool value);

    void OnClick() final { SetValue(!_value); }

    static void Describe(Engine::Fields<CheckBox>& fields);

private:
    bool _value = false;
};

} // namespace Ambrell::UI
