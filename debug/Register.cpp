/*
 * Ties the debug panel to the game: it names the panel's component types, copies the panel from
 * its asset and links the debug events to the screens. Without the debug service StartDebug does
 * nothing at all.
 */
#include "debug/Register.h"

#include "core/debug/BaseGameModeDebugButtons.h"
#include "core/debug/DebugService.h"
#include "debug/DebugOptions.h"
#include "debug/DebugPanel.h"
#include "debug/ImGuiRenderer.h"
#include "engine/objects/Assets.h"
#include "engine/objects/Scene.h"
#include "screens/AdsManager.h"
#include "screens/gameplay/GamePlayPage.h"
#include "screens/widgets/LevelStatisticsElement.h"

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::PageManager;

namespace
{

// The banner would lie under the sheet.
void PanelVisibilityOnChanged(bool isVisible)
{
    // On other pages the banner stays as it is, whether the panel opens or closes.
    if (!PageManager::IsOpened<GamePlayPage>())
        return;
    if (isVisible)
        AdsManager::HideBanner();
    else
        AdsManager::ShowBanner();
}

// Goes through all loaded scenes and passes over rows that aren't running.
void ChangeRowsInView(int levelNumber)
{
    for (const auto& scene : Scene::Loaded())
        for (const Ref<LevelStatisticsElement>& row : scene->FindAll<LevelStatisticsElement>())
            if (row->IsRunning())
                row->ChangeInfo(levelNumber);
}

} // namespace

void RegisterDebug() { ComponentTypes::Add<DebugPanel, ImGuiRenderer>(); }

void StartDebug()
{
    if (!DebugService::IsPresent())
        return;
    // The panel is a copy, so moving it leaves the asset as it was.
    SceneObject& panel = Copy(*Assets::Get<SceneObject>("Debug/Panel"));
    panel.MoveTo(Scene::Persistent());
    DebugService::AddContainer(DebugOptions::Current());
    DebugService::PanelVisibilityChanged.Add(panel, &PanelVisibilityOnChanged);
    DebugOptions::LevelChange.Add(panel, &ChangeRowsInView);

    using Buttons = BaseGameModeDebugButtons;
    Buttons::LevelChangeCondition = &DebugOptions::IsLevelPlayed;
    // The page is looked up at each request, so it needn't exist yet when this link is made.
    Buttons::NextLevelRequested.Add(panel, [] { PageManager::GetPage<GamePlayPage>()->DebugComplete(); });
    Buttons::LoadLevelRequested.Add(panel, [] { PageManager::GetPage<GamePlayPage>()->DebugRestart(); });
}

} // namespace Tarmora
