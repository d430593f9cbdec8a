#pragma once

#include "base/EngineExtensions/ScreenUtility.h"
#include "engine/graphics/Camera.h"
#include "minigames/SuitcasePacking/things/Thing.h"

#include <vector>

namespace Tarmora::SuitcasePacking
{

// The things on the table, as they lie there.
class Heap
{
public:
    Heap(const std::vector<Engine::Ref<Thing>>& things, const Ambrell::Corners& area, const Engine::Camera& camera)
        : _things(things), _area(area), _camera(camera)
    {}

    // Returns when all of them lie still, and one can be taken at that point. What fell on edge or out of sight is laid
    // down elsewhere before. There is a limit, so that loading doesn't take long.
    void Settle(const Engine::Vector3& hintPoint);
    // Puts it where it covers least of the others, just above them.
    void LayDown(Thing& thing) const;

private:
    void WaitForRest();
    // It lies still and face up, and a good part of it is uncovered.
    bool LiesWell(const Thing& thing) const;
    Engine::Ref<Thing> ThingSeenAt(const Engine::Vector3& point) const;
    // A finger there has things all round it.
    bool IsGrip(const Engine::Vector3& point) const;
    void LayDown(Thing& thing, const Engine::Vector3& where) const;
    // On the table, for the middle of the thing.
    Engine::Vector3 KeepBetweenWalls(const Thing& thing, const Engine::Vector3& place) const;

    const std::vector<Engine::Ref<Thing>>& _things;
    const Ambrell::Corners& _area;
    const Engine::Camera& _camera;
    int _steps = 0;
};

} // namespace Tarmora::SuitcasePacking
