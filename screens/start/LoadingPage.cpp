/*
 * Prepares the game behind a logo, then hands over to the wheel or the main page. Touches are
 * blocked from the end of the page's opening until its close is complete. The page closes without
 * moving, so its background can still fade out over the page that follows.
 */
#include "screens/start/LoadingPage.h"

#include "base/SceneManagement/Scenes.h"
#include "core/config/RemoteController.h"
#include "core/publisher/Quorvik.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tasks/All.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "screens/menu/MainPage.h"
#include "screens/menu/MainSceneController.h"
#include "screens/views/BlockerManager.h"
#include "screens/wheel/WheelPage.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePopup.h"

namespace Tarmora
{

using namespace Engine;
using namespace Ambrell::UI;

void LoadingPage::Describe(Fields<LoadingPage>& fields)
{
    fields.Base<Page>().Add<&LoadingPage::_logo, &LoadingPage::_background>();
}

void LoadingPage::OnOpenStart(const std::shared_ptr<ViewParam>&)
{
    SceneObject& logo = _logo->Object();
    // Read before the scale is set to 0, as it is where the logo has to grow back to.
    const Vector3 size = logo.LocalScale();
    PunchRotation(logo, {0, 0, 7}, 1.5f, {.Vibrato = 2});
    ScaleTo(logo.SetLocalScale(0), size, 0.4f).Ease(Ease::OutBack);
}

Task<> LoadingPage::Prepare()
{
    BlockerManager::Show();
    // The first to begin: views read the tuning when they are created.
    const Task<> settings = RemoteController::Init();
    // The main scene is loaded only after all six are done; the slowest sets the pace.
    co_await All(settings, Recycler::PrePool(), PageManager::LoadAllAsync(), PopupManager::LoadAllAsync(),
                 MessageBoxManager::LoadAllAsync(), Until(&Quorvik::IsInitialized));
    co_await Ambrell::SceneManagement::Scenes::Load<Component>(Ambrell::SceneReference(MainSceneController::SceneName));
    co_await LoadingPageComplete();
}

Task<> LoadingPage::LoadingPageComplete()
{
    // The next page is opened only when the logo has gone.
    co_await Fade(_logo, 0, 1).Ease(Ease::InQuart);
    if (WheelPage::CanBeShown())
        PageManager::Open<WheelPage>();
    else
        PageManager::Open<MainPage>();
    co_await Fade(_background, 0, 0.3f);
    // Switched off last, or the background would vanish instead of fading.
    Object().SetActive(false);
}

void LoadingPage::OnCloseComplete() { BlockerManager::Hide(); }

} // namespace Tarmora
