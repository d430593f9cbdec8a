#pragma once

#include "engine/objects/Ref.h"
#include "engine/tasks/Coroutine.h"

namespace Engine
{

// What tasks of all kinds share. Copies mean the same task; dropping them stops nothing. A default-made one is
// finished.
class TaskHandle
{
public:
    TaskHandle(const TaskHandle& other);
    TaskHandle(TaskHandle&& other) noexcept;
    TaskHandle& operator=(TaskHandle other) noexcept;
    ~TaskHandle();

    bool IsFinished() const;

    // For a task that nobody awaits: it goes on by itself, and an error in it is logged.
    void Forget() const {}

protected:
    TaskHandle() = default;
    explicit TaskHandle(Coroutine& coroutine);

    // Throws the error that it ended with. Null when there is no result: it was stopped, or there never was one.
    Coroutine* Finished() const;
    // Nobody else can ask for the result.
    bool IsLast() const;

    void BecomeRoutine(Identity host) const;
    void Stop() const;

private:
    template<class>
    friend class Suspension;

    bool IsReady() const { return IsFinished(); }
    void Begin(Coroutine& waiting) const;

    Ref<Coroutine> _coroutine;
};

} // namespace Engine
