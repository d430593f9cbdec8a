/*
 * Shows a localized entry in the Text component of its object and renews it when the language
 * changes. The parameters are kept between calls, so a new language is filled in with the same
 * values. Whether there are any decides between the plain and the formatted translation.
 */
#include "base/TextLocalizationCore/LocalizableText.h"

#include "base/TextLocalizationCore/Asset.h"
#include "base/TextLocalizationCore/ParameterFormatter.h"
#include "base/TextLocalizationCore/TextLocalization.h"
#include "engine/objects/Values.h"

namespace Ambrell::UI
{

using namespace Localization;

void LocalizableText::OnCreated()
{
    // Comes before the first display, which depends on the number of parameters.
    ResetParams();
    TextLocalization::LanguageChanged.Add<&LocalizableText::LanguageOnChanged>(*this);
    LanguageOnChanged(TextLocalization::Language());
}

// Drops the old values, since the new entry may have other parameters. The shown text is not
// touched here.
void LocalizableText::SetEntry(TextReference entry)
{
    _entry = entry;
    ResetParams();
}

void LocalizableText::ResetParams()
{
    const auto* const entry = Asset::Instance().GetEntry(_entry.Id());
    // The first text of the entry decides how many parameters there are, so its other languages
    // should use the same ones.
    const auto parameters = entry && !entry->Texts.IsEmpty()
                                ? ParameterFormatter::GetParameters(entry->Texts.begin()->second)
                                : std::nullopt;
    _params.assign(parameters ? parameters->size() : 0, "");
}

void LocalizableText::SetParams(std::initializer_list<Localization::IndexedParameter> parameters)
{
    if (_params.empty())
        return;
    // Indexes out of range are skipped, and parameters not named here keep their earlier values.
    for (const auto& [index, value] : parameters)
        if (index >= 0 && index < static_cast<int>(_params.size()))
            _params[static_cast<std::size_t>(index)] = value;
    LanguageOnChanged(TextLocalization::Language());
}

void LocalizableText::LanguageOnChanged(SystemLanguage language)
{
    if (!_entry)
        return;
    if (_params.empty())
        SetTextValue(TextLocalization::GetTranslations(_entry.Id(), language));
    else
        SetTextValue(TextLocalization::GetTranslations(_entry.Id(), language, _params));
}

// Shows one language whatever the current one is, until the text is next renewed. A missing text
// gives way to the default language, and parameters are not filled in.
void LocalizableText::SetLanguage(SystemLanguage language)
{
    const auto* const entry = Asset::Instance().GetEntry(_entry.Id());
    if (!entry)
        return;
    const std::string* text = entry->Texts.Find(language);
    SetTextValue(text ? *text : entry->Text(Asset::Instance().DefaultLanguage));
}

void LocalizableText::SetTextValue(const std::string& text)
{
    TextMesh().SetValue((_addPrefix ? _prefix : "") + text + (_addPostfix ? _postfix : ""));
}

Text& LocalizableText::TextMesh()
{
    // Looked up on first use and then kept; an object without a Text is given one.
    if (!_textMesh)
        _textMesh = Object().Get<Text>();
    if (!_textMesh)
        _textMesh = Object().Add<Text>();
    return *_textMesh;
}

void LocalizableText::Describe(Engine::Fields<LocalizableText>& fields)
{
    fields.Add<&LocalizableText::_entry, &LocalizableText::_addPrefix, &LocalizableText::_addPostfix,
               &LocalizableText::_prefix, &LocalizableText::_postfix>();
}

} // namespace Ambrell::UI
