/*
 * Starts the game in a fixed order and takes it down again. The constructor registers the classes,
 * runs the set-up that needs no scene, opens the first scene and then runs the set-up that comes
 * after it. What opens is a named scene, a single level or else the splash screen. Game holds
 * nothing itself: what it starts lives in shared state of the engine and the game, which the
 * destructor resets.
 */
#include "app/Game.h"

#include "app/SingleLevel.h"
#include "base/EngineExtensions/ScreenUtility.h"
#include "base/FxManager/FxManager.h"
#include "base/MainThreadHelper/MainThreadHelper.h"
#include "base/Register.h"
#include "base/TextLocalizationCore/TextLocalization.h"
#include "base/VibrationFeedback/Vibrator.h"
#include "core/Register.h"
#include "core/publisher/QuorvikAdsService.h"
#include "core/publisher/QuorvikApp.h"
#include "core/saves/Settings.h"
#include "core/services/DeviceInfoController.h"
#include "core/services/ObjectPools.h"
#include "debug/Register.h"
#include "engine/Frame.h"
#include "engine/animation/Animation.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/Assets.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneList.h"
#include "engine/objects/Static.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Tweens.h"
#include "minigames/Register.h"
#include "samples/Register.h"
#include "screens/Register.h"
#include "screens/start/SplashScreen.h"
#include "screens/views/MessageBox.h"
#include "screens/views/Page.h"
#include "screens/views/Popup.h"
#include "ui/Register.h"
#include "ui/images/Image.h"
#include "ui/input/InputManager.h"
#include "ui/views/BackManager.h"

namespace Skyquay
{

namespace
{

// No scene is open yet, so nothing called from here may count on finding objects in one.
void BeforeFirstScene()
{
    Ambrell::MainThreadHelper::BeforeSceneLoad();
    Ambrell::Vibrator::Init();
    Ambrell::Localization::TextLocalization::RuntimeInitialization();
    Ambrell::UI::Image::Init();
    Ambrell::UI::Page::Initialization();
    Ambrell::UI::Popup::Initialization();
    Ambrell::UI::MessageBox::Initialization();
    Tarmora::Settings::Init();
    QuorvikApp::init();
}

void OpenScene(const std::string& name)
{
    // The name may come from the options, so an unknown one is reported as a wrong option.
    const Engine::SceneEntry* const entry = Engine::SceneList::Named(name);
    if (!entry)
        throw WrongOption("There is no scene " + name);
    Engine::SceneList::Load(*entry).SetActive();
}

void OpenFirstScene(const std::optional<LevelChoice>& level, const std::optional<std::string>& scene)
{
    using Ambrell::UI::SplashScreen;
    if (!level && !scene)
        return OpenScene(SplashScreen::SceneName);
    // Reached only when something other than the splash screen is to open. The progress has to be
    // read before that scene or level can ask for it. If both are given, the scene wins.
    SplashScreen::ReadProgress();
    if (scene)
        OpenScene(*scene);
    else
        SingleLevel::Start(*level);
}

// Before any component hears that it starts.
void AfterFirstScene()
{
    Ambrell::ScreenUtility::Init();
    Ambrell::FxManager::Init();
    Ambrell::UI::InputManager::Init();
    Ambrell::UI::BackManager::Init();
    Tarmora::DeviceInfoController::Init();
    QuorvikAdsService::Init();
    Ambrell::ObjectPool::InitPools();
    Tarmora::StartDebug();
}

} // namespace

// Once the inner constructor is done, the destructor cleans up after a start-up that throws.
Game::Game(const std::optional<LevelChoice>& level, const std::optional<std::string>& scene) : Game()
{
    RegisterClasses();
    BeforeFirstScene();
    OpenFirstScene(level, scene);
    AfterFirstScene();
}

void Game::RegisterClasses()
{
    // Has to come before the first scene is opened, since its data names these classes.
    Engine::Graphics::Register();
    Engine::Physics::Register();
    Engine::Animation::Register();
    Ambrell::RegisterBase();
    Ambrell::UI::RegisterUi();
    Tarmora::RegisterCore();
    Tarmora::RegisterScreens();
    Tarmora::RegisterMiniGames();
    Tarmora::RegisterDebug();
    Tarmora::RegisterSamples();
}

Game::~Game()
{
    // Tasks and tweens go first, as they may still work on objects of the scenes; LevelRun's loop,
    // for one, never ends by itself. Assets go last, after the scenes and statics that may refer
    // to them.
    Engine::Tasks::Reset();
    Engine::Tweens::Reset();
    Engine::Scene::UnloadAll();
    Engine::Pointer::Reset();
    Engine::Frame::BeforeDrawing.Clear();
    Engine::ResetStatics();
    Engine::Assets::Reset();
}

} // namespace Skyquay
