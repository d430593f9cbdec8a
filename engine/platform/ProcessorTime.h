#pragma once

namespace Engine::ProcessorTime
{

// What the calling thread has taken so far, apart from the time inside of an InDriver.
double OwnMilliseconds();

// Stands around calls to the graphics driver in the middle of a frame. One that draws in software does its work there.
class InDriver
{
public:
    InDriver();
    ~InDriver();
    InDriver(const InDriver&) = delete;
    InDriver& operator=(const InDriver&) = delete;

private:
    double _start;
};

} // namespace Engine::ProcessorTime
