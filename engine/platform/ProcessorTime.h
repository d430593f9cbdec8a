#pragma once

namespace Engine::ProcessorTime
{

// What the calling thread has taken so far, apart from the time inside of an InDriver.
double OwnMilliseconds();

// Stands around calls to the graphics driver in the middle of a frame. One that draws in software does its work there.
// A picture that is first drawn in there is also read there: let that happen before play.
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
