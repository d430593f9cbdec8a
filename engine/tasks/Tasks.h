#pragma once

#include "engine/objects/Tracked.h"
#include "engine/tasks/LinkedList.h"

#include <cstdint>

namespace Engine
{

class Coroutine;
struct InWaiting;
struct InOwner;

// Coroutines that wait for the same thing, in the order in which they began.
using Waiters = LinkedList<Coroutine, InWaiting>;

// Where in a frame waiting coroutines go on.
enum class FramePoint : std::uint8_t
{
    Waits,
    AfterTweens,
    FrameEnd
};

// Runs all coroutines. This is for the engine: games have Task, Routine and After.
class Tasks
{
public:
    // Whoever waits there and is due goes on, in the order in which they began. What begins meanwhile has its first
    // turn in the next frame.
    static void Step(FramePoint point);

    // They go on at the next such point. The list is empty afterwards.
    static void GoOn(Waiters& waiters, FramePoint point);

    // None of the owner's coroutines resumes from now on. Call it before an owner hears of its end, and when it returns
    // to its pool. Whoever awaits one of them goes on at the next point for waits, with an empty value.
    static void OwnerEnded(Identity owner);

    // Ends the routines that were started on the host, for instance when its object is deactivated. Tasks go on.
    static void StopRoutines(Identity host);

    // Coroutines that have not ended yet.
    static int Count();

    // Ends them all.
    static void Reset();

private:
    friend class Coroutine;
    using Owned = LinkedList<Coroutine, InOwner>;
    struct Lists;

    static Lists& All();
    static void StopAll(Owned& owned);
    static void Run(Coroutine& coroutine);
    // Frees the frames of those that have ended.
    static void Sweep();
};

} // namespace Engine
