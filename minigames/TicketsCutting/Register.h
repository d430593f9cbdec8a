#pragma once

namespace Tarmora::TicketsCutting
{

void Register();

} // namespace Tarmora::TicketsCutting
