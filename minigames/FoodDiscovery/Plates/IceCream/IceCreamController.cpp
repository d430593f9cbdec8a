/*
 * Runs the scooping of a tub from its arrival to the served ball. MoveAnimation brings the tub in
 * and starts the first groove; SetupTrack makes a track at the spoon's x and sends the spoon
 * there. The spoon then reports its progress to UpdateDraggingProgress, which passes it to the
 * current track and at 1 starts OnDraggingComplete. That throws the tub away while the spoon lifts
 * the ball, and OnCycleCompleted drops it and removes the food. Once _isFinish is set, no further
 * groove begins.
 */
#include "minigames/FoodDiscovery/Plates/IceCream/IceCreamController.h"

#include "core/VibrationManager.h"
#include "engine/graphics/Deformable.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Dishes.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr const char* CoverTextures[] = {"_MainTex", "_BumpMap", "_LowTex", "_LowBumpMap"};
constexpr float DishX = -0.058f;
// From a serving position to where the ball lands.
constexpr Vector3 DropOffset{0, -0.045f, -0.037f};

} // namespace

void IceCreamController::Describe(Fields<IceCreamController>& fields)
{
    using I = IceCreamController;
    fields.Base<Food>();
    fields.Add<&I::_spoonFinalTargetTransform, &I::_finalMovePoint, &I::_inputManager, &I::_imaginaryIceCream,
               &I::_hideObjects, &I::_spoon, &I::_plate, &I::_plateDishes, &I::_trackTemplate, &I::_tracksContainer,
               &I::_iceCreamDeformable, &I::_iceCreamCoverDeformable, &I::_iceCreamCoverRenderer>();
}

// No touch counts until BeginSpoonTracking switches it on.
void IceCreamController::OnCreated() { _inputManager->SetEnabled(false); }

void IceCreamController::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable,
                              Ref<Dishes> dishes)
{
    Food::Init(parentOnCart, targetMove, parentOnTable, dishes);
    // Out of the food, it stays in place while the tub flies in and leaves.
    _inputManager->Object().RemoveParent().SetPosition({0, 0, 0}).SetLocalScale(1);
    _inputManager->SetStateCollider(false);
    _spoon->Init(*_finalMovePoint);
    _plateDishes->Init();
    _plateDishes->Object().RemoveParent().SetLocalScale(1);

    const Vector3 coverScale = _iceCreamCoverRenderer->Object().LocalScale();
    for (const char* texture : CoverTextures)
        _iceCreamCoverRenderer->OwnMaterial()->SetTiling(Property(texture), {coverScale.x, coverScale.z});
    _hideObjects->SetActive(false);
}

Task<> IceCreamController::MoveAnimation()
{
    MoveSequence = Sequence()
                       .AppendInterval(0.3f)
                       .Append(Rise(0.075f))
                       .Append(MoveLocal(Object(), {0, 0, 0}, Duration))
                       .Join(RotateLocal(Object(), {0, 0, 0}, Duration))
                       .Join(ScaleTo(Object(), DefaultScale, 0.35f))
                       .Append(EndMoveBounce());
    co_await MoveSequence;
    _imaginaryIceCream->SetActive(false);
    _hideObjects->SetActive(true);
    PlayAnimationSelectedFood();
    _spoon->Show();
    BeginSpoonTracking();
}

// --- Scooping ---

void IceCreamController::BeginSpoonTracking()
{
    SetupTrack();
    _inputManager->Up.Add<&IceCreamController::OnTrackingUp>(*this);
    _inputManager->SetEnabled(true);
    // SetupTrack has switched the spoon off, so this must follow it. The spoon still waits for
    // BeginSpoonDragging, which lets its front deformer update.
    _spoon->BeginTracking();
}

void IceCreamController::SetupTrack()
{
    const float x = _spoon->Object().Position().x;
    const float length = _plate->GetScaleAtPos(x);
    std::vector<Ref<Track>>& tracks = _plate->Tracks();
    // For a second groove the front deformer already updates, so only this keeps the spoon from
    // ploughing on its way there.
    _spoon->TrackingComplete();

    _currentTrack = Copy(*_trackTemplate, _tracksContainer);
    _currentTrack->Init(x, length, tracks);
    _iceCreamDeformable->AddDeformer(_currentTrack->TrackDeformer());
    PlaceCover(x);
    // The new track isn't in the list yet, so back() is the one before it. A first groove has
    // none, and nothing bends its cover.
    if (!tracks.empty())
        _iceCreamCoverDeformable->AddDeformer(tracks.back()->TrackDeformer());
    tracks.push_back(_currentTrack);

    // With radius 2 and length 0.8 the groove begins 1.6 beyond the center in z, which is on the
    // rim at that x.
    const float farEnd = _plate->Center().z + length * _plate->Radius();
    _spoon->PrepareToDrag(
              farEnd, [this](float progress) { UpdateDraggingProgress(progress); }, *_currentTrack)
        .OnCompleted(*this, &IceCreamController::BeginSpoonDragging);
}

void IceCreamController::PlaceCover(float x)
{
    _iceCreamCoverRenderer->SetEnabled(true);
    _iceCreamCoverDeformable->Object().SetPositionX(x);
    Material& material = *_iceCreamCoverRenderer->OwnMaterial();
    const Vector2 middle{x, _iceCreamCoverRenderer->Object().LocalPosition().z};
    // Puts the texture's point middle + 0.5 at the cover's middle, whatever the tiling. For x 0.2
    // and tiling 0.4 the offset is 0.5, and halfway across 0.5 * 0.4 + 0.5 = 0.7.
    const Vector2 offset = middle + (Vector2(1) - material.TilingOf(Property::MainTex)) / 2.0f;
    for (const char* texture : CoverTextures)
        material.SetOffset(Property(texture), offset);
}

void IceCreamController::BeginSpoonDragging()
{
    PointTheWay();
    _currentTrack->SetProgress(Spoon::StartProgress);
    // A second groove finds it there already.
    _inputManager->Drag.Remove<&IceCreamController::OnSpoonDragging>(*this);
    _inputManager->Drag.Add<&IceCreamController::OnSpoonDragging>(*this);
    _inputManager->SetEnabled(true);
    _spoon->FrontTrackDeformer().SetUpdates(true);
}

void IceCreamController::OnTrackingUp()
{
    // A lift too near an old groove returns here and leaves the listener in place for the next
    // one.
    if (_isFinish || !_plate->IsTrackValid(_spoon->Object().Position().x))
        return;
    SetupTrack();
    _inputManager->Up.Remove<&IceCreamController::OnTrackingUp>(*this);
}

void IceCreamController::UpdateDraggingProgress(float progress)
{
    if (_currentTrack)
        _currentTrack->SetProgress(progress);
    if (progress >= 1)
        OnDraggingComplete().Forget();
}

// --- Serving ---

Task<> IceCreamController::OnDraggingComplete()
{
    if (std::exchange(_isFinish, true))
        co_return;
    HideBackground();
    SetParametersGraspingHand(_plateDishes->GrabbingHandParent());
    KillBounce();
    // The calls to _spoon run while the sequence is built, so the spoon is switched off and the
    // ball put into its container at once, not after the dish has come.
    MoveSequence = Sequence()
                       .Append(MoveX(_plateDishes->Object(), DishX, Duration).Ease(Ease::OutCubic))
                       .AppendCallback(*this,
                                       [this] {
                                           // Parted before the jump, so that the spoon isn't
                                           // thrown away with the tub.
                                           Object().PutUnder(DefaultParent);
                                           _spoon->Object().RemoveParent();
                                       })
                       .Append(JumpTo(Object(), {-0.5f, 0, 0}, 0.15f, 1, 1).Ease(Ease::OutCubic))
                       .Join(TurnInWorldBy(Object(), {0, 0, 350}, 1).Ease(Ease::OutCubic))
                       .Join(_spoon->DraggingComplete(_spoonFinalTargetTransform->Position())
                                 .OnCompleted(*this, &IceCreamController::OnCycleCompleted));
    co_await MoveSequence;
    _iceCreamCoverRenderer->SetEnabled(false);
    _inputManager->Drag.Remove<&IceCreamController::OnSpoonDragging>(*this);
    _inputManager->SetEnabled(false);
    // The spoon keeps its own reference to the track, which the drop still needs.
    _currentTrack = {};
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
}

void IceCreamController::OnCycleCompleted()
{
    // The plate needs at least one ball position, as at() throws on an empty list.
    const Vector3 position = _plate->ReadyBallPositions().at(0)->Position() + DropOffset;
    Sequence()
        .Append(_spoon->DropBall(position, _plate->MeltDeformer()))
        .Append(_spoon->MoveToBegin())
        .OnCompleted(*this, [this] { RemoveFood(); });
}

} // namespace Tarmora::FoodDiscovery
