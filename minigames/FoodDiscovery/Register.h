#pragma once

namespace Tarmora::FoodDiscovery
{

void Register();
// Forgets the insects that were ordered for the next lunch.
void Reset();

} // namespace Tarmora::FoodDiscovery
