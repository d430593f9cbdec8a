#pragma once

#include "base/EngineExtensions/ScreenUtility.h"
#include "engine/graphics/Camera.h"
#include "minigames/SuitcasePacking/things/Thing.h"

#include <functional>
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

    // Returns when all of them lie still. What fell on edge or out of sight is laid down elsewhere before. There is a
    // limit, so that loading doesn't take long.
    void Settle();
    // Puts it where it covers least of the others, just above them.
    void LayDown(Thing& thing) const;
    // Of twenty such places, the one where it would cover least of the others, seen from above.
    Engine::Vector3 ClearestPlace(const Thing& thing, const std::function<Engine::Vector3()>& randomPlace) const;
    // Where a finger takes a thing, as near to that point as there is one.
    Engine::Vector3 GripNear(const Engine::Vector3& point) const;

private:
    void WaitForRest();
    // It lies still and face up, and a good part of it is uncovered.
    bool LiesWell(const Thing& thing) const;
    Engine::Ref<Thing> ThingSeenAt(const Engine::Vector3& point) const;
    bool IsGrip(const Engine::Vector3& point) const;

    const std::vector<Engine::Ref<Thing>>& _things;
    const Ambrell::Corners& _area;
    const Engine::Camera& _camera;
    int _steps = 0;
};

} // namespace Tarmora::SuitcasePacking
