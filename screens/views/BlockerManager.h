#pragma once

#include "engine/objects/Ref.h"

namespace Ambrell::UI
{

class Blocker;

// The game's one wall against touches. Calls aren't counted: all that show it share it, and the first Hide takes it
// away. What may be overtaken by a later sequence keeps its turn:
//
//     const auto turn = BlockerManager::Show();
//     co_await ...;
//     BlockerManager::Hide(turn);
class BlockerManager
{
public:
    enum class Turn : unsigned
    {
    };

    // In front of everything.
    static Turn Show();
    // In front of that layer's views, and all below them.
    static Turn Show(int layer);

    static void Hide();
    // Unless somebody has shown it since.
    static void Hide(Turn turn);

private:
    static inline Engine::Ref<Blocker> _blocker;
    static inline unsigned _turns = 0;
};

} // namespace Ambrell::UI
