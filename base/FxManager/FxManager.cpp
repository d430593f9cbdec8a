/*
 * Lends particle effects by name and takes them back for reuse. Get takes a waiting effect or has
 * one made, places it and notes it in _used; Release strikes it off there, ends what was begun on
 * it and parks it again. New effects pass through Park as well, so what Take hands out was reset
 * and switched off when it was put by. Init checks the names and starts making copies ahead.
 */
#include "base/FxManager/FxManager.h"

#include "base/ObjectPool/Loan.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"

#include <algorithm>
#include <set>

namespace Ambrell
{

const std::string& Fx::Name() const
{
    static const std::string none;
    return Template ? Template->Name() : none;
}

void Fx::Describe(Engine::Fields<Fx>& fields) { fields.Add<&Fx::Template, &Fx::Group, &Fx::InstancesCount>(); }

void FxManager::Describe(Engine::Fields<FxManager>& fields) { fields.Add<&FxManager::Effects>(); }

void FxManager::LogMissing() { Engine::Log::Line("Created new FXs"); }

void FxManager::Init()
{
    FxManager& manager = Instance();
    std::set<std::string> names;
    // A repeated name is reported but stays in the list. Find returns the first row of that name,
    // while copies made ahead from both rows wait in one queue.
    for (const Fx& fx : manager.Effects)
        if (fx.Template && !names.insert(fx.Name()).second)
            Engine::Log::Error("[FX] Эффект " + fx.Name() + "уже присутствует.");
    manager.MakeAhead().Forget();
}

Engine::Task<> FxManager::MakeAhead()
{
    int made = 0;
    for (std::size_t row = 0; row < Effects.size(); ++row) {
        if (!Effects[row].Template)
            Engine::Log::Error("FX is missing");
        for (int i = 0; Effects[row].Template && i < Effects[row].InstancesCount; ++i) {
            Park(Make(Effects[row]));
            // The count is tested before it goes up, so the waits come after copies 1, 11 and 21:
            // 25 copies are made in turns of 1, 10, 10 and 4.
            if (made++ % 10 == 0)
                co_await Engine::NextFrame();
        }
    }
}

Engine::SceneObject& FxManager::Root()
{
    if (!_root)
        _root = Loan::MakeRoot("FXsPool");
    return *_root;
}

PoolableFx& FxManager::Make(const Fx& fx)
{
    auto& effect = Copy(*fx.Template, Root()).Add<PoolableFx>();
    effect.Init(fx.Name());
    return effect;
}

void FxManager::Park(PoolableFx& effect)
{
    // Comes first because the scale and rotation that it restores are passed to PutInto below.
    effect.Reset();
    Engine::SceneObject& object = effect.Object();
    object.SetActive(false);
    object.PutInto(Root(), Engine::Vector3(0), object.LocalRotation(), object.LocalScale());
    _parked[effect.Name()].Add(effect);
}

const Fx* FxManager::Find(std::string_view type) const
{
    const auto found = std::ranges::find(Effects, type, &Fx::Name);
    return found == Effects.end() ? nullptr : &*found;
}

Engine::Ref<PoolableFx> FxManager::Take(std::string_view type)
{
    if (const auto parked = _parked.find(type); parked != _parked.end())
        if (const Engine::Ref<PoolableFx> effect = parked->second.Take())
            return effect;
    const Fx* const fx = Find(type);
    if (!fx) {
        Engine::Log::Warning("FX " + std::string(type) + " not exist");
        return {};
    }
    // Parking the new effect gives it the same reset as a used one; the second Take then finds it
    // in the queue.
    Park(Make(*fx));
    return Take(type);
}

Engine::Ref<PoolableFx> FxManager::Get(std::string_view type, const Engine::Ref<Engine::SceneObject>& parent,
                                       const Engine::Vector3& localPosition, bool autoRelease)
{
    FxManager& manager = Instance();
    const Engine::Ref<PoolableFx> effect = manager.Take(type);
    if (!effect)
        return {};

    Engine::SceneObject& object = effect->Object();
    Loan::Begin(object);
    object.PutInto(parent, localPosition, object.LocalRotation(), object.LocalScale());
    if (!parent)
        object.MoveTo(Engine::Scene::Active());
    object.SetActive(true);
    effect->AutoRelease = autoRelease;
    effect->SetInUse(true);
    // Effects destroyed while they were lent leave empty references behind, which are dropped
    // here.
    std::erase(manager._used, nullptr);
    manager._used.push_back(effect);
    return effect;
}

Engine::Ref<PoolableFx> FxManager::GetAndPlay(std::string_view type, const Engine::Ref<Engine::SceneObject>& parent,
                                              const Engine::Vector3& localPosition, bool autoRelease)
{
    const Engine::Ref<PoolableFx> effect = Get(type, parent, localPosition, autoRelease);
    if (effect)
        effect->Play();
    return effect;
}

void FxManager::Release(PoolableFx& effect)
{
    FxManager& manager = Instance();
    // Striking it off first makes a second call return here, even one from a handler of
    // StateChanged or ResetFx.
    if (std::erase(manager._used, Engine::Ref<PoolableFx>(effect)) == 0)
        return;
    // Ends the use before Park switches the object off, so OnDisabled finds the effect out of use
    // and plans no release.
    effect.SetInUse(false);
    Loan::End(effect.Object());
    ResetFx(effect);
    manager.Park(effect);
}

void FxManager::Release(std::string_view group)
{
    const FxManager& manager = Instance();
    // A copy, because Release erases from _used during the loop.
    const std::vector<Engine::Ref<PoolableFx>> used = manager._used;
    for (const Engine::Ref<PoolableFx>& effect : used)
        if (const Fx* const fx = effect ? manager.Find(effect->Name()) : nullptr; fx && fx->Group == group)
            Release(*effect);
}

} // namespace Ambrell
