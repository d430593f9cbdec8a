/*
 * Counts the handles to a coroutine, so that a finished one keeps its result until the last handle
 * is dropped. A stopped one is freed whatever the count, which is why a handle checks its Ref
 * first and takes a lost coroutine for a finished one.
 */
#include "engine/tasks/TaskHandle.h"

#include <utility>

namespace Engine
{

TaskHandle::TaskHandle(Coroutine& coroutine) : _coroutine(coroutine) { ++coroutine._handles; }

TaskHandle::TaskHandle(const TaskHandle& other) : _coroutine(other._coroutine)
{
    if (_coroutine)
        ++_coroutine->_handles;
}

TaskHandle::TaskHandle(TaskHandle&& other) noexcept : _coroutine(std::exchange(other._coroutine, {})) {}

TaskHandle& TaskHandle::operator=(TaskHandle other) noexcept
{
    // The old coroutine leaves with the parameter, whose destructor drops that handle.
    std::swap(_coroutine, other._coroutine);
    return *this;
}

TaskHandle::~TaskHandle()
{
    if (_coroutine)
        _coroutine->DropHandle();
}

bool TaskHandle::IsFinished() const { return !_coroutine || _coroutine->IsFinished(); }

Coroutine* TaskHandle::Finished() const
{
    Coroutine* coroutine = _coroutine.Get();
    if (!coroutine || coroutine->_state != Coroutine::State::Finished)
        return nullptr;
    if (coroutine->_error) {
        // Keeps the coroutine's destructor from reporting the error once more.
        coroutine->_isErrorTold = true;
        std::rethrow_exception(coroutine->_error);
    }
    return coroutine;
}

// Needs a coroutine that still exists; Task::Result asks after Finished() has returned one.
bool TaskHandle::IsLast() const { return _coroutine->_handles == 1; }

void TaskHandle::BecomeRoutine(Identity host) const
{
    if (!IsFinished())
        _coroutine->BecomeRoutine(host);
}

void TaskHandle::Stop() const
{
    if (_coroutine)
        _coroutine->Stop();
}

void TaskHandle::Begin(Coroutine& waiting) const { _coroutine->_awaiters.Add(waiting); }

} // namespace Engine
