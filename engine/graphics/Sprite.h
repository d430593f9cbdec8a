#pragma once

#include "engine/objects/Fields.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Engine
{

class Texture;

// A picture with what is needed to place it. Pixels count from its lower left corner; left, bottom, right and top are
// the x, y, z and w of a border.
class Sprite
{
public:
    // "sprites/Star": the picture, and beside it perhaps Star.sprite with a pivot, a border, another scale, an outline.
    // The same path gives the same sprite.
    static std::shared_ptr<Sprite> Load(const std::string& path);
    // The whole texture, its pivot in the middle.
    explicit Sprite(std::shared_ptr<Engine::Texture> texture);

    const std::shared_ptr<Engine::Texture>& Texture() const { return _texture; }
    float PixelsPerUnit() const { return _pixelsPerUnit; }
    Vector2 PixelSize() const;
    // In units, as it is drawn.
    Vector2 Size() const { return PixelSize() / _pixelsPerUnit; }
    // Shares of the size.
    Vector2 Pivot() const { return _pivot; }
    // What keeps its size when the sprite is stretched, in pixels.
    Vector4 Border() const { return _border; }
    // Texture coordinates of the whole and of what lies inside the border: left, bottom, right, top.
    Vector4 OuterUv() const { return {0, 0, 1, 1}; }
    Vector4 InnerUv() const;
    // Around the pivot.
    Bounds LocalBounds() const;

    // An outline of its own, if it has one: corners in pixels, and three of their numbers for each triangle.
    const std::vector<Vector2>& Vertices() const { return _vertices; }
    const std::vector<std::uint16_t>& Triangles() const { return _triangles; }

    static void Describe(Fields<Sprite>& fields);

private:
    std::shared_ptr<Engine::Texture> _texture;
    Vector2 _pivot{0.5f, 0.5f};
    Vector4 _border{0, 0, 0, 0};
    float _pixelsPerUnit = 50;
    std::vector<Vector2> _vertices;
    std::vector<std::uint16_t> _triangles;
};

} // namespace Engine
