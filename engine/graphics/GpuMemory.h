#pragma once

#include "engine/graphics/GpuObject.h"

// What the driver has of an asset needn't stay as long as the asset does: pictures from files and the buffers of meshes
// can be sent again. So only those that are being drawn take memory there.
namespace Engine::GpuMemory
{

// The texture or buffer is about to be drawn with. False if it has to be filled: it is new, or was emptied.
bool Use(GpuKind kind, const GpuObject& object);

// For a change of scene, when nobody sees a slow frame. Empties everything but what was used both in the last scene
// and in the one before, and so is likely to be needed again.
void ReleasePassing();

// It was deleted, or all of them were.
void Forget(GpuKind kind, std::uint32_t name);
void ForgetAll();

} // namespace Engine::GpuMemory
