/*
 * Tells the listeners of AddedGrapes when a collider with a Grape enters the trigger, and ignores
 * whatever else enters.
 */
#include "minigames/FoodDiscovery/Plates/Grapes/PlateForGrapes.h"

#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"
#include "minigames/FoodDiscovery/Plates/Grapes/Grape.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void PlateForGrapes::OnTriggerEnter(Collider&, Collider& other)
{
    if (other.Object().Get<Grape>())
        AddedGrapes();
}

} // namespace Tarmora::FoodDiscovery
