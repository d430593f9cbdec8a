#pragma once

#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/TrailRenderer.h"
#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Routine.h"
#include "engine/tasks/Waits.h"

#include <optional>
#include <string>
#include <vector>

namespace Ambrell
{

// An effect that somebody has got from FxManager: a few particle systems, of which the first is the main one, and
// perhaps trails. Setters can be chained.
class PoolableFx final : public Engine::Component
{
public:
    // It goes back by itself when the main system has come to its end, also because something above it was switched
    // off. One that goes on for ever doesn't.
    bool AutoRelease = true;
    // Told whether somebody has it.
    Engine::Event<bool> StateChanged;

    // That of its template.
    const std::string& Name() const { return _name; }
    bool InUse() const { return _use.has_value(); }
    // Ends when the effect goes back: owns what must not reach the next one who gets it. Only while it is in use.
    const Engine::Lifetime& Use() const { return _use.value(); }

    PoolableFx& Play();
    void Stop(Engine::ParticleStop what = Engine::ParticleStop::Emitting);
    // The main system sends out particles.
    bool IsPlaying() const;

    void Release();
    // Whatever its particles do. Nothing happens to one that is back already.
    Engine::Routine ReleaseAfter(Engine::Seconds duration);
    // Sends out no more, and stays in the world where it is.
    void DetachFromObject();

    PoolableFx& SetLayer(int layer);
    // Upside down, or back again.
    PoolableFx& Flip() { return Flip(!_isFlipped); }
    PoolableFx& Flip(bool needFlip);

    // How long its longest particles live.
    float GetLifeTime() const;
    PoolableFx& AppendLifetime(float lifetime);
    void ClearTrails();

    const std::vector<Engine::Ref<Engine::ParticleSystem>>& ParticleSystems() const { return _particleSystems; }

private:
    friend class FxManager;

    void Init(std::string name);
    void SetInUse(bool isInUse);
    // As it was when it was made.
    void Reset();
    void OnStopped();
    void OnDisabled() override;

    // An object of the effect, and the layer that it was made on.
    struct Part
    {
        Engine::Ref<Engine::SceneObject> Object;
        int Layer;
    };
    void AddParts(Engine::SceneObject& object);

    std::string _name;
    std::vector<Engine::Ref<Engine::TrailRenderer>> _trails;
    std::vector<Engine::Ref<Engine::ParticleSystem>> _particleSystems;
    std::vector<Engine::FloatRange> _defaultParticleLifeTime;
    std::vector<std::vector<Engine::Color>> _defaultParticleColors;
    std::vector<Part> _parts;
    Engine::Vector3 _startScale{1};
    Engine::Quaternion _startRotation{1, 0, 0, 0};
    bool _isFlipped = false;
    std::optional<Engine::Lifetime> _use;
};

} // namespace Ambrell
