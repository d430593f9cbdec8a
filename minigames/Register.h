#pragma once

namespace Tarmora
{

// The classes of all mini-games that data files may name.
void RegisterMiniGames();
// The statics of all mini-games, as in a new process.
void ResetMiniGames();

} // namespace Tarmora
