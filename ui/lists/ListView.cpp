/*
 * Scrolls a container of elements by touch and keeps track of the one that floats. OnDown, OnHold
 * and OnRelease only record the finger; OnLateUpdate moves the container, which follows a press,
 * springs back at an end or glides. A glide takes its direction from the last DeltaTouchPosition
 * and its speed from _velocity, so clearing the former is enough to end it. New elements go
 * through Add or Insert of the derived list before Float, which needs them in place.
 */
#include "ui/lists/ListView.h"

#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "ui/input/InputPoint.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace Ambrell::UI
{

using Engine::Vector2, Engine::Vector3;

namespace
{

constexpr float FastestVelocity = 150;
constexpr float SlowestVelocity = 0.1f;
// Shares of what is left, in a second.
constexpr float Braking = 2;
constexpr float SpringingBack = 10;

float FrameTime() { return static_cast<float>(Engine::Clock::FrameTime()); }

} // namespace

void ListView::Describe(Engine::Fields<ListView>& fields) { fields.Add<&ListView::Space, &ListView::Container>(); }

// --- Elements ---

void ListView::Float(const Engine::Ref<ListElement>& element)
{
    FloatingElement = element;
    // Taken while the element still stands in the row, before UpdateFloatingElementPosition moves
    // it to where it sticks.
    FloatingElementPositionOffset = Container->Position() - element->Position();
}

void ListView::AddFloating(const Engine::Ref<ListElement>& element)
{
    Add(element);
    if (element)
        Float(element);
}

void ListView::InsertFloating(int index, const Engine::Ref<ListElement>& element)
{
    Insert(index, element);
    if (element && !FloatingElement)
        Float(element);
}

void ListView::AddNew(const Engine::Ref<ListElement>& element, bool isFloating)
{
    // AddFloating would replace an element that floats already, so that is ruled out here;
    // InsertFloating checks it by itself.
    if (isFloating && !FloatingElement)
        AddFloating(element);
    else
        Add(element);
}

void ListView::InsertNew(int index, const Engine::Ref<ListElement>& element, bool isFloating)
{
    if (isFloating)
        InsertFloating(index, element);
    else
        Insert(index, element);
}

void ListView::Clear()
{
    // Release may call OnReleased, which must not change Items during this loop.
    for (const Engine::Ref<ListElement>& element : Items)
        Recycler::Release(element);
    Items.Clear();
    FloatingElement = {};
    Container->SetLocalPositionXY(0, 0).SetLocalScale(1);
    DeltaTouchPosition = Vector3(0);
}

// --- Touches ---

void ListView::OnDown(const InputPoint& point)
{
    IsPressed = true;
    TouchPosition = ScreenToWorld(point.Position);
    // All three points start out equal, so the list does not jump to the finger.
    StartTouchPosition = EndTouchPosition = TouchPosition;
    DeltaTouchPosition = Vector3(0);
}

void ListView::OnHold(const InputPoint& point) { TouchPosition = ScreenToWorld(point.Position); }

void ListView::OnRelease(const InputPoint&) { IsPressed = false; }

void ListView::OnCancel() { StopScrolling(); }

// --- Scrolling ---

void ListView::OnStarted()
{
    // It may have been filled and scrolled before.
    if (Count() == 0)
        Container->SetLocalPositionXY(0, 0).SetLocalScale(1);
}

void ListView::OnLateUpdate()
{
    if (Count() == 0) {
        // The way of the finger is dropped here, so that the first element to arrive does not
        // leap.
        StartTouchPosition = EndTouchPosition = TouchPosition;
        return;
    }
    const Vector3 position = Container->LocalPosition();
    if (IsPressed) {
        const Vector3 from = Object().ToLocal(Vector3(StartTouchPosition, 0));
        const Vector3 to = Object().ToLocal(Vector3(EndTouchPosition, 0));
        // The list lags a frame behind: if the finger goes from 0 to 3, this frame only notes the
        // 3, and the next one moves by it.
        DeltaTouchPosition = DeltaTouchPositionHandle(Vector3(Vector2(to - from), 0));
        StartTouchPosition = EndTouchPosition;
        EndTouchPosition = TouchPosition;
        Container->SetLocalPosition(position + DeltaTouchPosition);
        SetVelocity(FrameTime() > 0 ? glm::length(DeltaTouchPosition) / FrameTime() : 0);
    } else if (LimitReached()) {
        // Forgets the direction, so that no glide resumes after springing back.
        DeltaTouchPosition = Vector3(0);
        // A frame of 0.02 seconds covers a fifth of the way left. The cap of 1 keeps a long frame
        // from overshooting.
        Container->SetLocalPosition(
            glm::mix(position, PositionHandle(position), std::min(FrameTime() * SpringingBack, 1.0f)));
    } else {
        SetVelocity(_velocity * (1 - std::min(FrameTime() * Braking, 1.0f)));
        // Normalizing a zero vector would give no valid position.
        if (DeltaTouchPosition != Vector3(0))
            Container->SetLocalPosition(position + glm::normalize(DeltaTouchPosition) * _velocity * FrameTime());
    }
    UpdateFloatingElementPosition();
}

void ListView::SetVelocity(float velocity)
{
    _velocity = std::clamp(velocity, -FastestVelocity, FastestVelocity);
    // Braking only takes a share in each frame, so the glide needs a speed at which it ends.
    if (std::abs(_velocity) <= SlowestVelocity)
        _velocity = 0;
}

void ListView::SetContainerNormalizedPosition(float value)
{
    if (!Engine::Approximately(value, ContainerNormalizedPosition()))
        MoveContainer(value);
}

void ListView::StopScrolling()
{
    IsPressed = false;
    DeltaTouchPosition = Vector3(0);
    _velocity = 0;
}

// --- The window ---

Engine::Bounds ListView::Bounds() const
{
    const Engine::Ref<Engine::Collider2D> collider = Collider();
    const Vector3 center = collider->WorldBounds().Center(), half(collider->Size() / 2.0f, 0);
    return {center - half, center + half};
}

} // namespace Ambrell::UI
