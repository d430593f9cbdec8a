/*
 * Plays the drinks by finger, for the player and for tests that need just one step of a drink.
 * Each drink pairs its type with a function that takes it from wherever it stands to its end.
 * These functions look at which collider takes presses and at the bag's state before they act, so
 * a test may have done the first steps itself. The finger's places are shares of the picture.
 */
#include "tests/minigames/FoodDiscovery/DrinksPlayer.h"

#include "engine/physics/Collider.h"
#include "minigames/FoodDiscovery/Drinks/Champagne.h"
#include "minigames/FoodDiscovery/Drinks/ChampagneController.h"
#include "minigames/FoodDiscovery/Drinks/Soda.h"
#include "minigames/FoodDiscovery/Drinks/TeaBag.h"
#include "minigames/FoodDiscovery/Drinks/TeaController.h"
#include "tests/minigames/FoodDiscovery/Player.h"
#include "tests/minigames/FoodDiscovery/Pulling.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Test::Aim;
using Test::Finger;

namespace
{

// A running collider serves throughout as the sign that a step has begun or ended.
bool TakesPresses(const Component& component) { return component.Object().Get<Collider>()->IsRunning(); }

void MakeTea(Finger& thumb, TeaController& tea)
{
    Handle& lid = *tea.Object().Find<Handle>();
    // Once it is picked, the bag is no part of the box.
    const TeaBag& bag = *Scene::Active().Find<TeaBag>();
    // The lid is still to be pulled, or a test has opened the box already and the bag can be
    // picked at once.
    thumb.WaitUntil([&] { return lid.IsReady() || TakesPresses(bag); });
    if (lid.IsReady())
        Pull(thumb, lid, LidPull);
    thumb.Lift();
    // A bag that has been picked is past Idle and must not be picked a second time.
    if (bag.State() == TeaBagState::Idle)
        PickBag(thumb, tea);
    thumb.Wait(20);
    thumb.Press(Aim::Share(0.5f, 0.5f));
    // Dips the bag from 0.5 down to 0.72 and back until it leaves the Dip state by itself.
    while (bag.State() == TeaBagState::Dip) {
        thumb.MoveTo(Aim::Share(0.5f, 0.72f), 500);
        thumb.Wait(30);
        thumb.MoveTo(Aim::Share(0.5f, 0.5f), 500);
    }
}

void ServeChampagne(Finger& thumb, ChampagneController& champagne)
{
    const Champagne& bottle = *champagne.Object().Find<Champagne>();
    thumb.WaitUntil([&] { return TakesPresses(champagne) || TakesPresses(bottle); });
    if (TakesPresses(champagne))
        Shake(thumb, champagne);
    BeginToPour(thumb, bottle);
    thumb.WaitUntil([&] { return !bottle.IsDragging(); });
}

const Eating<Soda> drinkingSoda([](Finger& thumb, Soda& soda) {
    // A tenth more than RingPull, so that the pull doesn't end right at the limit.
    Pull(thumb, *soda.Object().Find<Handle>(), RingPull * 1.1f);
});
const Eating<TeaController> drinkingTea(MakeTea);
const Eating<ChampagneController> drinkingChampagne(ServeChampagne);

} // namespace

TeaBag& PickBag(Finger& thumb, Food& tea)
{
    // Has to be found before the tap, because the picked bag no longer hangs beneath the tea.
    TeaBag& bag = *tea.Object().Find<TeaBag>();
    thumb.WaitUntil([&] { return TakesPresses(bag); });
    thumb.Wait(20);
    thumb.Tap(bag);
    thumb.WaitUntil([&] { return bag.State() == TeaBagState::Dip; });
    return bag;
}

int Shake(Finger& thumb, Food& champagne)
{
    thumb.WaitUntil([&] { return TakesPresses(champagne); });
    thumb.Wait(20);
    thumb.Press(Aim::Share(0.5f, 0.4f));
    int strokes = 0;
    // Odd strokes go down to 0.76 and even ones back up to 0.4. The champagne ends the shaking by
    // no longer taking presses, so the count depends on how much each stroke achieved.
    while (TakesPresses(champagne))
        thumb.MoveTo(Aim::Share(0.5f, ++strokes % 2 == 1 ? 0.76f : 0.4f), 1500);
    thumb.Lift();
    return strokes;
}

void BeginToPour(Finger& thumb, const Champagne& bottle)
{
    thumb.WaitUntil([&] { return TakesPresses(bottle); });
    thumb.Wait(50);
    thumb.Press(Aim::Share(0.8f, 0.35f));
    thumb.MoveTo(Aim::Share(0.7f, 0.58f));
}

} // namespace Tarmora::FoodDiscovery
