/*
 * Builds a small grid mesh for a sprite and hands it to the draw list. The setters that change its
 * shape or colour only clear _isBuilt; the mesh is made again when WorldBounds next needs it. Draw
 * relies on this, since it asks for the bounds before the list gets the mesh. A sliced sprite with
 * a border has a grid of four lines each way, any other a single quad.
 */
#include "engine/graphics/SpriteRenderer.h"

#include "engine/graphics/Sprite.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <array>

namespace Engine
{

namespace
{

// Where the lines of a sprite's grid lie along one axis: in the object's space and on the texture.
struct Lines
{
    std::array<float, 4> Places, Uvs;
};

// A border that doesn't fit is squeezed.
Lines Slice(float size, float pivot, float first, float last, float uvFirst, float uvLast)
{
    // With size 1, a pivot of 0.5 and borders of 1 and 1, squeeze is 0.5 and the places are -0.5,
    // 0, 0, 0.5: the middle vanishes instead of turning inside out. The texture coordinates stay
    // as they are, so the border shrinks rather than being cut.
    const float borders = first + last;
    const float squeeze = borders > size && borders > 0 ? std::max(size, 0.0f) / borders : 1;
    const float start = -pivot * size;
    return {{start, start + first * squeeze, start + size - last * squeeze, start + size}, {0, uvFirst, uvLast, 1}};
}

} // namespace

void SpriteRenderer::Describe(Fields<SpriteRenderer>& fields)
{
    fields.Base<Renderer>();
    fields.Add<&SpriteRenderer::_sprite, &SpriteRenderer::_color, &SpriteRenderer::_mode, &SpriteRenderer::_size,
               &SpriteRenderer::_clip>();
}

void SpriteRenderer::SetSprite(std::shared_ptr<Engine::Sprite> sprite)
{
    _sprite = std::move(sprite);
    _isBuilt = false;
}

void SpriteRenderer::SetSprite(const std::string& path) { SetSprite(Engine::Sprite::Load(path)); }

// Without a sprite there is no size to ask for, so _size answers in every mode.
Vector2 SpriteRenderer::Size() const { return _mode == SpriteMode::Sliced || !_sprite ? _size : _sprite->Size(); }

Vector2 SpriteRenderer::Dimensions() const { return _sprite ? Size() * _sprite->PixelsPerUnit() : Vector2(0); }

void SpriteRenderer::SetDimensions(const Vector2& pixels)
{
    if (_sprite)
        SetSize(pixels / _sprite->PixelsPerUnit());
}

void SpriteRenderer::Build() const
{
    // Needs a sprite; WorldBounds checks for one before it calls this.
    const Vector2 size = Size(), pivot = _sprite->Pivot();
    const bool isSliced = _mode == SpriteMode::Sliced && _sprite->Border() != Vector4(0);
    Lines across, up;
    if (isSliced) {
        // The border is in pixels and the size in units, so it is divided first; the texture
        // coordinates come from the pixels directly.
        const Vector4 border = _sprite->Border() / _sprite->PixelsPerUnit(), inner = _sprite->InnerUv();
        across = Slice(size.x, pivot.x, border.x, border.z, inner.x, inner.z);
        up = Slice(size.y, pivot.y, border.y, border.w, inner.y, inner.w);
    } else {
        // Places and texture coordinates are cut by the same shares. With a width of 2, a pivot of
        // 0.5 and a clip from 0 to 0.5, the quad reaches from -1 to 0 and shows the left half of
        // the texture.
        const Rectangle shown = _mode == SpriteMode::Clipped ? _clip : Rectangle{0, 0, 1, 1};
        const float right = shown.X + shown.Width, top = shown.Y + shown.Height;
        across = {{(shown.X - pivot.x) * size.x, (right - pivot.x) * size.x}, {shown.X, right}};
        up = {{(shown.Y - pivot.y) * size.y, (top - pivot.y) * size.y}, {shown.Y, top}};
    }

    const std::uint32_t lines = isSliced ? 4 : 2;
    std::array<Vector3, 16> positions;
    std::array<Vector2, 16> uvs;
    std::array<Color32, 16> colors;
    // Enough for the largest grid: 3 by 3 cells with 6 indices each.
    std::array<std::uint32_t, 54> triangles;
    std::size_t count = 0;
    for (std::uint32_t y = 0; y < lines; ++y) {
        for (std::uint32_t x = 0; x < lines; ++x) {
            const std::uint32_t vertex = y * lines + x;
            positions[vertex] = {across.Places[x], up.Places[y], 0};
            uvs[vertex] = {across.Uvs[x], up.Uvs[y]};
            colors[vertex] = Color32(_color);
            // The last line of a row or column starts no cell. With four lines, vertex 0 gives the
            // triangles 0, 4, 5 and 5, 1, 0.
            if (x + 1 < lines && y + 1 < lines)
                for (const std::uint32_t corner : {0u, lines, lines + 1, lines + 1, 1u, 0u})
                    triangles[count++] = vertex + corner;
        }
    }
    _mesh.SetPositions(std::span(positions).first(lines * lines));
    _mesh.SetUvs(std::span(uvs).first(lines * lines));
    _mesh.SetColors(std::span(colors).first(lines * lines));
    _mesh.SetTriangles(std::span(triangles).first(count));
    _isBuilt = true;
}

Bounds SpriteRenderer::WorldBounds() const
{
    if (!_sprite)
        return {};
    if (!_isBuilt)
        Build();
    return _mesh.LocalBounds().Transformed(Object().WorldMatrix());
}

void SpriteRenderer::Draw(DrawList& list)
{
    if (!_sprite || !SharedMaterial())
        return;
    // One that is faded out would only cost a draw, unless it is there to hide other things.
    const Material& material = *SharedMaterial();
    if (_color.A <= 0 && material.Blending != Blending::None && !material.WritesDepth &&
        material.Window != Window::Opens)
        return;
    _picture.SetTexture(Property::MainTex, _sprite->Texture());
    DrawItem item = MakeItem();
    // Also rebuilds an outdated mesh, so it has to come before the item is added.
    item.Bounds = WorldBounds();
    // The item points at members of this renderer, not at locals that would end with this call.
    item.Mesh = &_mesh;
    item.SlotValues = &_picture;
    list.Add(item);
}

} // namespace Engine
