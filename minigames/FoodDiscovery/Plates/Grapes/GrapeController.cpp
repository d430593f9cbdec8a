/*
 * Lets the player pluck a bunch into a plate, then throws the bunch away and sends the plate on.
 * Init readies both, and MoveAnimation brings them up and sets _isStartThrow, which opens the
 * play. While it is set, OnUpdate plucks the grape under a held finger, and each pluck shortens
 * _grapes. Once that list is empty, the next grape to enter the plate, or a timer, calls
 * ReturnGrape, which clears the flag and ends with RemoveFood.
 */
#include "minigames/FoodDiscovery/Plates/Grapes/GrapeController.h"

#include "core/modes/BaseGameMode.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Dishes.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// MoveAnimation puts the food on this layer, and Pluck's ray looks at no other.
constexpr int GrapeLayer = 13;
// Seconds of play after the last pluck. Then it closes, although no grape has entered the plate.
constexpr double LongestWaitForALanding = 1.5;

} // namespace

void GrapeController::Describe(Fields<GrapeController>& fields)
{
    using G = GrapeController;
    fields.Base<Food>();
    fields.Add<&G::_dishes, &G::_plate, &G::_bounds, &G::_grapeTransform, &G::_grapeColor, &G::_targetMovePosition,
               &G::_grapesTargetMovePosition, &G::_plateTargetRotation>();
}

void GrapeController::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable,
                           Ref<Dishes> dishes)
{
    Food::Init(parentOnCart, targetMove, parentOnTable, dishes);
    _dishes->InitStartPosition();
    _plate->AddedGrapes.Add<&GrapeController::AddedGrapes>(*this);
    _plate->Object().RemoveParent();
    // Both lists start alike. _grapes loses each plucked grape, while _grapesBuffer keeps them all
    // for ReleasePlate.
    _grapesBuffer = _grapes = _grapeTransform->FindAll<Grape>();
    for (const Ref<Grape>& grape : _grapes) {
        grape->SetColliderState(false);
        grape->Object().Get<MeshRenderer>()->SetColor(Property::Color, _grapeColor);
    }
}

Task<> GrapeController::MoveAnimation()
{
    SetParametersGraspingHand(_dishes->GrabbingHandParent());
    // Under the food, the plate's scale multiplies with the food's: 0.34 times the final 1.3 is
    // about 0.44.
    _plate->Object().PutUnder(Object());
    Object().SetLayer(GrapeLayer);
    MoveSequence = Rise(0.075f)
                       .Append(MoveLocal(Object(), _targetMovePosition, Duration))
                       .Join(RotateLocal(Object(), {0, 0, 0}, Duration))
                       .Join(ScaleTo(Object(), {1.36f, 1.24f, 1.36f}, BounceDuration).Ease(Ease::OutSine))
                       .Join(MoveLocal(_grapeTransform, _grapesTargetMovePosition, Duration))
                       .Join(_dishes->Show(Dishes::DishesMoveDuration))
                       .Join(RotateLocal(_plate->Object(), _plateTargetRotation, Duration))
                       .Join(ScaleTo(_plate->Object(), 0.34f, Duration))
                       .Append(ScaleTo(Object(), {1.27f, 1.33f, 1.27f}, BounceDuration).Ease(Ease::InOutSine))
                       .Append(ScaleTo(Object(), 1.3f, 0.17f).Ease(Ease::InOutSine));
    co_await MoveSequence;
    PlayAnimationSelectedFood();
    PointTheWay(&_grapes.back()->Object());
    for (const Ref<Grape>& grape : _grapes)
        grape->SetColliderState(true);
    // Set last: until now OnUpdate and AddedGrapes do nothing.
    _isStartThrow = true;
}

void GrapeController::OnUpdate()
{
    if (BaseGameMode::Pause || !_isStartThrow)
        return;
    if (_grapes.empty()) {
        // Only unpaused frames count. At 0.02 seconds a frame the wait ends after about 75 of
        // them.
        _secondsBare += Clock::FrameTime();
        if (_secondsBare >= LongestWaitForALanding)
            ReturnGrape();
        return;
    }
    if (Pointer::IsHeld())
        Pluck();
}

void GrapeController::Pluck()
{
    const Ray ray = Camera::Main()->RayThrough(Pointer::Position());
    const std::optional<RayHit> hit = Physics::Raycast(ray, Physics::Unlimited, LayerMask::Of(GrapeLayer));
    if (!hit)
        return;
    const Ref<Grape> grape = hit->Collider->Object().Get<Grape>();
    // A held finger casts a ray in every frame, so it may meet a grape that is already falling.
    // That one is no longer in the list, nor is a hit without a Grape, and both end here.
    if (std::erase(_grapes, grape) == 0)
        return;
    grape->ThrowDown(_plate->Object());
    if (!_grapes.empty())
        PointTheWay(&_grapes.back()->Object());
}

void GrapeController::AddedGrapes()
{
    // The list empties at the last pluck, not at its landing, so an earlier grape that lands after
    // it also closes the play.
    if (_isStartThrow && _grapes.empty())
        ReturnGrape();
}

void GrapeController::ReturnGrape()
{
    // Cleared first, so that neither a later landing nor the timer can start the sequence twice.
    _isStartThrow = false;
    HideBackground();
    // ReleasePlate must come before the jump: until then the plate is a child of the food and
    // would fly off with it.
    MoveSequence = Sequence()
                       .AppendInterval(0.5f)
                       .AppendCallback(*this, &GrapeController::ReleasePlate)
                       .Append(JumpTo(Object(), {0.5f, 0, 0}, 0.15f, 1, 1).Ease(Ease::OutCubic))
                       .Join(TurnInWorldBy(_grapeTransform, {0, 0, 350}, 1).Ease(Ease::OutCubic))
                       .Join(MoveLocal(_dishes->Object(), {-0.001f, -0.029f, 0.006f}, Duration).Ease(Ease::InQuad))
                       .Join(ScaleTo(_dishes->Object(), 0.25f, Duration).Ease(Ease::InQuad))
                       .OnCompleted(*this,
                                    [this] {
                                        _dishes->Object().SetLayer(0);
                                        RemoveFood();
                                    })
                       .SetPaused(BaseGameMode::Pause);
}

void GrapeController::ReleasePlate()
{
    for (const Ref<Grape>& grape : _grapesBuffer)
        grape->Freeze();
    // The plate's unseen rim is high, and would take the presses meant for the foods behind it.
    for (const Ref<Engine::Collider>& collider : _dishes->Object().FindAll<Engine::Collider>())
        collider->SetEnabled(false);
    _bounds->SetEnabled(false);
    _dishes->Object().PutUnder(DefaultParent);
    Object().SetLayer(0);
}

} // namespace Tarmora::FoodDiscovery
