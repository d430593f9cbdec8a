#pragma once

#include "ui/elements/Element.h"
#include "ui/elements/ObservableList.h"
#include "ui/input/Controls.h"
#include "ui/lists/ListElement.h"
#include "ui/recycler/Recycler.h"

#include <concepts>
#include <cstdint>

namespace Ambrell::UI
{

// A window, as large as the flat collider on its object, in which a long row of elements can be scrolled: it follows
// the finger, glides on and springs back at the ends. One element may float: it scrolls with the others, but never out
// of the window. What has left the window can still be seen, unless there is a Mask at each end.
class ListView : public Element, public IHoldable, public ICancelable, public IChildControlDetectable
{
public:
    // Of the window.
    enum class AnchorPosition : std::int32_t
    {
        StartListArea,
        Center,
        EndListArea
    };

    // Holds the elements, and is what moves. It stands in the middle of the window, at scale 1.
    Engine::Ref<Engine::SceneObject> Container;
    Core::ObservableList<Engine::Ref<ListElement>> Items;

    int Count() const { return static_cast<int>(Items.Count()); }

    // At the end. Nothing happens for no element.
    virtual void Add(const Engine::Ref<ListElement>& element) = 0;
    // Whatever floated before only scrolls from now on.
    virtual void AddFloating(const Engine::Ref<ListElement>& element);
    // In front of the one that has the index now. Beyond the end, the element goes back to the recycler, and an error
    // is thrown.
    virtual void Insert(int index, const Engine::Ref<ListElement>& element) = 0;
    // It floats if nothing else does.
    virtual void InsertFloating(int index, const Engine::Ref<ListElement>& element);

    // The same with an element from the recycler, and perhaps with what it shows. It floats if nothing else does.
    template<std::derived_from<ListElement> TElement>
    void Add(bool isFloating)
    {
        if (const Engine::Ref<TElement> element = Recycler::Get<TElement>())
            AddNew(element, isFloating);
    }
    template<std::derived_from<ListElement> TElement, class TData>
    void Add(const TData& data, bool isFloating)
    {
        if (const Engine::Ref<TElement> element = MakeElement<TElement>(data, isFloating))
            AddNew(element, isFloating);
    }
    template<std::derived_from<ListElement> TElement>
    void Insert(int index, bool isFloating)
    {
        if (const Engine::Ref<TElement> element = Recycler::Get<TElement>())
            InsertNew(index, element, isFloating);
    }
    template<std::derived_from<ListElement> TElement, class TData>
    void Insert(int index, const TData& data, bool isFloating)
    {
        if (const Engine::Ref<TElement> element = MakeElement<TElement>(data, isFloating))
            InsertNew(index, element, isFloating);
    }

    // These two do nothing if there is no such index.
    virtual void Remove(int index) = 0;
    // Scrolls at once, as far as the list goes.
    virtual void Show(int index, AnchorPosition anchorPosition) = 0;
    virtual void Clear();

    // Whether the first or the last element has come into the window.
    virtual bool LimitReached() const = 0;
    virtual float ContentLength() const = 0;
    // 0 at the start, 1 at the end.
    virtual float ContainerNormalizedPosition() const = 0;
    // A glide goes on from there.
    void SetContainerNormalizedPosition(float value);
    void StopScrolling();

    // The window. The edges count from its middle.
    Engine::Bounds Bounds() const override;
    float MaxY() const override { return Height() / 2; }
    float MinY() const override { return -Height() / 2; }
    float MaxX() const override { return Width() / 2; }
    float MinX() const override { return -Width() / 2; }

    void OnDown(const InputPoint& point) override;
    void OnHold(const InputPoint& point) override;
    void OnRelease(const InputPoint& point) override;
    void OnCancel() override;

    static void Describe(Engine::Fields<ListView>& fields);

protected:
    void OnStarted() override;
    void OnLateUpdate() override;

    Engine::Ref<ListElement> FirstElement() const { return Count() > 0 ? Items[0] : nullptr; }
    virtual Engine::Ref<ListElement> LastElement() const { return Count() > 0 ? Items[Count() - 1] : nullptr; }

    virtual void MoveContainer(float normalizedPosition) = 0;
    // How far the list goes when the finger goes that far.
    virtual Engine::Vector3 DeltaTouchPositionHandle(const Engine::Vector3& deltaTouchPosition) const = 0;
    // The nearest place that the container may have.
    virtual Engine::Vector3 PositionHandle(const Engine::Vector3& newPosition) const = 0;
    virtual void UpdateFloatingElementPosition() = 0;

    // Where the floating element would be if it only scrolled, in the world.
    Engine::Vector3 FloatingElementPositionInContainer() const
    {
        return Container->Position() - FloatingElementPositionOffset;
    }
    // It stands in front of all others.
    virtual float FloatingElementOffsetByZ() const { return MinZ - 0.1f; }

    // In units a second.
    float Velocity() const { return _velocity; }
    void SetVelocity(float velocity);

    float Space = 0; // between elements

    Engine::Ref<ListElement> FloatingElement;
    // From its place in the row to the container, in the world.
    Engine::Vector3 FloatingElementPositionOffset{0, 0, 0};
    // The nearest that any element has come to the viewer, from the container.
    float MinZ = 2147483648.0f;

    // Of the present press, in the world: in this frame, the last one and the one before.
    Engine::Vector2 TouchPosition{0, 0}, EndTouchPosition{0, 0}, StartTouchPosition{0, 0};
    // How far the list went in the last frame of a press, and where it glides; in the list's own space.
    Engine::Vector3 DeltaTouchPosition{0, 0, 0};
    bool IsPressed = false;

private:
    template<class TElement, class TData>
    Engine::Ref<TElement> MakeElement(const TData& data, bool isFloating)
    {
        const Engine::Ref<TElement> element = Recycler::Get<TElement>();
        if (element) {
            element->ListView = *this;
            element->SetData(data, isFloating && !FloatingElement);
        }
        return element;
    }
    void AddNew(const Engine::Ref<ListElement>& element, bool isFloating);
    void InsertNew(int index, const Engine::Ref<ListElement>& element, bool isFloating);
    void Float(const Engine::Ref<ListElement>& element);

    float _velocity = 0;
};

} // namespace Ambrell::UI
