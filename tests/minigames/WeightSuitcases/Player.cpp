/*
 * Plays the weight mode by throwing the heaviest thing out of the open suitcase until the weight
 * passes, then tapping the stamp. The suitcase is asked for anew in each round, because it changes
 * after a stamp, while desk and stamp are looked up once.
 */
#include "tests/minigames/Player.h"

#include "minigames/WeightSuitcases/WeightSuitcaseController.h"

namespace Tarmora::WeightSuitcases
{

namespace
{

using Engine::Ref;

// Taps the heaviest thing until the suitcase is light enough, then the stamp.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        const Ref<WeightSuitcaseController> desk = Find<WeightSuitcaseController>();
        const Ref<Stamp> stamp = Find<Stamp>();
        while (true) {
            Thumb.Wait(50);
            if (!desk->CurrentSuitcase().IsOpen())
                continue;
            if (desk->IsWeightPassed())
                Thumb.Tap(stamp);
            else if (const Ref<Thing> thing = HeaviestIn(desk->CurrentSuitcase()))
                Thumb.Tap(thing);
        }
    }

    // Skips what has already been thrown. Returns null when nothing is left, and of equal weights
    // the first.
    static Ref<Thing> HeaviestIn(const Suitcase& suitcase)
    {
        Ref<Thing> heaviest;
        for (const Ref<Thing>& thing : suitcase.Things())
            if (thing->IsInSuitcase() && (!heaviest || thing->Weight() > heaviest->Weight()))
                heaviest = thing;
        return heaviest;
    }
};

const Test::Enrolled<Player> enrolled(GameModes::WeightSuitcases);

} // namespace

} // namespace Tarmora::WeightSuitcases
