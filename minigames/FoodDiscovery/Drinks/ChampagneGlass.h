#pragma once

#include "core/kit/HapticLimit.h"
#include "engine/graphics/ParticleTarget.h"
#include "engine/objects/Component.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "minigames/FoodDiscovery/Drinks/GlassAttribute.h"

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// A glass that fills while the stream of champagne hits its collider.
class ChampagneGlass final : public Engine::Component, public Engine::IParticleTarget
{
public:
    // Once, when it is full and its tick has popped up.
    Engine::Event<ChampagneGlass&> GlassFilled;

    // One limit for all glasses.
    static inline auto& Haptics = Engine::Static<HapticLimit>();

    void Init();

    FoodDiscovery::GlassAttribute& GlassAttribute() const { return *_glassAttribute; }
    // From 0 to 1.
    float Progress() const;

    static void Describe(Engine::Fields<ChampagneGlass>& fields);

private:
    void OnParticleCollision(Engine::ParticleSystem& system) override;
    void AddFluidLevel(float deltaLevel);
    void SetFluid(float value);
    Engine::Task<> ReportFull();

    Engine::Ref<Engine::MeshRenderer> _fluidRenderer;
    Engine::Ref<FoodDiscovery::GlassAttribute> _glassAttribute;
    // The level of the empty and of the full glass, in the space of the liquid's mesh.
    float _initMaxY = 0.04f;
    float _maxY = 0.14f;

    float _fluidLevel = 0;
    bool _isFull = false;
};

} // namespace Tarmora::FoodDiscovery
