#pragma once

#include "base/Text/TextInfo.h"

#include <cstddef>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <vector>

namespace Ambrell::UI
{

class Text;
struct ParsedText;

enum class TextAnchor : std::uint8_t
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight
};

// Places the characters of a label in lines, and shrinks them until they fit its box. The widest line ends at x = 0,
// and the first line stands on y = 0.
class TextLayout
{
public:
    void Arrange(const Text& label, const ParsedText& text);
    // Once more from the font, all in their places.
    void ReadGlyphs(const Text& label);

    const std::u32string& Characters() const { return _characters; }
    // One for each character.
    std::span<const TextInfo> Records() const { return _records; }

    float FactorSize() const { return _factor; }
    const Engine::Vector2& Size() const { return _size; }
    float Top() const { return _top; }

private:
    // Of all lines together, before anything is shrunk.
    struct Extent
    {
        float Top = 0, Bottom = 0;

        float Height() const { return Top - Bottom; }
    };

    void TakeOver(const Text& label, const ParsedText& text);
    void BreakLines(const Text& label);
    std::optional<float> BreakLines(const Text& label, std::span<const float> widths, float factor, bool mayGiveUp);
    void Place(const Text& label);
    void Align(UI::TextAnchor anchor);

    void MeasureLines(const Text& label);
    float Baseline(const Text& label, float above, std::size_t line) const;
    Extent Measure(const Text& label);
    float WidestLine(const Text& label) const;

    std::u32string _characters;
    std::vector<TextInfo> _records;
    std::vector<float> _lineSizes; // the largest characters of each line
    float _factor = 1;
    Engine::Vector2 _size{0, 0};
    float _top = 0;
};

} // namespace Ambrell::UI
