#pragma once

#include "engine/graphics/Deformer.h"
#include "engine/objects/SceneObject.h"
#include "minigames/FoodDiscovery/Plates/IceCream/Track.h"

namespace Tarmora::FoodDiscovery
{

// The round surface of the ice cream: where grooves may run, and where their balls are served. All lengths are the
// world's.
class Plate final : public Engine::Component
{
public:
    // Whether a groove may begin there: near enough to the middle, and far enough from the others.
    bool IsTrackValid(float globalX) const;
    // How long a groove is there: 1 in the middle, 0 at the rim and beyond it.
    float GetScaleAtPos(float globalX) const;

    Engine::Vector3 Center() const { return _center->Position(); }
    float Radius() const { return _radius; }
    // The oldest first.
    std::vector<Engine::Ref<Track>>& Tracks() { return _createdTracks; }
    Engine::Deformer& MeltDeformer() const { return *_meltDeformer; }
    const std::vector<Engine::Ref<Engine::SceneObject>>& ReadyBallPositions() const { return _readyBallPositions; }

    static void Describe(Engine::Fields<Plate>& fields);

private:
    float _radius = 1;
    Engine::Ref<Engine::SceneObject> _center;
    float _tracksInterval = 0;
    float _innerBoundX = 0;
    Engine::Ref<Engine::Deformer> _meltDeformer; // on the dish
    std::vector<Engine::Ref<Engine::SceneObject>> _readyBallPositions;

    std::vector<Engine::Ref<Track>> _createdTracks;
};

} // namespace Tarmora::FoodDiscovery
