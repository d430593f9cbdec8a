#pragma once

#include "engine/platform/Random.h"

#include <iterator>
#include <stdexcept>

namespace Tarmora
{

// One entry, drawn by lot. Throws if there is none.
template<class List>
const auto& AnyOf(const List& list)
{
    if (std::empty(list))
        throw std::out_of_range("There is nothing to draw from");
    return std::begin(list)[Engine::Random::Whole(0, static_cast<int>(std::size(list)))];
}

} // namespace Tarmora
