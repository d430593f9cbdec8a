#pragma once

#include "engine/objects/TypeName.h"

#include <map>
#include <memory>
#include <string_view>
#include <typeindex>
#include <utility>

namespace Ambrell::DesignPatterns
{

class IBaseState
{
public:
    virtual ~IBaseState() = default;
};

// A state that hears when it begins: IEnterListener<> without a word, IEnterListener<T> with a parameter.
template<class... Param>
class IEnterListener
{
public:
    virtual void OnEnter(Param... param) = 0;

protected:
    ~IEnterListener() = default;
};

class IExitListener
{
public:
    virtual void OnExit() = 0;

protected:
    ~IExitListener() = default;
};

// For parameters that have something in common.
class StateParams
{
public:
    virtual ~StateParams() = 0;
};
inline StateParams::~StateParams() = default;

// Is in one of its states at a time. Each is known by its class:
//
//     AddState(std::make_shared<Packing>(*this));
//     ChangeState<Packing>();
class StateMachine
{
public:
    virtual ~StateMachine() = default;

    // Takes the place of an earlier one of the same class.
    void AddState(std::shared_ptr<IBaseState> state);

    // Throws std::out_of_range, after an error in the log, if there is none.
    template<class TState>
    TState& GetState() const
    {
        return dynamic_cast<TState&>(*Find(typeid(TState), Engine::TypeName<TState>()));
    }

    // The present state stays as it is if it is asked for again.
    template<class TState, class... TParam>
    void ChangeState(TParam... param)
    {
        const std::shared_ptr<IBaseState> next = Find(typeid(TState), Engine::TypeName<TState>());
        if (next == _currentState)
            return;
        if (auto* const listener = dynamic_cast<IExitListener*>(_currentState.get()))
            listener->OnExit();
        _currentState = next;
        if (auto* const listener = dynamic_cast<IEnterListener<TParam...>*>(next.get()))
            listener->OnEnter(std::move(param)...);
    }

    // Null before the first change.
    IBaseState* CurrentState() const { return _currentState.get(); }

protected:
    StateMachine() = default;

private:
    const std::shared_ptr<IBaseState>& Find(std::type_index type, std::string_view name) const;

    std::map<std::type_index, std::shared_ptr<IBaseState>> _states;
    std::shared_ptr<IBaseState> _currentState;
};

} // namespace Ambrell::DesignPatterns
