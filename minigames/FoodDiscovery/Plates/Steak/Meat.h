#pragma once

#include "minigames/FoodDiscovery/AnimationState.h"
#include "minigames/FoodDiscovery/Food.h"
#include "minigames/FoodDiscovery/Plates/Steak/Bottle.h"
#include "minigames/FoodDiscovery/Plates/Steak/Knife.h"
#include "minigames/FoodDiscovery/Plates/Steak/MeatColorChanger.h"
#include "minigames/FoodDiscovery/Plates/Steak/SlicingObject.h"

#include <memory>

namespace Engine
{

class Timeline;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// A steak on a board. A held finger keeps the timeline going that carves it; when the knife has gone, it jumps back to
// the tray as a fan of slices.
class Meat final : public Food
{
public:
    // The carving has ended.
    Engine::Event<> Completed;

    Engine::Ref<FoodDiscovery::Knife> Knife;
    Engine::Ref<FoodDiscovery::SlicingObject> SlicingObject;
    // For the frying, which no level offers.
    Engine::Ref<FoodDiscovery::MeatColorChanger> MeatColorChanger;
    Engine::Ref<FoodDiscovery::Bottle> Bottle;

    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;
    // Starts that state in place of the present one, which is destroyed.
    void SetAnimationState(std::shared_ptr<AnimationState<Meat>> state);

    Engine::Timeline& Timeline() const { return *_timeline; }
    bool IsCompleted() const { return _isCompleted; }

    // --- For the timeline's markers ---

    // Until the next frame in which the finger is down.
    void PauseTimeline();
    // Ends the present state.
    void SelectNextState();
    // The finger does nothing any more. The food is not finished by this.
    void Complete();
    // Out of view.
    void Hide();
    // It sinks and is finished, without ending the dimming.
    Engine::Task<> PutDown();

    static void Describe(Engine::Fields<Meat>& fields);

private:
    Engine::Task<> MoveAnimation() override;
    void PlayAnimationSelectedFood() override;
    void OnUpdate() override;

    void ReturnMeat();
    void HopSlices();

    // In its parent, while it is open.
    Engine::Vector3 _localPosition{0, 0, 0};
    Engine::Vector3 _localRotation{0, 0, 0};
    Engine::Ref<Engine::Timeline> _timeline;

    std::shared_ptr<AnimationState<Meat>> _currentAnimationState;
    bool _canAnimate = false;
    bool _isAnimating = false;
    bool _isCompleted = false;
};

} // namespace Tarmora::FoodDiscovery
