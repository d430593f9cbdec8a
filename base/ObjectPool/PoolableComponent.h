#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Lifetime.h"

#include <cstddef>
#include <optional>

namespace Ambrell::ObjectPool
{

class Stock;

// Marks an object that came out of a pool.
class PoolableComponent final : public Engine::Component
{
public:
    // By which its pool knows its kind.
    template<class TKey>
    TKey Key() const
    {
        return static_cast<TKey>(_key);
    }
    bool InPool() const { return !_use; }

    // Ends when the object is given back: owns what must not reach the next one who takes it. Only while it is out.
    const Engine::Lifetime& Use() const { return _use.value(); }

private:
    friend class Stock;

    const Stock* _stock = nullptr;
    std::size_t _shelf = 0;
    int _key = 0;
    std::optional<Engine::Lifetime> _use;
};

} // namespace Ambrell::ObjectPool
