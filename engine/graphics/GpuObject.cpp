/*
 * Ties the names that the graphics driver gives out to the context they came from. Device::Open()
 * starts a new count for each context, Make() stamps it on the object, and the check for emptiness
 * compares the two. Open() has to come before Make(), which calls the driver without asking
 * whether a context is there.
 */
#include "engine/graphics/GpuObject.h"

#include "engine/graphics/GpuMemory.h"

#include <GLES3/gl3.h>
#include <stdexcept>
#include <string>

namespace Engine
{

namespace
{

std::uint32_t contexts = 0;
bool isOpen = false;

} // namespace

void Device::Open()
{
    // Stays 0 if the driver doesn't know the query, and so fails the check below.
    GLint version = 0;
    glGetIntegerv(GL_MAJOR_VERSION, &version); // which older ones can't tell
    if (version < 3)
        throw std::runtime_error("The graphics driver has to know OpenGL ES 3.0. This one offers " +
                                 std::string(reinterpret_cast<const char*>(glGetString(GL_VERSION))));
    ++contexts;
    isOpen = true;
}

void Device::Close()
{
    isOpen = false;
    // The next context may give out the same names again, and they must not pass for filled.
    GpuMemory::ForgetAll();
}

bool Device::IsOpen() { return isOpen; }

GpuObject GpuObject::Make(GpuKind kind)
{
    GpuObject object;
    object._kind = kind;
    object._context = contexts;
    switch (kind) {
    case GpuKind::Buffer:
        glGenBuffers(1, &object._name);
        break;
    case GpuKind::VertexArray:
        glGenVertexArrays(1, &object._name);
        break;
    case GpuKind::Texture:
        glGenTextures(1, &object._name);
        break;
    case GpuKind::Framebuffer:
        glGenFramebuffers(1, &object._name);
        break;
    case GpuKind::Renderbuffer:
        glGenRenderbuffers(1, &object._name);
        break;
    case GpuKind::Program:
        object._name = glCreateProgram();
        break;
    }
    return object;
}

GpuObject::~GpuObject()
{
    // An object from an earlier context is left alone: its name may by now belong to another
    // object in the present one.
    if (!*this)
        return;
    GpuMemory::Forget(_kind, _name);
    switch (_kind) {
    case GpuKind::Buffer:
        glDeleteBuffers(1, &_name);
        break;
    case GpuKind::VertexArray:
        glDeleteVertexArrays(1, &_name);
        break;
    case GpuKind::Texture:
        glDeleteTextures(1, &_name);
        break;
    case GpuKind::Framebuffer:
        glDeleteFramebuffers(1, &_name);
        break;
    case GpuKind::Renderbuffer:
        glDeleteRenderbuffers(1, &_name);
        break;
    case GpuKind::Program:
        glDeleteProgram(_name);
        break;
    }
}

GpuObject::operator bool() const { return _name != 0 && isOpen && _context == contexts; }

} // namespace Engine
