#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"
#include "ui/widgets/Handle.h"

#include <cstdint>

namespace Ambrell::UI
{

// A track along which a finger sets a value from 0 to 1, wherever it presses it. A handle stays under the finger at the
// point where it was taken.
class BaseSlider : public Element, public IHoldable, public IChildControlDetectable
{
public:
    enum class Direction : std::int32_t
    {
        Horizontal,
        Vertical
    };

    Direction Type = Direction::Horizontal;
    // Below the slider, or none.
    Engine::Ref<UI::Handle> Handle;
    // After each SetValue, and in each frame of a press.
    Engine::Event<float> Changed;

    float Value() const { return _value; }
    void SetValue(float value);

    void OnDown(const InputPoint&) override {}
    void OnHold(const InputPoint& point) override;
    void OnRelease(const InputPoint&) override {}

    static void Describe(Engine::Fields<BaseSlider>& fields);

protected:
    // The track's length on each axis, before it is scaled.
    virtual Engine::Vector2 ActiveSize() const = 0;
    // Shows the value, and gives the one that is kept.
    virtual float ValueOnChange(float value) = 0;

    // 0 for x, 1 for y.
    int Axis() const { return static_cast<int>(Type); }
    void PlaceHandle(float value);

private:
    float _value = 0;
};

} // namespace Ambrell::UI
