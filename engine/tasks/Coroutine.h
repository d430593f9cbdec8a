#pragma once

#include "engine/objects/Ref.h"
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/LinkedList.h"
#include "engine/tasks/Tasks.h"

#include <coroutine>
#include <cstdint>
#include <exception>
#include <utility>

namespace Engine
{

struct InWaiting;
struct InOwner;
class Wait;

// What all tasks share, whatever their results are. To await something of your own, give its class three methods:
//
//     bool IsReady();                   the coroutine goes on in the same call
//     void Begin(Coroutine& waiting);   it doesn't: put it into a list of Waiters, or call its WaitAt
//     T Result();                       what co_await gives
class Coroutine : public Tracked, private Link<InWaiting>, private Link<InOwner>
{
public:
    // Goes on at that point of a frame, once the wait is over.
    void WaitAt(FramePoint point, Wait* wait = nullptr);

protected:
    // It is running already.
    Coroutine(std::coroutine_handle<> frame, const Tracked* owner);
    ~Coroutine() override;

    void SetToken(CancellationToken token) { _token = std::move(token); }
    void KeepError() { _error = std::current_exception(); }
    void Finish();

private:
    template<class, class>
    friend class LinkedList;
    template<class>
    friend class Suspension;
    friend class Tasks;
    friend class TaskHandle;

    enum class State : std::uint8_t
    {
        Running,
        Waiting,
        Finished,
        Stopped
    };

    bool IsFinished() const { return _state >= State::Finished; }
    bool MustStop() const { return _mustStop || _owner.IsLost(); }
    bool IsCancelled() const { return _sceneToken.IsCancelled() || _token.IsCancelled(); }

    bool IsDue();
    void GoOn();
    void DropHandle();
    void BecomeRoutine(Identity host);
    // One that runs right now goes on to its next wait.
    void Stop();
    // Ends without a result.
    void End();

    std::coroutine_handle<> _frame;
    Ref<const Tracked> _owner;
    // Of the owner's scene, and of its own.
    CancellationToken _sceneToken, _token;
    Wait* _wait = nullptr;
    // The wait's while it waits, its own once it has finished.
    std::exception_ptr _error;
    Waiters _awaiters;
    int _handles = 0;
    State _state = State::Running;
    bool _mustStop = false;
    bool _isRoutine = false;
    bool _isErrorTold = false;
};

// Something that a waiting coroutine asks about once a frame. An error in it reaches the coroutine.
class Wait
{
public:
    virtual bool IsOver() = 0;

    bool IsReady() const { return false; }
    void Begin(Coroutine& waiting) { waiting.WaitAt(FramePoint::Waits, this); }
    void Result() const {}

protected:
    Wait() = default;
    Wait(const Wait&) = default;
    Wait& operator=(const Wait&) = default;
    ~Wait() = default;
};

// One co_await.
template<class Awaited>
class Suspension
{
public:
    Suspension(Coroutine& self, Awaited awaited) : _self(self), _awaited(std::move(awaited)) {}

    bool await_ready()
    {
        _isReady = _awaited.IsReady();
        return _isReady && !_self.MustStop() && !_self.IsCancelled();
    }

    void await_suspend(std::coroutine_handle<>)
    {
        if (_isReady || _self.MustStop())
            return _self.End();
        _self._state = Coroutine::State::Waiting;
        _awaited.Begin(_self);
    }

    decltype(auto) await_resume()
    {
        if (_self._error)
            std::rethrow_exception(std::exchange(_self._error, nullptr));
        return _awaited.Result();
    }

private:
    Coroutine& _self;
    Awaited _awaited;
    bool _isReady = false;
};

} // namespace Engine
