#pragma once

#include <cstdint>
#include <utility>

namespace Engine
{

// The drawing context that the platform room has made current. Meshes, textures and shaders can be made and filled
// without one; they reach the driver when they are first drawn.
namespace Device
{

void Open();
// Before the context goes. Whatever was in it is made anew in the next one.
void Close();
bool IsOpen();

} // namespace Device

enum class GpuKind : std::uint8_t
{
    Buffer,
    VertexArray,
    Texture,
    Framebuffer,
    Renderbuffer,
    Program
};

// Owns one object of the graphics driver. It reads as empty once its context has closed.
class GpuObject
{
public:
    GpuObject() = default;
    static GpuObject Make(GpuKind kind);
    GpuObject(GpuObject&& other) noexcept { *this = std::move(other); }
    GpuObject& operator=(GpuObject&& other) noexcept
    {
        std::swap(_name, other._name);
        std::swap(_context, other._context);
        std::swap(_kind, other._kind);
        return *this;
    }
    ~GpuObject();

    explicit operator bool() const;
    std::uint32_t Name() const { return _name; }

private:
    std::uint32_t _name = 0;
    std::uint32_t _context = 0;
    GpuKind _kind = GpuKind::Buffer;
};

} // namespace Engine
