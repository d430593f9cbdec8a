/*
 * Pops up a face and lets it vanish, with opacity and scale in one sequence. Init sets both to
 * zero, which is also where Show ends.
 */
#include "minigames/TicketsCutting/EmojiController.h"

#include "engine/graphics/Material.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void EmojiController::Describe(Fields<EmojiController>& fields)
{
    fields.Add<&EmojiController::_image, &EmojiController::_positiveSmile, &EmojiController::_negativeSmile>();
}

void EmojiController::Init()
{
    SetOpacity(0);
    _image->Object().SetLocalScale(0);
}

void EmojiController::Show(const std::shared_ptr<Sprite>& sprite)
{
    // Otherwise two sequences would write the same opacity and scale.
    _sequence.Kill();
    _image->SetSprite(sprite);
    SceneObject& face = _image->Object();
    // Takes 1.3 seconds: 0.4 to grow, 0.5 to stay, 0.4 to shrink. Only the height uses a Back
    // ease, so it overshoots its full size for a moment, and swells again before it collapses.
    _sequence = Sequence()
                    .Append(FadeTo(1, 0.2f))
                    .Join(ScaleX(face, 1, 0.4f).Ease(Ease::OutCubic))
                    .Join(ScaleY(face, 1, 0.4f).Ease(Ease::OutBack))
                    .AppendInterval(0.5f)
                    .Append(FadeTo(0, 0.3f))
                    .Join(ScaleX(face, 0, 0.4f).Ease(Ease::OutCubic))
                    .Join(ScaleY(face, 0, 0.4f).Ease(Ease::InBack));
}

float EmojiController::Opacity() const { return _image->Material()->ColorOf("_Color").A; }

// Replaces the whole colour, so a tint on the material would turn white.
void EmojiController::SetOpacity(float opacity) { _image->Material()->SetColor("_Color", {1, 1, 1, opacity}); }

Tween EmojiController::FadeTo(float opacity, float seconds)
{
    return TweenValue(*this, &EmojiController::Opacity, &EmojiController::SetOpacity, opacity, seconds);
}

} // namespace Tarmora::TicketsCutting
