#pragma once

#include "base/EngineExtensions/SettingsAsset.h"
#include "base/FxManager/PoolableFx.h"
#include "base/ObjectPool/Parked.h"
#include "engine/tasks/Task.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Ambrell
{

// An effect that the game can ask for, by the name of its template.
struct Fx
{
    Engine::Ref<Engine::SceneObject> Template;
    std::string Group;
    // How many are made ahead.
    int InstancesCount = 1;

    const std::string& Name() const;

    static void Describe(Engine::Fields<Fx>& fields);
};

// The game's particle effects: assets/FXs.json lists them.
//
//     FxManager::GetAndPlay("Confetti", shelf);
class FxManager final : public SettingsAsset<FxManager>
{
public:
    static constexpr std::string_view ResourcePath = "FXs";
    static void LogMissing();

    // Told of each effect that comes back, while it still is where it was used.
    static inline Engine::Event<PoolableFx&> ResetFx;

    // After the first scene has loaded: begins to make effects ahead, a few in each frame.
    static void Init();

    // Places an effect inside the parent, or in the world; it doesn't play yet. None, after a warning, if there is none
    // of that name.
    static Engine::Ref<PoolableFx> Get(std::string_view type, const Engine::Ref<Engine::SceneObject>& parent = {},
                                       const Engine::Vector3& localPosition = Engine::Vector3(0),
                                       bool autoRelease = true);
    static Engine::Ref<PoolableFx> GetAndPlay(std::string_view type,
                                              const Engine::Ref<Engine::SceneObject>& parent = {},
                                              const Engine::Vector3& localPosition = Engine::Vector3(0),
                                              bool autoRelease = true);

    // Nothing happens to one that was given back already.
    static void Release(PoolableFx& effect);
    // All of one group.
    static void Release(std::string_view group);

    std::vector<Fx> Effects;

    static void Describe(Engine::Fields<FxManager>& fields);

private:
    const Fx* Find(std::string_view type) const;
    Engine::SceneObject& Root();
    PoolableFx& Make(const Fx& fx);
    void Park(PoolableFx& effect);
    Engine::Ref<PoolableFx> Take(std::string_view type);
    Engine::Task<> MakeAhead();

    Engine::Ref<Engine::SceneObject> _root;
    std::map<std::string, Parked<PoolableFx>, std::less<>> _parked;
    // In the order in which they were handed out.
    std::vector<Engine::Ref<PoolableFx>> _used;
};

} // namespace Ambrell
