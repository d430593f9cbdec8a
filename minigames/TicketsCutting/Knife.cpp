#include "minigames/TicketsCutting/Knife.h"

#include "engine/objects/Values.h"
#include "minigames/TicketsCutting/GameController.h"

#include <cmath>

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void Knife::Describe(Fields<Knife>& fields) { fields.Add<&Knife::_openAngle>(); }

void Knife::OnLateUpdate()
{
    const float raised =
        (Object().Parent()->LocalPosition().y - GameController::EndY) / (GameController::StartY - GameController::EndY);
    // The high power closes it while the blade is still among the top sheets.
    Object().SetLocalRotation(Vector3(0, 0, _openAngle * std::pow(raised, 8.0f)));
}

} // namespace Tarmora::TicketsCutting
