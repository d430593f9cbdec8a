/*
 * Draws the characters of a typeface with FreeType and puts their pictures into the shared atlas.
 * Open reads the file and makes the face; Draw then loads an outline, slants it, thickens it,
 * turns it into a bitmap and notes its box and its place in the atlas. The library and the stroker
 * are shared by all typefaces.
 */
#include "engine/graphics/FontFile.h"

#include "engine/graphics/AssetFiles.h"
#include "engine/graphics/GlyphAtlas.h"

#include <algorithm>
#include <cmath>
#include <ft2build.h>
#include <stdexcept>
#include <vector>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

namespace Engine
{

namespace
{

// Styles that the typeface doesn't have itself.
constexpr float BoldThickness = 0.05f;
// In 16.16 fixed point: x gains 0x3500 / 0x10000, about 0.207, of the height. What is 100 above
// the baseline moves 20.7 to the right, and the baseline stays.
constexpr FT_Matrix Slanted{0x10000, 0x3500, 0, 0x10000};

struct Tools
{
    FT_Library Library = nullptr;
    FT_Stroker Stroker = nullptr;

    Tools()
    {
        if (FT_Init_FreeType(&Library) || FT_Stroker_New(Library, &Stroker))
            throw std::runtime_error("Characters can't be drawn");
    }
};

const Tools& TheTools()
{
    // Never destroyed, since a font that is let go at the very end still needs the library to
    // close its face.
    static const auto& tools = *new Tools;
    return tools;
}

std::vector<std::uint8_t> RowsFromBelow(const FT_Bitmap& bitmap)
{
    std::vector<std::uint8_t> coverage;
    coverage.reserve(std::size_t{bitmap.width} * bitmap.rows);
    for (int row = static_cast<int>(bitmap.rows) - 1; row >= 0; --row) {
        // The pitch is the step from row to row and may be larger than the width.
        const std::uint8_t* first = bitmap.buffer + row * bitmap.pitch;
        coverage.insert(coverage.end(), first, first + bitmap.width);
    }
    return coverage;
}

} // namespace

std::shared_ptr<FontFile> FontFile::Open(const std::string& asset, float thickness)
{
    std::string bytes = ReadAsset(asset);
    FT_Face face = nullptr;
    // FreeType doesn't copy the bytes but reads from them as long as the face is open. That is why
    // the font keeps them, and they must not change.
    if (FT_New_Memory_Face(TheTools().Library, reinterpret_cast<const FT_Byte*>(bytes.data()),
                           static_cast<FT_Long>(bytes.size()), 0, &face))
        throw std::runtime_error("assets/" + asset + ": this is no typeface");
    return std::shared_ptr<FontFile>(new FontFile(std::move(bytes), face, thickness));
}

FontFile::FontFile(std::string bytes, FT_FaceRec_* face, float thickness)
    : Font(face->units_per_EM, face->ascender, face->height), _bytes(std::move(bytes)), _face(face),
      _thickness(thickness)
{}

// The face is closed here, before the bytes that it reads from are freed with the members.
FontFile::~FontFile() { FT_Done_Face(_face); }

Glyph FontFile::Draw(char32_t character, int size, FontStyle style)
{
    Glyph drawn;
    const FT_UInt index = FT_Get_Char_Index(_face, character);
    if (index == 0 || FT_Set_Pixel_Sizes(_face, 0, static_cast<FT_UInt>(size)) ||
        FT_Load_Glyph(_face, index, FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING))
        return drawn;
    const bool isBold = style == FontStyle::Bold || style == FontStyle::BoldAndItalic;
    const bool isItalic = style == FontStyle::Italic || style == FontStyle::BoldAndItalic;
    const float pixels = static_cast<float>(size);
    drawn.Size = size;
    // FreeType counts in 64ths of a pixel: 640 are 10 pixels, and bold at size 40 adds 2 more.
    drawn.Advance = static_cast<int>(
        std::lround(static_cast<float>(_face->glyph->advance.x) / 64 + (isBold ? BoldThickness * pixels : 0)));
    // A blank returns with this box; a picture replaces it below.
    drawn.MaxX = drawn.Advance;

    FT_Glyph glyph = nullptr;
    if (_face->glyph->outline.n_points == 0 || FT_Get_Glyph(_face->glyph, &glyph))
        return drawn;
    if (isItalic)
        FT_Glyph_Transform(glyph, &Slanted, nullptr);
    if (const float thickness = _thickness + (isBold ? BoldThickness : 0); thickness > 0) {
        // The radius is in 64ths too, and the border grows by it on each side, hence 32: a
        // thickness of 0.05 at size 40 gives 64, one pixel on each side and two in all.
        FT_Stroker_Set(TheTools().Stroker, std::lround(thickness * pixels * 32), FT_STROKER_LINECAP_ROUND,
                       FT_STROKER_LINEJOIN_ROUND, 0);
        // The outer border takes the place of the glyph, and the old glyph is freed.
        FT_Glyph_StrokeBorder(&glyph, TheTools().Stroker, false, true);
    }
    // On success the bitmap replaces the outline in `glyph`; on failure the outline stays. Either
    // way one glyph is left to free at the end.
    if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        const auto& picture = *reinterpret_cast<FT_BitmapGlyph>(glyph);
        const int width = static_cast<int>(picture.bitmap.width), height = static_cast<int>(picture.bitmap.rows);
        drawn.MinX = picture.left;
        drawn.MaxX = picture.left + width;
        drawn.MaxY = picture.top;
        drawn.MinY = picture.top - height;
        const GlyphAtlas::Place place = GlyphAtlas::Add(width, height, RowsFromBelow(picture.bitmap));
        drawn.UvMin = place.UvMin;
        drawn.UvMax = place.UvMax;
    }
    FT_Done_Glyph(glyph);
    return drawn;
}

} // namespace Engine
