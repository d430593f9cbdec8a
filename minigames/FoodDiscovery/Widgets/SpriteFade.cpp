/*
 * Runs one fade at a time for the veils derived from it, and keeps it in _sequence, where they can
 * pause it.
 */
#include "minigames/FoodDiscovery/Widgets/SpriteFade.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float DurationFadeBackground = 0.5f;

} // namespace

SpriteRenderer& SpriteFade::Background() const { return *Object().Find<SpriteRenderer>(); }

void SpriteFade::MakeClear() { SpriteExtensions::SetAlpha(Background(), 0); }

void SpriteFade::Appear(float delay, float alpha)
{
    Object().SetActive(true);
    // A Vanish still running would otherwise switch the object off during the new fade.
    _sequence.Kill();
    _sequence =
        Sequence().AppendInterval(delay).Append(Fade(Background(), alpha, DurationFadeBackground).Ease(Ease::InCubic));
}

void SpriteFade::Vanish()
{
    _sequence.Kill();
    // Switched off only at the end, or the fade wouldn't be seen.
    _sequence = Fade(Background(), 0, DurationFadeBackground).Ease(Ease::InCubic).OnCompleted(*this, [this] {
        Object().SetActive(false);
    });
}

} // namespace Tarmora::FoodDiscovery
