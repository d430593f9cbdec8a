/*
 * Gives graphics tests a fresh device and a tiny stage to paint on. WithDevice opens the platform,
 * context and device in that order, and Studio adds a view, light, background and painter. A test
 * places things with Add and calls Paint, which builds a new draw list and reads the pixels back
 * from an offscreen canvas.
 */
#pragma once

#include "engine/graphics/Canvas.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/Painter.h"
#include "engine/graphics/Shader.h"
#include "engine/platform/GraphicsContext.h"
#include "engine/platform/Platform.h"

#include <cstdlib>
#include <deque>
#include <glm/ext/matrix_clip_space.hpp>
#include <glm/ext/matrix_transform.hpp>
#include <gmock/gmock.h>
#include <memory>
#include <string>
#include <vector>

namespace Engine
{

// A fresh platform with a drawing context of the test's own.
class WithDevice : public testing::Test
{
protected:
    WithDevice()
    {
        Platform::Reset();
        _context = OpenOffscreenContext();
        Device::Open();
    }
    // The device closes before the context member is destroyed. What derived fixtures hold, such
    // as meshes and textures, is gone even earlier, while the device is still open.
    ~WithDevice() override { Device::Close(); }

private:
    std::unique_ptr<GraphicsContext> _context;
};

// A small picture, 64 x 64, that shows the world from -1 to 1 in x and y, and from z = -10 to 10. Things are placed in
// it one by one; then it is painted.
class Studio : public WithDevice
{
protected:
    Studio()
    {
        // Moves the world 10 away from the camera, so z from -10 to 10 falls into the projection's
        // depth of 0 to 20.
        Front.ToCamera = glm::translate(Matrix(1), {0, 0, 10});
        Front.Projection = glm::orthoLH_NO(-1.0f, 1.0f, -1.0f, 1.0f, 0.0f, 20.0f);
        Black.Top = Black.Bottom = {0, 0, 0, 1};
    }

    // A square around the origin, 2 x 2, that faces the camera.
    static std::shared_ptr<Mesh> Square(float half = 1, Color32 color = {})
    {
        auto mesh = std::make_shared<Mesh>();
        mesh->SetPositions(
            std::vector<Vector3>{{-half, -half, 0}, {-half, half, 0}, {half, half, 0}, {half, -half, 0}});
        mesh->SetUvs(std::vector<Vector2>{{0, 0}, {0, 1}, {1, 1}, {1, 0}});
        mesh->SetColors(std::vector<Color32>(4, color));
        // Both triangles run clockwise as seen from the camera, which looks towards greater z.
        mesh->SetTriangles(std::vector<std::uint32_t>{0, 1, 2, 2, 3, 0});
        return mesh;
    }

    static std::shared_ptr<Material> Flat(const Color& color = {}, Blending blending = Blending::None)
    {
        auto material = std::make_shared<Material>(Shader::Load("Unlit"), blending);
        material->SetColor(Property::Color, color);
        // Only what isn't blended hides things behind it by depth.
        material->WritesDepth = blending == Blending::None;
        return material;
    }

    // The item stays in the deque, so the returned reference remains valid while more are added,
    // and a test can change the item before the next Paint. Clear ends its life.
    DrawItem& Add(std::shared_ptr<Mesh> mesh, std::shared_ptr<Material> material, const Vector3& position = {0, 0, 0},
                  const Vector3& scale = {1, 1, 1})
    {
        DrawItem& item = _items.emplace_back();
        // The item has plain pointers only. The vectors own the meshes and materials until the
        // fixture ends, even after Clear.
        item.Mesh = _meshes.emplace_back(std::move(mesh)).get();
        item.Material = _materials.emplace_back(std::move(material)).get();
        // Scales first and moves then, so the position isn't scaled.
        item.Place = glm::scale(glm::translate(Matrix(1), position), scale);
        item.Position = position;
        return item;
    }

    Picture Paint(const std::vector<View>& views)
    {
        DrawList list;
        for (const DrawItem& item : _items)
            list.Add(item);
        Canvas canvas(64, 64);
        canvas.Bind();
        ThePainter.Paint(list, views, Light, Black);
        return canvas.Read();
    }
    Picture Paint() { return Paint({Front}); }
    Color32 PaintMiddle() { return Paint().At(32, 32); }

    void Clear() { _items.clear(); }

    View Front;
    Background Black;
    Daylight Light;
    Painter ThePainter;

private:
    std::deque<DrawItem> _items;
    std::vector<std::shared_ptr<Mesh>> _meshes;
    std::vector<std::shared_ptr<Material>> _materials;
};

constexpr Color Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1}, White{1, 1, 1, 1};

// GoogleTest finds this by its name when a check fails. The parts are turned into int because
// bytes would be printed as characters.
inline void PrintTo(const Color32& color, std::ostream* out)
{
    *out << int{color.R} << ", " << int{color.G} << ", " << int{color.B} << ", " << int{color.A};
}

// Within a few steps in each part.
MATCHER_P2(IsAbout, color, tolerance, "")
{
    // The parts become int before the subtraction, so the difference may be negative. Alpha isn't
    // compared.
    const auto near = [&](int one, int other) { return std::abs(one - other) <= tolerance; };
    return near(arg.R, color.R) && near(arg.G, color.G) && near(arg.B, color.B);
}

} // namespace Engine
