/*
 * Hangs a bag in a free slot for each entry of the level's data and then spreads collected things
 * over those bags. Init builds the list in the data's order, and AddThing searches it in that
 * order, so earlier entries fill up first.
 */
#include "minigames/DutyRace/BagsController.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "minigames/DutyRace/BagSlot.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

namespace
{

Ref<BagSlot> EmptySlotBelow(const SceneObject& parent)
{
    for (const Ref<BagSlot>& slot : parent.FindAll<BagSlot>(Search::ActiveOnly))
        if (slot->IsEmpty)
            return slot;
    return {};
}

} // namespace

void BagsController::Describe(Fields<BagsController>& fields)
{
    fields.Add<&BagsController::_leftBagSlotsTransform, &BagsController::_rightBagSlotTransform>();
}

void BagsController::Init(const std::vector<BagData>& bagData, const SceneObject& bagTemplate)
{
    for (const BagData& data : bagData) {
        const Ref<BagSlot> slot =
            EmptySlotBelow(data.Side == Side::Left ? *_leftBagSlotsTransform : *_rightBagSlotTransform);
        if (!slot)
            continue;
        // Claimed before the next entry is handled, so that two bags on one side can't get the
        // same slot.
        slot->IsEmpty = false;
        const Ref<Bag> bag = Copy(bagTemplate, slot->Object()).Get<Bag>();
        bag->Init(data, slot->Constraint);
        _currentBags.push_back(bag);
    }
}

void BagsController::AddThing(Thing& thing)
{
    // Without bags there is nothing to fall back on below.
    if (_currentBags.empty())
        return;
    auto bag = std::ranges::find_if(_currentBags, [](const Ref<Bag>& each) { return !each->Filled(); });
    if (bag == _currentBags.end())
        bag = _currentBags.begin() + Random::Whole(0, CountBags());
    (*bag)->AddThing(thing);
}

} // namespace Tarmora::DutyRace
