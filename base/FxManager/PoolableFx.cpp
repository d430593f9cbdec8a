/*
 * Runs one pooled effect and restores it between uses. Init records the scale, rotation, layers,
 * lifetimes and colors of the fresh copy, and Reset puts them back whenever FxManager parks it.
 * The end of the main system and a switched-off object both lead to OnStopped, which may give the
 * effect back through FxManager. _use exists from SetInUse(true) to SetInUse(false) and owns the
 * delayed calls, so they end with the use that began them.
 */
#include "base/FxManager/PoolableFx.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "base/FxManager/FxManager.h"
#include "engine/objects/SceneObject.h"
#include "engine/tasks/After.h"

#include <algorithm>

namespace Ambrell
{

using Engine::ParticleReach;
using Engine::ParticleStop;

void PoolableFx::Init(std::string name)
{
    _name = std::move(name);
    _startScale = Object().LocalScale();
    _startRotation = Object().LocalRotation();
    AddParts(Object());
    _trails = Object().FindAll<Engine::TrailRenderer>();
    _particleSystems = Object().FindAll<Engine::ParticleSystem>();
    for (const auto& system : _particleSystems) {
        // FxManager::Get switches the object on before Play is called; without this the system
        // would start at that moment.
        system->PlaysWhenActivated = false;
        system->Reset();
        _defaultParticleLifeTime.push_back(system->StartLifetime);
        _defaultParticleColors.push_back(system->StartColors);
    }
    if (!_particleSystems.empty())
        _particleSystems.front()->Stopped.Add<&PoolableFx::OnStopped>(*this);
}

void PoolableFx::AddParts(Engine::SceneObject& object)
{
    _parts.push_back({object, object.Layer()});
    for (Engine::SceneObject* child : object.Children())
        AddParts(*child);
}

void PoolableFx::SetInUse(bool isInUse)
{
    if (isInUse)
        _use.emplace();
    else
        _use.reset();
    StateChanged(isInUse);
}

PoolableFx& PoolableFx::Play()
{
    for (const auto& system : _particleSystems)
        system->Play(ParticleReach::Alone);
    for (const auto& trail : _trails)
        trail->SetEnabled(true);
    return *this;
}

void PoolableFx::Stop(ParticleStop what)
{
    for (const auto& system : _particleSystems)
        system->Stop(what, ParticleReach::Alone);
}

bool PoolableFx::IsPlaying() const { return !_particleSystems.empty() && _particleSystems.front()->IsEmitting(); }

void PoolableFx::Release() { FxManager::Release(*this); }

Engine::Routine PoolableFx::ReleaseAfter(Engine::Seconds duration)
{
    if (!InUse())
        return {};
    // From here the given time decides: with 2 seconds, particles that end after 1 don't send the
    // effect back early. Use drops the call if the effect is released before.
    AutoRelease = false;
    return DelayedCall::Run(duration, Use(), [this] { Release(); });
}

void PoolableFx::DetachFromObject()
{
    Stop();
    Object().RemoveParent();
}

PoolableFx& PoolableFx::SetLayer(int layer)
{
    Object().SetLayer(layer);
    return *this;
}

PoolableFx& PoolableFx::Flip(bool needFlip)
{
    // Asking for the present state changes nothing, so turns don't add up. A start rotation of 30
    // and a y of 2 become 210 and -2, then 30 and 2 again.
    if (needFlip == _isFlipped)
        return *this;
    _isFlipped = needFlip;
    for (const auto& system : _particleSystems) {
        system->StartRotation = system->StartRotation + (needFlip ? 180.0f : -180.0f);
        system->Object().SetLocalPositionY(-system->Object().LocalPosition().y);
    }
    return *this;
}

float PoolableFx::GetLifeTime() const
{
    float longest = 0;
    for (const auto& system : _particleSystems)
        longest = std::max(longest, system->StartLifetime.Max);
    return longest;
}

PoolableFx& PoolableFx::AppendLifetime(float lifetime)
{
    for (const auto& system : _particleSystems)
        system->StartLifetime = system->StartLifetime + lifetime;
    return *this;
}

void PoolableFx::ClearTrails()
{
    for (const auto& trail : _trails)
        trail->SetEnabled(false);
}

void PoolableFx::Reset()
{
    // The start rotation and the y position aren't among the saved defaults; undoing the flip is
    // what brings them back.
    Flip(false);
    for (std::size_t i = 0; i < _particleSystems.size(); ++i) {
        _particleSystems[i]->Reset();
        _particleSystems[i]->StartLifetime = _defaultParticleLifeTime[i];
        _particleSystems[i]->StartColors = _defaultParticleColors[i];
    }
    ClearTrails();
    Object().SetLocalScale(_startScale).SetLocalRotation(_startRotation);
    // Layers may differ from part to part, so each part gets its own back; those destroyed
    // meanwhile are skipped.
    for (const Part& part : _parts)
        if (part.Object)
            part.Object->SetOwnLayer(part.Layer);
}

void PoolableFx::OnStopped()
{
    if (AutoRelease && !_particleSystems.front()->IsLooping)
        Release();
}

void PoolableFx::OnDisabled()
{
    if (!InUse() || _particleSystems.empty())
        return;
    // Whatever is being switched off must stay together until that is done.
    Engine::AfterFrames(0, Use(), [this] {
        // If the object has been switched on again by now, the effect stays with its user.
        if (!IsRunning())
            OnStopped();
    });
}

} // namespace Ambrell
