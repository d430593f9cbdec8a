#pragma once

#include "engine/objects/Fields.h"

#include <optional>
#include <string>

// What the publisher changes of the game from afar. The texts are JSON; what is absent stays as it is.
struct QuorvikGameConfig
{
    std::optional<std::string> LevelsList;
    float NoThanksTextDelay = 1.25f;
    float NoThanksTextFade = 0.9f;
    std::optional<std::string> GameConfig;
    std::optional<std::string> GameMechanicsConfig;

    static void Describe(Engine::Fields<QuorvikGameConfig>& fields);
};
