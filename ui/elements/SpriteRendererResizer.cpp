/*
 * Works out the scale at which a sprite fills its camera's view, and applies it on the axes chosen
 * in the data.
 */
#include "ui/elements/SpriteRendererResizer.h"

#include "engine/graphics/Camera.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"

#include <algorithm>

namespace Ambrell::UI
{

void SpriteRendererResizer::Describe(Engine::Fields<SpriteRendererResizer>& fields)
{
    fields.Add<&SpriteRendererResizer::_axes, &SpriteRendererResizer::_keepAspect, &SpriteRendererResizer::_minAspect,
               &SpriteRendererResizer::_offset>();
}

void SpriteRendererResizer::Fit(const Engine::Camera& camera)
{
    const Engine::Ref<Engine::SpriteRenderer> sprite = Object().Get<Engine::SpriteRenderer>();
    const Engine::Vector3 former = Object().LocalScale();
    // Measured at scale 1, so that the former scale does not enter the result.
    Object().SetLocalScale(1);
    const Engine::Vector2 size = sprite->WorldBounds().Size();
    if (size.x < 1e-6f || size.y < 1e-6f)
        return;

    const Engine::Rectangle screen = camera.Extents();
    // A view of 16 by 9 and a sprite of 4 by 3 give scales 4 and 3: the smaller leaves 12 by 9 in
    // view, the larger covers with 16 by 12.
    Engine::Vector2 scale = Engine::Vector2(screen.Width, screen.Height) / size;
    if (_keepAspect && sprite->Mode() != Engine::SpriteMode::Sliced)
        scale = Engine::Vector2(_minAspect ? std::min(scale.x, scale.y) : std::max(scale.x, scale.y));
    scale += _offset;
    Object().SetLocalScaleXY(Has(_axes, Axes::Horizontal) ? scale.x : former.x,
                             Has(_axes, Axes::Vertical) ? scale.y : former.y);
}

} // namespace Ambrell::UI
