#pragma once

#include "core/kit/TutorialHand.h"
#include "engine/objects/Scene.h"
#include "minigames/HumanXRay/Button.h"
#include "minigames/HumanXRay/CameraManager.h"
#include "minigames/HumanXRay/Checkpoint.h"
#include "minigames/HumanXRay/Scanner.h"
#include "minigames/HumanXRay/Weapon.h"

namespace Tarmora::HumanXRay
{

using WeightSuitcases::TutorialHand;

// Scans the passenger on the platform with the window, plays out each verdict, and calls the next one.
class GameController final : public Engine::Component
{
public:
    // Every passenger has had a verdict.
    Engine::Event<> Completed;

    // The first passenger stands on the platform. An option without any is an error, and completes when play begins.
    void Init(const Option& option);
    void OnLoaded();
    void PauseGame();
    void ResumeGame();
    // What the level still awaits ends here.
    void SkipLevel() { OwnScene()->EndTasks(); }

    // The hand moves between two points of the world, again and again; a greater time makes it slower.
    void ShowHand(const Engine::Vector3& from, const Engine::Vector3& to, float time);

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnUpdate() override;

    Engine::Task<> ShowWayToFirstObject();
    void EnableButton(bool value);

    void CheckHiddenObjects();
    void RunScannerProcess();
    void StopScannerProcess();
    void ScannerOnCompletedScanning();
    void ResetHiddenInfo();

    // A verdict's course, in this order.
    Engine::Task<> ButtonOnClick(bool isApproved);
    void Judge(bool isRight);
    Engine::Task<> RunNextStep();
    Engine::Task<> Complete();

    Engine::Ref<CameraManager> _cameraManager;
    Engine::Ref<Checkpoint> _checkpoint;
    Engine::Ref<Scanner> _scanner;
    Engine::Ref<Button> _rejectButton, _approveButton;
    Engine::Ref<Weapon> _weapon;
    Engine::Ref<TutorialHand> _hand;
    Engine::Bounds _screenBounds; // where the middle of the window may go
    Engine::Color _rejectButtonColor{0.52f, 0.09f, 0.14f, 1};
    Engine::Color _approveButtonColor{0.22f, 0.6f, 0.23f, 1};

    // Under the window in the latest scanning frame, and in the one before it.
    Engine::Ref<HiddenObject> _currentHiddenObject, _lastHiddenObject;
    float _currentScanTimer = 0;
    float _scanTime = 1;
    Engine::Vector3 _initHandPosition{0, 0, 0};
    Engine::Tween _moveSequence;
    bool _isCanPlay = false;
    bool _isCompleteGame = false;
};

} // namespace Tarmora::HumanXRay
