#pragma once

namespace Tarmora::WeightSuitcases
{

void Register();

} // namespace Tarmora::WeightSuitcases
