#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Routine.h"

#include <functional>
#include <string>

namespace Ambrell
{

// Lets other threads call into the game, tells what happens to the application, and runs the routines of code that has
// no object of its own. Its object outlives every scene.
class MainThreadHelper final : public Engine::Component
{
public:
    static inline Engine::Event<bool> ApplicationFocusChanged;
    static inline Engine::Event<bool> ApplicationPauseStatusChanged;
    // When everything ends.
    static inline Engine::Event<> ApplicationQuit;
    // Every frame, after the actions of other threads.
    static inline Engine::Event<> ApplicationUpdate;
    // Every frame before drawing, for those who draw at once.
    static inline Engine::Event<> ApplicationOnGui;

    // Before the first scene, on the main thread.
    static void BeforeSceneLoad();

    // From any thread: the action runs at the main thread's next frame step, in the order of the calls. One that is
    // given by another action has its turn in the same frame. None runs once everything has ended.
    static void Run(std::function<void()> action);
    static bool IsMainThread();

    static const std::string& GetPersistentDataPath();
    static const std::string& GetVersion();
    static const std::string& ProductName();

    static Engine::Routine StartRoutineFromMainThread(Engine::Task<> routine);
    static void StopRoutineFromMainThread(const Engine::Routine& routine) { routine.Stop(); }

private:
    static MainThreadHelper& Instance();

    void OnEnabled() override;
    void OnUpdate() override;
    void OnDestroyed() override;

    static inline Engine::Ref<MainThreadHelper> _instance;
};

} // namespace Ambrell
