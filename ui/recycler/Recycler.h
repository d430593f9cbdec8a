#pragma once

#include "base/EngineExtensions/SettingsAsset.h"
#include "base/ObjectPool/Parked.h"
#include "engine/tasks/Task.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <concepts>
#include <cstdint>
#include <functional>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace Ambrell::UI
{

// Lends copies of the templates that its file lists, and keeps those that come back for the next time:
//
//     auto message = Recycler::Get<PopupMessage>();
//     Recycler::Release(message);
//
// A template is known by the class of its recyclable component, and so are its copies: a base class finds none.
class Recycler final : public SettingsAsset<Recycler>
{
public:
    static constexpr std::string_view ResourcePath = "UI/Recycler";

    struct Recyclable
    {
        int Count = 1; // copies that are made ahead
        Engine::Ref<Engine::SceneObject> Template;

        static void Describe(Engine::Fields<Recyclable>& fields);
    };

    enum class State : std::uint8_t
    {
        None,
        Initialization,
        Initialized
    };

    // Active, at scale 1, without a parent, and far outside the view until it is put somewhere. It outlives the scenes
    // unless it is put into one. None, after an error, if there is no template of that class.
    template<std::derived_from<Element> T>
        requires std::derived_from<T, IRecyclable>
    static Engine::Ref<T> Get()
    {
        return static_cast<T*>(Instance().Take(Engine::TypeOf<T>()));
    }

    // Takes a thing back, with everything that it has below it. Nothing happens for none, or for one that came back
    // before.
    static void Release(const Engine::Ref<Element>& element);

    // Makes the copies of all templates that are made ahead, some in each frame.
    static Engine::Task<> PrePool() { return Instance().FillPools(Pause::AfterThreeTemplates, {}); }
    // The same with one copy in each frame.
    static Engine::Task<> PrePool(std::function<void()> complete)
    {
        return Instance().FillPools(Pause::AfterEachCopy, std::move(complete));
    }

    static const std::vector<Recyclable>& Recyclables() { return Instance()._recyclables; }
    // Lists a template for that class, unless there is one.
    static void Add(const Engine::Ref<Engine::SceneObject>& source, const Engine::ComponentType& type);
    // Drops the entries whose template is missing.
    static void Trim();

    ~Recycler() override;
    static void Describe(Engine::Fields<Recycler>& fields);

private:
    enum class Pause : std::uint8_t
    {
        AfterThreeTemplates,
        AfterEachCopy
    };

    struct Pool
    {
        Engine::Ref<Engine::SceneObject> Template;
        Ambrell::Parked<Element> Parked;
    };

    std::unordered_map<const Engine::ComponentType*, Pool>& Pools();
    Engine::SceneObject& Root();
    Element* Take(const Engine::ComponentType& type);
    void AddPool(const Engine::Ref<Engine::SceneObject>& source);
    // Puts a new copy into its pool; false after an error.
    bool Park(const Engine::SceneObject& source);
    Engine::Task<> FillPools(Pause pause, std::function<void()> complete);

    std::vector<Recyclable> _recyclables;

    std::unordered_map<const Engine::ComponentType*, Pool> _pools;
    Engine::Ref<Engine::SceneObject> _blocker;
    Engine::Ref<Engine::SceneObject> _root;
    State _state = State::None;
};

} // namespace Ambrell::UI
