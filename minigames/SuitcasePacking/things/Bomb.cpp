/*
 * Sets up a thing with two lamps that light up green one after the other, in an endless loop that
 * starts in Init.
 */
#include "minigames/SuitcasePacking/things/Bomb.h"

#include "core/kit/TintTo.h"
#include "engine/objects/Values.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

namespace
{

constexpr Color ActiveLightBulb{0, 1, 0, 1};
constexpr Color IdleLightBulb{1, 0.09f, 0.09f, 1};
constexpr float BombDuration = 0.25f;

} // namespace

void Bomb::Describe(Fields<Bomb>& fields) { fields.Base<Thing>().Add<&Bomb::_firstSignal, &Bomb::_secondSignal>(); }

void Bomb::Init(SceneObject& root)
{
    Thing::Init(root);
    const TweenSequence blinking = Sequence();
    // Both lamps are appended to one sequence, so the second starts when the first is red again.
    // With four tints of 0.25 seconds, a round takes one second.
    for (const Ref<MeshRenderer>& lamp : {_firstSignal, _secondSignal}) {
        lamp->SetColor(Property::Color, IdleLightBulb);
        blinking.Append(TintTo(*lamp, ActiveLightBulb, BombDuration).Ease(Ease::OutQuint))
            .Append(TintTo(*lamp, IdleLightBulb, BombDuration).Ease(Ease::InQuint));
    }
    blinking.Loops(Endless);
}

} // namespace Tarmora::SuitcasePacking
