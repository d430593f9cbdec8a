/*
 * Runs the corn from tray to plate and back. MoveAnimation brings cob, plate and knife into view,
 * and BeginCutting then joins them to the food and opens input. From there the knife reports
 * kernels to DetachMaize, which throws them at the plate, and each landing comes back through
 * ShowMannequin to reveal part of the heap. The last kernel cut starts ReturnCorn, whose sequence
 * releases the plate, moves it to the tray and finally removes the food.
 */
#include "minigames/FoodDiscovery/Plates/Corn/CornController.h"

#include "core/modes/BaseGameMode.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Dishes.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr int TargetLayer = 8;
constexpr int PlateLayer = 10;
constexpr int BoundsLayer = 2;
constexpr float PlateScale = 0.42f;
constexpr float PlateDuration = 0.4f;
constexpr float SecondsForATurn = 3;

} // namespace

void CornController::Describe(Fields<CornController>& fields)
{
    using C = CornController;
    fields.Base<Food>();
    fields
        .Add<&C::_targetMovePosition, &C::_targetRotation, &C::_cornTargetMovePosition, &C::_cornTargetRotationInCenter,
             &C::_plateTargetRotation, &C::_plateLocalPositionInTable, &C::_plateLocalRotationInTable>();
    fields.Add<&C::_plate, &C::_bounds, &C::_cornTransform, &C::_heap, &C::_knifeController>();
}

void CornController::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable, Ref<Dishes>)
{
    Food::Init(parentOnCart, targetMove, parentOnTable, {});
    _knifeController->Init();
    _knifeController->DetachedMaize.Add<&CornController::DetachMaize>(*this);
    // Off the food, the plate is not carried along by the rise; BeginCutting puts it back under
    // the food.
    _plate->Object().RemoveParent();
    _plate->InitStartPosition();

    // Both lists start with the same kernels. _maizes shrinks as they are cut and tells when the
    // cob is bare, while _maizesBuffer stays whole so that the fallen ones can still be reset.
    _maizesBuffer = _maizes = _cornTransform->FindAll<Maize>();
    for (const Ref<Maize>& maize : _maizes) {
        maize->Init();
        maize->SubstitutionMade.Add<&CornController::ShowMannequin>(*this);
    }
    _maizesRenderers = _heap->FindAll<MeshRenderer>();
    for (const Ref<MeshRenderer>& renderer : _maizesRenderers)
        renderer->SetEnabled(false);
}

void CornController::PauseOrResumeGamePlay(bool isPause) { _cornRotateTweener.SetPaused(isPause); }

Task<> CornController::MoveAnimation()
{
    Object().SetLayer(TargetLayer);
    _plate->Object().SetLayer(PlateLayer);
    // The cob rises with the food and leaves it in the callback, because its next targets are
    // given in the world while the food's are local. All the joined motions start together with
    // the food's move.
    MoveSequence = Rise(0.075f)
                       .AppendCallback(*this,
                                       [this] {
                                           SetParametersGraspingHand(_plate->GrabbingHandParent());
                                           _cornTransform->RemoveParent();
                                       })
                       .Append(MoveLocal(Object(), _targetMovePosition, Duration))
                       .Join(RotateLocal(Object(), _targetRotation, Duration))
                       .Join(ScaleTo(Object(), DefaultScale, Duration))
                       .Join(MoveTo(_cornTransform, _cornTargetMovePosition, Duration))
                       .Join(ScaleTo(_cornTransform, 2, Duration))
                       .Join(RotateTo(_cornTransform, _cornTargetRotationInCenter, Duration))
                       .Join(_plate->Show(PlateDuration))
                       .Join(RotateLocal(_plate->Object(), _plateTargetRotation, PlateDuration))
                       .Join(ScaleTo(_plate->Object(), PlateScale, PlateDuration))
                       .Join(_knifeController->ShowKnife(TargetLayer));
    co_await MoveSequence;
    BeginCutting();
}

void CornController::BeginCutting()
{
    _bounds->Object().SetLayer(BoundsLayer);
    _cornTransform->PutUnder(Object());
    _plate->Object().PutUnder(Object());
    _knifeController->Ready();
    _isReady = true;
    PlayAnimationSelectedFood();
    PointTheWay();
    // A full turn of 360 degrees in 3 seconds is 120 degrees a second. Linear easing keeps the
    // speed even where one loop meets the next. It is created paused, since the cob waits for the
    // finger.
    _cornRotateTweener = TurnBy(_cornTransform, {360, 0, 0}, SecondsForATurn).Ease(Ease::Linear).Loops(Endless).Pause();
    for (const Ref<Maize>& maize : _maizesBuffer)
        maize->SetStateCollider(true);
}

void CornController::OnUpdate()
{
    if (BaseGameMode::Pause || !_isReady)
        return;
    if (Pointer::WentDown())
        _cornRotateTweener.Play();
    if (Pointer::WentUp())
        _cornRotateTweener.Pause();
}

void CornController::DetachMaize(Maize& maize)
{
    // The knife reports a kernel in each frame that it overlaps it, so repeats are normal. With
    // two kernels left, the first report of one leaves 1, the first of the other leaves 0 and
    // starts the return, and later reports erase nothing and stop here.
    if (std::erase(_maizes, Ref<Maize>(maize)) == 0)
        return;
    maize.ThrowDown(_plate->Object());
    if (_maizes.empty())
        ReturnCorn();
}

void CornController::ShowMannequin()
{
    // The heap may have fewer renderers than the cob has kernels: with five, a sixth landing
    // changes nothing.
    if (_maizesMeshIndex < _maizesRenderers.size())
        _maizesRenderers[_maizesMeshIndex++]->SetEnabled(true);
}

void CornController::ReturnCorn()
{
    HideBackground();
    _knifeController->ResetData();
    SceneObject& plate = _plate->Object();
    // The last kernel needs 0.15 seconds for its pop, so the interval of 0.5 leaves it about 0.35
    // to fall before ReleasePlate freezes it. The plate must be released before its local move,
    // whose target is measured in DefaultParent.
    MoveSequence = Sequence()
                       .AppendInterval(0.5f)
                       .AppendCallback(*this, &CornController::ReleasePlate)
                       .Append(_knifeController->HideKnife())
                       .Join(JumpTo(_cornTransform, {-0.5f, 0, 0}, 0.15f, 1, 1).Ease(Ease::OutCubic))
                       .Join(TurnInWorldBy(_cornTransform, {0, 0, -350}, 1).Ease(Ease::OutCubic))
                       .Join(MoveLocal(plate, _plateLocalPositionInTable, Duration).Ease(Ease::InQuad))
                       .Join(TurnInWorldBy(plate, _plateLocalRotationInTable, Duration).Ease(Ease::InQuad))
                       .Join(ScaleTo(plate, 0.2f, Duration).Ease(Ease::InQuad))
                       .Append(MoveY(Object(), 20, 0.1f))
                       .OnCompleted(*this, &CornController::OnReturned);
}

void CornController::ReleasePlate()
{
    // The endless turn has to end here, or it would work against the tweens that throw the cob
    // aside.
    _cornRotateTweener.Kill();
    for (const Ref<Maize>& maize : _maizesBuffer)
        maize->ResetData();
    _bounds->SetEnabled(false);
    _plate->Object().PutUnder(DefaultParent);
}

void CornController::OnReturned()
{
    // The plate now hangs under DefaultParent, so it stays on the tray when the food is removed.
    Object().SetLayer(0).RemoveParent();
    _plate->Object().SetLayer(0);
    RemoveFood();
}

} // namespace Tarmora::FoodDiscovery
