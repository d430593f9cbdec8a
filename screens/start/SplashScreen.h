#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Task.h"

namespace Ambrell::UI
{

// All there is to the first scene: it reads the player's progress, brings up the views' cameras and the loading page,
// and goes.
class SplashScreen final : public Engine::Component
{
public:
    static constexpr const char* SceneName = "Splash";

    // Also for a start that passes this scene by.
    static void ReadProgress();

private:
    void OnStarted() override { Start().Forget(); }

    Engine::Task<> Start();
    static Engine::Task<> LoadingPageComplete();
};

} // namespace Ambrell::UI
