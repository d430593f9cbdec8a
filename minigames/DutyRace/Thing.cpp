/*
 * Changes an item's state on its way from the road to the checkout: OnFound takes it off the road
 * once, however often it is called, MakeSolid brings the collider back as a solid one, and Drop
 * leaves the motion to physics.
 */
#include "minigames/DutyRace/Thing.h"

#include "base/FxManager/FxManager.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "screens/Effects.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void Thing::Describe(Fields<Thing>& fields) { fields.Add<&Thing::_meshRenderers>(); }

void Thing::OnCreated()
{
    _collider = Object().Get<Engine::Collider>();
    _rigidbody = Object().Get<Body>();
    _size = _collider->WorldBounds().Size();
}

void Thing::OnFound()
{
    if (std::exchange(_isFound, true))
        return;
    _collider->SetEnabled(false);
    Object().SetActive(false);
    ShowTookItemFx();
}

void Thing::ShowTookItemFx()
{
    Ambrell::FxManager::GetAndPlay(Effects::FxList::MoneyDollarbillBlast, {}, Object().Position());
}

void Thing::Enable(bool value)
{
    for (const Ref<MeshRenderer>& renderer : _meshRenderers)
        renderer->SetEnabled(value);
}

void Thing::MakeSolid(float friction)
{
    _collider->SetFriction(friction);
    _collider->SetTrigger(false);
    _collider->SetEnabled(true);
}

void Thing::Drop()
{
    _rigidbody->SetKinematic(false);
    // The spin is about x and z only, up to 500 in size: a random point (0.6, -0.2) gives (300, 0,
    // -100).
    const Vector2 tumble = Random::InUnitCircle() * 500.0f;
    _rigidbody->SetSpin({tumble.x, 0, tumble.y});
}

} // namespace Tarmora::DutyRace
