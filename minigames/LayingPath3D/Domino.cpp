/*
 * Takes a tile from its hanging pose back to the pose it had in the water. Init keeps that pose
 * and then hangs the tile; Fall plays a move and a tip side by side towards the kept pose, and
 * their end sets off an endless bob. Pausing and resuming act on both the fall and the bob,
 * whichever is under way.
 */
#include "minigames/LayingPath3D/Domino.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

namespace
{

constexpr float MoveDuration = 0.4f;
constexpr float RotateDuration = 0.2f;
// How far it tips beyond lying flat, and how far it bobs.
constexpr Vector3 RotateOffset(-15, 0, 0);
constexpr Vector3 IdleTargetMove(0.05f, -0.02f, 0);

} // namespace

void Domino::Describe(Fields<Domino>& fields)
{
    fields.Add<&Domino::_splashFx, &Domino::_meshRenderer, &Domino::_collider, &Domino::TopPosition,
               &Domino::BottomPosition>();
}

void Domino::Init(const Color& materialColor, const Color& specularColor, float localPositionY, int layer)
{
    _meshRenderer->SetColor(Property::Color, materialColor);
    _meshRenderer->SetColor("SpecColor", specularColor);

    // Read before the last statement here changes the pose and layer: Fall brings the tile back to
    // just these values.
    _startLocalRotation = Object().LocalEulerAngles();
    _startLocalPosition = Object().LocalPosition();
    _defaultLayer = Object().Layer();
    Object().SetLocalRotation(Vector3(0, _startLocalRotation.y, 0)).SetLocalPositionY(localPositionY).SetLayer(layer);
}

Task<> Domino::Fall()
{
    if (_isFell)
        co_return;
    // Set before the wait, so that a second call during the fall returns at once and starts no
    // second sequence.
    _isFell = true;
    Object().SetLayer(_defaultLayer);
    _collider->SetEnabled(false);

    _fallSequence = Sequence()
                        .Append(MoveLocal(Object(), _startLocalPosition, MoveDuration).Ease(Ease::InQuad))
                        .Join(Tip())
                        .OnCompleted(*this, &Domino::Bob);
    co_await _fallSequence;
}

Tween Domino::Tip()
{
    // Two turns of 0.2 s fill the 0.4 s of the move, and the splash comes between them, halfway
    // down. From a resting x of 90 degrees the tile would tip to 75 and then settle at 90.
    return Sequence()
        .Append(RotateLocal(Object(), _startLocalRotation + RotateOffset, RotateDuration))
        .AppendCallback(*this, &Domino::Splash)
        .Append(RotateLocal(Object(), _startLocalRotation, RotateDuration));
}

void Domino::Splash()
{
    _splashFx->Play();
    VibrationManager::Vibrate(Ambrell::HapticType::HeavyImpact, false);
}

void Domino::Bob()
{
    // Runs once the fall has ended, so this is the landed place. The four moves take 4 * 0.4 = 1.6
    // s and end where they began, so that the loop has no jump.
    const Vector3 rest = Object().LocalPosition();
    const TweenSequence bobbing = Sequence();
    for (const Vector3& place : {rest + IdleTargetMove, rest, rest - IdleTargetMove, rest})
        bobbing.Append(MoveLocal(Object(), place, MoveDuration).Ease(Ease::Linear));
    _idleSequence = bobbing.Loops(Endless);
}

void Domino::PauseGamePlay()
{
    _idleSequence.Pause();
    _fallSequence.Pause();
}

void Domino::ResumeGamePlay()
{
    _idleSequence.Play();
    _fallSequence.Play();
}

} // namespace Tarmora::LayingPath3D
