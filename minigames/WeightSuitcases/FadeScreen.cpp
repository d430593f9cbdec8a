/*
 * Fades the sprite and checks its alpha at each update of the tween, so that the renderer is off
 * whenever nothing would be seen.
 */
#include "minigames/WeightSuitcases/FadeScreen.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/ColorTweens.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void FadeScreen::OnCreated()
{
    _spriteRenderer = Object().Get<SpriteRenderer>();
    _spriteRenderer->SetColor(DefaultInColor);
    DrawOnlyIfVisible();
}

Tween FadeScreen::Fade(float value, float duration)
{
    return Engine::Fade(_spriteRenderer, value, duration).OnUpdated(*this, &FadeScreen::DrawOnlyIfVisible);
}

} // namespace Tarmora::WeightSuitcases
