/*
 * Animates the drink's height, which has no field of its own: it lives in the material, where
 * Level reads it and SetLevel writes it. Reset empties the glass, and StartFilling raises the
 * drink to TargetLiquids.
 */
#include "minigames/FoodDiscovery/Drinks/Glass.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/TweenValue.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

Property TopPoint()
{
    static const Property property("_TopPoint");
    return property;
}

} // namespace

void Glass::Describe(Fields<Glass>& fields) { fields.Add<&Glass::_segment, &Glass::_minLiquidVolume>(); }

void Glass::Reset()
{
    // A filling still under way would overwrite the emptied level in its next update.
    _fillingSequence.Kill();
    SetLevel(_minLiquidVolume);
}

void Glass::SetMaterialColor(const Color& color)
{
    _segment->SetColor(Property("_Color"), color);
    _segment->SetColor(Property("_Color2"), color);
}

void Glass::StartFilling(float duration)
{
    _fillingSequence.Kill();
    // The tween starts from what Level returns, so a second call continues from the present
    // height. Each update also asks for a vibration.
    _fillingSequence =
        TweenValue(*this, &Glass::Level, &Glass::SetLevel, TargetLiquids, duration).OnUpdated(*this, [this] {
            _haptics.Vibrate();
        });
}

float Glass::Level() const { return _segment->VectorOf(TopPoint()).y; }

void Glass::SetLevel(float level) { _segment->SetVector(TopPoint(), {0, level, 0, 0}); }

} // namespace Tarmora::FoodDiscovery
