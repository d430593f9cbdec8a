#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>

namespace Engine
{

enum class FontStyle : std::uint8_t
{
    Normal,
    Bold,
    Italic,
    BoldAndItalic
};

// One character as a font draws it at one size. Lengths are pixels of that size, from the pen on the baseline.
struct Glyph
{
    // Around every picture in the atlas lie this many clear pixels: a quad that takes them in has smooth edges.
    static constexpr int Margin = 2;

    char32_t Character = 0;
    int Size = 0; // 0: the font lacks the character
    FontStyle Style = FontStyle::Normal;
    int MinX = 0, MaxX = 0, MinY = 0, MaxY = 0; // of a blank the whole advance, without height
    int Advance = 0;
    Vector2 UvMin{0, 0}, UvMax{0, 0}; // where the box lies in the atlas

    int Width() const { return MaxX - MinX; }
};

// Draws characters at any size into the atlas that all fonts share.
class Font
{
public:
    // "fonts/Comfortaa": the typeface Comfortaa.ttf, and beside it perhaps Comfortaa.font with a thickness to add to
    // its strokes. The same path gives the same font; one that is missing or broken names itself once in the log and
    // lacks every character.
    static std::shared_ptr<Font> Load(const std::string& path);

    virtual ~Font() = default;
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;

    // Of the font in general; only their ratios count.
    int FontSize() const { return _fontSize; }
    int Ascent() const { return _ascent; }
    int LineHeight() const { return _lineHeight; }
    // Whether it draws at every size and style that it is asked for.
    bool IsDynamic() const { return _isDynamic; }

    // Good until the atlas begins anew. Line breaks and other control characters are lacking in every font.
    Glyph Find(char32_t character, int size, FontStyle style);

protected:
    Font(int fontSize, int ascent, int lineHeight, bool isDynamic = true)
        : _fontSize(fontSize), _ascent(ascent), _lineHeight(lineHeight), _isDynamic(isDynamic)
    {}

    // A character that the font lacks has size 0.
    virtual Glyph Draw(char32_t character, int size, FontStyle style) = 0;

private:
    int _fontSize, _ascent, _lineHeight;
    bool _isDynamic;
    std::unordered_map<std::uint64_t, Glyph> _glyphs;
    std::uint32_t _atlasNumber = 0;
};

} // namespace Engine
