#pragma once

namespace Tarmora::BoardingThePlane
{

void Register();

} // namespace Tarmora::BoardingThePlane
