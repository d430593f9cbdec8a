#pragma once

#include "core/publisher/QuorvikGameConfig.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Task.h"

namespace Tarmora
{

enum class LanguagesUsed : int
{
    Default = 0,
    English = 1,
    Russian = 2,
    Chinese = 3
};

// Settings from afar. They replace the game's own for as long as the process lives.
class RemoteController
{
public:
    // Waits for the publisher's settings and applies them.
    static Engine::Task<> Init();

    // When the text that declines an offer begins to appear, in seconds, and how clearly.
    static float NoThanksTextDelay() { return _settings.NoThanksTextDelay; }
    static float NoThanksTextFade() { return _settings.NoThanksTextFade; }

    // The language's locale number.
    static int GetLanguage(LanguagesUsed languages);

private:
    static void Apply(QuorvikGameConfig settings);

    static inline auto& _settings = Engine::Static<QuorvikGameConfig>();
};

} // namespace Tarmora
