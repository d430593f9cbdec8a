#pragma once

#include "engine/objects/Fields.h"

#include <string>

// What the publisher changes of the game from afar. The texts are JSON; what is absent stays as it is.
struct QuorvikGameConfig
{
    std::string LevelsList;
    float NoThanksTextDelay = 1.25f;
    float NoThanksTextFade = 0.9f;
    std::string GameConfig;
    std::string GameMechanicsConfig;

    static void Describe(Engine::Fields<QuorvikGameConfig>& fields);
};
