#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace Engine
{

enum class KeyboardKind : std::uint8_t
{
    Text,
    Number
};

enum class KeyboardStatus : std::uint8_t
{
    Visible,
    Done,
    Cancelled,
    LostFocus
};

// The keyboard that a phone shows for text entry; on a desktop, the real one: Enter is "done", Escape "cancelled".
// It is open from its making to its end. Opening a second one takes the focus from the first.
class ScreenKeyboard
{
public:
    explicit ScreenKeyboard(std::string text, KeyboardKind kind = KeyboardKind::Text);
    ~ScreenKeyboard();
    ScreenKeyboard(const ScreenKeyboard&) = delete;
    ScreenKeyboard& operator=(const ScreenKeyboard&) = delete;

    const std::string& Text() const { return _text; }
    KeyboardStatus Status() const { return _status; }

    // In UTF-16 units; 0 is no limit.
    void SetCharacterLimit(std::size_t limit) { _limit = limit; }

    // The one that takes what is typed, or none.
    static ScreenKeyboard* Current();

    // What a window or a script reports.
    void Type(std::string_view text);
    void DeleteBackwards();
    void Finish(KeyboardStatus status);

private:
    std::string _text;
    std::size_t _limit = 0;
    KeyboardKind _kind;
    KeyboardStatus _status = KeyboardStatus::Visible;
};

} // namespace Engine
