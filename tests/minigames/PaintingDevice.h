#pragma once

#include "engine/graphics/GpuObject.h"
#include "engine/platform/GraphicsContext.h"

namespace Tarmora::Test
{

// For a test in which brushes and rollers really paint: a member of its fixture.
class PaintingDevice
{
public:
    ~PaintingDevice()
    {
        if (_context)
            Engine::Device::Close();
    }

    // A test that is filmed has one already.
    void Open()
    {
        if (Engine::Device::IsOpen())
            return;
        _context = Engine::OpenOffscreenContext();
        Engine::Device::Open();
    }

private:
    decltype(Engine::OpenOffscreenContext()) _context;
};

} // namespace Tarmora::Test
