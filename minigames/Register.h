#pragma once

namespace Tarmora
{

// The classes of all mini-games that data files may name.
void RegisterMiniGames();

} // namespace Tarmora
