/*
 * Carries actions from any thread to the main thread and passes on what happens to the
 * application. Run queues an action under the mutex; OnUpdate first tells of focus and pause
 * changes, then lets Drain run the queue, then raises ApplicationUpdate. BeforeSceneLoad has to
 * come first, as it records which thread is the main one and sets up the instance. When that
 * instance is destroyed, the queue closes and waiting actions are dropped.
 */
#include "base/MainThreadHelper/MainThreadHelper.h"

#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Static.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

#include <deque>
#include <mutex>
#include <stdexcept>
#include <thread>

namespace Ambrell
{

namespace
{

using Actions = std::deque<std::function<void()>>;

struct Calls
{
    Calls()
    {
        // The static object outlives a reset, so the flag set by OnDestroyed must be cleared, or
        // Run would go on dropping actions.
        Engine::AddReset([this] {
            const std::scoped_lock lock(Mutex);
            IsClosing = false;
        });
    }

    // Until BeforeSceneLoad sets it, this equals the id of no running thread, and IsMainThread is
    // false everywhere.
    std::thread::id MainThread;
    // What the main thread is running through.
    Actions Draining;
    // Has no lock: Run reads it only after making sure that it is on the main thread.
    bool IsDraining = false;

    std::mutex Mutex;
    // Guarded by the mutex.
    Actions Incoming;
    bool IsClosing = false;
};

Calls& TheCalls()
{
    static Calls calls;
    return calls;
}

void Drain()
{
    Calls& calls = TheCalls();
    {
        const std::scoped_lock lock(calls.Mutex);
        // The lock covers just the swap, so other threads can go on queuing while the actions run.
        calls.Draining.swap(calls.Incoming);
    }
    calls.IsDraining = true;
    // Looks at the queue anew each time, as an action may append to it: if A of A and B adds C,
    // the order is A, B, C.
    while (!calls.Draining.empty()) {
        const std::function<void()> action = std::move(calls.Draining.front());
        calls.Draining.pop_front();
        if (action)
            Engine::Guard(nullptr, action);
    }
    calls.IsDraining = false;
}

} // namespace

MainThreadHelper& MainThreadHelper::Instance()
{
    if (_instance)
        return *_instance;
    if (TheCalls().IsClosing)
        throw std::runtime_error("The application is closing");

    std::vector<Engine::Ref<MainThreadHelper>> found;
    for (const auto& scene : Engine::Scene::Loaded())
        for (const auto& helper : scene->FindAll<MainThreadHelper>())
            found.push_back(helper);
    if (found.size() > 1) {
        Engine::Log::Error("More than one MainThreadHelper in the scene; all are removed.");
        for (const auto& helper : found)
            Engine::Destroy(helper->Object());
    }
    // Holds for none and for several: with three in the scenes, the three are destroyed and a new
    // one is made. A single one is kept.
    if (found.size() != 1)
        found = {Engine::SceneObject::Create("MainThreadHelper").Add<MainThreadHelper>()};

    _instance = found.front();
    _instance->Object().SetName("MainThreadHelper");
    Engine::MakePersistent(_instance->Object());
    Engine::Frame::BeforeDrawing.Add(*_instance, [] { ApplicationOnGui(); });
    return *_instance;
}

void MainThreadHelper::BeforeSceneLoad()
{
    TheCalls().MainThread = std::this_thread::get_id();
    Instance();
}

void MainThreadHelper::Run(std::function<void()> action)
{
    Calls& calls = TheCalls();
    if (IsMainThread() && calls.IsDraining) {
        calls.Draining.push_back(std::move(action));
        return;
    }
    const std::scoped_lock lock(calls.Mutex);
    if (!calls.IsClosing)
        calls.Incoming.push_back(std::move(action));
}

bool MainThreadHelper::IsMainThread() { return std::this_thread::get_id() == TheCalls().MainThread; }

const std::string& MainThreadHelper::GetPersistentDataPath() { return Engine::Files::DataFolder(); }
const std::string& MainThreadHelper::GetVersion() { return Engine::Application::GetFacts().Version; }
const std::string& MainThreadHelper::ProductName() { return Engine::Application::GetFacts().ProductName; }

Engine::Routine MainThreadHelper::StartRoutineFromMainThread(Engine::Task<> routine)
{
    return Engine::StartRoutine(Instance(), std::move(routine));
}

void MainThreadHelper::OnEnabled()
{
    if (_instance && _instance.Get() != this)
        Engine::Destroy(Object());
}

void MainThreadHelper::OnUpdate()
{
    if (_instance.Get() != this)
        return;
    for (const Engine::ApplicationChange change : Engine::Application::Changes()) {
        switch (change) {
        case Engine::ApplicationChange::FocusGained:
            ApplicationFocusChanged(true);
            break;
        case Engine::ApplicationChange::FocusLost:
            ApplicationFocusChanged(false);
            break;
        case Engine::ApplicationChange::Paused:
            ApplicationPauseStatusChanged(true);
            break;
        case Engine::ApplicationChange::Resumed:
            ApplicationPauseStatusChanged(false);
            break;
        }
    }
    Drain();
    ApplicationUpdate();
}

void MainThreadHelper::OnDestroyed()
{
    if (_instance.Get() != this)
        return;
    // Declared outside the lock so that the actions are destroyed after it is released. What they
    // captured might call Run while it ends, which would lock the same mutex again.
    Actions dropped;
    {
        const std::scoped_lock lock(TheCalls().Mutex);
        TheCalls().IsClosing = true;
        dropped.swap(TheCalls().Incoming);
    }
    ApplicationQuit();
}

} // namespace Ambrell
