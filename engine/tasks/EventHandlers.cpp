/*
 * Holds an event's handlers so that one of them may add, remove or clear handlers, or destroy the
 * event, in the middle of a raise. Taking a handler away just empties its function; the entry
 * itself goes when no other walk is under way. Walks counts the raises and sweeps in progress, and
 * the one that brings it to zero deletes the list if its event is gone.
 */
#include "engine/tasks/EventHandlers.h"

#include "engine/objects/Ref.h"

#include <utility>
#include <vector>

namespace Engine
{

struct EventHandlers::List
{
    struct Handler
    {
        Ref<const Tracked> Owner;
        EventHandlers::Function Function;
        EventHandlers::Target Target;

        bool IsGone() const { return !Function || Owner.IsLost(); }
    };

    std::vector<Handler> Handlers;
    // Raises that are walking over the handlers: meanwhile these keep their places.
    int Walks = 0;
    bool IsOrphaned = false;

    void Clear()
    {
        for (Handler& handler : Handlers)
            handler.Function = nullptr;
    }

    // Frees what is gone. That runs foreign destructors, which may come back here.
    void EndWalk()
    {
        // Walks hold indices, so just the outermost one erases. The count stays at 1 meanwhile: a
        // destructor that comes back here makes it 2 and returns without erasing or deleting.
        if (Walks == 1) {
            for (std::size_t i = 0; i < Handlers.size();) {
                if (!Handlers[i].IsGone() && !IsOrphaned) {
                    ++i;
                    continue;
                }
                // Moved out first, so that its destructor runs at the end of this round, when the
                // vector is whole again.
                const Handler gone = std::move(Handlers[i]);
                Handlers.erase(Handlers.begin() + static_cast<std::ptrdiff_t>(i));
            }
        }
        if (--Walks == 0 && IsOrphaned)
            delete this;
    }

    void Sweep()
    {
        ++Walks;
        EndWalk();
    }
};

EventHandlers::~EventHandlers()
{
    if (!_list)
        return;
    _list->IsOrphaned = true;
    _list->Sweep();
}

void EventHandlers::Add(const Tracked* owner, Function function, Target target)
{
    if (!_list)
        _list = new List;
    else if (_list->Handlers.size() == _list->Handlers.capacity())
        _list->Sweep();
    _list->Handlers.push_back({owner, function, std::move(target)});
}

void EventHandlers::Remove(const Tracked* owner, Function function, const void* target)
{
    if (!_list)
        return;
    for (std::size_t i = _list->Handlers.size(); i-- > 0;) {
        List::Handler& handler = _list->Handlers[i];
        if (handler.Function != function || handler.Target.get() != target || handler.Owner.Get() != owner ||
            handler.IsGone())
            continue;
        handler.Function = nullptr;
        _list->Sweep();
        return;
    }
}

void EventHandlers::Clear()
{
    if (!_list)
        return;
    _list->Clear();
    _list->Sweep();
}

EventHandlers::Walk::Walk(EventHandlers& handlers, Afterwards afterwards)
    : _list(handlers._list), _afterwards(afterwards)
{
    if (!_list)
        return;
    ++_list->Walks;
    // Handlers added during the raise land behind this end and wait for the next one.
    _end = _list->Handlers.size();
}

EventHandlers::Walk::~Walk()
{
    if (!_list)
        return;
    if (_afterwards == Afterwards::Clear)
        _list->Clear();
    _list->EndWalk();
}

bool EventHandlers::Walk::Next()
{
    while (_next < _end) {
        const List::Handler& handler = _list->Handlers[_next++];
        if (handler.IsGone())
            continue;
        // Copied out, because the handler may add others, and a growing vector moves its entries.
        Owner = handler.Owner.Get();
        Function = handler.Function;
        Target = handler.Target.get();
        return true;
    }
    return false;
}

bool EventHandlers::Walk::IsOrphaned() const { return _list->IsOrphaned; }

} // namespace Engine
