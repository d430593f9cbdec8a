/*
 * Sets the parsed characters of a label in lines and finds the one factor that shrinks them into
 * its box. Arrange takes over the characters, fetches their glyphs, breaks lines, measures, then
 * places and aligns; these steps build on each other, so their order matters. Characters and
 * records share their indexes. Sizes and widths stay at full size until places are written. The
 * line sizes fit the line breaks of the moment and must be measured again when those change.
 */
#include "base/Text/TextLayout.h"

#include "base/Text/Text.h"
#include "base/Text/TextMarkup.h"
#include "engine/platform/Text.h"

#include <algorithm>
#include <limits>
#include <utility>

namespace Ambrell::UI
{

namespace
{

// Of a character of size 1.
struct Metrics
{
    float Ascent, Descent;

    // The descent is all that the line height leaves below the ascent. Ascent 40, line height 50
    // and font size 50 give 0.8 and 0.2, and a middle of 0.3. The font size must not be zero.
    explicit Metrics(const Engine::Font& font)
        : Ascent(static_cast<float>(font.Ascent()) / static_cast<float>(font.FontSize())),
          Descent(static_cast<float>(font.LineHeight() - font.Ascent()) / static_cast<float>(font.FontSize()))
    {}

    // Pictures are centred on it.
    float Middle() const { return (Ascent - Descent) / 2; }
};

// What makes a text fit; it never grows.
float Shrink(float room, float need) { return need > 0 ? std::clamp(room / need, 0.0f, 1.0f) : 1; }

} // namespace

void TextLayout::Arrange(const Text& label, const ParsedText& text)
{
    TakeOver(label, text);
    ReadGlyphs(label);
    if (label.LineBreaking())
        BreakLines(label);
    // BreakLines does not hand on its factor. It is worked out afresh from the breaks, which also
    // covers a word wider than the box.
    MeasureLines(label);
    const Engine::Vector2& box = label.Boundary();
    const Extent extent = Measure(label);
    const float width = WidestLine(label);
    // One factor serves both directions: 250 by 40 in a box of 200 by 50 gives the smaller of 0.8
    // and 1.
    _factor = std::min(Shrink(box.x, width), Shrink(box.y, extent.Height()));
    _size = Engine::Vector2(width, extent.Height()) * _factor;
    _top = extent.Top * _factor;
    Place(label);
    Align(label.TextAnchor());
}

void TextLayout::TakeOver(const Text& label, const ParsedText& text)
{
    std::size_t begin = 0, end = text.Characters.size();
    if (label.LineBreaking()) {
        while (end > 0 && Engine::IsWhiteSpace(text.Characters[end - 1]))
            --end;
        while (begin < end && Engine::IsWhiteSpace(text.Characters[begin]))
            ++begin;
    }
    _characters.clear();
    _records.clear();
    for (std::size_t i = begin; i < end; ++i) {
        // Code points above 0xffff, such as 0x1F600, are dropped together with their records where
        // the label allows no emoji.
        if (text.Characters[i] <= 0xffff || label.AllowEmoji()) {
            _characters.push_back(text.Characters[i]);
            _records.push_back(text.Records[i]);
        }
    }
}

void TextLayout::ReadGlyphs(const Text& label)
{
    Engine::Font& font = *label.Font();
    const int size = font.IsDynamic() ? label.Quality() : font.FontSize();
    for (std::size_t i = 0; i < _characters.size(); ++i)
        _records[i].CharacterInfo = font.Find(_characters[i], size, _records[i].CharacterInfo.Style);
}

// --- Measures, for the sizes before shrinking ---

void TextLayout::MeasureLines(const Text& label)
{
    _lineSizes.assign(1, label.Scale());
    for (std::size_t i = 0; i < _characters.size(); ++i) {
        // Blanks and pictures do not raise a line, and small characters do not lower it below the
        // label's scale. A line break counts for the line it ends.
        if (_characters[i] != ' ' && !_records[i].QuadData)
            _lineSizes.back() = std::max(_lineSizes.back(), _records[i].FontSize);
        if (_characters[i] == '\n')
            _lineSizes.push_back(label.Scale());
    }
}

// Needs a line of at least 1, since it reads the size of the one above. With ascent 0.8, descent
// 0.2, size 10 followed by 20 and a spacing of 1, the baseline goes down by 16 + 2 = 18. Spacing
// beyond 1 is a plain distance, not a multiple of the size.
float TextLayout::Baseline(const Text& label, float above, std::size_t line) const
{
    const Metrics font(*label.Font());
    return above - font.Ascent * _lineSizes[line] - font.Descent * _lineSizes[line - 1] - (label.LineSpacing() - 1);
}

TextLayout::Extent TextLayout::Measure(const Text& label)
{
    constexpr float None = std::numeric_limits<float>::max();
    const Metrics font(*label.Font());
    float textTop = -None, textBottom = None, pictureTop = -None, pictureBottom = None, baseline = 0;
    std::size_t line = 0;
    int characters = 0, pictures = 0;
    const auto endLine = [&] {
        // Pictures are in both counts, so a line is text when its other characters outnumber them:
        // two letters and a picture are (3 > 2), one of each is not (2 > 2). An empty line is not
        // either.
        if (characters > 2 * pictures) {
            textTop = std::max(textTop, baseline + font.Ascent * _lineSizes[line]);
            textBottom = baseline - font.Descent * _lineSizes[line];
        }
        characters = pictures = 0;
    };
    for (std::size_t i = 0; i < _characters.size(); ++i) {
        const TextInfo& record = _records[i];
        if (_characters[i] == '\n') {
            endLine();
            baseline = Baseline(label, baseline, ++line);
            continue;
        }
        ++characters;
        if (record.QuadData) {
            ++pictures;
            const float height = record.QuadData->Size.y * record.FontSize;
            const float bottom =
                baseline + font.Middle() * _lineSizes[line] - height / 2 + record.QuadData->Offset.y * record.FontSize;
            pictureTop = std::max(pictureTop, bottom + height);
            pictureBottom = std::min(pictureBottom, bottom);
        }
    }
    endLine();
    // Without a line of text, 0 stands in for both edges. An empty text thus has height 0, for
    // which Shrink returns 1.
    const bool hasText = textTop > -None;
    return {std::max(hasText ? textTop : 0, pictureTop), std::min(hasText ? textBottom : 0, pictureBottom)};
}

float TextLayout::WidestLine(const Text& label) const
{
    float widest = 0, width = 0;
    for (std::size_t i = 0; i < _characters.size(); ++i) {
        const bool isFirst = i == 0 || _characters[i - 1] == '\n', isLast = i + 1 == _characters.size();
        width = (isFirst ? 0 : width) + _records[i].Advance(label.CharacterSpacing(), isLast, isFirst);
        widest = std::max(widest, width);
    }
    return widest;
}

// --- Line breaks ---

// Begins at full size. Each time that the text becomes too high it begins again, smaller.
void TextLayout::BreakLines(const Text& label)
{
    constexpr int MostAttempts = 32;
    const std::u32string unbroken = _characters;
    std::vector<float> widths;
    for (const TextInfo& record : _records)
        widths.push_back(record.Advance(label.CharacterSpacing()));

    std::optional<float> factor = 1.0f;
    for (int attempt = 1; factor; ++attempt) {
        // The attempt before has turned blanks into breaks, so each one starts from the text as it
        // was.
        _characters = unbroken;
        // The last attempt may not give up; it returns nothing, which ends the loop.
        factor = BreakLines(label, widths, *factor, attempt < MostAttempts);
    }
    for (std::size_t i = 0; i < _characters.size(); ++i)
        if (_characters[i] != unbroken[i])
            _records[i].CharacterInfo = {.Character = '\n'};
}

// As soon as the lines are too high, gives up and returns a smaller factor.
std::optional<float> TextLayout::BreakLines(const Text& label, std::span<const float> widths, float factor,
                                            bool mayGiveUp)
{
    // A text that was shrunk to just fit does fit.
    const Engine::Vector2 room = label.Boundary() * 1.0001f;
    std::size_t lineStart = 0;
    float width = 0, widest = 0;
    for (std::size_t i = 0; i < _characters.size(); ++i) {
        if (_characters[i] != '\n') {
            width += widths[i] * factor;
            if (width <= room.x)
                continue;
            // With no blank after the start of the line, a single word is too wide. It runs on to
            // the next blank or break, and Arrange shrinks it later. A blank from before the start
            // would send the scan backwards.
            const std::size_t blank = _characters.rfind(' ', i);
            if (blank == std::u32string::npos || blank <= lineStart)
                continue;
            _characters[blank] = '\n';
            i = blank;
        }
        widest = std::max(widest, width);
        width = 0;
        lineStart = i + 1;
        if (mayGiveUp) {
            // The rest of the text counts with the breaks it has so far, so the last line is
            // already in this height.
            MeasureLines(label);
            // The next factor obeys two bounds. A line that reached 104 in a box of 100 at factor
            // 1 allows at most 0.96, and the height must fit as well. The second bound lies below
            // the present factor, so each attempt is smaller than the last.
            if (const float height = Measure(label).Height(); height * factor > room.y)
                return std::min(factor * Shrink(label.Boundary().x, widest), label.Boundary().y / height);
        }
    }
    return {};
}

// --- Places ---

void TextLayout::Place(const Text& label)
{
    const Metrics font(*label.Font());
    Engine::Vector2 cursor{0, 0};
    std::size_t line = 0;
    for (std::size_t i = 0; i < _characters.size(); ++i) {
        TextInfo& record = _records[i];
        const float advance = record.Advance(label.CharacterSpacing());
        record.ScaledSize = record.FontSize * _factor;
        record.Position = cursor * _factor;
        if (record.QuadData)
            record.Position.y +=
                (font.Middle() * _lineSizes[line] - record.QuadData->Size.y * record.FontSize / 2) * _factor;
        if (_characters[i] == '\n')
            cursor = {0, Baseline(label, cursor.y, ++line)};
        else
            cursor.x += advance;
    }
}

void TextLayout::Align(UI::TextAnchor anchor)
{
    // Where each line ends, and where its last character does.
    static std::vector<std::pair<std::size_t, float>> lines;
    lines.clear();
    for (std::size_t start = 0; start < _records.size(); start = lines.back().first) {
        const std::size_t lineBreak = _characters.find('\n', start);
        const bool isLast = lineBreak == std::u32string::npos;
        const std::size_t end = isLast ? _records.size() : lineBreak + 1;
        // The line break itself does not set the edge, except on an empty line, where it is the
        // only character.
        const TextInfo& last = _records[isLast || lineBreak == start ? end - 1 : lineBreak - 1];
        lines.emplace_back(end, last.TopRightVert().x);
    }
    float right = std::numeric_limits<float>::lowest();
    for (const auto& [end, edge] : lines)
        right = std::max(right, edge);
    // This relies on the order of TextAnchor: left, centre and right give 0, 0.5 and 1. Of two
    // lines that end at 100 and 60, the longer then ends at 0 and the shorter at -40, -20 or 0.
    const float share = static_cast<float>(static_cast<int>(anchor) % 3) / 2;
    std::size_t i = 0;
    for (const auto& [end, edge] : lines)
        for (; i < end; ++i)
            _records[i].Position.x += (right - edge) * share - right;
}

} // namespace Ambrell::UI
