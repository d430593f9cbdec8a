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

namespace
{

struct MiniGame
{
    void (*Register)();
    // Only a game with statics has one.
    void (*Reset)() = nullptr;
};

// One game a line, by the alphabet.
// clang-format off
constexpr MiniGame MiniGames[] = {
    {BaggageSorting::Register},
    {BoardingThePlane::Register},
    {Dialog::Register, Dialog::Reset},
    {DutyFree::Register},
    {DutyRace::Register, DutyRace::Reset},
    {FillBus::Register, FillBus::Reset},
    {FindDifferences3D::Register},
    {FindPair::Register},
    {FoodDiscovery::Register, FoodDiscovery::Reset},
    {HumanXRay::Register},
    {LayingPath3D::Register},
    {MovingAroundSalon::Register, MovingAroundSalon::Reset},
    {PassportControl::Register},
    {PassportStamp::Register},
    {Runner::Register},
    {SeatingPeople::Register, SeatingPeople::Reset},
    {StencilDrawing::Register},
    {SuitcasePacking::Register},
    {TicketsCutting::Register},
    {WeightSuitcases::Register, WeightSuitcases::Reset},
    {Wrapping::Register},
};
// clang-format on

} // namespace

void RegisterMiniGames()
{
    for (const MiniGame& game : MiniGames)
        game.Register();
}

void ResetMiniGames()
{
    for (const MiniGame& game : MiniGames)
        if (game.Reset)
            game.Reset();
}

} // namespace Tarmora
