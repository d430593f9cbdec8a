#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Element.h"

namespace Tarmora
{

// A thing that the finger takes along, always as far from the camera as it stood at first.
class Drag3D : public Ambrell::UI::Element
{
public:
    Engine::Event<> Down;
    // It still counts as dragged.
    Engine::Event<> Released;

    bool IsDragging() const { return _isDragging; }

protected:
    void OnStarted() override;
    void OnUpdate() override;

    // Where in the world it goes when the finger is there. The z is a distance from the camera.
    virtual Engine::Vector3 Move(const Engine::Vector3& mousePosition);
    virtual void BeginDrag();
    // Comes with every lift after a press, also when the drag has ended before.
    virtual void EndDrag();

    void SetDragging(bool isDragging) { _isDragging = isDragging; }

    // From the finger to the thing when the drag began, in pixels.
    Engine::Vector3 Offset{0, 0, 0};
    // Distance from the camera.
    float ZPosition = 0;

private:
    void OnPointerPressed() override;
    void OnPointerReleased() override { EndDrag(); }

    bool _isDragging = false;
};

} // namespace Tarmora
