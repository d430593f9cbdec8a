#pragma once

#include "base/Text/TextInfo.h"

#include <cstdint>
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

// Places the characters of a label in lines that fit its box. The widest line ends at x = 0, and the first line stands
// on y = 0.
class TextLayout
{
public:
    void Arrange(const Text& label, const ParsedText& text);
    // After the atlas has begun anew.
    void ReadGlyphs(const Text& label);

    const std::u32string& Characters() const { return _characters; }
    std::span<const TextInfo> Records() const { return _records; }

    float FactorSize() const { return _factor; }
    const Engine::Vector2& Size() const { return _size; }
    float Top() const { return _top; }

private:
    struct Extent
    {
        float Top = 0, Bottom = 0;

        float Height() const { return Top - Bottom; }
    };

    void Trim();
    void Wrap(const Text& label);
    void Fit(const Text& label);
    void Place(const Text& label);
    void Align(UI::TextAnchor anchor);

    std::u32string _characters;
    std::vector<TextInfo> _records;
    float _factor = 1;
    Engine::Vector2 _size{0, 0};
    float _top = 0;
};

} // namespace Ambrell::UI
