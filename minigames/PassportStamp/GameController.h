#pragma once

#include "core/kit/TutorialHand.h"
#include "core/kit/UIPanel.h"
#include "engine/objects/Scene.h"
#include "minigames/PassportStamp/Character.h"
#include "minigames/PassportStamp/ModeConfig.h"
#include "minigames/PassportStamp/Security.h"
#include "minigames/PassportStamp/Stamp.h"

#include <deque>

namespace Tarmora::PassportStamp
{

using BaggageSorting::UIPanel;
using QueueIndicator = BaggageSorting::Indicator;
using WeightSuitcases::TutorialHand;

// Calls one passenger after the other to the desk, gives the finger to the stamp in hand, and plays out each verdict.
class GameController final : public Engine::Component
{
public:
    // The last passenger has left.
    Engine::Event<> OnCompleted;

    // The first passenger stands at the desk, his passport open. Throws if the option has nobody.
    void Init(const Option& option);
    // The stamps may be picked up.
    void OnLoaded();
    void PauseGamePlay() { SetPaused(true); }
    void ResumeGamePLay() { SetPaused(false); }
    // What the level still awaits ends here.
    void SkipLevel() { OwnScene()->EndTasks(); }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnUpdate() override;

    void LineUp(const UnitData& unit);
    void CallNext();
    void SetPaused(bool isPause);

    void SwitchStamp(Engine::Ref<Stamp> stamp);
    void EnableStamps(bool isEnabled);
    void ShowWayToSlot();

    // A verdict's course, in this order.
    Engine::Task<> OnStampDown();
    Engine::Task<> Step(bool isAdmitted);
    Engine::Task<> MoveCharacterToTable();
    Engine::Task<> Complete();

    Engine::Ref<Engine::Collider> _moveCollider; // what drags slide on
    Engine::Ref<TutorialHand> _tutorialHand;
    Engine::Ref<UIPanel> _uiPanel;
    Engine::Ref<Security> _security;
    Engine::Ref<Engine::SceneObject> _securityMovePosition;
    Engine::Ref<Stamp> _consentStamp, _rejectionStamp;
    Engine::Ref<Engine::SceneObject> _consentPrintTemplate, _rejectionPrintTemplate;
    Engine::Ref<Engine::SceneObject> _takePointPassport; // where a passport changes hands
    Engine::Ref<Engine::SceneObject> _movePointPassport; // where it lies open
    Engine::Ref<Engine::SceneObject> _finalPointInTableCharacter;
    Engine::Ref<Engine::SceneObject> _finalPointCharacter, _failPointCharacter; // exits: admitted, rejected
    Engine::Ref<Engine::SceneObject> _charactersParent;                         // the head of the queue
    Engine::Vector3 _charactersOffset{0, 0, 1};                                 // from one who waits to the next

    std::deque<Engine::Ref<Character>> _characters; // those who wait
    Engine::Ref<Character> _currentCharacter, _previousCharacter;
    Engine::Ref<Passport> _currentPassport;
    Engine::Ref<Stamp> _currentStamp; // in hand
    bool _isPause = false;
    bool _isShowTutorial = false;
};

} // namespace Tarmora::PassportStamp
