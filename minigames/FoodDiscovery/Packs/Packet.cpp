/*
 * Brings the packet up, waits for its top to be pulled off and then empties it over the plate.
 * Init fills it with nuts, and ReturnPacket runs the stages in order: move over the plate, pour,
 * toss the packet away, remove the food. Each stage is awaited through MoveSequence, and the nuts
 * pass from the packet to physics and then to the plate.
 */
#include "minigames/FoodDiscovery/Packs/Packet.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Dishes.h"
#include "minigames/FoodDiscovery/Packs/TopPack.h"
#include "minigames/FoodDiscovery/Toss.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// The nuts lie in rows across the packet, in two layers.
constexpr int CountNutInWave = 30;
// A layer holds 5 * 3 = 15 nuts, so the 30 fill two. Another count needs the middle in
// FillWithNuts to change too.
constexpr int NutsInRow = 5;
constexpr int Rows = 3;

// Before the player's eyes it lies on its side.
constexpr Vector3 TargetRotation{0, 0, -90};
// The shake that empties it.
constexpr float OffsetY = 0.08f;
constexpr float DurationShake = 0.25f;

} // namespace

void Packet::Describe(Fields<Packet>& fields)
{
    fields.Base<Food>().Add<&Packet::_nut, &Packet::_nutSpacing, &Packet::_scaleCoefficient>();
}

void Packet::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable, Ref<Dishes> dishes)
{
    // The base gets no dishes; the packet keeps them itself as _plate.
    Food::Init(parentOnCart, targetMove, parentOnTable, {});
    _plate = dishes;
    _topPack = Object().Find<TopPack>();
    _topPack->Init();
    _topPack->Press.Add<&Packet::KillAnimations>(*this);
    _topPack->DragEnded.Add<&Packet::ReturnPacket>(*this);
    FillWithNuts();
}

void Packet::FillWithNuts()
{
    // Half of the highest cell, (4, 2, 1) / 2 = (2, 1, 0.5), so that the grid is centred on the
    // template's own position.
    const Vector3 middle = Vector3(NutsInRow - 1, Rows - 1, 1) / 2.0f;
    for (int i = 0; i < CountNutInWave; ++i) {
        // Nut 17 gets cell (2, 0, 1): 17 % 5 = 2, 17 / 5 % 3 = 0 and 17 / 15 = 1. Its offset is
        // (0, -1, 0.5) times the spacing.
        const Vector3 cell(i % NutsInRow, i / NutsInRow % Rows, i / (NutsInRow * Rows));
        SceneObject& nut = _objectsInPacket.emplace_back(Copy(*_nut, Object()))->Object();
        // Upright ones would land in columns.
        nut.SetLocalPosition(nut.LocalPosition() + (cell - middle) * _nutSpacing)
            .SetLocalRotation(Vector3(Random::Real(8, 16), Random::Real(0, 360), 0));
    }
}

Task<> Packet::MoveAnimation()
{
    MoveSequence = Rise(0.075f).Append(Settle({0, 0, 0}, TargetRotation));
    co_await MoveSequence;
    _topPack->IdleAnimation();
    PlayAnimationSelectedFood();
    // The top can be pulled once the packet has settled, not before.
    _topPack->SetStateCollider(true);
}

Task<> Packet::ReturnPacket()
{
    HideBackground();
    SetParametersGraspingHand(_plate->GrabbingHandParent());
    MoveSequence.Kill();
    co_await (MoveSequence = MoveOverPlate());
    co_await (MoveSequence = Pour());
    // Relies on the plate's first child being the one with the collider, although the packet and
    // the nuts are put under the plate as well.
    _plate->Object().Child(0).Get<Engine::Collider>()->SetEnabled(false);
    co_await (MoveSequence = Toss(Object(), 0.25f));
    RemoveFood();
}

Tween Packet::MoveOverPlate()
{
    // The plate is shown first, and the packet becomes its child before the moves, whose targets
    // are local to the plate.
    return Sequence()
        .Append(_plate->Show(Dishes::DishesMoveDuration))
        .AppendCallback(*this, [this] { Object().PutUnder(_plate->Object()); })
        .Append(MoveLocal(Object(), {0, 0, 0.5f}, Duration).Ease(Ease::InQuad))
        .Join(ScaleTo(Object(), 0.14f, Duration).Ease(Ease::InQuad))
        .Join(RotateLocal(Object(), {180, 0, 0}, Duration).Ease(Ease::InQuad));
}

Tween Packet::Pour()
{
    // Read when the sequence is built, so Pour must be called after the move over the plate has
    // ended. The shake goes 0.08 up and back in 0.5 seconds; the nuts then have 0.4 seconds to
    // fall before they are fixed.
    const Vector3 position = Object().Position();
    return Sequence()
        .Append(MoveTo(Object(), position + Vector3(0, OffsetY, 0), DurationShake).Ease(Ease::InOutCubic))
        .Append(MoveTo(Object(), position, DurationShake).Ease(Ease::InCubic))
        .AppendCallback(*this, &Packet::SetObjectsInPacketState)
        .AppendInterval(0.4f)
        .OnCompleted(*this, &Packet::EnableRigidbody);
}

void Packet::SetObjectsInPacketState()
{
    VibrationManager::Vibrate(Ambrell::HapticType::MediumImpact);
    for (const Ref<Body>& nut : _objectsInPacket) {
        // Taken out of the packet first, so that the nuts don't follow it and the scale no longer
        // depends on the packet's.
        nut->Object().RemoveParent().SetLocalScale(_scaleCoefficient).SetActive(true);
        // From here physics moves the nut, until EnableRigidbody stops it.
        nut->SetKinematic(false);
    }
}

void Packet::EnableRigidbody()
{
    for (const Ref<Body>& nut : _objectsInPacket) {
        // Ends the simulation, in spite of the method's name: the nuts stay where they fell and
        // from then on move with the plate.
        nut->SetKinematic(true);
        nut->Object().PutUnder(_plate->Object());
    }
}

} // namespace Tarmora::FoodDiscovery
