#pragma once

#include "ui/images/Image.h"
#include "ui/lists/HorizontalListView.h"
#include "ui/lists/VerticalListView.h"
#include "ui/widgets/InputField.h"
#include "ui/widgets/ProgressBar.h"
#include "ui/widgets/Slider.h"
#include "ui/widgets/TabView.h"

// Images, lists and other widgets to try by hand: `skyquay --scene SampleWidgets`.
namespace Ambrell::UI::Samples
{

// A message in a bubble that is as large as its text.
class Message final : public DataListElement<std::string>
{
public:
    static void Describe(Engine::Fields<Message>& fields);

private:
    void OnSetData(const std::string& data, bool asFloating) override;

    Engine::Ref<Text> _label;
    Engine::Ref<Image> _bubble;
};

// A coloured card with its number.
class Card final : public DataListElement<int>
{
public:
    static void Describe(Engine::Fields<Card>& fields);

private:
    void OnSetData(const int& data, bool asFloating) override;

    Engine::Ref<Text> _label;
    Engine::Ref<Image> _picture;
};

// A tab that looks pale unless it is the chosen one.
class PaleTab final : public Tab
{
private:
    void OnActivate() override { Object().Get<Image>()->SetColor({1, 1, 1, 1}); }
    void OnDeactivate() override { Object().Get<Image>()->SetColor({1, 1, 1, 0.6f}); }
};

// Brings the widgets of the scene together: a slider fills all images that can be filled, what is typed becomes a
// message.
class SampleWidgets final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<SampleWidgets>& fields);

private:
    void OnStarted() override;
    void Fill(float amount);
    void Send(const std::string& text);

    Engine::Ref<TabView> _tabs;
    Engine::Ref<Slider> _fillSlider;
    Engine::Ref<Engine::SceneObject> _images;
    Engine::Ref<VerticalListView> _messages;
    Engine::Ref<HorizontalListView> _cards;
    Engine::Ref<Slider> _progressSlider;
    Engine::Ref<ProgressBar> _progressBar;
    Engine::Ref<InputField> _inputField;
};

} // namespace Ambrell::UI::Samples
