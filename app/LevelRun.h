#pragma once

#include "app/Options.h"
#include "engine/objects/Component.h"
#include "engine/tasks/Answer.h"
#include "engine/tasks/Task.h"

#include <cstdint>

namespace Skyquay
{

// Plays one mini-game without the screens around it: a completed level is followed by the next option, after a defeat
// or a restart the same one comes again. Each end is reported as {"event": "level", "result": "completed"}.
class LevelRun final : public Engine::Component
{
public:
    // Whether the mini-game is among the settings, with its scene and this option.
    static bool CanPlay(const LevelChoice& level);
    static void Start(const LevelChoice& level);

private:
    enum class Result : std::uint8_t
    {
        Completed,
        Defeat,
        Restart
    };

    Engine::Task<> Play(LevelChoice level);
    void OnCompleted() { End(Result::Completed); }
    void OnDefeat() { End(Result::Defeat); }
    void OnRestart() { End(Result::Restart); }
    void End(Result result);

    Engine::Answer<Result> _result;
};

} // namespace Skyquay
