/*
 * Awaits the tasks in the vector's order, past any that fail, so the error thrown is first by
 * position, not by time.
 */
#include "engine/tasks/All.h"

#include <exception>

namespace Engine
{

Task<> All(std::vector<Task<>> tasks)
{
    std::exception_ptr firstError;
    for (const Task<>& task : tasks) {
        try {
            co_await task;
        } catch (...) {
            if (!firstError)
                firstError = std::current_exception();
        }
    }
    if (firstError)
        std::rethrow_exception(firstError);
}

} // namespace Engine
