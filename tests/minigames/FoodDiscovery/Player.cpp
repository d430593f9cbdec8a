/*
 * Plays a lunch with one finger: it cleans the tray, lets the trolley come, taps foods onto the
 * tray, and then serves whichever chosen food is ready or already open. The loop over the chosen
 * foods has no exit of its own. How a food is eaten comes from a table keyed by its dynamic type,
 * which Eating objects fill as they are constructed. Progress is read from the game's own state
 * between gestures, so that work already done by other touches can be left out.
 */
#include "tests/minigames/FoodDiscovery/Player.h"

#include "core/kit/DoneButton.h"
#include "engine/physics/Collider.h"
#include "minigames/FoodDiscovery/Cart.h"
#include "minigames/FoodDiscovery/Cleaning/CleaningController.h"
#include "minigames/FoodDiscovery/Cleaning/Mud.h"
#include "minigames/FoodDiscovery/Cleaning/Puddles.h"
#include "minigames/FoodDiscovery/GameController.h"
#include "minigames/FoodDiscovery/Table.h"

#include <algorithm>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Test::Aim;

namespace
{

constexpr float ScrubbingSpeed = 500;
// The sponge works so far behind the finger on the tray, and so far above it on the seat.
constexpr float SpongeLead = 0.03f;

// The champagne alone takes presses when it is open, in front of the rest.
bool IsOpen(const Ref<Food>& food)
{
    return !food->Object().Get<Collider>()->IsEnabled() || food->Object().Layer() != 0;
}

bool IsOnTray(const Ref<Food>& food) { return food->FoodState() == FoodState::OnTable; }

const Test::Enrolled<Player> enrolled(GameModes::FoodDiscovery);

} // namespace

std::map<std::type_index, WayToEat>& WaysToEat()
{
    // Built on the first call, so an Eating object at namespace scope in another source file can
    // register itself whatever the order of static initialization.
    static std::map<std::type_index, WayToEat> ways;
    return ways;
}

std::vector<Ref<Food>> Player::Foods() { return Find<Cart>()->Object().FindAll<Food>(); }

void Player::Play()
{
    // Other touches may have begun the lunch.
    const Ref<GameController> controller = Find<GameController>();
    // A reference, because the conditions below look at the list again and again; a copy would
    // stay as it is at this moment.
    const std::vector<Ref<Food>>& chosen = controller->Foods();
    const auto hasMealBegun = [&] { return !chosen.empty() && chosen.front()->IsStartGame; };
    if (!hasMealBegun()) {
        Thumb.DoUntil(hasMealBegun, [&] {
            if (std::ranges::none_of(FindAll<Food>(), IsOnTray))
                CallTrolley();
            WaitForTrolley();
            Choose(Foods());
        });
        Thumb.Lift();
    }
    while (true) {
        const auto hasItsTurn = [](const Ref<Food>& food) { return food->IsReady || IsOpen(food); };
        Thumb.WaitUntil([&] { return std::ranges::any_of(chosen, hasItsTurn); });
        Food& food = **std::ranges::find_if(chosen, hasItsTurn);
        // A food that is not ready is already open here, so it must skip Eat, whose first step
        // would wait for IsReady.
        food.IsReady ? Eat(food) : Finish(food);
    }
}

void Player::OpenTray()
{
    Thumb.Wait(20);
    Thumb.Drag(Aim::Share(0.5f, 0.55f), Aim::Share(0.5f, 0.82f), ScrubbingSpeed);
}

void Player::Spray()
{
    const Ref<CleaningController> cleaning = Find<CleaningController>();
    const Vector3 way[] = {{0.08f, -0.08f, 0},      {-0.08f, -0.08f, -0.02f}, {0.06f, -0.08f, 0.07f},
                           {-0.08f, -0.08f, 0.09f}, {-0.07f, 0, 0.145f},      {0.08f, 0.02f, 0.145f}};
    // Without a controller this holds from the start, and nothing is sprayed. The inner loop asks
    // again before each move, so a stroke breaks off partway and its remaining points are passed
    // over.
    const auto isEmpty = [&] { return !cleaning || cleaning->CurrentStep() == CleaningController::Step::Sponge; };
    while (!isEmpty()) {
        Thumb.Wait(50);
        Thumb.Press(way[0]);
        for (const Vector3& point : way)
            while (!isEmpty() && !Thumb.MoveTowards(point, ScrubbingSpeed)) {
            }
        Thumb.Lift();
    }
}

void Player::WipeAt(const Vector3& point)
{
    // On the tray the finger keeps to a fixed height and leads in z: for mud at (0.05, -0.09,
    // 0.04) it goes to (0.05, -0.08, 0.01). For a point at (0, 0, 0.1) it goes lower instead, to
    // (0, -0.03, 0.1).
    const bool isOnTray = point.y < -0.06f;
    Thumb.MoveTo(isOnTray ? Vector3(point.x, -0.08f, point.z - SpongeLead) : point - Vector3(0, SpongeLead, 0),
                 ScrubbingSpeed);
}

void Player::Wipe()
{
    if (!Find<CleaningController>())
        return;
    const Ref<Puddles> puddles = Find<Puddles>();
    const Bounds wet = puddles->Object().Get<Collider>()->WorldBounds();
    Thumb.Wait(20);
    Thumb.Press(Find<Table>());
    Thumb.Wait(15);
    for (const Ref<Mud>& mud : FindAll<Mud>())
        if (!mud->IsComplete())
            WipeAt(mud->Object().Position());
    // Wipes in rows 0.03 apart, from the far edge in z. If the bounds run from 0 to 0.09, the rows
    // lie at 0.075, 0.045 and 0.015, and the sweep ends early once the puddles are done.
    for (float z = wet.Max.z - 0.015f; z > wet.Min.z && !puddles->IsCompleted(); z -= 0.03f) {
        WipeAt({wet.Min.x, wet.Min.y, z});
        WipeAt({wet.Max.x, wet.Min.y, z});
    }
    Thumb.Lift();
}

void Player::CallTrolley()
{
    OpenTray();
    Spray();
    Wipe();
    WaitForTrolley();
    Thumb.Wait(30);
}

void Player::WaitForTrolley()
{
    Thumb.WaitUntil([] { return std::abs(Find<Cart>()->Object().Position().x) < 1e-5f; });
}

void Player::Choose(const std::vector<Ref<Food>>& foods)
{
    // Of four foods, the first two are each awaited and followed by a pause, while the third and
    // fourth are tapped back to back.
    for (std::size_t i = 0; i < foods.size(); ++i) {
        if (foods[i]->IsStartGame)
            return;
        Thumb.Tap(foods[i]);
        // A fourth food can be had only while the third is in the air.
        if (i != 2 || foods.size() == 3)
            Thumb.WaitUntil([&] { return foods[i]->FoodState() == FoodState::OnTable || foods[i]->IsReady; });
        if (i < 2)
            Thumb.Wait(45);
    }
    // Three foods on the tray start the meal without the button; with fewer, it has to be pressed.
    if (std::ranges::count_if(FindAll<Food>(), IsOnTray) < 3) {
        Thumb.Wait(45);
        Thumb.Tap(Find<DoneButton>());
    }
    Thumb.WaitUntil([] { return Find<Food>()->IsStartGame; });
}

void Player::Open(Food& food)
{
    Thumb.WaitUntil([&] { return food.IsReady; });
    // An insect that runs by takes the tap.
    for (int taps = 0; food.IsReady; ++taps) {
        // If the food is still ready after three taps, this throws instead of tapping forever.
        if (taps == 3)
            throw std::runtime_error(food.Object().Name() + " can't be tapped on the tray");
        Thumb.Wait(30);
        Thumb.Tap(food);
    }
}

void Player::Eat(Food& food)
{
    Open(food);
    Finish(food);
}

void Player::Finish(Food& food)
{
    const Ref<GameController> controller = Find<GameController>();
    // The controller's list gets shorter when a food is finished, so the size is taken before the
    // eating begins.
    const std::size_t left = controller->Foods().size();
    const auto isFinished = [&] { return controller->Foods().size() < left; };
    // Other touches may have left nothing to do.
    Thumb.DoUntil(isFinished, [&] { WaysToEat().at(typeid(food))(Thumb, food); });
    Thumb.Lift();
    Thumb.WaitUntil(isFinished);
}

} // namespace Tarmora::FoodDiscovery
