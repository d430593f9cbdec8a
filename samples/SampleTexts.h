#pragma once

#include "base/TextLocalizationCore/LocalizableText.h"
#include "ui/lists/VerticalListView.h"
#include "ui/widgets/TabView.h"

// Labels to look at: `skyquay --scene SampleTexts`.
namespace Ambrell::UI::Samples
{

// One of the game's texts.
class TextRow final : public DataListElement<Localization::TextReference>
{
public:
    void SetLanguage(Localization::SystemLanguage language) { _text->SetLanguage(language); }

    static void Describe(Engine::Fields<TextRow>& fields);

private:
    void OnSetData(const Localization::TextReference& data, bool asFloating) override;

    Engine::Ref<LocalizableText> _text;
};

// Lets one label count seconds and another one come and go, and lists all texts of the game, with a button for each
// language.
class SampleTexts final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<SampleTexts>& fields);

private:
    void OnStarted() override;
    void OnUpdate() override;
    void ShowTexts(Localization::SystemLanguage language);

    Engine::Ref<TabView> _tabs;
    Engine::Ref<Text> _clock;
    Engine::Ref<Text> _fading;
    Engine::Ref<VerticalListView> _texts;
    Engine::Ref<Engine::SceneObject> _languages;
};

} // namespace Ambrell::UI::Samples
