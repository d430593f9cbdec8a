#pragma once

namespace Tarmora::HumanXRay
{

void Register();

} // namespace Tarmora::HumanXRay
