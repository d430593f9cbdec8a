/*
 * Lends out one shared blocker, and numbers each showing: after turns 1 and 2, Hide with 1 does
 * nothing, while Hide with 2 takes the blocker away.
 */
#include "screens/views/BlockerManager.h"

#include "ui/recycler/Recycler.h"
#include "ui/views/Blocker.h"
#include "ui/views/LayerManager.h"

namespace Ambrell::UI
{

BlockerManager::Turn BlockerManager::Show() { return Show(LayerManager::MessageBox()); }

BlockerManager::Turn BlockerManager::Show(int layer)
{
    if (!_blocker)
        _blocker = Recycler::Get<Blocker>();
    _blocker->Show(layer);
    return Turn{++_turns};
}

void BlockerManager::Hide()
{
    if (_blocker)
        _blocker->Hide();
    _blocker = {};
}

void BlockerManager::Hide(Turn turn)
{
    if (turn == Turn{_turns})
        Hide();
}

} // namespace Ambrell::UI
