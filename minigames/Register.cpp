/*
 * Registers the mini-games' classes by calling the Register function of each game listed here. The
 * functions share one name and differ only by namespace, so each call has to be qualified. This
 * must run before any data that names these classes is loaded.
 */
#include "minigames/Register.h"

#include "minigames/BaggageSorting/Register.h"
#include "minigames/BoardingThePlane/Register.h"
#include "minigames/Dialog/Register.h"
#include "minigames/DutyFree/Register.h"
#include "minigames/DutyRace/Register.h"
#include "minigames/FillBus/Register.h"
#include "minigames/FindDifferences3D/Register.h"
#include "minigames/FindPair/Register.h"
#include "minigames/FoodDiscovery/Register.h"
#include "minigames/HumanXRay/Register.h"
#include "minigames/LayingPath3D/Register.h"
#include "minigames/MovingAroundSalon/Register.h"
#include "minigames/PassportControl/Register.h"
#include "minigames/PassportStamp/Register.h"
#include "minigames/Runner/Register.h"
#include "minigames/SeatingPeople/Register.h"
#include "minigames/StencilDrawing/Register.h"
#include "minigames/SuitcasePacking/Register.h"
#include "minigames/TicketsCutting/Register.h"
#include "minigames/WeightSuitcases/Register.h"
#include "minigames/Wrapping/Register.h"

namespace Tarmora
{

// One game a line, by the alphabet.
void RegisterMiniGames()
{
    // A new game needs its header included above and a line here; without the line, this function
    // leaves its classes unregistered. The calls hand nothing to one another, so the order serves
    // only the reader.
    BaggageSorting::Register();
    BoardingThePlane::Register();
    Dialog::Register();
    DutyFree::Register();
    DutyRace::Register();
    FillBus::Register();
    FindDifferences3D::Register();
    FindPair::Register();
    FoodDiscovery::Register();
    HumanXRay::Register();
    LayingPath3D::Register();
    MovingAroundSalon::Register();
    PassportControl::Register();
    PassportStamp::Register();
    Runner::Register();
    SeatingPeople::Register();
    StencilDrawing::Register();
    SuitcasePacking::Register();
    TicketsCutting::Register();
    WeightSuitcases::Register();
    Wrapping::Register();
}

} // namespace Tarmora
