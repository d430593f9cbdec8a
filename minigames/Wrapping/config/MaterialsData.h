#pragma once

#include "engine/objects/Fields.h"
#include "engine/objects/Vectors.h"
#include "minigames/Wrapping/config/FilmTypes.h"

#include <memory>
#include <vector>

namespace Engine
{

class Material;
class Sprite;

} // namespace Engine

namespace Tarmora::Wrapping
{

// How a film looks on an item: its outside, and perhaps its inside.
struct MaterialsData
{
    FilmTypes FilmType{};
    std::vector<std::shared_ptr<Engine::Material>> Materials;

    static void Describe(Engine::Fields<MaterialsData>& fields);
};

// How a film looks on the spool: one material for each of the spool's renderers. The first is also that of the roll.
struct SpoolMaterialsData : MaterialsData
{
    // Without one, the spool paints with its own.
    std::shared_ptr<Engine::Material> BrushMaterial;
    // How fast the strip's wrinkles run, in repeats a second.
    Engine::Vector2 MovingSpeed{0, 0};

    static void Describe(Engine::Fields<SpoolMaterialsData>& fields);
};

// A film's icon.
struct FilmsData
{
    FilmTypes FilmType{};
    std::shared_ptr<Engine::Sprite> Icon;

    static void Describe(Engine::Fields<FilmsData>& fields);
};

} // namespace Tarmora::Wrapping
