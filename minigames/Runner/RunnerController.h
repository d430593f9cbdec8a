#pragma once

#include "core/config/GameData.h"
#include "core/kit/SmilesProgressBar.h"
#include "engine/graphics/FollowCamera.h"
#include "engine/objects/Scene.h"
#include "minigames/Runner/Bounds.h"
#include "minigames/Runner/Character.h"
#include "minigames/Runner/ModeConfig.h"
#include "minigames/Runner/Security.h"
#include "minigames/Runner/Star.h"
#include "minigames/Runner/Suitcase.h"
#include "ui/input/CameraAnchor.h"

#include <vector>

namespace Ambrell::UI
{
class Text;
} // namespace Ambrell::UI

namespace Tarmora::Runner
{

// Builds the level, and leads it from the choice of a suitcase through the ride to the plane or a crash.
class RunnerController final : public Engine::Component
{
public:
    Engine::Event<> Completed;

    void Init(const Option& option);
    // Keeps the progress bar clear of the task.
    void SetTopAnchorOffset(TaskViewType taskViewType);
    // Opens the choice, or starts the ride if there is none.
    void StartGame();
    void PauseGamePlay();
    void ResumeGamePLay();
    // What the level still waits for ends here.
    void SkipLevel() { OwnScene()->EndTasks(); }

    static void Describe(Engine::Fields<RunnerController>& fields);

private:
    void OnUpdate() override;

    void InitSuitcase(const Option& option);
    void InitChoice(const Option& option);
    void InitStars();
    void InitQueueForPlane();

    void ListenToSuitcases();
    void OnSuitcaseTapped(Suitcase& suitcase) { SelectSuitcase(suitcase).Forget(); }
    Engine::Task<> SelectSuitcase(Engine::Ref<Suitcase> suitcase);
    Engine::Task<> OnClickSuitcase(Engine::Ref<Suitcase> selectedSuitcase);
    Engine::Tween CloseChoice();
    void StartRide();

    void UpdateStarIndicator(Star& starDeleted);
    void Fall();
    void GameOver(Engine::Vector3 characterPosition);
    void StopMoveCop();
    void Complete();

    Engine::Ref<Bounds> _bounds;
    Engine::Ref<Engine::FollowCamera> _followCamera;
    // The ride goes from the first to the second; the rider runs on to the third.
    Engine::Ref<Engine::SceneObject> _startCharacterPoint, _finalSurferPoint, _finalPoint;
    // The head of the queue at the plane, and the step from one who waits there to the next.
    Engine::Ref<Engine::SceneObject> _charactersStartPosition;
    Engine::Vector3 _charactersOffset{0};
    // The choice: where the suitcases and the rider wait, the stands under the suitcases, and the prompt.
    Engine::Ref<Engine::SceneObject> _defaultParentSuitcase, _premiumParentSuitcase;
    Engine::Ref<Engine::SceneObject> _startCharacterPosInPremiumSuitcase;
    Engine::Ref<Engine::SceneObject> _stands;
    Engine::Ref<Ambrell::UI::Text> _selectText;
    Engine::Ref<Ambrell::UI::CameraAnchor> _topAnchor;
    Engine::Ref<Security> _security;
    Engine::Ref<Engine::SceneObject> _starContainer;

    Engine::Ref<Character> _character;
    Engine::Ref<Suitcase> _currentSuitcase;
    // Those of the choice, the free one first.
    std::vector<Engine::Ref<Suitcase>> _suitcases;
    // Those that are still to be taken.
    std::vector<Engine::Ref<Star>> _stars;
    Engine::Ref<SmilesProgressBar> _smilesProgressBar;
    Engine::Tween _showTwoSuitcaseSequence;
    // Divides the progress: who declines the premium suitcase fills half the bar.
    float _inverseCoefficient = 1;
    int _countStarsCollected = 0;
    bool _isStartGame = false;
    // The level has a premium suitcase.
    bool _isPremium = false;
};

} // namespace Tarmora::Runner
