/*
 * Lists for the engine the fields that make up a level's template: seats, queued and preset
 * passengers, the business chair's mesh and the feed's photos. The nested records list their own
 * fields, and there is no other behaviour here.
 */
#include "minigames/SeatingPeople/LevelInstance.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"

namespace Tarmora::SeatingPeople
{

using namespace Engine;

void LevelInstance::CharacterData::Describe(Fields<CharacterData>& fields)
{
    fields.Add<&CharacterData::Type, &CharacterData::PlaceNumber>();
}

void LevelInstance::InstagramData::Describe(Fields<InstagramData>& fields)
{
    fields.Add<&InstagramData::LeftTopSprite, &InstagramData::RightTopSprite, &InstagramData::CenterSprite>();
}

void LevelInstance::Describe(Fields<LevelInstance>& fields)
{
    fields.Add<&LevelInstance::Seats, &LevelInstance::CharactersData, &LevelInstance::PresetData,
               &LevelInstance::MeshChair, &LevelInstance::ShowInstagram, &LevelInstance::InstagramDatas>();
}

} // namespace Tarmora::SeatingPeople
