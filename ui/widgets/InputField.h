#pragma once

#include "base/Text/Text.h"
#include "engine/platform/ScreenKeyboard.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Routine.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"

#include <memory>
#include <string>

namespace Ambrell::UI
{

struct RawInputData;

// A place to type a text. A tap opens the keyboard; the edit ends with that, with a touch anywhere else, or when the
// field is switched off.
class InputField : public Element, public IClickable
{
public:
    // Whether lines break where the label ends.
    bool AllowMultiline = false;
    // What the label shows, with "{0}" for the text. Empty: the text alone.
    std::string TextMask;
    Engine::Ref<UI::Text> Text;
    // There while nothing has been typed and nobody types.
    Engine::Ref<UI::Text> Placeholder;
    // Blinks behind the text. Perhaps none.
    Engine::Ref<Engine::SceneObject> Caret;

    Engine::Event<const std::string&> ValueChanged;
    Engine::Event<const std::string&> EditEnded;

    const std::string& Value() const { return _value; }
    // One that is too long changes nothing.
    void SetValue(std::string value);
    bool IsActive() const { return _isActive; }

    void OnClick() override;
    void OnEntryComplete();

    static void Describe(Engine::Fields<InputField>& fields);

protected:
    void OnCreated() override;
    void OnUpdate() override;
    void OnDisabled() override;

private:
    void InputManagerOnDown(const RawInputData& rawInputData);
    void ShowValue();
    void SetCaretVisible(bool isVisible);
    void SetCaretPosition();
    Engine::Task<> Blink();

    float _caretTickTime = 0.3f;
    int _maxCharacters = 100; // UTF-16 units
    bool _limitTouchKeyboard = true;
    Engine::KeyboardKind _keyboardType = Engine::KeyboardKind::Text;
    TextAnchor _textAnchor = TextAnchor::UpperLeft;
    Engine::Vector2 _caretOffset{0, 0};

    std::string _value;
    bool _isActive = false;
    bool _isCaretVisible = false;
    std::unique_ptr<Engine::ScreenKeyboard> _keyboard;
    Engine::Routine _caretBlinkRoutine;
};

} // namespace Ambrell::UI
