#pragma once

#include "engine/objects/Ref.h"
#include "engine/tweens/Tween.h"

#include <vector>

namespace Engine
{

class SceneObject;
class SpriteRenderer;

} // namespace Engine

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// Fades all sprites and labels on an object and below it as one, inactive ones included.
class AnimatedPanels final
{
public:
    Engine::Ref<Engine::SceneObject> Container;
    std::vector<Engine::Ref<Ambrell::UI::Text>> Texts;
    std::vector<Engine::Ref<Engine::SpriteRenderer>> SpriteRenderers;

    AnimatedPanels() = default;
    explicit AnimatedPanels(Engine::SceneObject& container);

    // Again, after something has come or gone.
    void CollectComponents();

    Engine::Tween TweenFade(float value, float duration, float delay, Engine::Ease ease) const;
    void SetAlpha(float value) const;
    // All opaque, or none to be seen. Without animation that happens at once, and the handle is empty.
    Engine::Tween SetShown(bool isShown, bool isAnimated, float duration, Engine::Ease ease) const;
};

} // namespace Tarmora
