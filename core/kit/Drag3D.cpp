/*
 * Keeps a thing under the finger by working in screen pixels at the depth it had at the start. A
 * press takes the offset, each update moves the thing, and a lift ends the drag.
 */
#include "core/kit/Drag3D.h"

#include "engine/physics/Pointer.h"

namespace Tarmora
{

using Engine::Pointer;
using Engine::Vector3;

void Drag3D::OnStarted() { ZPosition = Camera()->ToScreen(Position()).z; }

void Drag3D::OnPointerPressed()
{
    if (!_isDragging)
        BeginDrag();
}

void Drag3D::BeginDrag()
{
    _isDragging = true;
    Offset = Camera()->ToScreen(Position()) - Vector3(Pointer::Position(), 0);
    Down();
}

void Drag3D::OnUpdate()
{
    if (_isDragging)
        SetPosition(Move({Pointer::Position(), ZPosition}));
}

Vector3 Drag3D::Move(const Vector3& mousePosition)
{
    // Offset's z is a depth and mousePosition has one already, so only x and y are added. A thing
    // at x 300 that is taken at 290 goes to 410 when the finger is at 400.
    return Camera()->ToWorld(mousePosition + Vector3(Offset.x, Offset.y, 0));
}

void Drag3D::EndDrag()
{
    Released();
    _isDragging = false;
}

} // namespace Tarmora
