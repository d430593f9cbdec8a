/*
 * Fills a list with one row for each entry of the text asset and wires the language buttons to it.
 * A click passes its language to the rows directly, without going through the global setting.
 * Meanwhile one label shows the running time and another fades out and in.
 */
#include "samples/SampleTexts.h"

#include "base/TextLocalizationCore/Asset.h"
#include "base/TextLocalizationCore/TextLocalization.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Text.h"
#include "engine/tweens/ColorTweens.h"
#include "ui/widgets/BaseButton.h"

namespace Ambrell::UI::Samples
{

using namespace Localization;

void TextRow::Describe(Engine::Fields<TextRow>& fields)
{
    fields.Base<ListElement>();
    fields.Add<&TextRow::_text>();
}

void TextRow::OnSetData(const TextReference& data, bool)
{
    _text->SetEntry(data);
    // Each row starts in the player's language; ShowTexts may switch it later.
    SetLanguage(TextLocalization::Language());
}

void SampleTexts::Describe(Engine::Fields<SampleTexts>& fields)
{
    fields.Add<&SampleTexts::_tabs, &SampleTexts::_clock, &SampleTexts::_fading, &SampleTexts::_texts,
               &SampleTexts::_languages>();
}

void SampleTexts::OnStarted()
{
    for (const Entry& entry : Asset::Instance().Entries)
        _texts->Add<TextRow>(TextReference(entry.Id()), false);
    // A button's object name must be the name of a SystemLanguage value; buttons with other names
    // get no handler.
    for (const Engine::Ref<BaseButton>& button : _languages->FindAll<BaseButton>())
        if (const auto language = Engine::ValueNamed<SystemLanguage>(button->Object().Name()))
            button->Click.Add(*this, [this, language] { ShowTexts(*language); });

    // Only the alpha differs from the label's own colour, so it fades without changing its tint.
    Engine::Color clear = _fading->Color();
    clear.A = 0;
    Engine::ColorTo(_fading, clear, 1).Loops(Engine::Endless, Engine::Loop::BackAndForth);
    _tabs->Show(0, false);
}

void SampleTexts::OnUpdate() { _clock->SetValue(Engine::Format("{0:f1} seconds", Engine::Clock::Time())); }

// The player's own language stays as it is.
void SampleTexts::ShowTexts(SystemLanguage language)
{
    for (const Engine::Ref<TextRow>& row : _texts->Object().FindAll<TextRow>())
        row->SetLanguage(language);
}

} // namespace Ambrell::UI::Samples
