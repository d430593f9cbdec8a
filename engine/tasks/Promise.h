#pragma once

#include "engine/tasks/Coroutine.h"

#include <memory>
#include <mutex>
#include <optional>
#include <utility>

namespace Engine
{

// A value from outside, for instance from an advertisement or a download. Copies share it, so that it may come late,
// twice and from any thread. Whoever awaits it goes on at the first point for waits that finds one, with the latest.
template<class T>
class Promise final : public Wait
{
public:
    void Give(T value) const
    {
        const std::scoped_lock lock(_cell->Mutex);
        _cell->Value = std::move(value);
    }

    bool IsGiven() const
    {
        const std::scoped_lock lock(_cell->Mutex);
        return _cell->Value.has_value();
    }

    bool IsOver() override { return IsGiven(); }
    T Result() const
    {
        const std::scoped_lock lock(_cell->Mutex);
        return *_cell->Value;
    }

private:
    struct Cell
    {
        std::mutex Mutex;
        std::optional<T> Value;
    };

    std::shared_ptr<Cell> _cell = std::make_shared<Cell>();
};

} // namespace Engine
