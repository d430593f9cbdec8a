#pragma once

#include <cstdint>

namespace Engine
{

// Tells the objects of a class apart, in the order in which they were made. A copy of one gets a number of its own.
template<class Owner>
class SerialNumber
{
public:
    SerialNumber() = default;
    SerialNumber(const SerialNumber&) {}
    SerialNumber& operator=(const SerialNumber&) = delete;

    operator std::uint32_t() const { return _number; }

private:
    static inline std::uint32_t _last = 0;

    std::uint32_t _number = ++_last;
};

} // namespace Engine
