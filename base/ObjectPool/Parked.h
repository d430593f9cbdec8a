#pragma once

#include "engine/objects/Ref.h"

#include <deque>

namespace Ambrell
{

// The things of a pool that nobody uses. The one that has waited longest goes first.
template<class T>
class Parked
{
public:
    void Add(const Engine::Ref<T>& thing) { _things.push_back(thing); }

    // None if there is none left. One that was destroyed while it waited is forgotten.
    Engine::Ref<T> Take()
    {
        Engine::Ref<T> thing;
        while (!thing && !_things.empty()) {
            thing = _things.front();
            _things.pop_front();
        }
        return thing;
    }

    // Destroys those that have waited longest, until no more than so many are left.
    void CutBackTo(std::size_t count)
    {
        while (_things.size() > count)
            if (const Engine::Ref<T> thing = Take())
                Destroy(thing->Object());
    }

private:
    std::deque<Engine::Ref<T>> _things;
};

} // namespace Ambrell
