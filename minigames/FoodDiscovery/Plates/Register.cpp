/*
 * Makes the component classes of the plates known to ComponentTypes, grouped by the dish they
 * serve. RegisterPlates keeps no state; it only hands over the types, and the steak's take two
 * calls.
 */
#include "minigames/FoodDiscovery/Plates/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/FoodDiscovery/Plates/Corn/CornController.h"
#include "minigames/FoodDiscovery/Plates/Fruit/BoneCleaningController.h"
#include "minigames/FoodDiscovery/Plates/Grapes/GrapeController.h"
#include "minigames/FoodDiscovery/Plates/IceCream/IceCreamController.h"
#include "minigames/FoodDiscovery/Plates/IceCream/MeltDeformer.h"
#include "minigames/FoodDiscovery/Plates/Steak/Character.h"
#include "minigames/FoodDiscovery/Plates/Steak/Meat.h"
#include "minigames/FoodDiscovery/Plates/Steak/ParticleCallbackHandler.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void RegisterPlates()
{
    ComponentTypes::Add<CornController, KnifeController, Maize>();
    ComponentTypes::Add<GrapeController, Grape, PlateForGrapes>();
    ComponentTypes::Add<BoneCleaningController, Fruit>();
    ComponentTypes::Add<IceCreamController, InputManager, Plate, Spoon, Track, GrooveDeformer, MeltDeformer>();
    ComponentTypes::Add<Meat, Knife, SlicingObject, SlicingCut>();
    // The steak's states, such as MeatSlicerTimeline, have no place here: they are plain objects
    // that Meat holds by shared pointer, not components on an object.
    ComponentTypes::Add<Bottle, Character, MeatColorChanger, ParticleCallbackHandler>();
}

} // namespace Tarmora::FoodDiscovery
