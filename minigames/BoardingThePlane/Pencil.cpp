/*
 * Fades the pencil in and out.
 */
#include "minigames/BoardingThePlane/Pencil.h"

#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

void Pencil::Describe(Fields<Pencil>& fields) { fields.Add<&Pencil::_renderer>(); }

Tween Pencil::DoFade(bool isVisible)
{
    // Two fades at once would both write the alpha, so the running one ends first. The shadow
    // switches at the start.
    _tween.Kill();
    _renderer->SetCastsShadow(isVisible);
    _tween = Fade(*this, isVisible ? 1.0f : 0.0f, 0.15f).Ease(Ease::Linear);
    return _tween;
}

} // namespace Tarmora::BoardingThePlane
