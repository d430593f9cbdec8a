#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Layers.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"

#include <vector>

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora
{

class SmilesProgressBar;

} // namespace Tarmora

namespace Tarmora::FoodDiscovery
{

class CleaningTool;
class FoamWiper;
class Mud;
class Puddles;
class Purifier;
class Sponge;

// The stage before the meal on a dirty tray: the player sprays, then wipes the mud and the puddle away. Its object
// holds the tools and the foam, and is switched off in the end.
class CleaningController final : public Engine::Component
{
public:
    enum class Step : int
    {
        Purifier,
        Sponge
    };

    // The tray is clean; the sponge has yet to leave.
    Engine::Event<> Completed;

    void Init();
    // The tray is open: the tools drop in.
    Engine::Task<> Loaded();

    Step CurrentStep() const { return _currentStep; }

    static void Describe(Engine::Fields<CleaningController>& fields);

private:
    void OnUpdate() override;

    CleaningTool& CurrentTool() const;
    void PurifierOnChanged(float value, int layer);
    void PurifierOnCompleted();
    void RemoveMuds(Mud& mud);
    void RemovePuddles(float progressValue);
    void UpdateProgress();
    Engine::Task<> Complete();

    Engine::Ref<Purifier> _purifier;
    Engine::Ref<Sponge> _sponge;
    float _sprayingTime = 3;
    // Each foam may have as many bubbles as these are apart when the spraying is done.
    int _minFoamValue = 0;
    int _maxFoamValue = 0;
    Engine::LayerMask _moveLayers; // what the finger aims the tools at
    Engine::Ref<FoamWiper> _foamWiper;
    Engine::Ref<Engine::SceneObject> _sill; // off until the sponge's turn: for that alone it belongs to the seat
    // For the tray, and for everything else.
    Engine::Ref<Engine::ParticleSystem> _firstBigFoamFx;
    Engine::Ref<Engine::ParticleSystem> _secondBigFoamFx;
    Engine::Bounds _moveBounds; // of the bottle
    Engine::Ref<Engine::SceneObject> _topAnchor;
    Engine::Ref<Puddles> _puddles;
    std::vector<Engine::Ref<Mud>> _muds; // those that are left

    Engine::Ref<SmilesProgressBar> _smilesProgressBar;
    Engine::Tween _purifierTween; // the haptic that is still to come
    Step _currentStep = Step::Purifier;
    float _fillProgressBar = 0;
    float _stepMudsProgress = 0;
    float _previousPuddlesValue = 0;
    bool _isStartCleaning = false;
    bool _isComplete = false;
};

} // namespace Tarmora::FoodDiscovery
