/*
 * Edits the text of an entry field and tracks, through one static pointer, which keyboard has the
 * focus. The pointer doesn't own the object; making a keyboard sets it, and finishing or
 * destroying that one clears it.
 */
#include "engine/platform/ScreenKeyboard.h"

#include "engine/platform/Text.h"

#include <utility>

namespace Engine
{

namespace
{

ScreenKeyboard* current = nullptr;

} // namespace

ScreenKeyboard::ScreenKeyboard(std::string text, KeyboardKind kind) : _text(std::move(text)), _kind(kind)
{
    if (current != nullptr)
        current->Finish(KeyboardStatus::LostFocus);
    current = this;
}

ScreenKeyboard::~ScreenKeyboard()
{
    // A keyboard that lost the focus must not clear its successor's.
    if (current == this)
        current = nullptr;
}

ScreenKeyboard* ScreenKeyboard::Current() { return current; }

void ScreenKeyboard::Type(std::string_view text)
{
    for (const char32_t letter : ToCodePoints(text)) {
        if (_kind == KeyboardKind::Number &&
            std::u32string_view(U"0123456789+-.,").find(letter) == std::u32string::npos)
            continue;
        const std::string typed = ToUtf8({&letter, 1});
        // An emoji above U+FFFF counts 2, so it ends the typing when 4 of 5 units are used.
        if (_limit != 0 && Utf16Length(_text) + Utf16Length(typed) > _limit)
            return;
        _text += typed;
    }
}

void ScreenKeyboard::DeleteBackwards()
{
    std::u32string letters = ToCodePoints(_text);
    if (!letters.empty())
        letters.pop_back();
    _text = ToUtf8(letters);
}

void ScreenKeyboard::Finish(KeyboardStatus status)
{
    _status = status;
    if (current == this)
        current = nullptr;
}

} // namespace Engine
