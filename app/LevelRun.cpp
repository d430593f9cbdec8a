/*
 * Plays the levels of one mode in an endless loop. Start makes a host object with a camera and
 * sets Play going as a task. Play loads the scene, listens to the mode's three events and waits
 * for _result; each event goes through End, which reports it and gives that result. Then the scene
 * is unloaded and the loop begins again.
 */
#include "app/LevelRun.h"

#include "core/config/GameModeConfigs.h"
#include "core/modes/BaseGameMode.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneList.h"
#include "engine/platform/Reports.h"
#include "engine/tasks/Waits.h"
#include "ui/input/UICamera.h"
#include "ui/views/LayerManager.h"

#include <algorithm>

namespace Skyquay
{

using namespace Engine;
using Ambrell::UI::LayerManager;
using Tarmora::BaseGameMode;

namespace
{

const SceneEntry* SceneOf(Tarmora::GameModes mode)
{
    const auto config = Tarmora::GameModeConfigs::GetModeConfig(mode);
    // Null if the mode has no settings or its scene isn't listed. Play uses the result without a
    // test, so Start needs a level that CanPlay accepts.
    return config ? SceneList::Named(config->Scene().Name()) : nullptr;
}

} // namespace

bool LevelRun::CanPlay(const LevelChoice& level)
{
    if (SceneOf(level.Mode) == nullptr)
        return false;
    const int options = Tarmora::GameModeConfigs::GetModeConfig(level.Mode)->OptionsCount();
    // A mode without options takes any number.
    return options == 0 || level.Option < options;
}

void LevelRun::Start(const LevelChoice& level)
{
    SceneObject& host = SceneObject::Create("LevelRun").SetLayer(LayerManager::Page()).SetPosition({0, 0, -100});
    // The host has to outlive the scenes that Play loads and unloads.
    MakePersistent(host);
    // There are no pages, but what keeps touches from a level that has ended stands in front of them.
    auto& camera = host.Add<Camera>();
    camera.SetOrthographic(true);
    camera.SetLayers(LayerMask::Of(LayerManager::Page()));
    camera.SetDepth(2);
    host.Add<Ambrell::UI::UICamera>();
    host.Add<LevelRun>().Play(level).Forget();
}

Task<> LevelRun::Play(LevelChoice level)
{
    for (;;) {
        // A fresh answer for each round, made before the events are connected, so that no early
        // end is lost.
        _result = {};
        const Ref<Scene> scene = SceneList::Load(*SceneOf(level.Mode));
        scene->SetActive();
        const Ref<BaseGameMode> mode = scene->Find<BaseGameMode>();
        // A level may end as soon as it begins.
        mode->Completed.Add<&LevelRun::OnCompleted>(*this);
        mode->Defeat.Add<&LevelRun::OnDefeat>(*this);
        mode->Restart.Add<&LevelRun::OnRestart>(*this);
        co_await NextFrame();
        mode->LoadLevel(level.Option);
        co_await NextFrame();
        mode->StartLevel();
        Reports::Add("play", {});

        const Result result = co_await _result;
        if (result == Result::Completed) {
            co_await mode->Close();
            // What the player did last is still to be seen.
            co_await Delay(std::chrono::milliseconds(1200));
            const int options = Tarmora::GameModeConfigs::GetModeConfig(level.Mode)->OptionsCount();
            // With three options 2 is followed by 0. The max keeps a mode without options from
            // dividing by zero.
            level.Option = (level.Option + 1) % std::max(options, 1);
        }
        co_await mode->Unload();
        scene->Unload();
        co_await NextFrame();
    }
}

void LevelRun::End(Result result)
{
    // In the order of Result, whose value is the index.
    static constexpr const char* Names[] = {"completed", "defeat", "restart"};
    Reports::Add("level", {{"result", Names[static_cast<std::size_t>(result)]}});
    _result.Give(result);
}

} // namespace Skyquay
