/*
 * Slides the weapon between its two positions within its parent. Show and Hide each end the slide
 * in progress, so a change of direction starts from where the weapon is; without animation, Hide
 * puts it in place at once.
 */
#include "minigames/HumanXRay/Weapon.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::HumanXRay
{

using namespace Engine;

namespace
{

constexpr float SlideDuration = 0.35f;

} // namespace

void Weapon::Describe(Fields<Weapon>& fields) { fields.Add<&Weapon::_showPosition, &Weapon::_hidePosition>(); }

void Weapon::Show()
{
    _tween.Kill();
    _tween = MoveLocal(Object(), _showPosition, SlideDuration).Ease(Ease::OutCubic);
}

void Weapon::Hide(bool isAnimated)
{
    _tween.Kill();
    if (isAnimated)
        _tween = MoveLocal(Object(), _hidePosition, SlideDuration).Ease(Ease::InQuad);
    else
        Object().SetLocalPosition(_hidePosition);
}

} // namespace Tarmora::HumanXRay
