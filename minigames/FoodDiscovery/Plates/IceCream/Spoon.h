#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

#include <functional>

namespace Engine
{

class Deformer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

class Track;

// The ice cream's spoon. While it is switched on and the finger is down it ploughs towards its target; then it carries
// the ball to the dish.
class Spoon final : public Engine::Component
{
public:
    // So much of a groove is dug by dipping in.
    static constexpr float StartProgress = 0.23f;

    void Init(Engine::SceneObject& target);
    // It comes down from above.
    void Show();
    void BeginTracking();
    void TrackingComplete() { SetEnabled(false); }
    // It goes to the groove's far end, at that z, and dips in. From then on it reports the progress, which ends at 1.
    Engine::Tween PrepareToDrag(float startZ, std::function<void(float)> updateProgressAction, Track& iceCreamTrack);
    // It lifts the ball, and carries it to 0.427 right of that point.
    Engine::Tween DraggingComplete(const Engine::Vector3& spoonPosition);
    // The ball falls to that point, and stays with the deformer's object.
    Engine::Tween DropBall(const Engine::Vector3& position, Engine::Deformer& meltDeformer);
    // It leaves to the left.
    Engine::Tween MoveToBegin();

    // The spoon moves only while this one updates.
    Engine::Deformer& FrontTrackDeformer() const { return *_frontTrackDeformer; }

    static void Describe(Engine::Fields<Spoon>& fields);

private:
    void OnCreated() override;
    void OnUpdate() override;

    void ReportProgress(float progress);
    // Rolls the model about its handle; at 0 it scoops.
    Engine::Tween Tilt(float degrees, float duration);
    Engine::SceneObject& Ball() const;

    Engine::Ref<Engine::SceneObject> _iceBallContainer;
    Engine::Ref<Engine::SceneObject> _modelTransform;
    Engine::Ref<Engine::Deformer> _frontTrackDeformer;
    float _offset = 0;              // added to its own z and its target's when the progress is reckoned
    float _invalidTrackingPosY = 0; // the model comes down to this

    Engine::Vector3 _angleDestination{0, 0, 0};
    Engine::Vector3 _initModelLocalPosition{0, 0, 0};
    Engine::Vector3 _startMovePos{0, 0, 0};
    std::function<void(float)> _updateProgressAction;
    Engine::Ref<Track> _iceCreamTrack;
    Engine::Ref<Engine::SceneObject> _targetTransform;
    bool _isComplete = false;
};

} // namespace Tarmora::FoodDiscovery
