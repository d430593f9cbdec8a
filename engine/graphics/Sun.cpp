/*
 * Gathers the enabled suns in a list and turns one of them into the daylight to draw with. Suns
 * enter and leave the list as they are enabled and disabled. The shadow distance is kept apart
 * from them, so it holds even when no sun is there.
 */
#include "engine/graphics/Sun.h"

#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <vector>

namespace Engine
{

namespace
{

float shadowDistance = Daylight().ShadowDistance;

std::vector<Sun*>& Running()
{
    // Never deleted, so a sun that is disabled during shutdown still finds the list.
    static auto& running = *new std::vector<Sun*>;
    return running;
}

} // namespace

void Sun::Describe(Fields<Sun>& fields) { fields.Add<&Sun::_strength, &Sun::_fromAbove, &Sun::_fromBelow>(); }

void Sun::OnEnabled() { Running().push_back(this); }
void Sun::OnDisabled() { std::erase(Running(), this); }

float Sun::ShadowDistance() { return shadowDistance; }
void Sun::SetShadowDistance(float distance) { shadowDistance = distance; }

Daylight Sun::Present()
{
    Daylight light;
    light.ShadowDistance = shadowDistance;
    if (Running().empty())
        return light;
    const auto isActive = [](const Sun* sun) { return sun->Object().OwnScene() == &Scene::Active(); };
    const auto active = std::ranges::find_if(Running(), isActive);
    // Without a sun in the active scene, the one enabled last counts.
    const Sun& sun = active == Running().end() ? *Running().back() : **active;
    light.ToSun = -sun.Object().Forward();
    light.Sun = sun._strength;
    light.FromAbove = sun._fromAbove;
    light.FromBelow = sun._fromBelow;
    return light;
}

} // namespace Engine
