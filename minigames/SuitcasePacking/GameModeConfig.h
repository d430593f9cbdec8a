#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "core/kit/TableInfo.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/Assets.h"
#include "engine/objects/SceneObject.h"

namespace Tarmora::SuitcasePacking
{

// One level: whose suitcase it is, and what is to go into it.
class Option final : public BaseGameModeOption
{
public:
    // Which of the suitcase's shells is shown.
    int SkinIndex() const { return _skinIndex; }

    // The shell's pattern and the sticker on its cover; either may be missing.
    std::shared_ptr<Engine::Texture> SuitcaseTexture;
    Engine::LazyRef<Engine::SceneObject> Sticker;
    Tarmora::TableColor TableColor{};
    // A second layer is packed on top of a cloth, which one or two locks fasten.
    bool ShowTwoLevels = false;
    Engine::Color DiaphragmColor;
    std::vector<Engine::LazyRef<Engine::SceneObject>> Locks;
    // Each has a Thing. A full bottom layer is closed for good: every way to fill it has to leave things that can fill
    // the top.
    std::vector<Engine::LazyRef<Engine::SceneObject>> Things;

    static void Describe(Engine::Fields<Option>& fields);

private:
    int _skinIndex = 0;
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::SuitcasePacking
