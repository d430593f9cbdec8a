#pragma once

#include "base/EngineExtensions/SettingsAsset.h"

#include <string>
#include <string_view>

// By what the publisher knows the game.
class QuorvikApp final : public Ambrell::SettingsAsset<QuorvikApp>
{
public:
    static constexpr std::string_view ResourcePath = "Config/QuorvikApp";

    // Starts the publisher's services, before the first scene.
    static void init();

    std::string ApplicationKey;

    static void Describe(Engine::Fields<QuorvikApp>& fields);
};
