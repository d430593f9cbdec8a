/*
 * Begins a drawn line at its object's position, taking the width from the renderer and the colour
 * from its described field, and names the object after the seat number.
 */
#include "minigames/SeatingPeople/CharacterLine.h"

#include "engine/graphics/LineRenderer.h"
#include "engine/objects/Values.h"

namespace Tarmora::SeatingPeople
{

using namespace Engine;

void CharacterLine::Describe(Fields<CharacterLine>& fields)
{
    fields.Base<DrawLine>().Add<&CharacterLine::LineColor>();
}

void CharacterLine::Begin(PlaceNumber placeNumber)
{
    Object().SetName("Draw Line [" + NameOf(placeNumber) + "]");
    const DrawData data{.Width = LineRenderer().StartWidth(), .LineColor = LineColor};
    DrawLine::Begin(Position(), std::make_shared<DrawData>(data));
}

} // namespace Tarmora::SeatingPeople
