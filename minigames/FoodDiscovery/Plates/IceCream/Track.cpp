/*
 * Shows one groove and the ball rolled out of it at the same progress. Init fits the track to its
 * place and lets near earlier grooves bend the roll too; SetProgress then moves roll and groove
 * together. For the serving, BakeIceCreamBall gives the ball's parts one material, and AddMelting
 * lets the melting part grow.
 */
#include "minigames/FoodDiscovery/Plates/IceCream/Track.h"

#include "engine/animation/Animator.h"
#include "engine/graphics/Deformable.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/tweens/Motions.h"

#include <algorithm>
#include <glm/gtx/norm.hpp>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr std::string_view Rolling = "Rolling";

} // namespace

void Track::Describe(Fields<Track>& fields)
{
    fields.Add<&Track::_trackDeformer, &Track::_rollAnimator, &Track::_rollMeshRenderer, &Track::_rollDeformable,
               &Track::_meltingBall, &Track::_ballMeltDeformable, &Track::_outerDeformersMaxDistance,
               &Track::_progressAnimationOffset>();
}

void Track::OnCreated() { _rollAnimator->Hold(Rolling, 0); }

void Track::Init(float positionX, float lengthFactor, const std::vector<Ref<Track>>& tracks)
{
    Object().SetLocalScale(Object().LocalScale() * Vector3(1, 1, lengthFactor)).SetPositionX(positionX);
    for (const Ref<Track>& track : tracks) {
        if (track.Get() == this)
            continue;
        const GrooveDeformer& groove = track->TrackDeformer();
        // This is the squared distance, so the limit is a square too: 0.5 apart counts as 0.25.
        const float distance = glm::distance2(groove.Object().Position(), _rollDeformable->Object().Position());
        if (distance > _outerDeformersMaxDistance) {
            Log::Line("[Track] Skip adding deformer " + groove.Object().Name() + " Dist: " + std::to_string(distance));
            continue;
        }
        // A copy, since the original goes on bending the ice cream and this one belongs under the
        // roll.
        GrooveDeformer& copy = Copy(groove, groove.Object().Parent());
        copy.Object().PutUnder(_rollDeformable->Object());
        _rollDeformable->AddDeformer(copy);
    }
}

void Track::SetProgress(float value)
{
    // Progress may pass 1, and SetReach clamps only for itself. Offset 0.1 and value 0.23 hold the
    // animation at 0.33.
    _rollAnimator->Hold(Rolling, std::clamp(_progressAnimationOffset + value, 0.0f, 1.0f));
    _trackDeformer->SetReach(value);
}

void Track::BakeIceCreamBall()
{
    const std::shared_ptr<Material> material = _rollMeshRenderer->OwnMaterial();
    material->SetFloat(Property("_BottomPoint"), 2);
    _ballMeltDeformable->Renderer().SetSharedMaterial(material);
    _meltingBall->SetSharedMaterial(material);
}

Tween Track::AddMelting(float duration)
{
    SceneObject& ball = _meltingBall->Object();
    // Read before the scale is set to 0, or the ball would have nothing to grow to.
    const Vector3 scale = ball.LocalScale();
    ball.SetLocalScale(0).SetActive(true);
    return ScaleTo(ball, scale, duration);
}

} // namespace Tarmora::FoodDiscovery
