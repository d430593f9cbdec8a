/*
 * Holds one pooled keepsake, and empties the cell before handing the item back; clearing an empty
 * cell does nothing.
 */
#include "screens/menu/ShelfCell.h"

#include "core/services/ObjectPools.h"

#include <utility>

namespace Tarmora
{

void ShelfCell::SetItem(CharacterRewardItem& item)
{
    if (IsEmpty())
        _item = item;
}

void ShelfCell::Clear()
{
    if (const auto item = std::exchange(_item, {}))
        Ambrell::ObjectPool::CharacterRewards::Release(*item);
}

} // namespace Tarmora
