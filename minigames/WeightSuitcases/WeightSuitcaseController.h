#pragma once

#include "core/kit/TutorialHand.h"
#include "engine/graphics/ParticleSystem.h"
#include "minigames/WeightSuitcases/BribersHand.h"
#include "minigames/WeightSuitcases/FadeScreen.h"
#include "minigames/WeightSuitcases/ModeConfig.h"
#include "minigames/WeightSuitcases/Scales.h"
#include "minigames/WeightSuitcases/Stamp.h"
#include "minigames/WeightSuitcases/TrashCan.h"
#include "ui/input/CameraAnchor.h"
#include "ui/widgets/BaseButton.h"

#include <deque>

namespace Tarmora::WeightSuitcases
{

// Runs a level: brings one passenger after the other to the scales, and answers what the player does to the things,
// the bin, the stamp and the button that offers a bribe.
class WeightSuitcaseController final : public Engine::Component
{
public:
    // The last passenger is leaving.
    Engine::Event<> Completed;

    // Builds the queue, with the first suitcase open on the scales.
    void Init(const OptionConfig& config);
    void StartPlay();
    // Only the hint and those who wait in the queue rest.
    void PauseGamePlay();
    void ResumeGamePlay();
    // Ends whatever is under way. Completed doesn't come any more.
    void SkipLevel();

    Character& CurrentCharacter() const { return *_currentCharacter; }
    Suitcase& CurrentSuitcase() const { return _currentCharacter->Suitcase(); }
    // What the player holds, or has given to the briber, still counts.
    bool IsWeightPassed() const { return Scales::IsWithinLimit(CurrentSuitcase().TotalWeight()); }

    // Offers the bribe, or takes the offer away. The desk makes room for the button.
    Engine::Task<> EnableSaveMoneyButton(bool value, bool isAnimated);

    static void Describe(Engine::Fields<WeightSuitcaseController>& fields);

private:
    static constexpr int FadeLayer = 10;
    static constexpr int StarsForBribe = 25;
    static constexpr float BonusForBribe = 30;

    void OnCreated() override;

    // --- The queue ---
    Engine::Task<> RunNextStep(bool isFirst);
    Engine::Task<> MoveCharacters(bool isFirst);
    Engine::Task<> PutSuitcase(bool isFirst);
    void OnNewSuitcase();
    void SetStateButton(bool isEnabled);
    void SubscribeEvents();
    // Those who have left the queue, the one at the scales included.
    std::size_t CalledCount() const { return _unitCount - _charactersQueue.size(); }
    void UpdateText();

    // --- Things ---
    void EnabledMoveCollider(bool isActive) { _moveCollider->SetActive(isActive); }
    void TakeThing(Thing& thing);
    void ReturnThing(Thing& thing);
    void CompareWeight() { _currentCharacter->FallAnimation(); }
    Engine::Task<> ItemOnThrown(Engine::Ref<Thing> thing);
    void RestoreThing(const Engine::Ref<Thing>& thing);
    bool IsLightOnScales() const { return Scales::IsWithinLimit(CurrentSuitcase().GeneralWeight()); }
    void ShowWeight(bool isAnimated = true);
    void CreateFire(bool isActive);

    // --- The stamp ---
    void ShowStampTutorial(float delay);
    void HideStampTutorial();
    void OnStampDown();
    Engine::Task<> OnStampUp();
    // False, at once, if the suitcase can't be shut now.
    Engine::Task<bool> SuitcaseOnClose();
    Ticket& CurrentTicket() const { return *_tickets[(CalledCount() - 1) % _tickets.size()]; }
    Engine::Tween MoveTicketToCase(Ticket& ticket);

    // --- The bribe ---
    Engine::Tween MoveTable(float tableZ, float buttonOffset);
    Engine::Tween MoveTableToNormalPosition() { return MoveTable(_normalZPosition, _anchorHidePosition); }
    Engine::Task<> SaveMoneyButtonOnClick();
    Engine::Task<> RestoreAllItems();
    Engine::Task<> Bribe(Engine::Ref<Thing> thing);
    Engine::Task<> HandToBriber(Engine::Ref<Thing> thing);
    void ShowBonusMessage();
    void EnableBlocker(bool isBlocked);
    Engine::Tween ShowFade();
    void HideFade();

    Engine::Ref<Engine::SceneObject> _table;
    // Where the desk stands without and with the offer.
    float _normalZPosition = -1.942f;
    float _offsetZPosition = -1.33f;
    Engine::Ref<Ambrell::UI::Text> _indicatorText;
    // Where a ticket starts its jump.
    Engine::Ref<Engine::SceneObject> _ticketTargetTransform;
    // The drag plane.
    Engine::Ref<Engine::SceneObject> _moveCollider;
    // Where the suitcase lies, where its owner stands, and where the queue begins.
    Engine::Ref<Engine::SceneObject> _tablePosition, _finalPositionCharacters, _startPositionCharacters;
    Engine::Ref<Scales> _scales;
    Engine::Ref<Stamp> _acceptStamp;
    Engine::Ref<TrashCan> _trashCan;
    Engine::Vector3 _charactersPositionOffset{0};
    std::vector<Engine::Ref<Ticket>> _tickets;
    std::vector<Engine::Ref<Engine::ParticleSystem>> _fireFx;
    bool _throwItemOnClick = false;
    Engine::Ref<Ambrell::UI::BaseButton> _saveMoneyButton;
    float _anchorShowPosition = 148.9f;
    float _anchorHidePosition = -232.3f;
    Engine::Ref<Engine::ParticleSystem> _saveMoneyConfetti;
    Engine::Ref<TutorialHand> _tutorialHand;
    Engine::Ref<BribersHand> _bribersHand;
    Engine::Ref<Engine::Collider> _3dBlocker;
    Engine::Ref<FadeScreen> _fadeScreenScreen;

    Engine::Ref<Ambrell::UI::CameraAnchor> _buttonAnchor;
    std::size_t _unitCount = 0;
    std::deque<Engine::Ref<Character>> _charactersQueue;
    std::vector<Engine::Ref<Character>> _pausedCharacters;
    Engine::Ref<Character> _currentCharacter;
    // The one thrown last.
    Engine::Ref<Thing> _thingInAir;
    Engine::Tween _clickHint;
    Engine::Task<bool> _closeCaseTask;
    bool _isTutorial = false;
    // The suitcase is open for play.
    bool _isActiveState = false;
    bool _isShowSaveButton = false;
    // The next thing that is thrown goes to the briber.
    bool _isBribe = false;
};

} // namespace Tarmora::WeightSuitcases
