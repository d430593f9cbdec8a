/*
 * Notes whether the surface is pressed and passes the point on. The flag changes first, so
 * listeners that ask IsPressing get the new state.
 */
#include "minigames/TicketsCutting/InputHandler.h"

#include "engine/objects/Values.h"

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void InputHandler::Describe(Fields<InputHandler>& fields) { fields.Add<&InputHandler::_collider3d>(); }

void InputHandler::OnDown(const Ambrell::UI::InputPoint& point)
{
    _isPressing = true;
    Down(point);
}

void InputHandler::OnUp(const Ambrell::UI::InputPoint& point)
{
    _isPressing = false;
    Up(point);
}

} // namespace Tarmora::TicketsCutting
