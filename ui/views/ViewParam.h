#pragma once

#include "engine/tasks/Event.h"
#include "engine/tasks/Flag.h"

#include <any>
#include <functional>
#include <map>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

namespace Ambrell::UI
{

// The name and type of a value that a view is opened with. Whoever opens the view and the view itself share it:
//
//     inline constexpr ParamKey<bool> IsShowFade{"IsShowFade"};
template<class T>
struct ParamKey
{
    std::string_view Name;
};

// What a view is told when it opens, and what it tells its opener:
//
//     param->Add(ChancePopup::RetryButtonKey, *this, [this] { Reload(); });
//     param->Opened.Add(*this, [this] { Pause(); });
class ViewParam final
{
public:
    // The view starts to open, has opened, starts to close, has closed.
    Engine::Event<> Open, Opened, Close, Closed;

    ViewParam() = default;
    template<class T>
    ViewParam(ParamKey<T> key, std::type_identity_t<T> value)
    {
        Add(key, std::move(value));
    }

    // The first value under a key stays.
    template<class T>
    void Add(ParamKey<T> key, std::type_identity_t<T> value)
    {
        _param.try_emplace(key.Name, std::move(value));
    }

    // A callback, which ends with its owner.
    template<Engine::Owner T, class Closure>
    void Add(ParamKey<std::function<void()>> key, const T& owner, Closure closure)
    {
        Add(key, [owner = Engine::LifetimeOf(owner).Id(), closure = std::move(closure)] {
            if (owner.IsAlive())
                closure();
        });
    }

    template<class T>
    bool ContainsKey(ParamKey<T> key) const
    {
        return _param.contains(key.Name);
    }

    template<class T>
    const T& operator[](ParamKey<T> key) const
    {
        const auto found = _param.find(key.Name);
        const T* value = found == _param.end() ? nullptr : std::any_cast<T>(&found->second);
        if (!value)
            throw std::out_of_range("The view was opened without " + std::string(key.Name));
        return *value;
    }

    // Raised when the view has closed.
    Engine::Flag WhenClosed()
    {
        const Engine::Flag closed;
        Closed.Add(*this, [closed] { closed.Raise(); });
        return closed;
    }

private:
    std::map<std::string_view, std::any> _param;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Ambrell::UI
