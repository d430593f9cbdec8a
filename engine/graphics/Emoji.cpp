/*
 * Turns a sequence of characters into a square picture. HarfBuzz joins the sequence into glyphs of
 * the colour font, FreeType loads the bitmap of the first usable one, and Fit scales it, centres
 * it and undoes the multiplied alpha. The font is opened at the first call of Draw and shared by
 * the later ones; without it Draw still gives a picture, but a clear one. IsMark needs no font, as
 * it asks HarfBuzz's own Unicode tables.
 */
#include "engine/graphics/Emoji.h"

#include "engine/platform/Log.h"

#include <algorithm>
#include <ft2build.h>
#include <hb-ft.h>
#include <hb.h>
#include <memory>
#include FT_FREETYPE_H

#define STB_IMAGE_RESIZE_STATIC
#define STB_IMAGE_RESIZE_IMPLEMENTATION
#pragma clang diagnostic push
#pragma clang diagnostic ignored "-Weverything"
#include <stb/stb_image_resize.h>
#pragma clang diagnostic pop

namespace Engine::Emoji
{

namespace
{

constexpr const char* Files[] = {"/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf",
                                 "/system/fonts/NotoColorEmoji.ttf"};

// Null if there is none.
struct ColorFont
{
    FT_Library Library = nullptr;
    FT_Face Face = nullptr;
    hb_font_t* Shaper = nullptr;

    ColorFont()
    {
        if (FT_Init_FreeType(&Library))
            return;
        // The first file that opens wins; the rest are then passed over.
        for (const char* file : Files)
            if (!Face && FT_New_Face(Library, file, 0, &Face))
                Face = nullptr;
        // A font of bitmaps has fixed sizes instead of free scaling, so one must be selected
        // before glyphs load. A face without any fails here and leaves Shaper null, which Draw
        // takes as having no font.
        if (Face && FT_Select_Size(Face, 0) == 0)
            Shaper = hb_ft_font_create(Face, nullptr);
        else
            Log::Warning("There is no font for emoji");
    }
};

const ColorFont& TheFont()
{
    // Never destroyed, so the face and the shaper stay good until the program ends.
    static const auto& font = *new ColorFont;
    return font;
}

// The colours of a glyph are multiplied by their alpha, blue comes first, and the highest row.
Picture Fit(const FT_Bitmap& bitmap, int side)
{
    const int width = static_cast<int>(bitmap.width), height = static_cast<int>(bitmap.rows);
    // The longer side fills the square: 128 x 96 fitted into 64 gives 64 x 48, with left 0 and top
    // 55, so it covers rows 55 down to 8.
    const float scale = static_cast<float>(side) / static_cast<float>(std::max(width, height));
    const int fitWidth = std::max(static_cast<int>(static_cast<float>(width) * scale), 1);
    const int fitHeight = std::max(static_cast<int>(static_cast<float>(height) * scale), 1);
    std::vector<std::uint8_t> bytes(std::size_t{4} * fitWidth * fitHeight);
    // All four channels are filtered alike, which is right only while the colours are still
    // multiplied by alpha; dividing first would let clear pixels tint the edges.
    stbir_resize_uint8(bitmap.buffer, width, height, bitmap.pitch, bytes.data(), fitWidth, fitHeight, 0, 4);

    Picture picture{side, side, std::vector<Color32>(static_cast<std::size_t>(side) * side, Color32(0, 0, 0, 0))};
    const int left = (side - fitWidth) / 2, top = side - 1 - (side - fitHeight) / 2;
    const std::uint8_t* from = bytes.data();
    for (int y = 0; y < fitHeight; ++y) {
        for (int x = 0; x < fitWidth; ++x, from += 4) {
            const int alpha = from[3];
            // A value of 64 at alpha 128 becomes 127. The limit catches colours that rounding has
            // left above their alpha, and alpha 0 would divide by zero.
            const auto part = [&](int value) { return alpha ? std::min(value * 255 / alpha, 255) : 0; };
            picture.Pixels[static_cast<std::size_t>(top - y) * side + left + x] =
                Color32(part(from[2]), part(from[1]), part(from[0]), alpha);
        }
    }
    return picture;
}

} // namespace

Picture Draw(std::u32string_view sequence, int side)
{
    const ColorFont& font = TheFont();
    if (font.Shaper) {
        const std::unique_ptr<hb_buffer_t, void (*)(hb_buffer_t*)> buffer(hb_buffer_create(), hb_buffer_destroy);
        hb_buffer_add_utf32(buffer.get(), reinterpret_cast<const std::uint32_t*>(sequence.data()),
                            static_cast<int>(sequence.size()), 0, -1);
        hb_buffer_guess_segment_properties(buffer.get());
        hb_shape(font.Shaper, buffer.get(), nullptr, 0);
        unsigned count = 0;
        const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(buffer.get(), &count);
        // After shaping, `codepoint` holds the glyph's index in the font, and 0 is the missing
        // glyph. The bitmap belongs to the face and lasts until the next load, so Fit copies from
        // it at once.
        for (unsigned i = 0; i < count; ++i) // of a sequence that the font can't join, the first one
            if (glyphs[i].codepoint != 0 && !FT_Load_Glyph(font.Face, glyphs[i].codepoint, FT_LOAD_COLOR))
                if (const FT_Bitmap& bitmap = font.Face->glyph->bitmap;
                    bitmap.pixel_mode == FT_PIXEL_MODE_BGRA && bitmap.width > 0 && bitmap.rows > 0)
                    return Fit(bitmap, side);
    }
    return {side, side, std::vector<Color32>(static_cast<std::size_t>(side) * side, Color32(0, 0, 0, 0))};
}

bool IsMark(char32_t character)
{
    switch (hb_unicode_general_category(hb_unicode_funcs_get_default(), character)) {
    case HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_ENCLOSING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK:
        return true;
    default:
        return false;
    }
}

} // namespace Engine::Emoji
