/*
 * Plays the plated foods with one finger, from the moment they are open until their work is done.
 * Corn, grapes and seeds need a moving finger that is steered by what is still left, while ice
 * cream and steak only need one that is held. What follows, up to the food's own end, is left to
 * the caller.
 */
#include "minigames/FoodDiscovery/Plates/Corn/CornController.h"
#include "minigames/FoodDiscovery/Plates/Fruit/BoneCleaningController.h"
#include "minigames/FoodDiscovery/Plates/Grapes/GrapeController.h"
#include "minigames/FoodDiscovery/Plates/IceCream/IceCreamController.h"
#include "minigames/FoodDiscovery/Plates/Steak/Meat.h"
#include "tests/minigames/FoodDiscovery/Player.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Test::Aim;

namespace
{

// Sweeps up and down the cob, at a pace that wavers as a hand's does.
void Strip(Test::Finger& thumb, CornController& corn)
{
    thumb.WaitUntil([&] { return corn.IsOpen(); });
    thumb.Press(Aim::Share(0.6f, 0.22f));
    for (int sweep = 0; !corn.Maizes().empty(); ++sweep) {
        // Gives up after 100 sweeps, as the loop would otherwise run forever on a cob that keeps a
        // kernel.
        if (sweep == 100)
            throw std::runtime_error("Sweeping doesn't strip the cob");
        const Aim end = Aim::Share(0.6f, sweep % 2 == 0 ? 0.65f : 0.22f);
        // Each call moves the finger a bit, and the speed runs through 400, 470 and 540.
        while (!corn.Maizes().empty() && !thumb.MoveTowards(end, static_cast<float>(400 + 70 * (sweep % 3)))) {
        }
    }
}

void Pluck(Test::Finger& thumb, GrapeController& bunch)
{
    thumb.WaitUntil([&] { return bunch.IsOpen(); });
    thumb.Press(bunch.Grapes().front());
    // The condition itself moves the finger, towards whichever grape is first by then, and asks
    // again afterwards because that move may have taken the last one.
    thumb.WaitUntil([&] {
        if (!bunch.Grapes().empty())
            thumb.MoveTowards(bunch.Grapes().front(), 500);
        return bunch.Grapes().empty();
    });
}

void Pick(Test::Finger& thumb, BoneCleaningController& melon)
{
    thumb.WaitUntil([&] { return melon.IsOpen(); });
    const auto seeds = melon.Object().Find<Fruit>()->Bones();
    thumb.Press(seeds.front());
    // Reaching a seed isn't enough: it counts as taken once its collider is off. Seeds swept up on
    // the way are passed over at once.
    for (const Ref<Collider>& seed : seeds)
        thumb.WaitUntil([&] { return !seed->IsEnabled() || (thumb.MoveTowards(seed, 500) && !seed->IsEnabled()); });
}

void Scoop(Test::Finger& thumb, IceCreamController& iceCream)
{
    // Nothing is left for the finger once the ball is out.
    if (iceCream.IsScooped())
        return;
    const Ref<Spoon> spoon = iceCream.Object().Find<Spoon>();
    thumb.WaitUntil([&] { return spoon->IsEnabled(); });
    thumb.HoldUntil(Aim::Share(0.5f, 0.75f), [&] { return iceCream.IsScooped(); });
}

void Carve(Test::Finger& thumb, Meat& steak)
{
    // Lifting earlier would stop the carving, so the finger stays down until the steak is
    // complete.
    thumb.HoldUntil(Aim::Share(0.5f, 0.75f), [&] { return steak.IsCompleted(); });
}

const Eating<CornController> stripping(Strip);
const Eating<GrapeController> plucking(Pluck);
const Eating<BoneCleaningController> picking(Pick);
const Eating<IceCreamController> scooping(Scoop);
const Eating<Meat> carving(Carve);

} // namespace

} // namespace Tarmora::FoodDiscovery
