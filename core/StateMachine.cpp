/*
 * Stores each state under its run-time class and finds it again for GetState and ChangeState.
 */
#include "core/StateMachine.h"

#include "engine/platform/Log.h"
#include "engine/platform/Text.h"

#include <typeinfo>

namespace Ambrell::DesignPatterns
{

void StateMachine::AddState(std::shared_ptr<IBaseState> state)
{
    // Must not be null. The reference is taken beforehand because the right side of an assignment
    // runs first, and state would already be empty when its class is asked for.
    const IBaseState& known = *state;
    _states[typeid(known)] = std::move(state);
}

const std::shared_ptr<IBaseState>& StateMachine::Find(std::type_index type, std::string_view name) const
{
    const auto found = _states.find(type);
    if (found == _states.end())
        Engine::Log::Error(Engine::Format("[StateMachine] State of type {0} is missing", name));
    // Unlike [], at() doesn't insert an empty state for a missing class.
    return _states.at(type);
}

} // namespace Ambrell::DesignPatterns
