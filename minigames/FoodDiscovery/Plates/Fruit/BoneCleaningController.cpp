/*
 * Lets the player pick the seeds out of an opened fruit. MoveAnimation records how the fruit lay,
 * lifts it and opens input; OnUpdate then casts a ray from the held finger and hands any seed it
 * meets to RemoveBone. A count taken in Init decides whether the next seed is pointed out or
 * ReturnFruit takes the fruit back to the recorded pose.
 */
#include "minigames/FoodDiscovery/Plates/Fruit/BoneCleaningController.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "ui/input/CameraManager.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr int OpenLayer = 10;
constexpr float OffsetFinalY = 0.075f;
// A seed lands this far above its target.
constexpr float RadiusY = 0.002f;

} // namespace

void BoneCleaningController::Describe(Fields<BoneCleaningController>& fields)
{
    using B = BoneCleaningController;
    fields.Base<Food>();
    fields.Add<&B::_positionInCenterScreen, &B::_rotateInCenterScreen, &B::_targetBonePosition, &B::_randomTargetRadius,
               &B::_jumpPower, &B::_fruit>();
}

void BoneCleaningController::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable,
                                  Ref<Dishes>)
{
    Food::Init(parentOnCart, targetMove, parentOnTable, {});
    _bonesLeftCount = static_cast<int>(_fruit->Bones().size());
}

Task<> BoneCleaningController::MoveAnimation()
{
    // The pose and layer must be read before the rise changes them, as ReturnFruit goes back to
    // exactly these.
    _startLocalPosition = Object().LocalPosition();
    _startLocalRotation = Object().LocalEulerAngles();
    _startLocalScale = Object().LocalScale();
    _defaultLayer = Object().Layer();
    MoveSequence = Rise(OffsetFinalY)
                       .AppendCallback(*this, [this] { Object().SetLayer(OpenLayer); })
                       .Append(Settle(_positionInCenterScreen, _rotateInCenterScreen));
    co_await MoveSequence;
    PlayAnimationSelectedFood();
    // This takes the first seed, so the fruit must hold at least one.
    PointTheWay(&_fruit->Bones().front()->Object());
    _isReady = true;
}

void BoneCleaningController::OnUpdate()
{
    // Held rather than just pressed: one sweep of the finger can take several seeds, at most one a
    // frame.
    if (BaseGameMode::Pause || !_isReady || !Pointer::IsHeld())
        return;
    KillBounce();
    const Ray ray = Ambrell::UI::CameraManager::GetCamera(Object())->RayThrough(Pointer::Position());
    if (const std::optional<RayHit> hit = Physics::Raycast(ray, Physics::Unlimited, LayerMask::Of(OpenLayer)))
        RemoveBone(*hit->Collider);
}

void BoneCleaningController::RemoveBone(Engine::Collider& bone)
{
    // Without its collider the seed cannot be hit and counted twice. Without its parent it drops
    // out of Bones(), so the front one below is a seed still in the fruit, and the fruit's return
    // does not carry it along.
    bone.SetEnabled(false);
    const Ref<SceneObject> seed = bone.Object().RemoveParent();
    const Vector3 scatter = Random::InUnitSphere() * _randomTargetRadius;
    // Just x and z are scattered. With the default target and radius, x falls between -0.5254 and
    // 0.4746, and y is 0.201 + 0.002 = 0.203.
    JumpTo(seed, _targetBonePosition + Vector3(scatter.x, RadiusY, scatter.z), _jumpPower, 1, 1.5f);
    // The jump lasts 1.5 seconds, so the seed gets its old layer back while still in flight.
    Ambrell::DelayedCall::Run(0.6s, *seed, [seed, layer = _defaultLayer] { seed->SetLayer(layer); });
    VibrationManager::Vibrate(Ambrell::HapticType::MediumImpact);
    // Of three seeds, the first two leave 2 and 1 and point to another; the third leaves 0 and
    // ends the game with this fruit.
    if (--_bonesLeftCount > 0)
        PointTheWay(&_fruit->Bones().front()->Object());
    else
        ReturnFruit();
}

void BoneCleaningController::ReturnFruit()
{
    // Other foods open on the same layer: their colliders are no seeds.
    _isReady = false;
    HideBackground();
    MoveSequence = Sequence()
                       .AppendInterval(0.5f)
                       .Append(MoveLocal(Object(), _startLocalPosition, Duration).Ease(Ease::OutCubic))
                       .Join(RotateLocal(Object(), _startLocalRotation, Duration).Ease(Ease::OutCubic))
                       .Join(ScaleTo(Object(), _startLocalScale, Duration).Ease(Ease::OutCubic))
                       .OnCompleted(*this, [this] {
                           // The open layer is kept until the fruit is back in its place.
                           Object().SetLayer(_defaultLayer);
                           RemoveFood();
                       });
}

} // namespace Tarmora::FoodDiscovery
