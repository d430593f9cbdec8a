/*
 * Names the fields of a packing level for the engine, after those that the base option names
 * itself.
 */
#include "minigames/SuitcasePacking/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::SuitcasePacking
{

void Option::Describe(Engine::Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>()
        .Add<&Option::_skinIndex, &Option::SuitcaseTexture, &Option::Sticker, &Option::TableColor,
             &Option::ShowTwoLevels, &Option::DiaphragmColor, &Option::Locks, &Option::Things>();
}

} // namespace Tarmora::SuitcasePacking
