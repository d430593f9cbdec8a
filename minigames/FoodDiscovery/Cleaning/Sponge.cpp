/*
 * Each working frame moves the sponge to the surface under the finger, turns it for the layer
 * there, wipes the mud and puddles around its new position, and, once it is high enough, lines it
 * up with the surface ahead. Init turns the collider off and stops the mud effect, Ready drops the
 * sponge in, and Enabled turns the collider on and lets it be dragged. Complete switches both off
 * again and waits for the hop away.
 */
#include "minigames/FoodDiscovery/Cleaning/Sponge.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/physics/SphereCollider.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Cleaning/Mud.h"
#include "minigames/FoodDiscovery/Cleaning/Puddles.h"

#include <glm/gtc/quaternion.hpp>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float SpeedRotation = 10;
// Above this height it has left the tray.
constexpr float TargetPosYRotation = -0.07f;

// From the point under the finger to the sponge, which the finger would hide otherwise.
Vector3 OffsetOn(std::optional<int> layer)
{
    // An empty layer never equals FirstFxLayer, so a sponge picked up over nothing gets the upward
    // offset.
    return layer == FirstFxLayer ? Vector3(0, 0, 0.03f) : Vector3(0, 0.03f, 0);
}

} // namespace

void Sponge::Describe(Fields<Sponge>& fields)
{
    fields.Base<CleaningTool>();
    fields.Add<&Sponge::_mudFx, &Sponge::_spongeCollider, &Sponge::_radius, &Sponge::_moveBounds>();
}

void Sponge::Init(LayerMask moveLayers)
{
    Prepare(moveLayers, RotationOver(FirstFxLayer));
    _spongeCollider->SetEnabled(false);
    _mudFx->Stop();
}

Task<> Sponge::Ready() { co_await DropIn(); }

void Sponge::Enabled()
{
    _spongeCollider->SetEnabled(true);
    SetReady();
}

Task<> Sponge::Complete()
{
    _spongeCollider->SetEnabled(false);
    // Clean only starts this effect and doesn't stop it, so it has to be stopped here, before the
    // hop.
    _mudFx->Stop();
    co_await Leave(-0.5f, 0.8f);
}

Tween Sponge::PickUp(std::optional<int> layer)
{
    return MoveTo(Object(), _startDragPosition + OffsetOn(layer), RotationDuration).OnEnded(*this, [this] {
        SetPosition(_startDragPosition);
    });
}

void Sponge::Work()
{
    if (const std::optional<RayHit> hit = Aim()) {
        const int layer = hit->Collider->Object().Layer();
        TurnFor(layer);
        Follow(hit->Point + OffsetOn(layer));
    } else {
        Follow(Vector3(0));
    }
    // Comes after Follow, so that it wipes where the sponge is now. It runs even when the ray has
    // hit nothing.
    Clean();
    if (Position().y > TargetPosYRotation)
        FaceSurface();
}

void Sponge::TurnFor(int layer)
{
    // The rotation is remembered only when its turn starts. A layer met during another turn is
    // therefore not lost: the next frame after that turn tries again.
    if (_rotationSequence.IsPlaying() || RotationOver(layer) == _previousRotate)
        return;
    _previousRotate = RotationOver(layer);
    _rotationSequence = RotateLocal(Object(), _previousRotate, RotationDuration);
}

void Sponge::Clean()
{
    // The collider only lends its radius here; the search itself is a separate query. A radius of
    // 0.08 gives a reach of 0.02.
    const float reach = _spongeCollider->Radius() * 0.25f;
    Physics::Overlap(Hull::Ball(Position(), reach), LayerMask::Of(MudLayer), _dirt);
    for (const Ref<Engine::Collider>& dirt : _dirt) {
        // Mud is looked for first, and puddles only on an object without it. Anything else on the
        // layer is passed over.
        if (const Ref<Mud> mud = dirt->Object().Get<Mud>()) {
            // The colour is set before Play, so that the particles match the mud that is being
            // wiped.
            _mudFx->StartColors = {mud->MaterialColor()};
            _mudFx->Play();
            mud->Clear(Position().x);
        } else if (const Ref<Puddles> puddles = dirt->Object().Get<Puddles>()) {
            puddles->MoveVertices(Position(), _radius);
        }
    }
}

void Sponge::FaceSurface()
{
    if (!Pointer::IsHeld())
        return;
    // From a little in front of it: a ray that begins on a surface may miss it.
    const Ray ahead{Position() - Vector3(0, 0, 0.001f), {0, 0, 1}};
    if (const std::optional<RayHit> hit = Physics::Raycast(ahead, Physics::Unlimited, _moveLayers)) {
        // A share of the remaining turn, not a fixed angle: at 60 frames a second it is about
        // 0.17, so the sponge turns fast at first and then settles.
        const float share = static_cast<float>(Clock::FrameTime()) * SpeedRotation;
        Object().SetRotation(glm::slerp(Object().Rotation(), Facing(hit->Normal), share));
    }
}

} // namespace Tarmora::FoodDiscovery
