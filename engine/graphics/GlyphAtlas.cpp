/*
 * Packs the pictures of characters into one square coverage texture, row beside row, and hands
 * back where each one landed. Add() takes a row with room or starts a new one; when neither fits,
 * an empty sheet replaces the old one and earlier places no longer hold. The number changes at
 * once, while the event waits for TellRebuilt().
 */
#include "engine/graphics/GlyphAtlas.h"

#include "engine/graphics/Font.h"
#include "engine/graphics/Texture.h"

#include <algorithm>
#include <stdexcept>
#include <utility>
#include <vector>

namespace Engine
{

Event<> GlyphAtlas::Rebuilt;

namespace
{

constexpr int FirstSide = 1024, LargestSide = 4096;

// Pictures of about one height stand in a row.
struct Row
{
    int Y, Height, End;
};

struct Sheet
{
    int Side = FirstSide;
    std::shared_ptr<Texture> Picture = MakePicture(FirstSide);
    std::vector<Row> Rows;
    std::uint32_t Number = 1;
    bool IsToldOf = true;

    static std::shared_ptr<Texture> MakePicture(int side)
    {
        return std::make_shared<Texture>(side, side, TextureFormat::Coverage8);
    }

    Row* FindRow(int width, int height)
    {
        // A row may be up to a quarter taller than the picture: height 20 goes into rows of 20 to
        // 25, so low pictures don't waste tall rows.
        for (Row& row : Rows)
            if (height <= row.Height && row.Height <= height + height / 4 && row.End + width <= Side)
                return &row;
        const int y = Rows.empty() ? 0 : Rows.back().Y + Rows.back().Height;
        return y + height <= Side && width <= Side ? &Rows.emplace_back(y, height, 0) : nullptr;
    }

    void BeginAnew()
    {
        Side = std::min(2 * Side, LargestSide);
        Picture = MakePicture(Side);
        Rows.clear();
        ++Number;
        IsToldOf = false;
    }
};

Sheet& Present()
{
    static auto& sheet = *new Sheet;
    return sheet;
}

} // namespace

const std::shared_ptr<Texture>& GlyphAtlas::Texture() { return Present().Picture; }

std::uint32_t GlyphAtlas::Number() { return Present().Number; }

GlyphAtlas::Place GlyphAtlas::Add(int width, int height, std::span<const std::uint8_t> coverage)
{
    Sheet& sheet = Present();
    const int fullWidth = width + 2 * Glyph::Margin, fullHeight = height + 2 * Glyph::Margin;
    Row* row = sheet.FindRow(fullWidth, fullHeight);
    // This ends because the side doubles up to the largest, and an empty sheet of that side takes
    // whatever passed the check.
    while (!row) {
        if (std::max(fullWidth, fullHeight) > LargestSide)
            throw std::length_error("A character is larger than the whole atlas");
        sheet.BeginAnew();
        row = sheet.FindRow(fullWidth, fullHeight);
    }
    const int x = row->End + Glyph::Margin, y = row->Y + Glyph::Margin;
    row->End += fullWidth;
    sheet.Picture->SetCoverage(x, y, width, height, coverage);
    const auto side = static_cast<float>(sheet.Side);
    return {Vector2(x, y) / side, Vector2(x + width, y + height) / side};
}

void GlyphAtlas::TellRebuilt()
{
    // Marked as told before the event is raised, so a handler that makes the sheet begin anew
    // leaves it to be told by the next call.
    if (!std::exchange(Present().IsToldOf, true))
        Rebuilt();
}

} // namespace Engine
