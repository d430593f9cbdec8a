#pragma once

#include "core/kit/DrawLine.h"
#include "minigames/SeatingPeople/PlaceNumber.h"

namespace Tarmora::SeatingPeople
{

// A passenger's way over the carpet. It is as wide as its template's renderer.
class CharacterLine final : public DrawLine
{
public:
    // It starts where it stands.
    void Begin(PlaceNumber placeNumber);

    static void Describe(Engine::Fields<CharacterLine>& fields);

private:
    Engine::Color LineColor = DrawData().LineColor;
};

} // namespace Tarmora::SeatingPeople
