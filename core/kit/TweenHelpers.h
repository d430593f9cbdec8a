/*
 * Forwards short calls to the engine's tweens and returns each tween, so that the caller can ease
 * it or put it into a sequence. The property tweens name a getter and a setter: the first yields
 * the start, the second takes each value on the way to the end.
 */
#pragma once

#include "base/Text/Text.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "ui/input/CameraAnchor.h"

// Tweens that the game often needs, by the game's names.
namespace Tarmora::TweenHelpers
{

using Engine::Tween;

// Red, green and blue are held as they are at the call.
inline Tween TweenFade(Ambrell::UI::Text& text, float alpha, float duration)
{
    Engine::Color end = text.Color();
    end.A = alpha;
    return Engine::ColorTo(text, end, duration);
}

inline Tween TweenColor(Ambrell::UI::Text& text, const Engine::Color& endValue, float duration)
{
    // Alpha is part of the colour here and moves to that of endValue, too.
    return Engine::ColorTo(text, endValue, duration);
}

// Of a sliced sprite.
inline Tween TweenSizeSprite(Engine::SpriteRenderer& sprite, const Engine::Vector2& value, float duration)
{
    return Engine::TweenValue(sprite, &Engine::SpriteRenderer::Size, &Engine::SpriteRenderer::SetSize, value, duration);
}

inline Tween TweenScaleXY(Engine::SceneObject& target, float endValue, float duration)
{
    return Engine::ScaleXY(target, endValue, duration);
}

// Along a path in the world, so far from it.
inline Tween TweenMove(Engine::SceneObject& target, const Engine::VertexPath& path, float duration,
                       const Engine::Vector3& offset)
{
    // TutorialHand jumps to the path's first point plus the same offset beforehand, so the hand
    // doesn't leap when this begins.
    return Engine::Follow(target, path, duration, offset);
}

inline Tween TweenOffsetMoveX(Ambrell::UI::CameraAnchor& anchor, float offsetX, float duration)
{
    using Ambrell::UI::CameraAnchor;
    // Drives x alone, so a tween of y can run beside it.
    return Engine::TweenValue(anchor, &CameraAnchor::OffsetX, &CameraAnchor::SetOffsetX, offsetX, duration);
}

inline Tween TweenOffsetMoveY(Ambrell::UI::CameraAnchor& anchor, float offsetY, float duration)
{
    using Ambrell::UI::CameraAnchor;
    return Engine::TweenValue(anchor, &CameraAnchor::OffsetY, &CameraAnchor::SetOffsetY, offsetY, duration);
}

inline Tween TweenOffsetMoveXY(Ambrell::UI::CameraAnchor& anchor, const Engine::Vector2& offset, float duration)
{
    using Ambrell::UI::CameraAnchor;
    // One tween for both offsets, so they share duration and easing.
    return Engine::TweenValue(anchor, &CameraAnchor::OffsetXY, &CameraAnchor::SetOffsetXY, offset, duration);
}

} // namespace Tarmora::TweenHelpers
