#pragma once

#include "screens/menu/CharacterRewardItem.h"

namespace Tarmora
{

// The place of one keepsake on a shelf.
class ShelfCell final : public Engine::Component
{
public:
    bool IsEmpty() const { return !_item; }
    Engine::Ref<CharacterRewardItem> Item() const { return _item; }

    // A full cell keeps what it has.
    void SetItem(CharacterRewardItem& item);
    // The keepsake goes back to its pool.
    void Clear();

private:
    Engine::Ref<CharacterRewardItem> _item;
};

} // namespace Tarmora
