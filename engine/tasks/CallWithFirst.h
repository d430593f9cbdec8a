#pragma once

#include <cstddef>
#include <functional>
#include <tuple>
#include <type_traits>
#include <utility>

namespace Engine
{

namespace Detail
{

template<class Function, class... Args, std::size_t... I>
void CallWithFirst(Function&& function, std::tuple<Args...> args, std::index_sequence<I...>)
{
    if constexpr (std::is_invocable_v<Function, std::tuple_element_t<I, std::tuple<Args...>>...>) {
        using Result = std::invoke_result_t<Function, std::tuple_element_t<I, std::tuple<Args...>>...>;
        // NOLINTBEGIN(bugprone-use-after-move): each element is moved once
        if constexpr (requires(Result result) { std::move(result).Forget(); })
            std::invoke(std::forward<Function>(function), std::get<I>(std::move(args))...).Forget();
        else
            static_cast<void>(std::invoke(std::forward<Function>(function), std::get<I>(std::move(args))...));
        // NOLINTEND(bugprone-use-after-move)
    } else {
        static_assert(sizeof...(I) > 0, "The function takes other arguments than it is called with");
        if constexpr (sizeof...(I) > 0)
            Detail::CallWithFirst(std::forward<Function>(function), std::move(args),
                                  std::make_index_sequence<sizeof...(I) - 1>());
    }
}

} // namespace Detail

// Calls with as many of the arguments as the function takes, leaving out the last ones. A coroutine's task is
// forgotten.
template<class Function, class... Args>
void CallWithFirst(Function&& function, Args&&... args)
{
    Detail::CallWithFirst(std::forward<Function>(function), std::forward_as_tuple(std::forward<Args>(args)...),
                          std::index_sequence_for<Args...>());
}

} // namespace Engine
