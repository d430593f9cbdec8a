/*
 * Lists the fields of the mode's settings for the engine's Fields objects and joins the targets of
 * all stages into one row. An Option also takes in the fields of its base, so its own list holds
 * just what this mode adds.
 */
#include "minigames/DutyFree/ModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void DutyFreeData::Describe(Fields<DutyFreeData>& fields)
{
    fields.Add<&DutyFreeData::ThingType, &DutyFreeData::IndicatorSprite, &DutyFreeData::CountTarget>();
}

void ListData::Describe(Fields<ListData>& fields) { fields.Add<&ListData::Shelf, &ListData::ListDatas>(); }

void Option::Describe(Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>();
    fields.Add<&Option::StarController, &Option::WallColor, &Option::ShelfColor, &Option::Basket,
               &Option::PremiumBasket, &Option::HandSpeed, &Option::Garbage, &Option::Data>();
}

// The stage borders are lost here: stages with two targets and one target give a list of three.
// Progress::Init places its indicators in this order.
std::vector<DutyFreeData> Option::Targets() const
{
    std::vector<DutyFreeData> targets;
    for (const ListData& stage : Data)
        targets.insert(targets.end(), stage.ListDatas.begin(), stage.ListDatas.end());
    return targets;
}

} // namespace Tarmora::DutyFree
