/*
 * Works out belt, lamp and wheels afresh from the way along negative z, so they can't drift apart.
 */
#include "minigames/TicketsCutting/BeltDrive.h"

#include "engine/objects/Values.h"

#include <glm/trigonometric.hpp>

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void BeltDrive::Wheel::Describe(Fields<Wheel>& fields) { fields.Add<&Wheel::Object, &Wheel::Radius>(); }

void BeltDrive::Describe(Fields<BeltDrive>& fields)
{
    fields.Add<&BeltDrive::_belt, &BeltDrive::_markSpacing, &BeltDrive::_wheels, &BeltDrive::_lampGlow>();
}

void BeltDrive::OnLateUpdate()
{
    const float way = -Object().LocalPosition().z;
    const float marks = way / _markSpacing;
    _belt->SetTiling("_MainTex", {1, 1}, {0, glm::fract(marks)});
    // With marks 0.5 apart, a way of 1.25 is 2.5 marks; half of that has the fraction 0.25, so it
    // shines.
    _lampGlow->SetEnabled(glm::fract(marks / 2) < 0.5f);
    for (const Wheel& wheel : _wheels)
        wheel.Object->SetLocalRotation(Vector3(glm::degrees(way / wheel.Radius), 0, 0));
}

} // namespace Tarmora::TicketsCutting
