/*
 * Reads the thread's processor time and subtracts what InDriver objects on the same thread have
 * added up.
 */
#include "engine/platform/ProcessorTime.h"

#include <ctime>

namespace Engine::ProcessorTime
{

namespace
{

constinit thread_local double inDriver = 0;

} // namespace

double OwnMilliseconds()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) * 1e-6 - inDriver;
}

InDriver::InDriver() : _start(OwnMilliseconds()) {}

InDriver::~InDriver()
{
    // Nested objects count once: 3 ms inside 10 add 3, then 7.
    const double taken = OwnMilliseconds() - _start;
    inDriver += taken;
}

} // namespace Engine::ProcessorTime
