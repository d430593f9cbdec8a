#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "core/kit/TableInfo.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/Assets.h"
#include "engine/objects/SceneObject.h"

namespace Tarmora::StencilDrawing
{

enum class PictureStencilType : std::int32_t
{
    AmericanFlag = 0,
    Dollar = 1,
    Passport = 2,
    Brassiere = 3
};

// A picture that a level offers.
struct PictureStencilData
{
    PictureStencilType Type{};
    // It costs a video.
    bool IsPremium = false;

    static void Describe(Engine::Fields<PictureStencilData>& fields);
};

// One level: the suitcase, the table under it, and the pictures to choose from.
class Option final : public BaseGameModeOption
{
public:
    // Has a Suitcase.
    Engine::LazyRef<Engine::SceneObject> SuitcaseTemplate;
    // Without one the suitcase looks as its template does.
    std::shared_ptr<Engine::Texture> SuitcaseTexture;
    Tarmora::TableColor TableColor{};
    float DistanceBetweenButtons = 0.7f;
    // Where the pictures land on the lid.
    Engine::Vector3 StencilsPosition{0, 0, 0};
    // In the panel's order, each type once. The picture bar counts on one premium picture and one to three others.
    std::vector<PictureStencilData> Stencils;

    static void Describe(Engine::Fields<Option>& fields);
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{
public:
    // What a type of picture is made of.
    struct PictureStencilInfo
    {
        PictureStencilType Type{};
        // The first has a PictureStencil, the second a StencilButton.
        Engine::LazyRef<Engine::SceneObject> Template, Button;
        // Scales the roller's stamp: x along its axle, y in the direction of rolling.
        Engine::Vector3 BrushSize{1, 1, 1};

        static void Describe(Engine::Fields<PictureStencilInfo>& fields);
    };

    std::vector<PictureStencilInfo> StencilsInfo;

    static void Describe(Engine::Fields<GameModeConfig>& fields);
};

} // namespace Tarmora::StencilDrawing
