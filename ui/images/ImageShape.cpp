/*
 * Turns an image's settings into vertices: it picks a way to draw by type, works out places and
 * uvs side by side, and adds quads or triangles to the vertex helper. Edges and borders travel as
 * Vector4 in the order left, bottom, right, top, so indices i and i + 2 are the two ends of one
 * axis. Fills cut places and uvs by the same share, which keeps the picture from being squeezed.
 * Without a sprite, Generate draws a plain quad and returns before the code that needs one.
 */
#include "ui/images/ImageShape.h"

#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Log.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <stdexcept>

namespace Ambrell::UI
{

using Engine::Vector2, Engine::Vector4;

namespace
{

constexpr float LeastFill = 0.001f;

// Shrinks the rectangle on one axis, around its middle.
Engine::Rectangle FitAspect(const Engine::Rectangle& rect, Vector2 spriteSize)
{
    // A square sprite in a rectangle of 4 by 2 gets 2 by 2, and X moves by 1. The sprite's height
    // must not be 0.
    const float ratio = spriteSize.x / spriteSize.y;
    const float width = std::min(rect.Width, rect.Height * ratio), height = std::min(rect.Height, rect.Width / ratio);
    return {rect.X + (rect.Width - width) / 2, rect.Y + (rect.Height - height) / 2, width, height};
}

// Equal pieces of an image along one axis, between two borders.
struct Tiles
{
    struct Span
    {
        float From, To, UvFrom, UvTo;
    };

    float Min, Max, End; // the image begins at 0
    float Size;          // of one tile
    // Outer low, inner low, inner high, outer high.
    std::array<float, 4> Uvs;

    // The last one may be cut.
    float Repeats() const { return Size != 0 ? (Max - Min) / Size : 0; }
    // A cut tile counts as one: 2.5 repeats give 3. The clamp keeps the value within what an int
    // holds.
    int Count() const { return static_cast<int>(std::clamp(std::ceil(Repeats()), 0.0f, 1e9f)); }

    // -1 is the border before the tiles, `count` the one behind them.
    Span At(int index, int count) const
    {
        if (index < 0)
            return {0, Min, Uvs[0], Uvs[1]};
        if (index == count)
            return {Max, End, Uvs[2], Uvs[3]};
        // Between 1 and 6 with tiles of 2, tile 2 starts at 5 with share 0.5, so it ends at 6 and
        // shows half of the inner uv range.
        const float from = Min + static_cast<float>(index) * Size;
        const float share = std::min((Max - from) / Size, 1.0f);
        return {from, from + Size * share, Uvs[1], Uvs[1] + (Uvs[2] - Uvs[1]) * share};
    }
};

Tiles MakeTiles(float end, float borderBefore, float borderBehind, float size, const std::array<float, 4>& uvs)
{
    Tiles tiles{borderBefore, end - borderBehind, end, size, uvs};
    // When the borders use up the whole sprite, one tile is stretched over the inside, as a size
    // of 0 could not be divided by.
    if (size <= 0)
        tiles.Size = tiles.Max - tiles.Min;
    return tiles;
}

} // namespace

void ImageShape::Generate()
{
    if (!_image._sprite)
        return GenerateQuad();
    switch (_image._type) {
    case Image::Type::Simple:
        return _image._useSpriteMesh ? GenerateSpriteMesh() : GenerateQuad();
    case Image::Type::Sliced:
        return GenerateSliced();
    case Image::Type::SlicedFilled:
        return GenerateSlicedFilled();
    case Image::Type::Tiled:
        return GenerateTiled();
    case Image::Type::Filled:
        return GenerateFilled();
    }
    throw std::out_of_range("There is no image of type " + std::to_string(static_cast<int>(_image._type)));
}

// --- What all kinds ask for ---

Engine::Rectangle ImageShape::GetPixelAdjustedRect() const
{
    const float width = _image._flipX ? -_image._size.x : _image._size.x;
    const float height = _image._flipY ? -_image._size.y : _image._size.y;
    return {-width / 2, -height / 2, width, height};
}

Vector4 ImageShape::DrawnEdges() const
{
    const Vector2 size = _image._size;
    Engine::Rectangle rect{-size.x / 2, -size.y / 2, size.x, size.y};
    if (_image._preserveAspect && _image._sprite)
        rect = FitAspect(rect, _image._sprite->PixelSize());
    const Vector4 edges(rect.X, rect.Y, rect.X + rect.Width, rect.Y + rect.Height);
    const float x = _image._flipX ? -1 : 1, y = _image._flipY ? -1 : 1;
    // The rectangle is centred on 0, so a change of sign swaps its ends: -2 and 2 become 2 and -2.
    // The uvs stay as they are, which mirrors the picture.
    return edges * Vector4(x, y, x, y);
}

bool ImageShape::HasBorder() const { return _image._useCustomBorder || _image._sprite->Border() != Vector4(0); }
Vector4 ImageShape::Border() const { return _image._useCustomBorder ? _image._customBorder : _image._sprite->Border(); }
Vector4 ImageShape::OuterUv() const { return _image._sprite ? _image._sprite->OuterUv() : Vector4(0, 0, 1, 1); }
Vector4 ImageShape::InnerUv() const
{
    return _image._useCustomBorder ? _image.CustomInnerUV() : _image._sprite->InnerUv();
}

float ImageShape::Ppu() const
{
    // Borders and tiles are divided by this, so the multiplier is kept above 0. A multiplier of 2
    // halves their size.
    return _image._sprite->PixelsPerUnit() * std::max(_image._pixelsPerUnitMultiplier, 0.01f);
}

Vector4 ImageShape::FittedBorders(const Engine::Rectangle& rect) const
{
    Vector4 borders = Border() / Ppu();
    for (int axis = 0; axis < 2; ++axis) {
        const float size = axis == 0 ? rect.Width : rect.Height, both = borders[axis] + borders[axis + 2];
        // Borders that do not fit shrink in proportion: 4 and 8 on a width of 6 become 2 and 4,
        // and nothing is left between them.
        if (both != 0 && size < both) {
            borders[axis] *= size / both;
            borders[axis + 2] *= size / both;
        }
    }
    return borders;
}

// --- Simple and sliced ---

void ImageShape::GenerateQuad()
{
    const Vector4 edges = DrawnEdges(), uv = OuterUv();
    _vh.AddQuad({edges.x, edges.y}, {edges.z, edges.w}, _image._color, {uv.x, uv.y}, {uv.z, uv.w});
}

void ImageShape::GenerateSpriteMesh()
{
    const Engine::Sprite& sprite = *_image._sprite;
    const std::vector<std::uint16_t>& corners = sprite.Triangles();
    if (corners.empty())
        return GenerateQuad();
    const Vector4 edges = DrawnEdges();
    for (const Vector2 pixel : sprite.Vertices()) {
        const Vector2 share = pixel / sprite.PixelSize();
        _vh.AddVert({glm::mix(Vector2(edges.x, edges.y), Vector2(edges.z, edges.w), share), 0}, _image._color, share);
    }
    // The indices are passed on unshifted, so the helper must hold no vertices from before. Their
    // number must be a multiple of 3.
    for (std::size_t i = 0; i < corners.size(); i += 3)
        _vh.AddTriangle(corners[i], corners[i + 1], corners[i + 2]);
}

ImageShape::Grid ImageShape::Slice() const
{
    const Engine::Rectangle rect = GetPixelAdjustedRect();
    const Vector4 borders = FittedBorders(rect), outer = OuterUv(), inner = InnerUv();
    const Vector2 low(rect.X, rect.Y), high = low + Vector2(rect.Width, rect.Height);
    // Four lines on each axis bound three pieces: a width of 10 with borders 2 and 3 gives -5, -3,
    // 2 and 5.
    return {
        {low, low + Vector2(borders.x, borders.y), high - Vector2(borders.z, borders.w), high},
        {Vector2(outer.x, outer.y), Vector2(inner.x, inner.y), Vector2(inner.z, inner.w), Vector2(outer.z, outer.w)}};
}

void ImageShape::GenerateSliced()
{
    if (!HasBorder())
        return GenerateSpriteMesh();
    const auto& [places, uvs] = Slice();
    for (std::size_t x = 0; x < 3; ++x)
        for (std::size_t y = 0; y < 3; ++y)
            if (_image._fillCenter || x != 1 || y != 1)
                _vh.AddQuad({places[x].x, places[y].y}, {places[x + 1].x, places[y + 1].y}, _image._color,
                            {uvs[x].x, uvs[y].y}, {uvs[x + 1].x, uvs[y + 1].y});
}

void ImageShape::GenerateSlicedFilled()
{
    if (!HasBorder())
        return GenerateSpriteMesh();
    using enum Image::FillDirection;
    const Image::FillDirection direction = _image._fillDirection;
    const int axis = direction == Right || direction == Left ? 0 : 1;
    const bool isBackwards = direction == Left || direction == Down;

    const auto& [places, uvs] = Slice();
    const float start = places[0][axis], length = places[3][axis] - start;
    const auto shareAt = [&](std::size_t line) { return (places[line][axis] - start) / (length > 0 ? length : 1); };
    for (std::size_t x = 0; x < 3; ++x)
        for (std::size_t y = 0; y < 3; ++y) {
            if (!_image._fillCenter && x == 1 && y == 1)
                continue;
            const std::size_t line = axis == 0 ? x : y;
            // Backwards, the shares count from the other end, so a piece between 0.8 and 1 becomes
            // one from 0 to 0.2.
            const float from = isBackwards ? 1 - shareAt(line + 1) : shareAt(line);
            const float to = isBackwards ? 1 - shareAt(line) : shareAt(line + 1);
            // With lines at 0, 0.2, 0.8 and 1 and a fill of 0.5, the first piece gets 2.5 and is
            // whole, the middle one gets 0.5 and the last is skipped. A piece of no width divides
            // by 0 into infinity, which counts as whole too.
            if (from < _image._fillAmount)
                GenerateFilled({places[x].x, places[y].y, places[x + 1].x, places[y + 1].y},
                               {uvs[x].x, uvs[y].y, uvs[x + 1].x, uvs[y + 1].y},
                               (_image._fillAmount - from) / (to - from));
        }
}

void ImageShape::GenerateFilled(Vector4 vertices, Vector4 uvs, float fillAmount)
{
    if (_image._fillAmount < LeastFill)
        return;
    if (fillAmount < 1) {
        // The edge that the fill has not reached.
        constexpr std::array edges{2, 0, 3, 1};
        // The table follows the order of FillDirection: Right moves index 2, the right edge, and
        // keeps index 0, the left one. Half of a piece from 2 to 8 then ends at 5.
        const int cut = edges[static_cast<std::size_t>(_image._fillDirection)], kept = (cut + 2) % 4;
        vertices[cut] = glm::mix(vertices[kept], vertices[cut], fillAmount);
        uvs[cut] = glm::mix(uvs[kept], uvs[cut], fillAmount);
    }
    _vh.AddQuad({vertices.x, vertices.y}, {vertices.z, vertices.w}, _image._color, {uvs.x, uvs.y}, {uvs.z, uvs.w});
}

// --- Tiled ---

void ImageShape::GenerateTiled()
{
    const Engine::Rectangle rect = GetPixelAdjustedRect();
    const Vector2 corner(rect.X, rect.Y);
    const Vector4 border = Border(), fitted = FittedBorders(rect), outer = OuterUv(), inner = InnerUv();
    // The tile is what lies inside the unfitted borders: 100 pixels less 10 on each side, at 100
    // per unit, give 0.8.
    const Vector2 size = (_image._sprite->PixelSize() - Vector2(border.x + border.z, border.y + border.w)) / Ppu();
    Tiles across = MakeTiles(rect.Width, fitted.x, fitted.z, size.x, {outer.x, inner.x, inner.z, outer.z});
    Tiles up = MakeTiles(rect.Height, fitted.y, fitted.w, size.y, {outer.y, inner.y, inner.w, outer.w});
    const bool hasCenter = _image._fillCenter, hasBorder = HasBorder();
    if (!hasCenter && !hasBorder)
        return;
    // A repeating texture needs a single quad whose uvs run past 1: inner uvs from 0 to 1 with 2.5
    // repeats end at 2.5.
    if (!hasBorder && _image._sprite->Texture()->Wrap() == Engine::WrapMode::Repeat) {
        const Vector2 repeats(across.Repeats(), up.Repeats());
        return _vh.AddQuad(corner, corner + Vector2(rect.Width, rect.Height), _image._color,
                           Vector2(inner.x, inner.y) * repeats, Vector2(inner.z, inner.w) * repeats);
    }

    const auto countQuads = [&] {
        // Doubles, as two counts of up to 1e9 would overflow an int when multiplied.
        const double columns = across.Count(), rows = up.Count();
        if (!hasBorder)
            return columns * rows;
        // Three columns and two rows make 20 quads with a centre. Without one, the two border rows
        // have 5 each and the two tile rows 2 each, 14 in all.
        return hasCenter ? (columns + 2) * (rows + 2) : 2 * (columns + rows + 2);
    };
    constexpr double mostQuads = MeshStreams::MostVertices / 4.0;
    if (countQuads() > mostQuads)
        Engine::Log::Error("Too many tiles on image " + _image.Object().Name() + "; larger tiles are used.");
    // Four times too many quads doubles both sizes. Rounding up and the border quads can leave the
    // count too high, so it is tried again.
    while (countQuads() > mostQuads) {
        const auto growth = static_cast<float>(std::sqrt(countQuads() / mostQuads));
        across.Size *= growth;
        up.Size *= growth;
    }

    const int columns = across.Count(), rows = up.Count(), outside = hasBorder ? 1 : 0;
    for (int y = -outside; y < rows + outside; ++y) {
        const Tiles::Span row = up.At(y, rows);
        // Without a centre, only the ends of a row are drawn.
        const int step = hasCenter || y < 0 || y == rows ? 1 : columns + 1;
        // The longer step leads from -1 straight to columns, the border behind the tiles.
        for (int x = -outside; x < columns + outside; x += step) {
            const Tiles::Span column = across.At(x, columns);
            _vh.AddQuad(corner + Vector2(column.From, row.From), corner + Vector2(column.To, row.To), _image._color,
                        {column.UvFrom, row.UvFrom}, {column.UvTo, row.UvTo});
        }
    }
}

// --- Filled ---

void ImageShape::GenerateFilled()
{
    Vector4 edges = DrawnEdges(), uv = OuterUv();
    const float fill = _image._fillAmount;
    const int origin = _image._fillOrigin;
    const Image::FillMethod method = _image._fillMethod;
    if (method == Image::FillMethod::Horizontal || method == Image::FillMethod::Vertical) {
        const bool isHorizontal = method == Image::FillMethod::Horizontal;
        const bool isBackwards = isHorizontal ? Image::OriginHorizontal{origin} == Image::OriginHorizontal::Right
                                              : Image::OriginVertical{origin} == Image::OriginVertical::Top;
        const int low = isHorizontal ? 0 : 1;
        // The edge at the origin is kept and the other moves towards it: from the right with a
        // fill of 0.25, edges -4 and 4 become 2 and 4.
        const int cut = isBackwards ? low : low + 2, kept = isBackwards ? low + 2 : low;
        edges[cut] = glm::mix(edges[kept], edges[cut], fill);
        uv[cut] = glm::mix(uv[kept], uv[cut], fill);
    } else if (fill < 1) {
        // Sectors with their share of the whole turn, in the order in which the ray comes by when it turns clockwise.
        const auto sectorFill = [&](int turn, int count) {
            // A fill of 0.6 over 4 sectors makes 2.4: the first two are whole, the third gets 0.4
            // and the fourth nothing. Counterclockwise, the order is reversed.
            const int before = _image._fillClockwise ? turn : count - 1 - turn;
            return std::clamp(fill * static_cast<float>(count) - static_cast<float>(before), 0.0f, 1.0f);
        };
        if (method == Image::FillMethod::Radial90)
            AddSector(edges, uv, {0, 0, 1, 1}, fill, origin);
        if (method == Image::FillMethod::Radial180)
            for (int side = 0; side < 2; ++side) {
                // Clockwise, Bottom and Left begin with the left or upper half, Top and Right with
                // the right or lower one. Each half turns around its corner at the middle of the
                // origin's edge: for Bottom, the left half takes corner 3, its bottom right.
                const bool isFirst = side == (origin > 1 ? 1 : 0);
                const Vector4 half = origin % 2 == 0 ? (isFirst ? Vector4(0, 0, 0.5f, 1) : Vector4(0.5f, 0, 1, 1))
                                                     : (isFirst ? Vector4(0, 0.5f, 1, 1) : Vector4(0, 0, 1, 0.5f));
                AddSector(edges, uv, half, sectorFill(side, 2), (side + origin + 3) % 4);
            }
        if (method == Image::FillMethod::Radial360)
            for (int corner = 0; corner < 4; ++corner) {
                // Quarters are numbered like corners, and each turns around its corner at the
                // image's centre. Origin Right makes quarter 3, the lower right, the first one
                // clockwise.
                const float x = corner < 2 ? 0 : 0.5f, y = corner == 0 || corner == 3 ? 0 : 0.5f;
                AddSector(edges, uv, {x, y, x + 0.5f, y + 0.5f}, sectorFill((corner + origin) % 4, 4),
                          (corner + 2) % 4);
            }
        return;
    }
    _vh.AddQuad({edges.x, edges.y}, {edges.z, edges.w}, _image._color, {uv.x, uv.y}, {uv.z, uv.w});
}

void ImageShape::AddSector(const Vector4& edges, const Vector4& uv, const Vector4& part, float fill, int corner)
{
    // Points run clockwise from the bottom left, the order in which RadialCut counts corners. The
    // part is given in shares, so it fits places and uvs alike.
    const auto quadOf = [&part](const Vector4& whole) {
        const Vector2 low(whole.x, whole.y), size = Vector2(whole.z, whole.w) - low;
        const Vector2 from = low + size * Vector2(part.x, part.y), to = low + size * Vector2(part.z, part.w);
        return Quad{from, Vector2(from.x, to.y), to, Vector2(to.x, from.y)};
    };
    Quad xy = quadOf(edges), uvs = quadOf(uv);
    if (RadialCut(xy, uvs, fill, _image._fillClockwise, corner))
        _vh.AddQuad(xy, _image._color, uvs);
}

bool ImageShape::RadialCut(Quad& xy, Quad& uv, float fill, bool invert, int corner)
{
    if (fill < LeastFill)
        return false;
    // At odd corners the same turn runs the other way between the two axes.
    if (corner % 2 != 0)
        invert = !invert;
    if (!invert && fill > 0.999f)
        return true;
    const float angle = (invert ? 1 - fill : fill) * 1.5707964f;
    const Vector2 ray(std::cos(angle), std::sin(angle));
    // The ray is measured in shares of the way from the pivot to the opposite corner, so one ray
    // cuts places and uvs alike.
    RadialCut(xy, ray, invert, corner);
    RadialCut(uv, ray, invert, corner);
    return true;
}

void ImageShape::RadialCut(Quad& points, Vector2 ray, bool invert, int corner)
{
    const auto point = [&](int steps) -> Vector2& { return points[static_cast<unsigned>(corner + steps) % 4]; };
    const bool isOdd = corner % 2 != 0;
    const Vector2 pivot = point(0);
    Vector2 &opposite = point(2), &beside = point(isOdd == invert ? 1 : 3);
    // The ray ends on a side next to the opposite corner. Beyond that corner the quad becomes a triangle.
    const int across = invert ? 0 : 1, along = 1 - across;
    // On a unit square, clockwise around corner 0, a fill of 0.25 gives a ray at 67.5 degrees: the
    // opposite corner and the one beside meet at (0.41, 1).
    if (ray[along] > ray[across])
        beside[across] = opposite[across] = glm::mix(pivot[across], opposite[across], ray[across] / ray[along]);
    // With a fill of 0.75 the ray is at 22.5 degrees: the opposite corner stays, and the one
    // beside rises to 0.41.
    const float reach = ray[along] < ray[across] ? ray[along] / ray[across] : 1;
    beside[along] = glm::mix(pivot[along], opposite[along], reach);
}

} // namespace Ambrell::UI
