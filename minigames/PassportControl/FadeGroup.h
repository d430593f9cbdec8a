#pragma once

#include "base/Text/Text.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/tweens/Tween.h"

#include <vector>

namespace Tarmora::PassportControl
{

// Sprites and labels that appear and vanish together.
struct FadeGroup
{
    std::vector<Engine::Ref<Engine::SpriteRenderer>> Sprites;
    std::vector<Engine::Ref<Ambrell::UI::Text>> Texts;

    // Every sprite and label on that object and below it.
    static FadeGroup Under(const Engine::SceneObject& root);

    // Fades them in or out. Without animation that happens at once, and the handle is empty.
    Engine::Tween SetShown(bool isShown, bool isAnimated, float seconds, Engine::Ease ease) const;
};

} // namespace Tarmora::PassportControl
