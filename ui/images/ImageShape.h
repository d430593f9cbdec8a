#pragma once

#include "ui/images/Image.h"

#include <array>

namespace Ambrell::UI
{

// Cuts an image's sprite into quads, each kind of image in its own way. Rectangles are left, bottom, right and top.
class ImageShape
{
public:
    ImageShape(const Image& image, MeshStreams& vh) : _image(image), _vh(vh) {}

    // Throws an error if there is no such kind.
    void Generate();

private:
    using Quad = std::array<Engine::Vector2, 4>; // clockwise, from the lower left corner

    // The lines of a sliced sprite, from the left and from below, with what lies there on the texture.
    struct Grid
    {
        std::array<Engine::Vector2, 4> Places, Uvs;
    };

    void GenerateQuad();
    // The sprite's own outline; a quad if it has none.
    void GenerateSpriteMesh();
    void GenerateSliced();
    void GenerateSlicedFilled();
    void GenerateTiled();
    void GenerateFilled();
    // One cell of the sliced kind.
    void GenerateFilled(Engine::Vector4 vertices, Engine::Vector4 uvs, float fillAmount);
    // What a turning ray has passed of one part of the image, given in shares of the whole. It turns about that corner.
    void AddSector(const Engine::Vector4& edges, const Engine::Vector4& uv, const Engine::Vector4& part, float fill,
                   int corner);

    // What is left of a quad when a ray turns about one of its corners. False: nothing.
    static bool RadialCut(Quad& xy, Quad& uv, float fill, bool invert, int corner);
    static void RadialCut(Quad& points, Engine::Vector2 ray, bool invert, int corner);

    // Runs backwards where the image is mirrored.
    Engine::Rectangle GetPixelAdjustedRect() const;
    // Where a simple image ends.
    Engine::Vector4 DrawnEdges() const;
    bool HasBorder() const;
    Engine::Vector4 Border() const;
    Engine::Vector4 OuterUv() const;
    Engine::Vector4 InnerUv() const;
    // Pixels in a unit.
    float Ppu() const;
    // In units, squeezed where the rectangle is too small for them.
    Engine::Vector4 FittedBorders(const Engine::Rectangle& rect) const;
    Grid Slice() const;

    const Image& _image;
    MeshStreams& _vh;
};

} // namespace Ambrell::UI
