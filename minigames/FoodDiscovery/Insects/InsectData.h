#pragma once

#include "engine/objects/Assets.h"
#include "engine/objects/Fields.h"

namespace Tarmora::FoodDiscovery
{

enum class InsectType : int
{
    Cockroach,
    Scolopendra
};

// The template of one kind of insect.
struct InsectData
{
    FoodDiscovery::InsectType InsectType{};
    Engine::LazyRef<Engine::SceneObject> Insect;

    static void Describe(Engine::Fields<InsectData>& fields);
};

} // namespace Tarmora::FoodDiscovery
