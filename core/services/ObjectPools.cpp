/*
 * Runs registration, initialisation and release over one list of pools, in the order of that list.
 * A pool added to AllPools takes part in all three steps.
 */
#include "core/services/ObjectPools.h"

namespace Ambrell::ObjectPool
{

namespace
{

template<class... Pools>
struct PoolList
{
    static void Register() { Engine::AssetTypes::Add<Pools...>(); }
    static void Init() { (Pools::Init(), ...); }
    static void ReleaseUnused() { (Pools::ReleaseUnused(), ...); }
};

using AllPools =
    PoolList<Characters, EmojiList, SpecialOffers, CharacterRewards, BaggageSortingCharacters, BaggageSortingProducts>;

} // namespace

void RegisterPools() { AllPools::Register(); }
void InitPools() { AllPools::Init(); }
void ReleaseUnusedOfPools() { AllPools::ReleaseUnused(); }

} // namespace Ambrell::ObjectPool
