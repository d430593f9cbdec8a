#pragma once

#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

#include <cstdint>
#include <memory>
#include <span>

namespace Engine
{

class Texture;

// The one texture that holds the pictures of all characters. When it is full it begins anew, twice as large: what was
// placed in it before has to be drawn and placed again.
class GlyphAtlas
{
public:
    struct Place
    {
        Vector2 UvMin, UvMax;
    };

    // Raised before a frame is drawn, if the atlas has begun anew since the last one.
    static Event<> Rebuilt;

    static const std::shared_ptr<Engine::Texture>& Texture();
    // Another one for each beginning.
    static std::uint32_t Number();
    // The picture's rows count from the lowest.
    static Place Add(int width, int height, std::span<const std::uint8_t> coverage);

    static void TellRebuilt();
};

} // namespace Engine
