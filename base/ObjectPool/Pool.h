#pragma once

#include "base/EngineExtensions/SettingsAsset.h"
#include "base/ObjectPool/Stock.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"

#include <string>
#include <vector>

namespace Ambrell::ObjectPool
{

// Ready-made objects by the values of an enumeration, to be taken, used and given back:
//
//     class Characters final : public Pool<Characters, Tarmora::CharacterType> {}; // assets/ObjectPool/Characters.json
//
//     const auto character = Characters::Get<Character>(CharacterType::Lady, position);
//     Characters::Release(character->Object());
//
// What isn't given back ends with its scene, and the pool makes a new one. A new owner says where it stands: its turn
// and size are those of the last use.
template<class TPool, class TKey>
class Pool : public SettingsAsset<TPool>
{
public:
    struct Item
    {
        TKey Key{};
        // How many are made ahead.
        unsigned Count = 0;
        // Loaded when the first is made.
        Engine::LazyRef<Engine::SceneObject> Template;

        static void Describe(Engine::Fields<Item>& fields)
        {
            fields.template Add<&Item::Key, &Item::Count, &Item::Template>();
        }
    };

    static inline const std::string ResourcePath = "ObjectPool/" + std::string(Engine::ShortTypeName<TPool>());
    static void LogMissing()
    {
        Engine::Log::Error("[SingletonAsset] Created new: " + std::string(Engine::TypeName<TPool>()));
    }

    // After the first scene has loaded.
    static void Init()
    {
        std::vector<Stock::Kind> kinds;
        for (const Item& item : Pool::Instance().Items)
            kinds.push_back({static_cast<int>(item.Key), Engine::NameOf(item.Key), item.Template, item.Count});
        Pool::Instance()._stock.Init(Name(), kinds);
    }
    static Engine::Task<> PrePool() { return Pool::Instance()._stock.PrePool(); }
    // For a change of scene: what the last one didn't take needn't wait any longer.
    static void ReleaseUnused() { Pool::Instance()._stock.ReleaseUnused(); }

    // The object's component of that class. The object stands far away until it is placed, also under a parent.
    template<class T>
    static Engine::Ref<T> Get(TKey key, const Engine::Ref<Engine::SceneObject>& parent = {})
    {
        return PartOf<T>(key, Take(key, parent));
    }
    template<class T>
    static Engine::Ref<T> Get(TKey key, const Engine::Vector3& position,
                              const Engine::Ref<Engine::SceneObject>& parent = {})
    {
        Engine::SceneObject* const object = Take(key, parent);
        if (object)
            object->SetPosition(position);
        return PartOf<T>(key, object);
    }
    template<class T>
    static Engine::Ref<T> Get(TKey key, const Engine::Vector3& position, const Engine::Quaternion& rotation,
                              const Engine::Ref<Engine::SceneObject>& parent = {})
    {
        Engine::SceneObject* const object = Take(key, parent);
        if (object)
            object->SetPosition(position).SetRotation(rotation);
        return PartOf<T>(key, object);
    }
    // One that outlives its scene.
    template<class T>
    static Engine::Ref<T> GetShared(TKey key)
    {
        return PartOf<T>(key, Pool::Instance()._stock.TakeShared(static_cast<int>(key), Engine::NameOf(key)));
    }

    static void Release(Engine::SceneObject& object) { Pool::Instance()._stock.Release(object); }
    static void Release(const Engine::Component& component) { Release(component.Object()); }

    static void Describe(Engine::Fields<Pool>& fields) { fields.template Add<&Pool::Items>(); }

    // In the order in which they are made ahead.
    std::vector<Item> Items;

private:
    static std::string Name() { return std::string(Engine::ShortTypeName<TPool>()); }

    static Engine::SceneObject* Take(TKey key, const Engine::Ref<Engine::SceneObject>& parent)
    {
        Engine::SceneObject* const object = Pool::Instance()._stock.Take(static_cast<int>(key), Engine::NameOf(key));
        if (object && parent)
            object->PutUnder(parent);
        return object;
    }

    template<class T>
    static Engine::Ref<T> PartOf(TKey key, const Engine::SceneObject* object)
    {
        const Engine::Ref<T> part = object ? object->Get<T>() : Engine::Ref<T>();
        if (object && !part)
            Engine::Log::Error("[" + Name() + "] " + Engine::NameOf(key) + " has no " +
                               std::string(Engine::ShortTypeName<T>()));
        return part;
    }

    Stock _stock;
};

} // namespace Ambrell::ObjectPool
