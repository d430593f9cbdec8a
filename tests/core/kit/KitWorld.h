#pragma once

#include "app/Game.h"
#include "base/Register.h"
#include "base/TextLocalizationCore/TextLocalization.h"
#include "core/Register.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Input.h"
#include "engine/platform/Reports.h"
#include "tests/ui/UiWorld.h"

namespace Tarmora
{

// An empty world for the game's own templates.
struct KitWorld : Ambrell::UI::UiWorld
{
    KitWorld()
    {
        Skyquay::Game::RegisterClasses();
        Ambrell::Localization::TextLocalization::RuntimeInitialization();
        Logged();
        Engine::Reports::Take();
    }
    ~KitWorld() override
    {
        for (const std::string& text : Logged())
            ADD_FAILURE() << text;
    }

    // The component in a copy of that file's object.
    template<class T>
    static T& Take(const char* path)
    {
        return *Copy(*Engine::Assets::Get<Engine::SceneObject>(path)).template Find<T>();
    }

    static void RunSeconds(double seconds) { Run(static_cast<int>(seconds * 60 + 0.5)); }

    // What the hand felt since the last call: "LightImpact Success ".
    static std::string Pulses()
    {
        std::string pulses;
        for (const Engine::Report& report : Engine::Reports::Take())
            if (report.Event == "haptic")
                pulses += std::get<std::string>(report.Values[0].second.Value) + " ";
        return pulses;
    }
};

} // namespace Tarmora
