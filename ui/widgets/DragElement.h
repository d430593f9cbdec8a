#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"

#include <utility>

namespace Ambrell::UI
{

// What a dragged element can be dropped on. It stands beside a flat collider.
class IDragItemHoverable
{
public:
    virtual ~IDragItemHoverable() = default;

    virtual void OnHoverEnter() = 0;
    virtual void OnHoverOver() = 0; // each frame
    virtual void OnHoverExit() = 0;
};

// One that may take the element, or what it carries. They tell whether they did.
template<class TElement>
class IDropContainer : public virtual IDragItemHoverable
{
public:
    virtual bool Adopt(TElement& dragElement) = 0;
};

template<class TModel>
class IDataDropContainer : public virtual IDragItemHoverable
{
public:
    virtual bool Adopt(const TModel& data) = 0;
};

// Follows the finger that holds it, and is dropped on what it is then over.
class DragElement : public Element, public IHoldable, public ICancelable
{
public:
    // A press begins.
    Engine::Event<> Down;

    void OnDown(const InputPoint& point) override;
    void OnHold(const InputPoint& point) override;
    void OnRelease(const InputPoint& point) override;
    void OnCancel() override;

protected:
    // Whether it follows the finger.
    virtual bool IsSelected() const { return true; }
    // On nothing, perhaps. The target hears only afterwards that the element has left it.
    virtual void OnDroppedOver(const Engine::Ref<IDragItemHoverable>& hoverable) = 0;
    // Where the element goes when the finger is there.
    virtual Engine::Vector3 Move(Engine::Vector2 touchPosition) { return {touchPosition, Position().z}; }

    // How far finger and element have to go before it counts.
    float HorizontalDragDetectionOffset = 0;
    float VerticalDragDetectionOffset = 0;

    // Of the present press, or the last one. Positions are in the world.
    bool IsPressed = false;
    Engine::Vector2 TouchPosition{0, 0};
    Engine::Vector3 TouchPositionOnDown{0, 0, 0};
    Engine::Vector2 PositionOnDown{0, 0};
    bool IsHorizontalMoved = false, IsVerticalMoved = false;               // the element
    bool IsHorizontalTouchDragged = false, IsVerticalTouchDragged = false; // the finger

private:
    Engine::Ref<IDragItemHoverable> FindTarget() const;
    void Hover(const Engine::Ref<IDragItemHoverable>& target);

    Engine::Ref<IDragItemHoverable> _container;
};

// One that carries something.
template<class T>
class DataDragElement : public DragElement
{
public:
    const T& Data() const { return _data; }
    void SetData(T data)
    {
        _data = std::move(data);
        OnSetData(_data);
    }

protected:
    virtual void OnSetData(const T& data) = 0;

private:
    T _data{};
};

} // namespace Ambrell::UI
