/*
 * Turns particle hits into a rising liquid level, shown by the material and the progress bar. Once
 * the level reaches _maxY the glass marks itself full, plays its finish and then raises
 * GlassFilled, which the controller counts.
 */
#include "minigames/FoodDiscovery/Drinks/ChampagneGlass.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// How far the level rises in a second under the stream.
constexpr float FillSpeed = 0.1f;

} // namespace

void ChampagneGlass::Describe(Fields<ChampagneGlass>& fields)
{
    using G = ChampagneGlass;
    fields.Add<&G::_fluidRenderer, &G::_glassAttribute, &G::_initMaxY, &G::_maxY>();
}

void ChampagneGlass::Init()
{
    SetFluid(_initMaxY);
    _glassAttribute->Init();
}

float ChampagneGlass::Progress() const { return InverseLerp(_initMaxY, _maxY, _fluidLevel); }

void ChampagneGlass::OnParticleCollision(ParticleSystem&)
{
    // Each call adds a frame's worth. From 0.04 to 0.14 at 0.1 a second, one hit per frame fills
    // the glass in about a second.
    AddFluidLevel(static_cast<float>(Clock::FrameTime()) * FillSpeed);
}

void ChampagneGlass::AddFluidLevel(float deltaLevel)
{
    if (_isFull)
        return;
    SetFluid(_fluidLevel + deltaLevel);
    _glassAttribute->UpdateValueProgressBar(Progress());
    _glassAttribute->EnableBubbleFx();
    if (_fluidLevel < _maxY)
        Haptics.Vibrate();
    else
        ReportFull().Forget();
}

void ChampagneGlass::SetFluid(float value)
{
    static const Property gravityDirection("_GravityDirection");
    _fluidLevel = value;
    // The level travels in the fourth component, beside the downward direction.
    _fluidRenderer->SetVector(gravityDirection, {0, -1, 0, value});
}

Task<> ChampagneGlass::ReportFull()
{
    // Set before the wait, because the stream may go on hitting the glass during the finish. Those
    // hits are then ignored, and the report is made only once.
    _isFull = true;
    _fluidRenderer->SetVector(Property("_SurfaceLevel"), {0, 1, 0, 1});
    const Tween pop = _glassAttribute->FinishPouring();
    co_await pop;
    GlassFilled(*this);
    Haptics.Vibrate();
}

} // namespace Tarmora::FoodDiscovery
