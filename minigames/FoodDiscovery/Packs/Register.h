#pragma once

namespace Tarmora::FoodDiscovery
{

void RegisterPacks();

} // namespace Tarmora::FoodDiscovery
