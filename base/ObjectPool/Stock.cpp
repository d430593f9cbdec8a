/*
 * Hands out copies of template objects by key and takes them back for reuse. Every accepted kind
 * gets a shelf of parked copies: Park makes a copy, tags it with its stock, shelf and key and puts
 * it there, Take draws one out, and Release finds the shelf again through the tag. Whether a copy
 * is out shows in the tag's lifetime, which Take starts and Release ends. Init comes before the
 * rest, since it fills the shelves and makes the root under which idle copies hang.
 */
#include "base/ObjectPool/Stock.h"

#include "base/ObjectPool/Loan.h"
#include "base/ObjectPool/Pooled.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Log.h"
#include "engine/tasks/Waits.h"

#include <algorithm>
#include <utility>

namespace Ambrell::ObjectPool
{

void Stock::Init(std::string poolName, const std::vector<Kind>& kinds)
{
    _poolName = std::move(poolName);
    _shelves.clear();
    for (const Kind& kind : kinds) {
        if (!kind.Template)
            continue;
        if (std::ranges::any_of(_shelves, [&](const Shelf& shelf) { return shelf.What.Key == kind.Key; }))
            Engine::Log::Error(Tag() + "Key " + kind.KeyName + " stands there twice.");
        else
            _shelves.push_back({kind, {}});
    }
    _rootTransform = Loan::MakeRoot("[" + _poolName + "]");
    _sharedObjects = Engine::Scene::Create(_rootTransform->Name());
}

void Stock::Park(std::size_t shelf)
{
    Engine::SceneObject& copy = Copy(*_shelves[shelf].What.Template.Get(), _rootTransform);
    copy.SetLocalPosition(Engine::Vector3(0)).SetActive(false);
    auto& component = copy.Add<PoolableComponent>();
    // Release compares this pointer to turn away objects of other pools. The shelf is kept as an
    // index, which holds as long as Init isn't called again.
    component._stock = this;
    component._shelf = shelf;
    component._key = _shelves[shelf].What.Key;
    if (const auto creatable = copy.Get<ICreatable>())
        creatable->OnPoolCreated();
    _shelves[shelf].Parked.Add(component);
}

Engine::SceneObject* Stock::Take(int key, const std::string& keyName)
{
    const auto shelf = std::ranges::find(_shelves, key, [](const Shelf& one) { return one.What.Key; });
    if (shelf == _shelves.end()) {
        Engine::Log::Error(Tag() + "Key " + keyName + " not found.");
        return nullptr;
    }
    shelf->WasTaken = true;
    Engine::Ref<PoolableComponent> component = shelf->Parked.Take();
    // With nothing parked, Park adds one copy and the second Take draws just that one.
    if (!component) {
        Park(static_cast<std::size_t>(shelf - _shelves.begin()));
        component = shelf->Parked.Take();
    }

    Engine::SceneObject& object = component->Object();
    // Set before activation and OnReceived, because Use() throws while there is no lifetime.
    component->_use.emplace();
    Loan::Begin(object);
    object.RemoveParent().MoveTo(Engine::Scene::Active());
    object.SetActive(true);
    if (const auto receivable = object.Get<IReceivable>())
        receivable->OnReceived();
    return &object;
}

Engine::SceneObject* Stock::TakeShared(int key, const std::string& keyName)
{
    Engine::SceneObject* const object = Take(key, keyName);
    if (object && _sharedObjects)
        object->MoveTo(*_sharedObjects);
    return object;
}

void Stock::Release(Engine::SceneObject& object)
{
    const auto component = object.Get<PoolableComponent>();
    if (!component || component->_stock != this) {
        Engine::Log::Error(Tag() + object.Path() + " is not from this pool.");
        return;
    }
    Shelf& shelf = _shelves[component->_shelf];
    // Without this check the object would be parked twice and could go to two takers.
    if (component->InPool()) {
        Engine::Log::Warning(Tag() + "Object with key " + shelf.What.KeyName + ", already released.");
        return;
    }
    // From here InPool() is true, so a Release from within OnReleased ends at the warning above.
    component->_use.reset();
    Loan::End(object);
    if (const auto releasable = object.Get<IReleasable>())
        releasable->OnReleased();
    object.SetActive(false);
    object.PutUnder(_rootTransform).SetLocalPosition(Engine::Vector3(0));
    shelf.Parked.Add(component);
}

Engine::Task<> Stock::PrePool()
{
    if (_shelves.empty()) {
        Engine::Log::Warning(Tag() + "Nothing to pre pool.");
        co_return;
    }
    std::vector<Engine::Task<>> fillings;
    // The fillings are all made before the first is awaited, so they run side by side: counts of 3
    // and 5 take about five frames, not eight.
    for (std::size_t shelf = 0; shelf < _shelves.size(); ++shelf)
        fillings.push_back(Fill(shelf));
    for (const Engine::Task<>& filling : fillings)
        co_await filling;
}

void Stock::ReleaseUnused()
{
    // The exchange reads the mark and clears it in one go, so a shelf in use is spared now and cut
    // back at the next call unless it is taken from again.
    for (Shelf& shelf : _shelves)
        if (!std::exchange(shelf.WasTaken, false))
            shelf.Parked.CutBackTo(shelf.What.Count);
}

Engine::Task<> Stock::Fill(std::size_t shelf)
{
    for (unsigned i = 0; i < _shelves[shelf].What.Count; ++i) {
        Park(shelf);
        co_await Engine::NextFrame();
    }
}

} // namespace Ambrell::ObjectPool
