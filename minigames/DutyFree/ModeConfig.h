#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Assets.h"
#include "engine/objects/Vectors.h"
#include "minigames/DutyFree/Kinds.h"

namespace Tarmora::DutyFree
{

using Template = Engine::LazyRef<Engine::SceneObject>;

// A target: so many articles of one kind.
struct DutyFreeData
{
    DutyFree::ThingType ThingType{};
    std::shared_ptr<Engine::Sprite> IndicatorSprite;
    int CountTarget = 1;

    static void Describe(Engine::Fields<DutyFreeData>& fields);
};

// A stage: its targets, and the segment that is repeated until they are full. Full targets are only counted, so the
// segment must carry no kind that a later stage asks for.
struct ListData
{
    Template Shelf;
    std::vector<DutyFreeData> ListDatas;

    static void Describe(Engine::Fields<ListData>& fields);
};

// One run through the shop. A kind stands in one of its targets at the most.
class Option final : public BaseGameModeOption
{
public:
    // The runway.
    Template StarController;
    Engine::Color WallColor;
    Engine::Color ShelfColor;
    Template Basket;
    // Without one there is no choice.
    Template PremiumBasket;
    // At sixty frames a second the claw travels at half of it.
    float HandSpeed = 0;
    // Each segment gets a few of one of these.
    std::vector<Template> Garbage;
    // The stages, in playing order.
    std::vector<ListData> Data;

    // Of all stages, in order.
    std::vector<DutyFreeData> Targets() const;

    static void Describe(Engine::Fields<Option>& fields);
};

class ModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::DutyFree
