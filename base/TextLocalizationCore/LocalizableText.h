#pragma once

#include "base/Text/Text.h"
#include "base/TextLocalizationCore/ParameterFormatter.h"
#include "base/TextLocalizationCore/SystemLanguage.h"
#include "base/TextLocalizationCore/TextReference.h"
#include "engine/objects/Component.h"

#include <initializer_list>
#include <string>
#include <vector>

namespace Ambrell::UI
{

// Lets the label on the same object show a text of the game, also when the player changes the language:
//
//     text.SetParams({{0, "12"}}); // "{0} kg" becomes "12 kg"
class LocalizableText final : public Engine::Component
{
public:
    Localization::TextReference Entry() const { return _entry; }
    // The label shows it from the next change of a value or of the language on.
    void SetEntry(Localization::TextReference entry);

    // What the text leaves open, by number; empty until it is set. Other numbers are ignored.
    void SetParams(std::initializer_list<Localization::IndexedParameter> parameters);
    std::size_t ParametersCount() const { return _params.size(); }

    // Shows the text in another language than the player's, just as it was written.
    void SetLanguage(Localization::SystemLanguage language);

    // What the label shows. A text that is set gets the prefix and the postfix.
    const std::string& TextValue() { return TextMesh().Value(); }
    void SetTextValue(const std::string& text);

    // The label. One is added if there is none.
    Text& TextMesh();

    static void Describe(Engine::Fields<LocalizableText>& fields);

private:
    void OnCreated() override;
    void LanguageOnChanged(Localization::SystemLanguage language);
    void ResetParams();

    Localization::TextReference _entry;
    bool _addPrefix = false;
    bool _addPostfix = false;
    std::string _prefix;
    std::string _postfix;

    Engine::Ref<Text> _textMesh;
    std::vector<std::string> _params;
};

} // namespace Ambrell::UI
