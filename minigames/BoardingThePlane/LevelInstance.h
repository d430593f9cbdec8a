#pragma once

#include "base/GameKinds.h"
#include "core/kit/DrawData.h"
#include "minigames/BoardingThePlane/Obstacle.h"

#include <vector>

namespace Tarmora::BoardingThePlane
{

struct BusData
{
    // Not turned, since the seats lie along the world's axes.
    Engine::Ref<Engine::SceneObject> Parent;
    int CountPassengers = 0;
    // Of the bus, of its line and of the plane that it fills.
    Engine::Color Color;
    // The last of several is never drawn.
    std::vector<CharacterType> CharacterVariants;

    static void Describe(Engine::Fields<BusData>& fields);
};

struct PlaneData
{
    Engine::Ref<Engine::SceneObject> Parent;
    // Not shown: a plane takes the colour of its bus.
    Engine::Color Color;

    static void Describe(Engine::Fields<PlaneData>& fields);
};

// What a level's template says: where buses and planes stand, and what is in the way.
class LevelInstance final : public Engine::Component
{
public:
    std::vector<BoardingThePlane::BusData> BusData;
    std::vector<BoardingThePlane::PlaneData> PlaneData;
    // Over the bus bays. Passengers leave out the part of a line that lies in it.
    Engine::Ref<Engine::Collider> MotionIgnoreZone;
    std::vector<Engine::Ref<Obstacle>> Obstacles;
    Tarmora::DrawData DrawData;
    // The side of a passenger's place in a bus.
    float GridCellSize = 1;

    static void Describe(Engine::Fields<LevelInstance>& fields);
};

} // namespace Tarmora::BoardingThePlane
