#pragma once

#include "core/kit/Rumble.h"
#include "engine/tweens/Tween.h"
#include "minigames/DutyRace/ConveyorItem.h"
#include "minigames/DutyRace/Thing.h"

#include <vector>

namespace Tarmora::DutyRace
{

// The checkout's belt of numbered segments. Goods wait unseen above them, and drop as a sweeper passes.
class ConveyorBelt final : public Engine::Component
{
public:
    void Init();
    // Shares the goods out evenly; the last label gets the rest. With fewer goods than segments the first gets none.
    void GenerateItems(const std::vector<Engine::Ref<Thing>>& things);
    // Starts the sweeper.
    void StartAnimationMovementObjects(float time, Engine::Ease ease, float delay);
    // Nothing for a number beyond the belt.
    void RunSegmentFx(int number);
    void Pause() { _moveTween.Pause(); }
    void Resume() { _moveTween.Play(); }

    // How far the camera pans.
    float TargetDistance() const { return static_cast<float>(_countSegmentsAvailable + 1); }

    static void Describe(Engine::Fields<ConveyorBelt>& fields);

private:
    void OnDestroyed() override;

    Engine::Ref<Engine::SceneObject> _container;
    Engine::Ref<Engine::SceneObject> _moveCollider;
    Engine::Ref<Engine::SceneObject> _backWall;
    int _countSegmentsAvailable = 10;
    float _distanceZ = 1.288f;
    std::vector<int> _segmentNumbers;

    std::vector<Engine::Ref<ConveyorItem>> _items;
    Rumble _rumble;
    Engine::Tween _moveTween;
};

} // namespace Tarmora::DutyRace
