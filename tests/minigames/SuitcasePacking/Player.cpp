/*
 * Packs the suitcase by itself, deciding anew in each round from what can be touched at that
 * moment. A layer gets one move a round: the first missing thing that can be gripped goes to its
 * planned cell, and if none can, whatever covers the first one is cleared away. Nothing is
 * remembered between rounds, so a thing that landed wrongly is simply still missing in the next.
 */
#include "tests/minigames/Player.h"

#include "minigames/SuitcasePacking/suitcase/Suitcase.h"
#include "minigames/SuitcasePacking/things/Table.h"
#include "tests/minigames/SuitcasePacking/Packing.h"

#include <algorithm>

namespace Tarmora::SuitcasePacking
{

namespace
{

using namespace Engine;

bool CanBeTouched(const Component& piece) { return piece.Object().Get<Collider>()->IsRunning(); }

// Looks for a moment, then does one thing: packs, unrolls the cloth or fastens a strap.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        const Ref<Suitcase> suitcase = Find<Suitcase>();
        for (;;) {
            Thumb.Wait(30);
            if (CanBeTouched(suitcase->Diaphragm()))
                Thumb.Drag(suitcase->Diaphragm(), Vector3(0.3f, 1.5f, 0.6f), 300);
            // Aims 0.1 past the end of the strap's path, in its starting direction.
            for (const Ref<Lock>& lock : suitcase->Locks)
                if (CanBeTouched(*lock) && !lock->Complete())
                    Thumb.Drag(lock, Vector3(lock->Path().PointAtShare(1) + lock->Path().DirectionAt(0) * 0.1f), 300);
            for (const int level : {0, 1})
                if (CanBeTouched((*suitcase)[level]))
                    PackOneThing((*suitcase)[level]);
        }
    }

    void PackOneThing(const Container& layer)
    {
        // The same plan every time, wherever the things are by now.
        std::vector<Ref<Thing>> things = FindAll<Thing>();
        std::ranges::sort(things, {}, [](const Ref<Thing>& thing) { return thing->Object().Name(); });
        // Sorting by name keeps the first plan the same from round to round. At least one gapless
        // filling must exist, or at() throws.
        Filling missing = Fillings(things, layer.Size()).at(0);
        std::erase_if(missing, [&](const Placement& place) { return IsDone(place, layer); });

        for (const auto& [thing, where] : missing)
            if (const std::optional<Vector3> grip = FindGrip(*thing))
                return Carry(Thumb, *thing, *grip, DropPoint(*thing, layer.At(where)));
        // Reached only when no missing thing shows a grip. Something must be missing here, or at()
        // throws.
        Uncover(*missing.at(0).What);
    }

    static bool IsDone(const Placement& place, const Container& layer)
    {
        const auto things = layer.GetThings();
        const std::vector<Vector3>* cells = things.Find(place.What);
        // Being in the layer isn't enough: the thing's first cell must be exactly the planned one.
        return cells && cells->front() == layer.At(place.Where).Object().Position();
    }

    // Carries what lies on it to the other side of the table.
    void Uncover(const Thing& thing)
    {
        // From x = -1.2 and z = 0.2, the covering thing goes to x = -0.8 and z = -0.4, across on
        // both axes.
        const Vector3 place = thing.Object().Position();
        if (const Ref<Thing> above = ThingSeenAt(place))
            Carry(Thumb, *above, place, {place.x < -1 ? -0.8f : -1.3f, 1.4f, place.z > 0 ? -0.4f : 0.4f});
    }
};

const Test::Enrolled<Player> enrolled(GameModes::SuitcasePacking);

} // namespace

} // namespace Tarmora::SuitcasePacking
