#pragma once

#include "engine/objects/Tracked.h"

#include <cstddef>
#include <memory>

namespace Engine
{

// The handlers of one event, whatever its arguments are.
class EventHandlers
{
    struct List;

public:
    using Function = void (*)();
    using Target = std::unique_ptr<void, void (*)(void*)>;

    constexpr EventHandlers() = default;
    ~EventHandlers();
    EventHandlers(const EventHandlers&) = delete;
    EventHandlers& operator=(const EventHandlers&) = delete;

    // Without an owner a handler stays until it is removed.
    void Add(const Tracked* owner, Function function, Target target);
    // Takes the last one away that was added with the same owner, function and target.
    void Remove(const Tracked* owner, Function function, const void* target);
    void Clear();

    // One raise: walks over the handlers that were there when it began and still are when their turn comes. The event
    // may be destroyed meanwhile.
    class Walk
    {
    public:
        enum class Afterwards
        {
            Keep,
            Clear
        };

        Walk(EventHandlers& handlers, Afterwards afterwards);
        ~Walk();
        Walk(const Walk&) = delete;
        Walk& operator=(const Walk&) = delete;

        bool Next();
        // True once the event is destroyed.
        bool IsOrphaned() const;

        const Tracked* Owner = nullptr;
        EventHandlers::Function Function = nullptr;
        void* Target = nullptr;

    private:
        List* _list;
        std::size_t _next = 0;
        std::size_t _end = 0;
        Afterwards _afterwards;
    };

private:
    List* _list = nullptr;
};

} // namespace Engine
