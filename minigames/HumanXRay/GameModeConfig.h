#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/objects/Assets.h"

namespace Tarmora::HumanXRay
{

class Option final : public BaseGameModeOption
{
public:
    struct CharacterData
    {
        // Has a CharacterXRay on its top object.
        Engine::LazyRef<Engine::SceneObject> Template;

        static void Describe(Engine::Fields<CharacterData>& fields);
    };

    // Seconds for which the window must stay on a thing to reveal it.
    float ScanTime = 1;
    // In the order of the queue.
    std::vector<CharacterData> CharactersData;

    static void Describe(Engine::Fields<Option>& fields);
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::HumanXRay
