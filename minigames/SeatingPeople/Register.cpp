/*
 * Adds the cabin game's component types, from the mode and its controller down to single seats and
 * posts, to the engine's type registry in one call.
 */
#include "minigames/SeatingPeople/Register.h"

#include "engine/objects/ComponentType.h"
#include "minigames/SeatingPeople/BusinessClassButton.h"
#include "minigames/SeatingPeople/CharacterLine.h"
#include "minigames/SeatingPeople/DebugLevelInstance.h"
#include "minigames/SeatingPeople/GameMode.h"

namespace Tarmora::SeatingPeople
{

void Register()
{
    Engine::ComponentTypes::Add<GameMode, GameController, LevelInstance, DebugLevelInstance, PassengerSeat, Stewardess,
                                AirplaneCharacter, CharacterCircle, CharacterLine, InstagramPanel, Publication,
                                BusinessClassButton>();
}

} // namespace Tarmora::SeatingPeople
