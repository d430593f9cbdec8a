#pragma once

namespace Tarmora::BaggageSorting
{

void Register();

} // namespace Tarmora::BaggageSorting
