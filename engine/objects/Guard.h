#pragma once

#include "engine/objects/Ref.h"

#include <utility>

namespace Engine
{

// Logs the exception that is being handled, with the path of the object that it concerns, if that is still there.
void ReportError(const Ref<const Tracked>& concerned);

// The one guard around every call from the engine into the game: an error is logged, and the caller goes on.
template<class Call>
void Guard(Ref<const Tracked> concerned, Call&& call)
{
    try {
        std::forward<Call>(call)();
    } catch (...) {
        ReportError(concerned);
    }
}

} // namespace Engine
