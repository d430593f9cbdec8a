#pragma once

#include "ui/elements/Element.h"
#include "ui/input/Controls.h"

namespace Ambrell::UI
{

// What a finger takes hold of on a slider. It is as large as its collider.
class Handle final : public Element, public IHoldable
{
public:
    // Whether a scroll bar may change its length.
    bool AdaptiveSize = true;

    // From its middle to where the finger took it, in the world; nothing while it isn't pressed.
    Engine::Vector2 TouchOffset() const { return _touchOffset; }

    // Gives it, and the sliced sprite on its object, a length on one axis: 0 is x, 1 is y.
    void UpdateSize(float size, int axis);

    Engine::Vector2 Size() const override { return Collider()->Size(); }

    void OnDown(const InputPoint& point) override;
    void OnHold(const InputPoint&) override {}
    void OnRelease(const InputPoint&) override { _touchOffset = {0, 0}; }

    static void Describe(Engine::Fields<Handle>& fields);

private:
    float _minDimensions = 0; // in the sprite's pixels
    Engine::Vector2 _touchOffset{0, 0};
};

} // namespace Ambrell::UI
