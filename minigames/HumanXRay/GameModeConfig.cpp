/*
 * Lists the fields of an option and of its passenger entries for the engine, with those of the
 * base option included.
 */
#include "minigames/HumanXRay/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::HumanXRay
{

void Option::CharacterData::Describe(Engine::Fields<CharacterData>& fields) { fields.Add<&CharacterData::Template>(); }

void Option::Describe(Engine::Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>().Add<&Option::ScanTime, &Option::CharactersData>();
}

} // namespace Tarmora::HumanXRay
