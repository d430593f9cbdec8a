#pragma once

#include <cstddef>
#include <cstdint>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <string>
#include <utility>

// The game's one source of random numbers. The same seed gives the same numbers on every machine.
namespace Engine::Random
{

void Seed(std::uint64_t seed);

// From `from` up to, but without, `to`; an empty range gives `from`.
int Whole(int from, int to);

// Both ends are possible.
float Real(float from, float to);

// Anywhere within 1 of the origin, every place equally likely.
glm::vec2 InUnitCircle();
glm::vec3 InUnitSphere();

// A version 4 GUID: 36 characters, hyphenated, lower case.
std::string Id();

// Every order is equally likely.
template<class List>
void Shuffle(List& list)
{
    for (std::size_t left = std::size(list); left > 1; --left) {
        using std::swap;
        swap(list[left - 1], list[static_cast<std::size_t>(Whole(0, static_cast<int>(left)))]);
    }
}

} // namespace Engine::Random
