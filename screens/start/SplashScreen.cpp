/*
 * Reads the progress, loads the main scene and the loading page, then opens that page and unloads
 * its own scene.
 */
#include "screens/start/SplashScreen.h"

#include "base/SceneManagement/Scenes.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "ui/views/BasePage.h"

namespace Ambrell::UI
{

using SceneManagement::Scenes;

void SplashScreen::ReadProgress()
{
    Tarmora::LevelController::Init();
    Tarmora::PlayerData::Init();
}

Engine::Task<> SplashScreen::Start()
{
    ReadProgress();
    co_await Scenes::Load<Component>(SceneReference("Main"));
    co_await PageManager::LoadLoadingPage();
    // The task is static: it needs nothing from the component, which goes with the scene.
    LoadingPageComplete().Forget();
}

Engine::Task<> SplashScreen::LoadingPageComplete()
{
    PageManager::OpenLoadingPage();
    co_await Scenes::Unload(SceneReference(SceneName));
}

} // namespace Ambrell::UI
