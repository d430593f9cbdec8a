/*
 * Lists the three fields of a marker's look, so that data can fill them.
 */
#include "core/kit/IndicatorData.h"

#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"

namespace Tarmora
{

void IndicatorData::Describe(Engine::Fields<IndicatorData>& fields)
{
    fields.Add<&IndicatorData::EmojiType, &IndicatorData::Indicator, &IndicatorData::Fade>();
}

} // namespace Tarmora
