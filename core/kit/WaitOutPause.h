#pragma once

#include "core/modes/BaseGameMode.h"
#include "engine/tasks/Coroutine.h"

namespace Tarmora
{

// `co_await WaitOutPause();` goes on at once while play runs, else in the first frame after the pause.
class [[nodiscard("co_await it")]] WaitOutPause final : public Engine::Wait
{
public:
    bool IsReady() { return IsOver(); }
    bool IsOver() override { return !BaseGameMode::Pause; }
};

} // namespace Tarmora
