#pragma once

#include "engine/objects/Vectors.h"

// What a component implements to hear of the pointer. It needs a collider on its own object: a flat one, unless its
// layer's UICamera looks for others. Interfaces are inherited virtually, so that a component with several of them is
// still one control.
namespace Ambrell::UI
{

struct InputPoint;

// Whatever takes input.
class IControl
{
public:
    virtual ~IControl() = default;
};

class IClickable : public virtual IControl
{
public:
    virtual void OnClick() = 0;
};

// A press on the control goes on until the pointer is lifted, wherever that happens.
class IHoldable : public virtual IControl
{
public:
    virtual void OnDown(const InputPoint& point) = 0;
    virtual void OnHold(const InputPoint& point) = 0; // each frame
    virtual void OnRelease(const InputPoint& point) = 0;
};

// Down while the pressed pointer is over the control: up when it leaves, down again when it comes back.
class IPressable : public virtual IControl
{
public:
    virtual void OnDown(const InputPoint& point) = 0;
    virtual void OnUp(const InputPoint& point) = 0;
};

// Hears that the press has come to nothing.
class ICancelable : public virtual IControl
{
public:
    virtual void OnCancel() = 0;
};

// The mouse over the control; positions are in the world.
class IHoverable : public virtual IControl
{
public:
    virtual void OnHoverEnter(Engine::Vector2 position) = 0;
    virtual void OnHoverOver(Engine::Vector2 position) = 0;
    virtual void OnHoverExit() = 0;
};

class IScrollable : public virtual IControl
{
public:
    virtual void OnScroll(Engine::Vector2 scrollDelta) = 0;
};

class IContextClickable : public virtual IControl
{
public:
    virtual void OnContextClick() = 0;
};

// Takes part in the presses on controls below it in the tree.
class IChildControlDetectable : public virtual IControl
{};

// A press on this control stays hidden from the controls above it in the tree.
class IParentControlDetectionBlocker : public virtual IControl
{};

// The pointer also reaches what lies behind the control.
class IThrough : public virtual IControl
{};

} // namespace Ambrell::UI
