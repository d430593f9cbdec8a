#pragma once

#include "base/ObjectPool/Parked.h"
#include "base/ObjectPool/PoolableComponent.h"
#include "engine/objects/Assets.h"
#include "engine/tasks/Task.h"

#include <string>
#include <vector>

namespace Ambrell::ObjectPool
{

// The objects of one pool: those that nobody uses wait far outside the picture, and outlive every scene. Keys are
// numbers here; they have names for messages.
class Stock
{
public:
    struct Kind
    {
        int Key = 0;
        std::string KeyName;
        Engine::LazyRef<Engine::SceneObject> Template;
        unsigned Count = 0;
    };

    Stock() = default;
    Stock(const Stock&) = delete;
    Stock& operator=(const Stock&) = delete;

    // Without a template a kind doesn't count; the first of a key stays.
    void Init(std::string poolName, const std::vector<Kind>& kinds);

    // The one that has waited longest, or a new one. Null after an error if there is no such kind.
    Engine::SceneObject* Take(int key, const std::string& keyName);
    // The same, out of reach of all scenes that come and go.
    Engine::SceneObject* TakeShared(int key, const std::string& keyName);
    void Release(Engine::SceneObject& object);

    // Makes as many of each kind as its count says, one of each in a frame.
    Engine::Task<> PrePool();
    // Of the kinds that weren't taken since the last call, no more than their counts stay.
    void ReleaseUnused();

private:
    struct Shelf
    {
        Kind What;
        Ambrell::Parked<PoolableComponent> Parked;
        bool WasTaken = false;
    };

    void Park(std::size_t shelf);
    Engine::Task<> Fill(std::size_t shelf);
    std::string Tag() const { return "[" + _poolName + "] "; }

    std::string _poolName;
    std::vector<Shelf> _shelves;
    Engine::Ref<Engine::SceneObject> _rootTransform;
    Engine::Ref<Engine::Scene> _sharedObjects;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Ambrell::ObjectPool
