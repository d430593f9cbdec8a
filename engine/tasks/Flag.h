#pragma once

#include "engine/tasks/Coroutine.h"

#include <atomic>
#include <memory>

namespace Engine
{

// Something that happens once. Copies share it, so that it may be raised late, twice and from any thread. Whoever
// awaits it goes on at the first point for waits that finds it raised.
class Flag final : public Wait
{
public:
    void Raise() const { *_isRaised = true; }
    bool IsRaised() const { return *_isRaised; }

    bool IsOver() override { return IsRaised(); }

private:
    std::shared_ptr<std::atomic<bool>> _isRaised = std::make_shared<std::atomic<bool>>(false);
};

} // namespace Engine
