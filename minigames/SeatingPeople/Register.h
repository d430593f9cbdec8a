#pragma once

namespace Tarmora::SeatingPeople
{

void Register();

} // namespace Tarmora::SeatingPeople
