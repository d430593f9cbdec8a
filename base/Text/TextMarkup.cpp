/*
 * Turns the text of a label into a list of characters, each with a record of its size, style,
 * colour and effects. The parser walks through the source once and keeps one current record. Tags
 * change that record, and each character added takes a copy of it. Pictures and emoji become one
 * placeholder character whose record carries the picture. Closing tags go back to the label's own
 * settings, not to those of an enclosing tag, so nothing is nested.
 */
#include "base/Text/TextMarkup.h"

#include "base/Text/EmojiHelper.h"
#include "base/Text/Text.h"
#include "engine/platform/Text.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace Ambrell::UI
{

namespace
{

// Stands in the text for a picture; its glyph is never drawn.
constexpr char32_t Placeholder = '`';

constexpr std::pair<std::string_view, Engine::Color> ColorWords[] = {
    {"green", {0, 1, 0}},      {"yellow", {1, 0.92156863f, 0.015686275f}},
    {"red", {1, 0, 0}},        {"cyan", {0, 1, 1}},
    {"black", {0, 0, 0}},      {"clear", {0, 0, 0}},
    {"magenta", {1, 0, 1}},    {"blue", {0, 0, 1}},
    {"grey", {.5f, .5f, .5f}}, {"gray", {.5f, .5f, .5f}},
    {"white", {1, 1, 1}}};

// Gives the first of that name, or null. The pointer leads into the list and holds until the list
// changes.
template<class T>
const T* FindNamed(const std::vector<T>& list, std::string_view name)
{
    const auto found = std::ranges::find(list, name, &T::Name);
    return found == list.end() ? nullptr : &*found;
}

// F80, F80C, FF8800 or FF8800CC.
std::optional<Engine::Color> ReadHexCode(std::string_view code)
{
    const std::size_t length = code.size();
    if ((length != 3 && length != 4 && length != 6 && length != 8) ||
        code.find_first_not_of("0123456789ABCDEFabcdef") != std::string_view::npos)
        return {};
    // Needs the check above. Digits sort before letters, and 0x20 makes a letter small: F becomes
    // f, which is 5 + 10 = 15.
    const auto digit = [&](std::size_t index) {
        const char letter = code[index];
        return letter <= '9' ? letter - '0' : (letter | 0x20) - 'a' + 10;
    };
    // A short code doubles each digit, and 17 does the same as writing it twice: F80 gives 255,
    // 136 and 0, just as FF8800 does.
    const auto part = [&](std::size_t index) {
        return length <= 4 ? digit(index) * 17 : digit(2 * index) * 16 + digit(2 * index + 1);
    };
    return Engine::Color(Engine::Color32(part(0), part(1), part(2), length % 4 == 0 ? part(3) : 255));
}

// Its alpha comes on top of the label's.
Engine::Color GetColor(const Text& label, std::string_view name)
{
    // The colours of TextData come first, so one of them may redefine a code or a word such as
    // red.
    if (const ColorData* color = FindNamed(TextData::Instance().Colors, name))
        return color->Color;
    if (const std::optional<Engine::Color> color = ReadHexCode(name))
        return *color;
    for (const auto& [word, color] : ColorWords)
        if (word == name)
            return color;
    // An unknown name falls back to the label's colour. Its alpha is set to 1 because the label's
    // would otherwise count twice.
    Engine::Color own = label.Color();
    own.A = 1;
    return own;
}

class Parser
{
public:
    // Both the source and the result are held by reference and must outlive the parser. Clearing
    // the lists keeps their memory, and the current record begins with the label's style and
    // scale.
    Parser(const Text& label, std::u32string_view source, ParsedText& result)
        : _label(label), _source(source), _result(result)
    {
        _result.Characters.clear();
        _result.Records.clear();
        _result.CountEmojis = 0;
        _result.OnlyOneEmoji = false;
        _record.CharacterInfo.Style = label.FontStyle();
        _record.FontSize = label.Scale();
        _result.IsAnimated = label.IsGradient() && label.GradientData().Animated;
    }

    // A reader that returns true has moved the index past what it read; one that returns false has
    // left it alone. The character is then added as it stands, which keeps unknown tags in the
    // text.
    void Read()
    {
        while (_index < _source.size())
            if (!(_label.AllowEmoji() && ReadEmoji()) && !(_label.RichText() && ReadTag()))
                Add(_source[_index++]);
    }

private:
    void Add(char32_t character)
    {
        _result.Characters.push_back(character);
        _result.Records.push_back(_record);
    }

    void AddPicture(QuadData picture)
    {
        // The picture belongs to one character, so it is taken off the current record again once
        // that character has its copy.
        _record.QuadData = std::make_shared<QuadData>(std::move(picture));
        Add(Placeholder);
        _record.QuadData.reset();
    }

    bool ReadEmoji()
    {
        if (!EmojiHelper::IsEmoji(_source, _index))
            return false;
        const std::u32string_view emoji = EmojiHelper::GetFirstEmoji(_source, _index);
        _index += emoji.size();
        ++_result.CountEmojis;
        // Asked after the index has moved on but before the placeholder is added. Tags in front do
        // no harm, as they add no character, but a closing tag behind the emoji makes this false.
        _result.OnlyOneEmoji = _result.Characters.empty() && _index == _source.size();
        AddPicture({_label.EmojisData(), EmojiHelper::PictureOf(emoji, _label.Quality())});
        return true;
    }

    bool ReadTag()
    {
        if (_source[_index] != '<')
            return false;
        const std::size_t end = _source.find('>', _index);
        if (end == std::u32string::npos)
            return false;
        const std::string text = Engine::ToUtf8(_source.substr(_index, end - _index + 1));
        const std::size_t equals = text.find('=');
        const bool hasValue = equals != std::string::npos;
        // The equals sign stays with the tag, which tells a tag with a value from one without:
        // "<c=red>" gives "<c=" and "red". The first equals sign divides them; later ones belong
        // to the value.
        const std::string_view tag = std::string_view(text).substr(0, hasValue ? equals + 1 : equals);
        const std::string_view value =
            hasValue ? std::string_view(text).substr(equals + 1, text.size() - equals - 2) : std::string_view();
        // On failure just the "<" becomes text, and reading goes on behind it. In "1 < 2 <b>" the
        // piece "< 2 <b>" is no tag, but "<b>" is still found.
        if (!Apply(tag, value))
            return false;
        _index = end + 1;
        return true;
    }

    // Tags must match exactly, capitals included. A known tag with an unknown value still returns
    // true and so vanishes from the text.
    bool Apply(std::string_view tag, std::string_view value)
    {
        using enum Engine::FontStyle;
        if (tag == "<br>")
            Add('\n');
        else if (tag == "<c=")
            SetColor(value);
        else if (tag == "</c>")
            ClearColor();
        else if (tag == "<s=" || tag == "<size=")
            SetSize(Engine::ParseNumber<float>(value).value_or(NAN));
        else if (tag == "</s>" || tag == "</size>")
            SetSize(1);
        else if (tag == "<q=" || tag == "<quad=")
            AddQuad(value);
        else if (tag == "<b>")
            SetStyle(Bold, true);
        else if (tag == "</b>")
            SetStyle(Bold, false);
        else if (tag == "<i>")
            SetStyle(Italic, true);
        else if (tag == "</i>")
            SetStyle(Italic, false);
        else if (tag == "<p=" || tag == "<preset=")
            ApplyPreset(value);
        else if (tag == "</p>" || tag == "</preset>")
            ClearPreset();
        else
            return false;
        return true;
    }

    void ClearColor()
    {
        _record.ColorData.reset();
        _record.GradientData.reset();
    }

    void SetColor(std::string_view name)
    {
        ClearColor();
        if (const GradientData* gradient = FindNamed(TextData::Instance().Gradients, name))
            SetGradient(*gradient);
        else
            _record.ColorData = GetColor(_label, name);
    }

    void SetGradient(const GradientData& gradient)
    {
        _record.GradientData = std::make_shared<GradientData>(gradient);
        _result.IsAnimated |= gradient.Animated;
    }

    void SetSize(float factor)
    {
        // A value that is no number arrives as NAN, for which the comparison is false. Like a size
        // that is too large, it leaves the current size in place.
        if (const float size = factor * _label.Scale(); std::abs(size) <= TextInfo::LargestSize)
            _record.FontSize = size;
    }

    // A style that the label itself has cannot be switched off: in an italic label "<b>" gives
    // both, "</b>" gives italic again, and "</i>" does nothing. With a font that is not dynamic, a
    // change ends in Normal.
    void SetStyle(Engine::FontStyle part, bool isOn)
    {
        const auto bits = [](Engine::FontStyle style) { return static_cast<unsigned>(style); };
        unsigned style = bits(_record.CharacterInfo.Style);
        if (isOn)
            style |= bits(part);
        else if (!(bits(_label.FontStyle()) & bits(part)))
            style &= ~bits(part);
        else
            return;
        const bool canChange = _label.Font() && _label.Font()->IsDynamic();
        _record.CharacterInfo.Style = canChange ? static_cast<Engine::FontStyle>(style) : Engine::FontStyle::Normal;
    }

    void AddQuad(std::string_view name)
    {
        // Pictures of TextData go before those added at run time. A name that neither knows adds
        // nothing.
        if (const QuadData* quad = FindNamed(TextData::Instance().Quads, name))
            AddPicture(*quad);
        else if (const auto added = TextData::RuntimeQuads.find(name); added != TextData::RuntimeQuads.end())
            AddPicture(added->second);
    }

    void ApplyPreset(std::string_view name)
    {
        const TextPreset* preset = FindNamed(TextData::Instance().Presets, name);
        if (!preset || name.empty())
            return;
        SetSize(preset->Scale);
        if (preset->IsGradient) {
            ClearColor();
            SetGradient(preset->GradientData);
        } else {
            _record.ColorData = preset->Color;
        }
        // A preset adds a shadow or an outline but takes none away, so those of an earlier preset
        // last until ClearPreset.
        if (preset->IsShadow)
            _record.ShadowData = std::make_shared<ShadowData>(preset->Shadow);
        if (preset->IsOutline)
            _record.OutlineData = std::make_shared<OutlineData>(preset->Outline);
    }

    // Also ends a size or colour that came from a tag of its own, but leaves bold and italic.
    void ClearPreset()
    {
        SetSize(1);
        ClearColor();
        _record.ShadowData.reset();
        _record.OutlineData.reset();
    }

    const Text& _label;
    std::u32string_view _source;
    std::size_t _index = 0;
    TextInfo _record; // what the tags so far say
    ParsedText& _result;
};

} // namespace

void ParseText(const Text& label, ParsedText& result)
{
    // Shared by all calls to save memory, so two calls must not overlap. The parser holds a view
    // of it.
    static std::u32string source;
    Engine::ToCodePoints(label.Value(), source);
    Parser(label, source, result).Read();
}

} // namespace Ambrell::UI
