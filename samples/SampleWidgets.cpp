/*
 * Fills the sample lists and links the sliders and the input field to what they control. One
 * slider sets the fill amount of a group of images, the other drives the progress bar directly.
 * Typed text goes through Send into the same list as the prepared messages, and each list element
 * lays itself out when it receives its data.
 */
#include "samples/SampleWidgets.h"

#include "engine/objects/Values.h"

#include <array>

namespace Ambrell::UI::Samples
{

// --- What the lists hold ---

void Message::Describe(Engine::Fields<Message>& fields)
{
    fields.Base<ListElement>();
    fields.Add<&Message::_label, &Message::_bubble>();
}

void Message::OnSetData(const std::string& data, bool asFloating)
{
    _label->SetValue(data);
    // Measured after the text is set, because the size depends on it. The margin is 2.4 by 1.8 in
    // all, so a text of 6 by 1 gets a bubble of 8.4 by 2.8; the element takes the same size to
    // match it.
    const Engine::Vector2 size = _label->TextSize() + Engine::Vector2(2.4f, 1.8f);
    _bubble->SetSize(size);
    _bubble->SetColor(asFloating ? Engine::Color{1, 0.85f, 0.4f, 1} : Engine::Color());
    SetSize(size);
}

void Card::Describe(Engine::Fields<Card>& fields)
{
    fields.Base<ListElement>();
    fields.Add<&Card::_label, &Card::_picture>();
}

void Card::OnSetData(const int& data, bool)
{
    static constexpr std::array<Engine::Color, 4> colors{
        {{1, 0.42f, 0.33f, 1}, {0.24f, 0.73f, 0.78f, 1}, {1, 0.78f, 0.24f, 1}, {0.54f, 0.45f, 0.9f, 1}}};
    _label->SetValue(std::to_string(data + 1));
    // The four colours repeat: data 5 shows the number 6 in the second colour.
    _picture->SetColor(colors[static_cast<std::size_t>(data) % colors.size()]);
}

// --- The scene ---

void SampleWidgets::Describe(Engine::Fields<SampleWidgets>& fields)
{
    fields.Add<&SampleWidgets::_tabs, &SampleWidgets::_fillSlider, &SampleWidgets::_images, &SampleWidgets::_messages,
               &SampleWidgets::_cards, &SampleWidgets::_progressSlider, &SampleWidgets::_progressBar,
               &SampleWidgets::_inputField>();
}

void SampleWidgets::OnStarted()
{
    // The handlers are attached before the starting values are set at the end, so that changes
    // raised by those reach the images and the bar.
    _fillSlider->Changed.Add<&SampleWidgets::Fill>(*this);
    _progressSlider->Changed.Add<&ProgressBar::SetValue>(*_progressBar);
    _inputField->EditEnded.Add<&SampleWidgets::Send>(*this);

    _messages->Add<Message>("Boarding at gate 5", true);
    for (int i = 0; i < 12; ++i) {
        _messages->Add<Message>("Hello!", false);
        _messages->Add<Message>("Has anybody seen my suitcase? It is green and very heavy.", false);
        _messages->Add<Message>(
            "It is on the belt, between the guitar and the penguin. Run, or it goes round once more!", false);
    }
    for (int i = 0; i < 20; ++i)
        _cards->Add<Card>(i, false);
    _tabs->Show(0, false);
    _fillSlider->SetValue(0.65f);
    _progressSlider->SetValue(0.5f);
}

void SampleWidgets::Fill(float amount)
{
    // Searched anew on each change, so images added under the object later are filled too.
    for (const Engine::Ref<Image>& image : _images->FindAll<Image>())
        image->SetFillAmount(amount);
}

void SampleWidgets::Send(const std::string& text)
{
    if (text.empty())
        return;
    _messages->Add<Message>(text, false);
    // The new message is the last one, so its index is one less than the count; this has to follow
    // Add.
    _messages->Show(_messages->Count() - 1, ListView::AnchorPosition::EndListArea);
}

} // namespace Ambrell::UI::Samples
