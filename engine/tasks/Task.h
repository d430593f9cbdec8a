#pragma once

#include "engine/tasks/Lifetime.h"
#include "engine/tasks/TaskHandle.h"

#include <concepts>
#include <coroutine>
#include <optional>
#include <span>
#include <string_view>
#include <type_traits>
#include <utility>

namespace Engine
{

template<class T>
class TaskResult;

// A coroutine that gives a T when it ends:
//
//     Task<bool> Champagne::Open()
//     {
//         co_await Delay(350ms);
//         co_return co_await _cork.Fly();
//     }
//
// It runs inside the call up to its first real wait, and its end resumes whoever awaits it in the same call. A task can
// be kept, awaited later and more than once. It ends with the object whose method it is, and then gives an empty T.
template<class T = void>
class [[nodiscard("co_await the task, keep it, or Forget() it")]] Task : public TaskHandle
{
    static_assert(std::default_initializable<T> && std::movable<T>,
                  "A task may be stopped: its result needs an empty value");

public:
    Task() = default;

private:
    template<class>
    friend class Suspension;
    friend class Task<void>;
    friend class TaskResult<T>;
    using TaskHandle::TaskHandle;

    T Result() const
    {
        auto* const finished = static_cast<TaskResult<T>*>(Finished());
        if (!finished)
            return T();
        if constexpr (std::copy_constructible<T>) {
            if (!IsLast())
                return *finished->_result;
        }
        return std::move(*finished->_result);
    }
};

template<>
class [[nodiscard("co_await the task, keep it, or Forget() it")]] Task<void> : public TaskHandle
{
public:
    Task() = default;

    // The same task, its result left out.
    template<class T>
    Task(const Task<T>& other) : TaskHandle(other)
    {}

private:
    template<class>
    friend class Suspension;
    friend class TaskResult<void>;
    using TaskHandle::TaskHandle;

    void Result() const { Finished(); }
};

template<class T>
class TaskResult : public Coroutine
{
public:
    Task<T> get_return_object() { return Task<T>(*this); }
    void return_value(T result) { _result.emplace(std::move(result)); }

protected:
    using Coroutine::Coroutine;

private:
    friend class Task<T>;
    std::optional<T> _result;
};

template<>
class TaskResult<void> : public Coroutine
{
public:
    Task<> get_return_object() { return Task<>(*this); }
    void return_void() {}

protected:
    using Coroutine::Coroutine;
};

// What the compiler asks about a coroutine.
template<class T, bool IsMethod>
class TaskPromise final : public TaskResult<T>
{
public:
    template<class... Args>
    explicit TaskPromise(const Args&... args)
        : TaskResult<T>(std::coroutine_handle<TaskPromise>::from_promise(*this), OwnerAmong(args...))
    {}

    std::suspend_never initial_suspend() const noexcept { return {}; }

    auto final_suspend() noexcept
    {
        struct End
        {
            TaskPromise& Self;
            bool await_ready() const noexcept { return false; }
            void await_suspend(std::coroutine_handle<>) const noexcept { Self.Finish(); }
            void await_resume() const noexcept {}
        };
        return End{*this};
    }

    void unhandled_exception() { this->KeepError(); }

    template<class Awaited>
    Suspension<Awaited> await_transform(Awaited awaited)
    {
        return {*this, std::move(awaited)};
    }

    std::suspend_never await_transform(StopWith wish)
    {
        this->SetToken(std::move(wish.Token));
        return {};
    }

private:
    static const Tracked* OwnerAmong() { return nullptr; }

    template<class First, class... Rest>
    static const Tracked* OwnerAmong(const First& first, const Rest&...)
    {
        if constexpr (IsMethod)
            return &LifetimeOf(first);
        else
            return nullptr;
    }
};

template<class T>
inline constexpr bool IsView = false;
template<class Character>
inline constexpr bool IsView<std::basic_string_view<Character>> = true;
template<class T, std::size_t Size>
inline constexpr bool IsView<std::span<T, Size>> = true;

// Whether a coroutine may have such a parameter: it lasts as long as the coroutine does.
template<class T>
inline constexpr bool IsKeepable = !std::is_reference_v<T> && !IsView<std::remove_cv_t<T>> &&
                                   (!std::is_pointer_v<T> || std::is_function_v<std::remove_pointer_t<T>>);

} // namespace Engine

template<class T>
struct std::coroutine_traits<Engine::Task<T>>
{
    using promise_type = Engine::TaskPromise<T, false>;
};

// The first argument of a method is its object.
template<class T, class First, class... Rest>
struct std::coroutine_traits<Engine::Task<T>, First, Rest...>
{
    static constexpr bool IsMethod = std::is_reference_v<First>;
    static_assert(!IsMethod || Engine::Owner<std::remove_cvref_t<First>>,
                  "A coroutine is a method of something tracked, or a function that takes values: references and the "
                  "captures of a lambda may be gone after the first wait.");
    static_assert((IsMethod || Engine::IsKeepable<First>) && (Engine::IsKeepable<Rest> && ...),
                  "References, pointers and views may be gone after the first wait: take values and Refs.");

    using promise_type = Engine::TaskPromise<T, IsMethod>;
};
