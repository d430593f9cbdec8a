/*
 * Lets a text be typed through the screen keyboard. A click starts an edit, and each frame then
 * copies the keyboard's text into SetValue, which refreshes label, caret and placeholder and
 * raises ValueChanged. However the edit ends, OnEntryComplete lets go of the keyboard, stops the
 * blinking and raises EditEnded.
 */
#include "ui/widgets/InputField.h"

#include "engine/graphics/Renderer.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/platform/Text.h"
#include "engine/tasks/Waits.h"
#include "ui/input/InputManager.h"

namespace Ambrell::UI
{

using Engine::Vector2, Engine::Vector3;

void InputField::Describe(Engine::Fields<InputField>& fields)
{
    fields.Add<&InputField::AllowMultiline, &InputField::TextMask, &InputField::Text, &InputField::Placeholder,
               &InputField::Caret, &InputField::_caretTickTime, &InputField::_maxCharacters,
               &InputField::_limitTouchKeyboard, &InputField::_keyboardType, &InputField::_textAnchor,
               &InputField::_caretOffset>();
}

void InputField::OnCreated()
{
    Text->SetLineBreaking(AllowMultiline);
    Text->SetTextAnchor(_textAnchor);
    Placeholder->SetTextAnchor(_textAnchor);
    ShowValue();
    if (Caret)
        Caret->Get<Engine::Renderer>()->SetEnabled(false);
    InputManager::InputDetected.Add<&InputField::InputManagerOnDown>(*this);
}

// --- The text ---

void InputField::SetValue(std::string value)
{
    // Counted in UTF-16 units, so an emoji outside the basic plane takes two of them.
    if (Engine::Utf16Length(value) > static_cast<std::size_t>(_maxCharacters))
        return Engine::Log::Warning("Text length more than maximum characters");
    // OnUpdate comes here in each frame of an edit; without this return ValueChanged would be
    // raised each time.
    if (value == _value)
        return;
    _value = std::move(value);
    ShowValue();
    ValueChanged(_value);
}

void InputField::ShowValue()
{
    std::string shown = TextMask.empty() ? _value : TextMask;
    // The mask "Name: {0}" with the value "Ann" shows "Name: Ann". A mask without the mark is
    // shown as it stands.
    if (const std::size_t place = TextMask.find("{0}"); place != std::string::npos)
        shown.replace(place, 3, _value);
    Text->SetValue(std::move(shown));
    SetCaretPosition();
    Placeholder->SetVisible(_value.empty() && !_isActive);
}

// --- The edit ---

void InputField::OnClick()
{
    if (_isActive)
        return;
    _isActive = true;
    Placeholder->SetVisible(false);
    SetCaretVisible(true);
    _caretBlinkRoutine = StartRoutine(*this, Blink());
    _keyboard = std::make_unique<Engine::ScreenKeyboard>(_value, _keyboardType);
    if (_limitTouchKeyboard)
        _keyboard->SetCharacterLimit(static_cast<std::size_t>(_maxCharacters));
}

void InputField::OnUpdate()
{
    if (!_isActive)
        return;
    const Engine::KeyboardStatus status = _keyboard->Status();
    // Taken over before the end is dealt with, so that EditEnded carries the last letters, too.
    SetValue(_keyboard->Text());
    // Asked again, because a ValueChanged listener may have ended the edit, and with it the
    // keyboard. That is also why the status was read beforehand.
    if (_isActive && (status == Engine::KeyboardStatus::Done || status == Engine::KeyboardStatus::Cancelled))
        OnEntryComplete();
}

void InputField::OnDisabled()
{
    if (_isActive)
        OnEntryComplete();
}

void InputField::InputManagerOnDown(const RawInputData& rawInputData)
{
    if (_isActive && !rawInputData.Controls.Contains(*this))
        OnEntryComplete();
}

void InputField::OnEntryComplete()
{
    // Cleared first: an EditEnded listener that disables the field then doesn't end the edit a
    // second time.
    _isActive = false;
    _keyboard.reset();
    Placeholder->SetVisible(_value.empty());
    _caretBlinkRoutine.Stop();
    SetCaretVisible(false);
    EditEnded(_value);
}

// --- The caret ---

void InputField::SetCaretVisible(bool isVisible)
{
    _isCaretVisible = isVisible;
    if (!Caret)
        return;
    if (isVisible)
        SetCaretPosition();
    Caret->Get<Engine::Renderer>()->SetEnabled(isVisible);
}

void InputField::SetCaretPosition()
{
    if (!Caret)
        return;
    // Set before the bounds are read, as they depend on it.
    Caret->SetLocalScale(Text->FactorSize());
    const Vector2 size = Caret->Get<Engine::Renderer>()->WorldBounds().Size();
    Vector2 place = Vector2(Text->GetTextEndPosition()) + _caretOffset;
    place.x += size.x / 2 * Text->Scale();
    if (Text->Value().empty()) {
        // Where the first letter will stand.
        const int row = static_cast<int>(_textAnchor) / 3; // from the top
        // Rows 0, 1 and 2 give the factors 1, 0 and -1. With a boundary 10 high and a caret 2
        // high, y becomes 4, 0 or -4.
        place.y = static_cast<float>(1 - row) * (Text->Boundary().y - size.y) / 2;
    }
    place = Text->Object().ToWorld(Vector3(place, 0));
    Caret->SetPositionXY(place.x, place.y);
}

Engine::Task<> InputField::Blink()
{
    // Never ends by itself; OnEntryComplete stops the routine.
    for (;;) {
        co_await Engine::Delay(Engine::Seconds(_caretTickTime), Engine::TimeKind::Real);
        SetCaretVisible(!_isCaretVisible);
    }
}

} // namespace Ambrell::UI
