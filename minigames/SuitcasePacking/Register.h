#pragma once

namespace Tarmora::SuitcasePacking
{

void Register();

} // namespace Tarmora::SuitcasePacking
