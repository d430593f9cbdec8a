#include "core/services/ObjectPools.h"

namespace Ambrell::ObjectPool
{

void RegisterPools()
{
    Engine::AssetTypes::Add<Characters, EmojiList, SpecialOffers, CharacterRewards, BaggageSortingCharacters,
                            BaggageSortingProducts>();
}

void InitPools()
{
    Characters::Init();
    EmojiList::Init();
    SpecialOffers::Init();
    CharacterRewards::Init();
    BaggageSortingCharacters::Init();
    BaggageSortingProducts::Init();
}

} // namespace Ambrell::ObjectPool
