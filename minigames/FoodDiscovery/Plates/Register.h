#pragma once

namespace Tarmora::FoodDiscovery
{

// The classes of the corn, the grapes, the fruit, the ice cream and the steak.
void RegisterPlates();

} // namespace Tarmora::FoodDiscovery
