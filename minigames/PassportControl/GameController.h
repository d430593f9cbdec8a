#pragma once

#include "core/kit/UIPanel.h"
#include "engine/objects/Scene.h"
#include "engine/tasks/Event.h"
#include "minigames/PassportControl/CharactersController.h"
#include "minigames/PassportControl/Monitor.h"

#include <map>

namespace Tarmora::PassportControl
{

// Calls up one passenger after the other, turns him under the finger, sends him off to the side to which the whole drag
// went, and counts the right decisions. A blinking arrow shows the right way for each.
class GameController final : public Engine::Component
{
public:
    // One of them follows the last passenger: Completed if at least half of the decisions were right.
    Engine::Event<> Completed, Defeat;

    void Init(const Option& option, const std::vector<GameModeConfig::GoalData>& goalInfo);
    Engine::Task<> StartGame();
    // The hint rests; walks and the monitor's fades go on.
    void PauseGame() { _arrowSequence.Pause(); }
    void ResumeGame() { _arrowSequence.Play(); }
    // Ends what the level still awaits.
    void SkipLevel() { OwnScene()->EndTasks(); }

    // The side to which a drag went, from where the finger came down: None without a way to the left or right.
    static Direction GetCharacterDirection(Engine::Vector2 mousePosition, Engine::Vector2 swipePosition);

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnUpdate() override;
    void OnDestroyed() override { _characterController.Clear(); }

    // A passenger's course, in this order.
    Engine::Task<> ShowNext();
    void OpenCurtain();
    void ShowCard();
    void FollowFinger();
    void ChangeMonitorInfo(Direction direction);
    void LetGo();
    Engine::Task<> Swipe(Direction direction);

    Character& Passenger() const { return *_characterController.CurrentCharacter(); }
    Direction CorrectDirection() const;

    Engine::Task<> GiveVerdict();
    void Complete();
    void Lose();
    void ClearScreen();

    // The hint: one arrow blinks.
    void ShowArraySequence();
    Engine::Tween ShowArrows(bool isAnimated);
    void HideArrows(bool isAnimated);
    Engine::Tween EnableArrow(bool value, bool isAnimated);

    Engine::Ref<Monitor> _monitor;
    Engine::Ref<Engine::SceneObject> _charactersTransform; // the head of the queue
    Engine::Ref<Engine::SceneObject> _curtain;             // two halves, which hide the rest of it
    Engine::Ref<Ambrell::UI::Text> _levelGoal;
    Engine::Ref<BaggageSorting::UIPanel> _uiPanel;
    Engine::Ref<Engine::SceneObject> _arrowTransform; // has both arrows with their texts
    Engine::Ref<Engine::SceneObject> _leftArrowTransform, _rightArrowTransform;
    Engine::Ref<Engine::SpriteRenderer> _leftArrow, _rightArrow;

    CharactersController _characterController{*this};
    std::map<ProfessionType, GameModeConfig::GoalData> _goalInfo;
    ProfessionType _goal = ProfessionType::None;
    int _countTarget = 0;
    int _countCorrect = 0;

    bool _isCanSwipe = false;        // a passenger waits for the decision
    bool _isFollowingFinger = false; // the press positions are of this touch
    Engine::Vector2 _firstPressPosition{0}, _currentPressPosition{0};
    Direction _currentDirection = Direction::None; // what the monitor was last told, also of the passenger before
    float _currentTurnDifference = 0;              // degrees from where the passenger stepped up
    Engine::Vector3 _initCharacterRotation{0};

    AnimatedPanels _arrows;
    Engine::Vector3 _initLeftPosition{0}, _initRightPosition{0};
    Engine::Tween _arrowSequence, _monitorInfoSequence;
};

} // namespace Tarmora::PassportControl
