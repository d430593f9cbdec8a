/*
 * Measures a keepsake by its collider when it is created, and detaches it from its cell on
 * release.
 */
#include "screens/menu/CharacterRewardItem.h"

#include "engine/physics/Collider.h"

namespace Tarmora
{

void CharacterRewardItem::OnCreated()
{
    _collider3D = Object().Get<Engine::Collider>();
    _size3D = _collider3D->WorldBounds().Size();
}

void CharacterRewardItem::OnReleased() { Object().SetLayer(0).PutInto({}); }

} // namespace Tarmora
