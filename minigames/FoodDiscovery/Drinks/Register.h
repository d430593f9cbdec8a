#pragma once

namespace Tarmora::FoodDiscovery
{

void RegisterDrinks();

} // namespace Tarmora::FoodDiscovery
