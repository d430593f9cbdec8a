/*
 * Remembers where a slider's handle was taken and sets its length. BaseSlider subtracts the offset
 * on each hold, so the handle doesn't jump to centre itself under the finger.
 */
#include "ui/widgets/Handle.h"

#include "engine/graphics/Sprite.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "ui/input/InputPoint.h"

#include <algorithm>

namespace Ambrell::UI
{

void Handle::Describe(Engine::Fields<Handle>& fields) { fields.Add<&Handle::AdaptiveSize, &Handle::_minDimensions>(); }

void Handle::OnDown(const InputPoint& point)
{
    _touchOffset = Engine::Vector2(ScreenToWorld(point.Position)) - Position2D();
}

void Handle::UpdateSize(float size, int axis)
{
    const Engine::Ref<Engine::SpriteRenderer> sprite = Object().Get<Engine::SpriteRenderer>();
    if (!sprite || !sprite->Sprite())
        return;
    // The minimum is turned from pixels into units: 50 pixels at 100 per unit keep the length from
    // falling below 0.5.
    const float length = std::max(size, _minDimensions / sprite->Sprite()->PixelsPerUnit());
    Engine::Vector2 shown = sprite->Size(), touched = Collider()->Size();
    shown[axis] = touched[axis] = length;
    sprite->SetSize(shown);
    Collider()->SetSize(touched);
    RecalculateBounds();
}

} // namespace Ambrell::UI
