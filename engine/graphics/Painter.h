#pragma once

#include "engine/graphics/Background.h"
#include "engine/graphics/DrawList.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <memory>
#include <span>

namespace Engine
{

class Texture;

// The sun, and the sky's own light. Strengths are linear.
struct Daylight
{
    Vector3 ToSun{-0.5f, 1.0f, -0.6f};
    Vector3 Sun{0.64f, 0.60f, 0.52f};
    Vector3 FromAbove{0.44f, 0.49f, 0.62f};
    Vector3 FromBelow{0.72f, 0.62f, 0.62f};
    // How far from the camera things still throw shadows; 0: nowhere.
    float ShadowDistance = 20;
};

// What one camera sees.
struct View
{
    Matrix ToCamera{1};
    Matrix Projection{1};
    std::uint32_t Layers = ~0u;
    // In place of the frame's light: that of a mild day as seen from the camera, without shadows.
    bool HasOwnLight = false;
};

struct PaintStatistics
{
    int Draws = 0;
    int ShadowDraws = 0;
    int Triangles = 0;
    // Our own processor time, the graphics driver's apart.
    double Milliseconds = 0;
};

// Draws frames into whatever framebuffer is bound.
class Painter
{
public:
    Painter();
    ~Painter();

    // All views over each other, the lowest first, into the viewport. What the framebuffer has beside it gets the
    // context's clear colour. The list stays as it is.
    void Paint(const DrawList& list, std::span<const View> views, const Daylight& light, const Background& background);

    // A material over everything, its main texture replaced by another.
    void PaintOver(const std::shared_ptr<Texture>& texture, const Material& material, int width, int height);

    // Of the last frame.
    const PaintStatistics& Statistics() const;

private:
    class Work;
    std::unique_ptr<Work> _work;
};

} // namespace Engine
