/*
 * Tells the engine's field system which members of the film data belong to it. The spool's version
 * adds its own two after those of its base, so a field added to MaterialsData reaches both.
 */
#include "minigames/Wrapping/config/MaterialsData.h"

#include "engine/graphics/Material.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"

namespace Tarmora::Wrapping
{

using Engine::Fields;

void MaterialsData::Describe(Fields<MaterialsData>& fields)
{
    fields.Add<&MaterialsData::FilmType, &MaterialsData::Materials>();
}

void SpoolMaterialsData::Describe(Fields<SpoolMaterialsData>& fields)
{
    fields.Base<MaterialsData>().Add<&SpoolMaterialsData::BrushMaterial, &SpoolMaterialsData::MovingSpeed>();
}

void FilmsData::Describe(Fields<FilmsData>& fields) { fields.Add<&FilmsData::FilmType, &FilmsData::Icon>(); }

} // namespace Tarmora::Wrapping
