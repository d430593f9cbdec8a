#pragma once

namespace Tarmora::FoodDiscovery
{

void RegisterDrinks();
void ResetDrinks();

} // namespace Tarmora::FoodDiscovery
