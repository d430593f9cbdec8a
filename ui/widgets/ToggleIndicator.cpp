/*
 * Places the indicator along its track, either at a given spot with the matching picture or
 * clamped while it is dragged.
 */
#include "ui/widgets/ToggleIndicator.h"

#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "ui/widgets/Toggle.h"

#include <algorithm>

namespace Ambrell::UI
{

void ToggleIndicator::Describe(Engine::Fields<ToggleIndicator>& fields)
{
    fields.Add<&ToggleIndicator::SizeX, &ToggleIndicator::_onStateSpriteName, &ToggleIndicator::_offStateSpriteName>();
}

void ToggleIndicator::MoveTo(float x)
{
    Object().SetLocalPositionX(x);
    if (!_onStateSpriteName.empty() && !_offStateSpriteName.empty())
        Object().Get<Engine::SpriteRenderer>()->SetSprite(x >= 0 ? _onStateSpriteName : _offStateSpriteName);
}

void ToggleIndicator::SetPosition(const Toggle& toggle, float x)
{
    // With borders at -1.5 and 1.5, an x of 2 becomes 1.5. The picture is left alone until MoveTo.
    Object().SetLocalPositionX(std::max(toggle.LeftBorder(), std::min(x, toggle.RightBorder())));
}

} // namespace Ambrell::UI
