/*
 * Finds out whether an emoji stands at a place in UTF-32 text, which characters belong to it, and
 * draws it into a texture that is kept. IsEmoji judges a position, GetFirstEmoji gives the stretch
 * that begins there, and such a stretch is the key for PictureOf. The stretches are views into the
 * caller's text and last no longer than it does. The index must lie inside the text, as it is read
 * unchecked.
 */
#include "base/Text/EmojiHelper.h"

#include "engine/graphics/Emoji.h"
#include "engine/graphics/Texture.h"

#include <algorithm>
#include <functional>
#include <map>
#include <string>

namespace Ambrell::UI::EmojiHelper
{

namespace
{

constexpr char32_t Zwj = 0x200d;  // joins what stands before and after it
constexpr char32_t Vs16 = 0xfe0f; // "as a picture"
// Puts a key around the character before it, as in '1', Vs16, KeyCap.
constexpr char32_t KeyCap = 0x20e3;

struct Range
{
    char32_t First, Last;
};

constexpr Range Ranges[] = {{0x2190, 0x21aa}, {0x2310, 0x2cbf},   {0x3297, 0x3299},
                            {0xfe00, 0xfe0f}, {0x1d000, 0x1f77f}, {0x1f900, 0x1f9ff}};

bool IsSkinTone(char32_t character) { return character >= 0x1f3fb && character <= 0x1f3ff; }
// Half a flag: two letters name the country.
bool IsFlag(char32_t character) { return character >= 0x1f1e6 && character <= 0x1f1ff; }

// Behind a character and the marks on it.
std::size_t ElementEnd(std::u32string_view text, std::size_t index)
{
    // A joiner or mark at the index itself counts as one whole element, so marks behind it aren't
    // taken along.
    const bool standsAlone = text[index] == Zwj || Engine::Emoji::IsMark(text[index]);
    ++index;
    while (!standsAlone && index < text.size() && Engine::Emoji::IsMark(text[index]))
        ++index;
    return index;
}

} // namespace

bool IsEmoji(std::u32string_view text, std::size_t index)
{
    const char32_t character = text[index];
    // Digits, '*' and '#' are plain text unless Vs16 follows: the 5 in "50" is no emoji.
    if ((character >= '0' && character <= '9') || character == '*' || character == '#')
        return index + 1 < text.size() && text[index + 1] == Vs16;
    return std::ranges::any_of(Ranges,
                               [&](const Range& range) { return character >= range.First && character <= range.Last; });
}

std::u32string_view GetFirstEmoji(std::u32string_view text, std::size_t index)
{
    // Takes two letters at most, so four in a row make two flags in two calls. A single one stands
    // for itself.
    if (IsFlag(text[index]))
        return text.substr(index, index + 1 < text.size() && IsFlag(text[index + 1]) ? 2 : 1);
    std::size_t end = index;
    bool goesOn = true, isClosed = false;
    while (goesOn && end < text.size()) {
        const char32_t character = text[end];
        goesOn = character == KeyCap || character == Zwj;
        // After a skin tone or Vs16 the emoji is closed, and only a key cap or a joiner carries it
        // on. A thumb, a skin tone and an 'A' give two characters: the tone closes the emoji and
        // the 'A' ends the loop.
        if (isClosed && !goesOn)
            break;
        isClosed = false;
        end = ElementEnd(text, end);
        if (end == text.size())
            break;
        if (const char32_t next = text[end]; IsSkinTone(next) || next == Zwj || next == Vs16) {
            end = ElementEnd(text, end);
            // A joiner leaves it open, so the next character belongs to it whatever it is.
            isClosed = next != Zwj;
            goesOn = true;
        }
    }
    return text.substr(index, end - index);
}

std::shared_ptr<Engine::Texture> PictureOf(std::u32string_view emoji, int size)
{
    // Never deleted, so no texture is destroyed along with the statics at exit. std::less<> lets
    // find take a view without building a string.
    static auto& pictures = *new std::map<std::u32string, std::shared_ptr<Engine::Texture>, std::less<>>;
    if (const auto known = pictures.find(emoji); known != pictures.end())
        return known->second;
    const Engine::Picture picture = Engine::Emoji::Draw(emoji, std::clamp(size, 8, 256));
    auto texture = std::make_shared<Engine::Texture>(picture.Width, picture.Height);
    texture->SetPixels(picture.Pixels);
    return pictures.emplace(emoji, std::move(texture)).first->second;
}

} // namespace Ambrell::UI::EmojiHelper
