/*
 * Drives the warning signs around an unwanted article. Init starts the stink and the wobble, and
 * Hide swaps the mark for faces.
 */
#include "minigames/DutyFree/Garbage.h"

#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void Garbage::Describe(Fields<Garbage>& fields)
{
    fields.Add<&Garbage::_stinkFx, &Garbage::_smileFx, &Garbage::_exclamationMarkSprite>();
}

void Garbage::Init()
{
    DisableFx();
    const TweenSequence wobble = Sequence();
    // The last angle is 0 again, so the endless loop joins without a jerk every 0.4 seconds.
    for (const float angle : {-10.0f, 0.0f, 10.0f, 0.0f})
        wobble.Append(RotateLocal(_exclamationMarkSprite->Object(), {0, 0, angle}, 0.1f).Ease(Ease::InOutSine));
    _exclamationMarkRotationSequence = wobble.Loops(Endless);
}

void Garbage::DisableFx()
{
    _stinkFx->Play();
    _smileFx->Stop();
}

ParticleSystem& Garbage::GetStinkFx(SceneObject& parent)
{
    _stinkFx->Object().PutUnder(parent);
    return *_stinkFx;
}

void Garbage::Hide()
{
    // The faces move up to the parent, at full size there.
    _smileFx->Object().PutUnder(Object().Parent()).SetLocalScale(1);
    _smileFx->Play();
    _exclamationMarkRotationSequence.Kill();
    Fade(_exclamationMarkSprite, 0, 0.1f);
}

} // namespace Tarmora::DutyFree
