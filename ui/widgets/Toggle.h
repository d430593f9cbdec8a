#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"
#include "ui/widgets/ToggleIndicator.h"

namespace Ambrell::UI
{

// A switch: a tap flips it, and its indicator can be dragged to the other side. Its track is as long as its collider.
class Toggle : public Element, public IHoldable
{
public:
    Engine::Ref<ToggleIndicator> Indicator;
    // After every change, and after every SetValue.
    Engine::Event<bool> Changed;

    bool Value() const { return _value; }
    void SetValue(bool value);

    // Where the indicator stands when it is off, and when it is on.
    float LeftBorder() const { return -RightBorder(); }
    float RightBorder() const;

    void OnDown(const InputPoint& point) override;
    void OnHold(const InputPoint& point) override;
    void OnRelease(const InputPoint& point) override;

    static void Describe(Engine::Fields<Toggle>& fields);

private:
    bool _value = false;

    // Of the present press.
    float _indicatorPositionOnTouch = 0;
    float _touchDownPosition = 0;
    float _touchPosition = 0;
    bool _isTouchDragged = false;
};

} // namespace Ambrell::UI
