#include "engine/tasks/Tasks.h"

#include "engine/objects/Guard.h"
#include "engine/objects/Scene.h"
#include "engine/tasks/Coroutine.h"

#include <deque>
#include <utility>

namespace Engine
{

struct Tasks::Lists
{
    Waiters Points[3];
    // What goes on in this call: awaiters come before whatever stood there, so that each chain runs to its end.
    Waiters Ready;
    // By the slot of the owner's identity. The first is for those without one. New slots leave the others in place.
    std::deque<Owned> ByOwner;
    Waiters Ended;
    bool IsSweeping = false;
    int Count = 0;

    Waiters& At(FramePoint point) { return Points[static_cast<int>(point)]; }

    Owned& OwnedBy(Identity owner)
    {
        while (ByOwner.size() <= owner.Slot)
            ByOwner.emplace_back();
        return ByOwner[owner.Slot];
    }

    bool HasAny(Identity owner) const { return owner.Slot < ByOwner.size() && ByOwner[owner.Slot].First(); }
};

// Never freed: things that live as long as the process may own coroutines.
Tasks::Lists& Tasks::All()
{
    static Lists& lists = *new Lists;
    return lists;
}

// --- One coroutine ---

Coroutine::Coroutine(std::coroutine_handle<> frame, const Tracked* owner) : _frame(frame), _owner(owner)
{
    Tasks::Lists& lists = Tasks::All();
    lists.OwnedBy(_owner.Id()).Add(*this);
    if (const Scene* scene = owner ? owner->OwnScene() : nullptr)
        _sceneToken = scene->TasksToken();
    ++lists.Count;
}

Coroutine::~Coroutine()
{
    if (_error && !_isErrorTold)
        Guard(_owner, [this] { std::rethrow_exception(_error); });
}

void Coroutine::WaitAt(FramePoint point, Wait* wait)
{
    _wait = wait;
    Tasks::All().At(point).Add(*this);
}

bool Coroutine::IsDue()
{
    if (!_wait || MustStop())
        return true;
    // The question may stop whoever asks.
    _state = State::Running;
    bool isOver = true;
    try {
        isOver = _wait->IsOver();
    } catch (...) {
        KeepError();
    }
    _state = State::Waiting;
    return isOver || MustStop();
}

void Coroutine::GoOn()
{
    Link<InWaiting>::Unlink();
    _wait = nullptr;
    _state = State::Running;
    if (MustStop() || IsCancelled())
        End();
    else
        _frame.resume();
}

void Coroutine::Stop()
{
    if (_state == State::Running)
        _mustStop = true;
    if (_state != State::Waiting)
        return;
    End();
    Tasks::Sweep();
}

void Coroutine::End()
{
    Tasks::Lists& lists = Tasks::All();
    // Whoever stops a waiting one from outside has no other code run inside its call.
    if (_state == State::Running)
        lists.Ready.TakeAllFirst(_awaiters);
    else
        lists.At(FramePoint::Waits).TakeAll(_awaiters);
    _state = State::Stopped;
    Link<InOwner>::Unlink();
    lists.Ended.Add(*this);
    --lists.Count;
}

void Coroutine::Finish()
{
    Tasks::Lists& lists = Tasks::All();
    lists.Ready.TakeAllFirst(_awaiters);
    _state = State::Finished;
    Link<InOwner>::Unlink();
    if (_handles == 0)
        lists.Ended.Add(*this);
    --lists.Count;
}

void Coroutine::DropHandle()
{
    if (--_handles > 0 || !IsFinished())
        return;
    Tasks::All().Ended.Add(*this);
    Tasks::Sweep();
}

void Coroutine::BecomeRoutine(Identity host)
{
    _isRoutine = true;
    Tasks::All().OwnedBy(host).Add(*this);
}

// --- All of them ---

void Tasks::Run(Coroutine& coroutine)
{
    Waiters& ready = All().Ready;
    ready.Add(coroutine);
    while (Coroutine* next = ready.First()) {
        next->GoOn();
        Sweep();
    }
}

void Tasks::Sweep()
{
    Lists& lists = All();
    // What ends while a frame is being freed has its turn afterwards, so that no chain of tasks nests.
    if (std::exchange(lists.IsSweeping, true))
        return;
    while (Coroutine* ended = lists.Ended.First())
        ended->_frame.destroy();
    lists.IsSweeping = false;
}

void Tasks::Step(FramePoint point)
{
    Sweep();
    Waiters& waiting = All().At(point);
    Waiters turn, early;
    turn.TakeAll(waiting);
    while (Coroutine* next = turn.First()) {
        if (next->IsDue())
            Run(*next);
        else
            early.Add(*next);
    }
    waiting.TakeAllFirst(early);
}

void Tasks::GoOn(Waiters& waiters, FramePoint point) { All().At(point).TakeAll(waiters); }

void Tasks::OwnerEnded(Identity owner)
{
    if (owner.IsAlive() && All().HasAny(owner))
        StopAll(All().OwnedBy(owner));
}

void Tasks::StopAll(Owned& owned)
{
    while (Coroutine* coroutine = owned.First()) {
        coroutine->Link<InOwner>::Unlink();
        coroutine->Stop();
    }
}

void Tasks::StopRoutines(Identity host)
{
    if (!host.IsAlive() || !All().HasAny(host))
        return;
    Owned& owned = All().OwnedBy(host);
    Owned routines, others;
    while (Coroutine* coroutine = owned.First())
        (coroutine->_isRoutine ? routines : others).Add(*coroutine);
    owned.TakeAll(others);
    StopAll(routines);
}

int Tasks::Count() { return All().Count; }

void Tasks::Reset()
{
    std::deque<Owned>& byOwner = All().ByOwner;
    bool isAny;
    do {
        isAny = false;
        for (std::size_t i = 0; i < byOwner.size(); ++i) {
            isAny |= byOwner[i].First() != nullptr;
            StopAll(byOwner[i]);
        }
        // Freeing a frame may have started new ones.
    } while (isAny);
}

} // namespace Engine
