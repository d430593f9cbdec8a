/*
 * Draws everything from one 64-bit Mersenne Twister, which Seed restarts. The numbers are mapped
 * to ranges by hand, as the standard library's distributions may give other results on another
 * implementation. Every draw moves the shared generator on, so the same results need the same
 * calls in the same order.
 */
#include "engine/platform/Random.h"

#include <glm/geometric.hpp>
#include <random>

namespace Engine::Random
{

namespace
{

std::mt19937_64 source(0);

// Below `limit`, without the slight preference for small numbers that a plain remainder has.
std::uint64_t Below(std::uint64_t limit)
{
    // This is 2^64 modulo the limit, which must not be 0. For 10 it is 6: dropping 0 to 5 leaves a
    // multiple of 10 numbers, so each remainder is equally frequent.
    const std::uint64_t uneven = (0 - limit) % limit;
    std::uint64_t number = source();
    while (number < uneven)
        number = source();
    return number % limit;
}

} // namespace

void Seed(std::uint64_t seed) { source.seed(seed); }

int Whole(int from, int to)
{
    if (to <= from)
        return from;
    // 64 bits also hold ranges wider than an int.
    const auto count = static_cast<std::uint64_t>(std::int64_t{to} - from);
    return static_cast<int>(from + static_cast<std::int64_t>(Below(count)));
}

float Real(float from, float to)
{
    constexpr std::uint64_t Steps = std::uint64_t{1} << 24;
    const double part = static_cast<double>(Below(Steps + 1)) / static_cast<double>(Steps);
    return static_cast<float>(from + (double{to} - from) * part);
}

glm::vec2 InUnitCircle()
{
    for (;;) {
        const glm::vec2 point{Real(-1, 1), Real(-1, 1)};
        // Drops the square's corners; pulling them inwards instead would crowd the points.
        if (glm::dot(point, point) <= 1)
            return point;
    }
}

glm::vec3 InUnitSphere()
{
    for (;;) {
        const glm::vec3 point{Real(-1, 1), Real(-1, 1), Real(-1, 1)};
        if (glm::dot(point, point) <= 1)
            return point;
    }
}

std::string Id()
{
    static constexpr char Digits[] = "0123456789abcdef";
    std::string id = "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx";
    for (char& place : id) {
        if (place == 'x')
            place = Digits[Below(16)];
        else if (place == 'y')
            place = Digits[8 + Below(4)];
    }
    return id;
}

} // namespace Engine::Random
