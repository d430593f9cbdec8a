#include "engine/graphics/GpuMemory.h"

#include <GLES3/gl3.h>
#include <map>
#include <utility>

#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace Engine
{

namespace
{

using Key = std::pair<GpuKind, std::uint32_t>;

struct Entry
{
    bool IsFilled = false;
    // Since the last release, and between that one and the one before.
    bool IsUsed = false, WasUsed = false;
};

std::map<Key, Entry>& Entries()
{
    static auto& entries = *new std::map<Key, Entry>;
    return entries;
}

void EmptyTexture(GLuint name)
{
    GLint largest = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
    glBindTexture(GL_TEXTURE_2D, name);
    for (int level = 1; largest >> level > 0; ++level)
        glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, 0, 0, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    // Drivers let go of the old memory only when they get a new picture.
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, 1, 1, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
}

void EmptyBuffer(GLuint name)
{
    glBindBuffer(GL_COPY_WRITE_BUFFER, name);
    glBufferData(GL_COPY_WRITE_BUFFER, 0, nullptr, GL_STATIC_DRAW);
}

} // namespace

bool GpuMemory::Use(GpuKind kind, const GpuObject& object)
{
    Entry& entry = Entries()[{kind, object.Name()}];
    entry.IsUsed = true;
    return std::exchange(entry.IsFilled, true);
}

void GpuMemory::ReleasePassing()
{
    for (auto& [key, entry] : Entries()) {
        if (!(entry.IsUsed && entry.WasUsed) && std::exchange(entry.IsFilled, false))
            key.first == GpuKind::Texture ? EmptyTexture(key.second) : EmptyBuffer(key.second);
        entry.WasUsed = std::exchange(entry.IsUsed, false);
    }
#ifdef __GLIBC__
    // A driver that draws in software has it all on the heap.
    if (Device::IsOpen())
        malloc_trim(0);
#endif
}

void GpuMemory::Forget(GpuKind kind, std::uint32_t name) { Entries().erase({kind, name}); }
void GpuMemory::ForgetAll() { Entries().clear(); }

} // namespace Engine
