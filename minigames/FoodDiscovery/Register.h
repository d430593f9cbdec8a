#pragma once

namespace Tarmora::FoodDiscovery
{

void Register();

} // namespace Tarmora::FoodDiscovery
