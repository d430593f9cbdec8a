/*
 * Lays elements out in a row inside Container and works out how far that container may move. All
 * sums run along _direction from the middle of the window, so they serve a row to the right as
 * well as one running down. Add and Insert place an element by its predecessor; Insert and Remove
 * then shift those behind it. Show, MoveContainer and PositionHandle share the same two rest
 * positions. A floating element counts by its place in the row, not by where it sticks.
 */
#include "ui/lists/LinearListView.h"

#include <algorithm>
#include <glm/common.hpp>
#include <stdexcept>

namespace Ambrell::UI
{

using Engine::Vector2, Engine::Vector3;

// --- Places along the axis ---

Vector3 LinearListView::WithAlong(const Vector3& way, float length) const
{
    // This needs a _direction of length 1. What lies across the axis stays as it was.
    return way + Vector3(_direction, 0) * (length - Along(way));
}

float LinearListView::ClampIndent(float indent) const { return std::clamp(indent, 0.0f, HalfWindow()); }

float LinearListView::PlaceOf(const ListElement& element) const
{
    // The offset leads from the element to the container, hence the minus.
    return FloatingElement.Get() == &element ? -Along(FloatingElementPositionOffset) : Along(element.LocalPosition());
}

float LinearListView::ContentStart() const
{
    return Count() > 0 ? PlaceOf(*FirstElement()) - LengthOf(*FirstElement()) / 2 : 0;
}

float LinearListView::ContentEnd() const
{
    return Count() > 0 ? PlaceOf(*LastElement()) + LengthOf(*LastElement()) / 2 : 0;
}

float LinearListView::RestAtStart() const
{
    // In a window of 10 without indents, content that starts at -5 gives 0: the container rests in
    // the middle.
    return std::min(HalfWindow(), StartIndent() - HalfWindow() - ContentStart());
}

// In that window, content that ends at 25 gives 5 - 25 = -20. If it ends at -1, the sum is 6,
// RestAtStart wins, and the short row has a single rest.
float LinearListView::RestAtEnd() const { return std::min(RestAtStart(), HalfWindow() - EndIndent() - ContentEnd()); }

float LinearListView::ContainerMinPosition() const
{
    // The sign is -1 for a row running down: rests of 0 and -20 become a local y of 0 and 20.
    const float sign = _direction.x + _direction.y;
    return std::min(RestAtStart() * sign, RestAtEnd() * sign);
}

float LinearListView::ContainerMaxPosition() const
{
    const float sign = _direction.x + _direction.y;
    return std::max(RestAtStart() * sign, RestAtEnd() * sign);
}

bool LinearListView::StartLimitReached() const
{
    return ContentStart() + Along(Container->LocalPosition()) >= StartIndent() - HalfWindow();
}

bool LinearListView::EndLimitReached() const
{
    return ContentEnd() + Along(Container->LocalPosition()) <= HalfWindow() - EndIndent();
}

float LinearListView::FloatingStart() const
{
    return Along(Bounds().Center()) - HalfWindow() + StartIndent() + HalfFloating();
}

float LinearListView::FloatingEnd() const
{
    return Along(Bounds().Center()) + HalfWindow() - EndIndent() - HalfFloating();
}

// --- Elements ---

void LinearListView::PutAfter(const Engine::Ref<ListElement>& previous, ListElement& element)
{
    element.Object().PutInto(Container, Vector3(0), Engine::Quaternion(1, 0, 0, 0), element.Scale());
    element.ListView = *this;
    // A recycled element may have had another size.
    element.RecalculateBounds();
    // In a window of 10 with a Space of 1, elements of length 2 stand at -4, -1, 2 and so on.
    const float start = previous ? PlaceOf(*previous) + LengthOf(*previous) / 2 + Space : StartIndent() - HalfWindow();
    element.SetLocalPosition(WithAlong(Vector3(0), start + LengthOf(element) / 2));
}

void LinearListView::NoteDepth(const ListElement& element)
{
    MinZ = std::min(MinZ, element.RecalculateBounds().Min.z - Container->Position().z);
}

void LinearListView::Shift(int first, float way)
{
    const Vector3 step(_direction * way, 0);
    for (int i = first; i < Count(); ++i) {
        Items[i]->SetLocalPosition(Items[i]->LocalPosition() + step);
        // The offset points back from the place in the row, so it changes the other way.
        if (Items[i] == FloatingElement)
            FloatingElementPositionOffset -= step;
    }
}

void LinearListView::Add(const Engine::Ref<ListElement>& element)
{
    if (!element)
        return;
    PutAfter(LastElement(), *element);
    Items.Add(element);
    NoteDepth(*element);
}

void LinearListView::Insert(int index, const Engine::Ref<ListElement>& element)
{
    if (index > Count()) {
        Recycler::Release(element);
        throw std::out_of_range("A list of " + std::to_string(Count()) + " has no place " + std::to_string(index));
    }
    if (!element)
        return;
    index = std::max(index, 0);
    PutAfter(index > 0 ? Items[index - 1] : nullptr, *element);
    // This comes before Items.Insert, while index still means the first element that must make
    // room.
    Shift(index, LengthOf(*element) + Space);
    Items.Insert(index, element);
    NoteDepth(*element);
}

void LinearListView::Remove(int index)
{
    if (index < 0 || index >= Count())
        return;
    const Engine::Ref<ListElement> element = Items[index];
    if (element == FloatingElement)
        FloatingElement = {};
    Shift(index + 1, -LengthOf(*element) - Space);
    Recycler::Release(element);
    Items.RemoveAt(index);
}

void LinearListView::Show(int index, AnchorPosition anchorPosition)
{
    if (index < 0 || index >= Count())
        return;
    const float half = LengthOf(*Items[index]) / 2;
    float place = 0;
    switch (anchorPosition) {
    case AnchorPosition::StartListArea:
        place = StartIndent() - HalfWindow() + half;
        break;
    case AnchorPosition::Center:
        place = (StartIndent() - EndIndent()) / 2;
        break;
    case AnchorPosition::EndListArea:
        place = HalfWindow() - EndIndent() - half;
        break;
    default:
        throw std::out_of_range("anchorPosition");
    }
    // Without a direction, OnLateUpdate cannot glide on from the new place.
    DeltaTouchPosition = Vector3(0);
    // The container moves by what separates the wanted place from the one in the row: 0 and 12
    // give -12, which PositionHandle then keeps between the rests.
    Container->SetLocalPosition(PositionHandle(WithAlong(Container->LocalPosition(), place - PlaceOf(*Items[index]))));
}

// --- Scrolling ---

float LinearListView::ContainerNormalizedPosition() const
{
    const float start = RestAtStart(), end = RestAtEnd();
    // Equal rests would divide by zero. With rests of 0 and -20, a container at -5 gives 0.25.
    return start == end ? 0 : std::clamp((Along(Container->LocalPosition()) - start) / (end - start), 0.0f, 1.0f);
}

void LinearListView::MoveContainer(float normalizedPosition)
{
    Container->SetLocalPosition(WithAlong(
        Container->LocalPosition(), glm::mix(RestAtStart(), RestAtEnd(), std::clamp(normalizedPosition, 0.0f, 1.0f))));
}

Vector3 LinearListView::DeltaTouchPositionHandle(const Vector3& deltaTouchPosition) const
{
    // This also halves the way while the list rests exactly at an end, and at any time if the
    // content fits between the indents.
    const float share = LimitReached() ? 0.5f : 1;
    return WithAlong({0, 0, deltaTouchPosition.z}, Along(deltaTouchPosition) * share);
}

Vector3 LinearListView::PositionHandle(const Vector3& newPosition) const
{
    // std::clamp needs its lower bound first, and RestAtEnd is never above RestAtStart.
    return WithAlong(newPosition, std::clamp(Along(newPosition), RestAtEnd(), RestAtStart()));
}

void LinearListView::UpdateFloatingElementPosition()
{
    if (!FloatingElement)
        return;
    const Vector3 place = FloatingElementPositionInContainer();
    // Large indents can put FloatingStart beyond FloatingEnd. The start wins then, where
    // std::clamp would be undefined.
    FloatingElement->SetPosition(WithAlong(place, std::max(FloatingStart(), std::min(Along(place), FloatingEnd()))) +
                                 Vector3(0, 0, FloatingElementOffsetByZ()));
}

} // namespace Ambrell::UI
