#pragma once

#include "engine/tasks/Task.h"

namespace Engine
{

class Component;

// A task that its handle can stop. It then runs on to its next wait if it is running right now, and whoever awaits it
// goes on. An empty one is finished.
class Routine : public Task<>
{
public:
    Routine() = default;
    explicit Routine(Task<> task) : Task<>(std::move(task)) {}

    void Stop() const { TaskHandle::Stop(); }

private:
    friend Routine StartRoutine(const Component& host, Task<> task);
};

// The task also ends when the host's object is deactivated or destroyed:
//
//     _blinking = StartRoutine(*this, Blink());
Routine StartRoutine(const Component& host, Task<> task);
// All that were started on the host.
void StopRoutines(const Component& host);

} // namespace Engine
