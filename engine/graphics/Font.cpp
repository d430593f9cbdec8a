/*
 * Shares loaded fonts by path and caches the glyphs that each one draws. A font file that fails to
 * load turns into an EmptyFont, so callers of Load needn't handle errors.
 */
#include "engine/graphics/Font.h"

#include "engine/graphics/AssetFiles.h"
#include "engine/graphics/FontFile.h"
#include "engine/graphics/GlyphAtlas.h"
#include "engine/objects/Data.h"
#include "engine/platform/Files.h"

#include <algorithm>
#include <map>

namespace Engine
{

namespace
{

constexpr int LargestSize = 256;

// Stands in for a font that can't be read.
class EmptyFont final : public Font
{
public:
    EmptyFont() : Font(1000, 800, 1000) {}

private:
    Glyph Draw(char32_t, int, FontStyle) override { return {}; }
};

std::shared_ptr<Font> Read(const std::string& path)
{
    try {
        float thickness = 0;
        const std::string file = path + ".font";
        if (FileContent content = Files::ReadAsset(file)) {
            const DataFile data("assets/" + file, std::move(content.Bytes));
            thickness = data.Root()["Thickness"].AsFloat();
        }
        return FontFile::Open(path + ".ttf", thickness);
    } catch (const std::exception& error) {
        ReportOnce(error.what());
        // It is kept like a real font, so the file isn't tried again while someone holds it.
        return std::make_shared<EmptyFont>();
    }
}

bool IsControl(char32_t character)
{
    return character < 0x20 || (character >= 0x7f && character < 0xa0) || character == 0x2028 || character == 0x2029;
}

} // namespace

std::shared_ptr<Font> Font::Load(const std::string& path)
{
    // Weak, so a font goes when its last user does, and the next Load reads it again.
    static std::map<std::string, std::weak_ptr<Font>> loaded;
    std::weak_ptr<Font>& known = loaded[AssetKey(path)];
    std::shared_ptr<Font> font = known.lock();
    if (!font)
        known = font = Read(path);
    return font;
}

Glyph Font::Find(char32_t character, int size, FontStyle style)
{
    // Cached glyphs hold places in the atlas, which mean nothing once it has begun anew, so this
    // comes before the lookup.
    if (_atlasNumber != GlyphAtlas::Number()) {
        _glyphs.clear();
        _atlasNumber = GlyphAtlas::Number();
    }
    size = std::clamp(size, 1, LargestSize);
    // Character, size and style have bits of their own: 'A' in bold at 32 is 0x4100002001. The
    // largest size, 256, stays well below the character's bits.
    const std::uint64_t key =
        std::uint64_t{character} << 32 | static_cast<std::uint64_t>(size) << 8 | static_cast<std::uint64_t>(style);
    if (const auto known = _glyphs.find(key); known != _glyphs.end())
        return known->second;
    // Lacking characters are cached too, and so looked for once.
    Glyph glyph = IsControl(character) ? Glyph() : Draw(character, size, style);
    glyph.Character = character;
    glyph.Style = style;
    _glyphs[key] = glyph;
    return glyph;
}

} // namespace Engine
