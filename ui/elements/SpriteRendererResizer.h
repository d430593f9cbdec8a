#pragma once

#include "engine/objects/Vectors.h"
#include "ui/elements/Axes.h"
#include "ui/elements/ScreenFitter.h"

namespace Ambrell::UI
{

// Scales the sprite on its object so that it covers the screen.
class SpriteRendererResizer final : public ScreenFitter
{
public:
    static void Describe(Engine::Fields<SpriteRendererResizer>& fields);

private:
    void Fit(const Engine::Camera& camera) override;

    Axes _axes{};
    // One scale for both axes, unless the sprite is sliced.
    bool _keepAspect = false;
    // The whole sprite stays in view, and the screen may show more than it covers.
    bool _minAspect = false;
    // Added to the scale.
    Engine::Vector2 _offset{0, 0};
};

} // namespace Ambrell::UI
