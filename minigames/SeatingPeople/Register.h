#pragma once

namespace Tarmora::SeatingPeople
{

void Register();
void Reset();

} // namespace Tarmora::SeatingPeople
