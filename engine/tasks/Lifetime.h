#pragma once

#include "engine/objects/Ref.h"

#include <concepts>

namespace Engine
{

// With a public last member `Engine::Lifetime Lifetime;` a plain object owns handlers, later calls and coroutines like
// a tracked one: they end with it. A copy of the object has a lifetime of its own. The object belongs to no scene,
// unless its lifetime is made with the thing that it works for: `BusLogic(Bus& bus) : Lifetime(bus) {}`.
class Lifetime final : public Tracked
{
public:
    Lifetime() = default;
    explicit Lifetime(Ref<const Tracked> host) : _host(host) {}
    Lifetime(const Lifetime& other) : Tracked(), _host(other._host) {}
    Lifetime& operator=(const Lifetime&) { return *this; }
    ~Lifetime() override;

    Scene* OwnScene() const override { return _host ? _host->OwnScene() : nullptr; }

private:
    Ref<const Tracked> _host;
};

template<class T>
concept HasLifetime = requires(const T& owner) {
    {
        owner.Lifetime
    } -> std::convertible_to<const Lifetime&>;
};

// What can own handlers, later calls and coroutines.
template<class T>
concept Owner = std::derived_from<T, Tracked> || HasLifetime<T>;

template<Owner T>
const Tracked& LifetimeOf(const T& owner)
{
    if constexpr (std::derived_from<T, Tracked>)
        return owner;
    else
        return owner.Lifetime;
}

} // namespace Engine
