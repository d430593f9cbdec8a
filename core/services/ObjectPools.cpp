#include "core/services/ObjectPools.h"

namespace Ambrell::ObjectPool
{

void InitPools()
{
    Characters::Init();
    EmojiList::Init();
    SpecialOffers::Init();
    CharacterRewards::Init();
    BaggageSortingCharacters::Init();
}

} // namespace Ambrell::ObjectPool
