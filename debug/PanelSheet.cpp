/*
 * Builds the whole debug panel anew in every ImGui frame from the containers' entries and turns a
 * press into a request for the caller. Build empties the lists of places and sliders and then adds
 * the title and the list, where each kind of entry is put together from labels and buttons. Those
 * helpers add an ImGui item, write the text over it and note its middle, always from the item
 * added last, so their order matters. A press only fills the one pending request, which Build
 * hands out at its end. SetStyle has to come first, since Build and the row heights rest on its
 * values.
 */
#include "debug/PanelSheet.h"

#include "core/debug/DebugContainer.h"
#include "core/debug/DebugService.h"
#include "engine/platform/Text.h"

#include <algorithm>
#include <imgui.h>
#include <utility>

namespace Tarmora
{

using Engine::Rectangle;
using Engine::Vector2;

namespace
{

// In units.
constexpr float RowHeight = 48;
constexpr float Gap = 8;
constexpr float Margin = 14;
constexpr float ButtonWidth = 64;
constexpr float CaptionInset = 4;

// The jump to a level is what the game's own container begins with.
constexpr int UnfoldedCategories = 3;

// Each shift brings one byte of 0xRRGGBB to the bottom, and the mask cuts off the rest: 0xFFC233
// gives 255, 194 and 51, so about 1, 0.76 and 0.2.
ImVec4 Rgb(unsigned rgb, float alpha = 1)
{
    const auto part = [rgb](int shift) { return static_cast<float>(rgb >> shift & 255) / 255; };
    return {part(16), part(8), part(0), alpha};
}

constexpr unsigned Ink = 0x22304A, Slate = 0x35486B, Cream = 0xFFF3DC, Yellow = 0xFFC233;
constexpr unsigned Teal = 0x12A5B4, DarkTeal = 0x0B7F93, Coral = 0xFF6A55, DarkCoral = 0xD94A45;

// Buttons have this colour for as long as it lives.
class ButtonColor
{
public:
    ButtonColor(unsigned face, unsigned pressed)
    {
        // The destructor pops three colours, so exactly three must be pushed here. Hovering looks
        // like the face, and only a press changes it.
        ImGui::PushStyleColor(ImGuiCol_Button, Rgb(face));
        ImGui::PushStyleColor(ImGuiCol_ButtonHovered, Rgb(face));
        ImGui::PushStyleColor(ImGuiCol_ButtonActive, Rgb(pressed));
    }
    // A copy would pop the same three colours a second time and upset ImGui's stack.
    ButtonColor(const ButtonColor&) = delete;
    ButtonColor& operator=(const ButtonColor&) = delete;
    ~ButtonColor() { ImGui::PopStyleColor(3); }
};

float FreeWidth() { return ImGui::GetContentRegionAvail().x; }

// A width of 0 means no wrapping, which gives the length of the text on its widest line.
ImVec2 SizeOf(const std::string& text, float width) { return ImGui::CalcTextSize(text.c_str(), nullptr, false, width); }

// In the box of the item that was added last: in the middle of its height, and at that share of its spare width.
void WriteOnItem(const std::string& text, float inset, float share, unsigned color = Cream)
{
    // Drawing into the window's list adds no item, so NotePlace still finds the same box
    // afterwards. With a box of 100, an inset of 4 and a text of 40, 52 are spare: a share of 0.5
    // puts the text at 4 + 26 = 30, a share of 0 at 4.
    const ImVec2 corner = ImGui::GetItemRectMin(), box = ImGui::GetItemRectSize();
    const float width = box.x - 2 * inset;
    const ImVec2 size = SizeOf(text, width);
    // No font and a size of 0 stand for the present ones. GetColorU32 applies the style's alpha,
    // so the text of a disabled entry fades with its button.
    ImGui::GetWindowDrawList()->AddText(nullptr, 0,
                                        {corner.x + inset + (width - size.x) * share, corner.y + (box.y - size.y) / 2},
                                        ImGui::GetColorU32(Rgb(color)), text.c_str(), nullptr, width);
}

// By the shortest way. Of a stretch of the list that is higher than the view, the beginning is shown.
void ScrollIntoView(float top, float bottom)
{
    // In a view of 400 scrolled to 100, a stretch from 450 to 600 needs 200 and gets it. One from
    // 450 to 950 would need 550, but the top limits it to 450. A stretch that is in view already
    // changes nothing.
    ImGui::SetScrollY(std::min(top, std::max(ImGui::GetScrollY(), bottom - ImGui::GetWindowHeight())));
}

} // namespace

void PanelSheet::SetStyle(float unit)
{
    ImGuiStyle& style = ImGui::GetStyle();
    style.WindowPadding = {Margin * unit, Margin * unit};
    style.ItemSpacing = {Gap * unit, Gap * unit};
    // ImGui makes sliders and headers as high as the font and twice this padding, which comes to
    // one row: at a unit of 2 and a font of 32, (96 - 32) / 2 = 32. The first font must have been
    // added by then.
    style.FramePadding = {Margin * unit, (RowHeight * unit - ImGui::GetIO().Fonts->Fonts[0]->FontSize) / 2};
    style.WindowRounding = 20 * unit;
    style.FrameRounding = style.GrabRounding = 12 * unit;
    style.GrabMinSize = 40 * unit;
    style.ScrollbarSize = 8 * unit;
    style.WindowBorderSize = 0;
    style.DisabledAlpha = 0.35f;

    const auto paint = [&style](std::initializer_list<ImGuiCol> parts, const ImVec4& color) {
        for (const ImGuiCol part : parts)
            style.Colors[part] = color;
    };
    paint({ImGuiCol_WindowBg}, Rgb(Ink, 0.94f));
    paint({ImGuiCol_ScrollbarBg}, Rgb(Ink, 0));
    paint({ImGuiCol_Text, ImGuiCol_CheckMark}, Rgb(Cream));
    paint({ImGuiCol_Button, ImGuiCol_ButtonHovered, ImGuiCol_SliderGrab, ImGuiCol_SliderGrabActive}, Rgb(Teal));
    paint({ImGuiCol_ButtonActive}, Rgb(DarkTeal));
    paint({ImGuiCol_FrameBg, ImGuiCol_FrameBgHovered, ImGuiCol_FrameBgActive, ImGuiCol_Header, ImGuiCol_HeaderHovered,
           ImGuiCol_HeaderActive, ImGuiCol_ScrollbarGrab},
          Rgb(Slate));
}

PanelSheet::Request PanelSheet::Build(std::span<const std::shared_ptr<DebugContainer>> containers,
                                      const Rectangle& area, float unit, float scroll)
{
    _unit = unit;
    _places.clear();
    _sliders.clear();

    // Its lower corners lie beyond the area, so that only the upper ones are round.
    const float overhang = ImGui::GetStyle().WindowRounding;
    ImGui::SetNextWindowPos({area.X, area.Y});
    ImGui::SetNextWindowSize({area.Width, area.Height + overhang});
    ImGui::Begin("Debug", nullptr, ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_NoMove);
    AddTitle();

    // The negative height keeps the list clear of the strip that hangs out below the area.
    ImGui::BeginChild("Entries", {0, -overhang}, false, ImGuiWindowFlags_AlwaysVerticalScrollbar);
    // Only the upper end is limited here; ImGui keeps the list from running past its last row.
    // When a choice has just opened or closed, its own scrolling comes later in the frame and
    // replaces this.
    if (scroll != 0)
        ImGui::SetScrollY(std::max(ImGui::GetScrollY() + scroll, 0.0f));
    // The game's own container is the oldest; those of the level stand before it.
    for (const std::shared_ptr<DebugContainer>& container : std::vector(containers.rbegin(), containers.rend()))
        AddContainer(*container, container != containers.front());
    ImGui::EndChild();

    ImGui::End();
    // Taking the request out leaves none behind, so it is handed out once. Of several in one frame
    // the last one stays.
    return std::exchange(_request, {});
}

// Answers from the rectangles of the latest Build, and so finds none before the first.
bool PanelSheet::HasSliderAt(Vector2 point) const
{
    return std::ranges::any_of(_sliders, [point](const Rectangle& slider) { return Contains(slider, point); });
}

void PanelSheet::AddTitle()
{
    const float closeWidth = 2 * ButtonWidth * _unit;
    // At a unit of 1 and 512 free pixels the title takes 512 - 128 - 8 = 376, and the button then
    // fills the 128 that remain.
    ImGui::Dummy({FreeWidth() - closeWidth - Gap * _unit, RowHeight * _unit});
    WriteOnItem("Debug", 0, 0, Yellow);
    ImGui::SameLine();
    if (AddButton("Close", "Close"))
        _request = &DebugService::HidePanel;
}

// A heading comes wherever the category differs from that of the entry before, so entries of one
// category must stand together to share it.
void PanelSheet::AddContainer(DebugContainer& container, bool isOfLevel)
{
    const DebugEntry* previous = nullptr;
    int categories = 0;
    bool isUnfolded = false;
    for (const DebugEntry& entry : container.Entries()) {
        if (!previous || entry.Category() != previous->Category()) {
            // Half a row of space sets the first category that ends the game apart from the
            // harmless ones above it.
            if (entry.EndsTheGame() && previous && !previous->EndsTheGame())
                ImGui::Dummy({0, RowHeight / 2 * _unit});
            // Categories are counted only outside the level's containers: the first three start
            // unfolded, the fourth and later ones folded.
            isUnfolded = AddCategory(entry, isOfLevel || ++categories <= UnfoldedCategories);
        }
        if (isUnfolded)
            AddEntry(entry);
        previous = &entry;
    }
}

bool PanelSheet::AddCategory(const DebugEntry& first, bool startsUnfolded)
{
    ImGui::PushStyleColor(ImGuiCol_Text, Rgb(first.EndsTheGame() ? Coral : Yellow));
    // The flag counts only when ImGui meets the header for the first time. After that ImGui
    // remembers what the tester folded.
    const bool isUnfolded =
        ImGui::CollapsingHeader(first.Category().c_str(), startsUnfolded ? ImGuiTreeNodeFlags_DefaultOpen : 0);
    ImGui::PopStyleColor();
    NotePlace(first.Category());
    return isUnfolded;
}

// --- Entries ---

void PanelSheet::AddEntry(const DebugEntry& entry)
{
    using Type = DebugEntry::Type;
    // Disabled items fade and take no press until the matching end. Read-only entries are sorted
    // out before flags, numbers and choices, so these never get a control that could change them.
    ImGui::BeginDisabled(!entry.IsEnabled());
    if (entry.Kind() == Type::Action)
        AddAction(entry);
    else if (entry.Kind() == Type::Text || entry.IsReadOnly())
        AddText(entry);
    else if (entry.Kind() == Type::Flag)
        AddFlag(entry);
    else if (entry.Kind() == Type::Number)
        AddNumber(entry);
    else
        AddChoice(entry);
    ImGui::EndDisabled();
}

void PanelSheet::AddAction(const DebugEntry& entry)
{
    const ButtonColor color(entry.EndsTheGame() ? Coral : Teal, entry.EndsTheGame() ? DarkCoral : DarkTeal);
    if (AddButton(entry.Name(), entry.Name()))
        _request = [&entry] { entry.Run(); };
}

void PanelSheet::AddFlag(const DebugEntry& entry)
{
    // The button keeps showing the old value in the frame of the press, because the request runs
    // only later.
    const bool isOn = entry.Value() != 0;
    AddLabel(entry.Name(), 1.5f * ButtonWidth * _unit);
    const ButtonColor color(isOn ? Teal : Slate, DarkTeal);
    if (AddButton(entry.Name(), isOn ? "on" : "off"))
        AskFor(entry, !isOn);
}

void PanelSheet::AddNumber(const DebugEntry& entry)
{
    const float width = ButtonWidth * _unit;
    // Three columns of 64 units and the two gaps between them make 208.
    AddLabel(entry.Name(), 3 * width + 2 * Gap * _unit);
    // A button that is held down counts as pressed again and again, so the number runs on. Each
    // time the next value is reckoned from the entry's present one.
    ImGui::PushButtonRepeat(true);
    if (AddButton(entry.Name() + " -", "-", width))
        AskFor(entry, entry.Value() - 1);
    ImGui::SameLine();
    ImGui::Dummy({width, RowHeight * _unit});
    WriteOnItem(entry.Text(), 0, 0.5f);
    // The entry's plain name belongs to the number in the middle; the buttons beside it have names
    // of their own.
    NotePlace(entry.Name());
    ImGui::SameLine();
    if (AddButton(entry.Name() + " +", "+", width))
        AskFor(entry, entry.Value() + 1);
    ImGui::PopButtonRepeat();
    if (entry.Limits())
        AddSlider(entry);
}

void PanelSheet::AddSlider(const DebugEntry& entry)
{
    const std::string name = entry.Name() + " slider";
    // ImGui writes into this copy. The entry itself changes only when the request is carried out.
    int value = entry.Value();
    ImGui::SetNextItemWidth(FreeWidth());
    // The empty format leaves the slider without a number, as the row above shows it already.
    if (ImGui::SliderInt(("##" + name).c_str(), &value, entry.Limits()->Least, entry.Limits()->Most, "",
                         ImGuiSliderFlags_NoInput))
        AskFor(entry, value);
    NotePlace(name);
    const ImVec2 corner = ImGui::GetItemRectMin(), size = ImGui::GetItemRectSize();
    _sliders.push_back({corner.x, corner.y, size.x, size.y});
}

void PanelSheet::AddChoice(const DebugEntry& entry)
{
    // Both are read before the button, so a press changes the list only from the next frame on.
    const bool isOpen = _openChoice == entry.Name();
    const bool isToBeShown = _choiceToShow == entry.Name();
    const float top = ImGui::GetCursorPosY();

    // The button is as wide as its text needs, within 60 to 75 percent of the row: of 512 pixels
    // at least about 307 and at most 384. A longer text wraps.
    AddLabel(entry.Name(), std::clamp(WidthOfButton(entry.Text()), 0.6f * FreeWidth(), 0.75f * FreeWidth()));
    if (AddButton(entry.Name(), entry.Text()))
        SetOpen(entry, !isOpen);
    if (isOpen)
        AddChoiceNames(entry);

    // By now the names are laid out, so the cursor stands at the lower end of the whole choice.
    if (isToBeShown) {
        ScrollIntoView(top, ImGui::GetCursorPosY());
        _choiceToShow.clear();
    }
}

// Two in a row, unless one of them is too long for that.
void PanelSheet::AddChoiceNames(const DebugEntry& entry)
{
    const float half = (FreeWidth() - Gap * _unit) / 2;
    const bool isInPairs = std::ranges::all_of(
        entry.Choices(), [&](std::string_view choice) { return WidthOfButton(std::string(choice)) <= half; });
    // The place in the list is also the value that is asked for, so the order of the choices has
    // to match the entry's values. In pairs, 1 stands beside 0 and 3 beside 2.
    for (int place = 0; const std::string_view choice : entry.Choices()) {
        if (isInPairs && place % 2 == 1)
            ImGui::SameLine();
        const ButtonColor color(place == entry.Value() ? DarkTeal : Slate, DarkTeal);
        // The entry's name in front keeps equal choices of two enumerations apart.
        if (AddButton(entry.Name() + '/' + std::string(choice), std::string(choice), isInPairs ? half : 0)) {
            AskFor(entry, place);
            SetOpen(entry, false);
        }
        ++place;
    }
}

void PanelSheet::SetOpen(const DebugEntry& choice, bool isOpen)
{
    // There is one name for the whole panel, so opening a choice closes the one that was open.
    _openChoice = isOpen ? choice.Name() : "";
    _choiceToShow = choice.Name();
}

// Beside its name if there is room, else below it.
void PanelSheet::AddText(const DebugEntry& entry)
{
    const std::string text(Engine::Trim(entry.Text()));
    // The spare pixel keeps a text from wrapping at the very width it was measured with.
    const float width = SizeOf(text, 0).x + 1;
    const bool isBeside = SizeOf(entry.Name(), 0).x + width + 2 * Gap * _unit < FreeWidth();
    // With 0 the label takes the whole row and doesn't hold it open, so the text lands below.
    AddLabel(entry.Name(), isBeside ? width : 0);
    ImGui::Dummy({FreeWidth(), std::max(SizeOf(text, FreeWidth()).y, RowHeight * _unit)});
    WriteOnItem(text, 0, 0, Yellow);
    NotePlace(entry.Name());
}

// --- Their parts ---

void PanelSheet::AddLabel(const std::string& text, float controlWidth)
{
    const float width = FreeWidth() - (controlWidth > 0 ? controlWidth + Gap * _unit : 0);
    ImGui::Dummy({width, std::max(SizeOf(text, width).y, RowHeight * _unit)});
    WriteOnItem(text, 0, 0);
    if (controlWidth > 0)
        ImGui::SameLine();
}

bool PanelSheet::AddButton(const std::string& name, const std::string& caption, float width)
{
    if (width == 0)
        width = FreeWidth();
    const float inset = CaptionInset * _unit;
    // The height follows the wrapped caption but never drops below a row. At a unit of 1, three
    // lines of 20 pixels need 60 + 8 = 68 instead of 48.
    const float height = std::max(SizeOf(caption, width - 2 * inset).y + 2 * inset, RowHeight * _unit);
    // ImGui hides what follows the ## but tells buttons apart by it. So a button stays the same
    // while its caption changes, and names must differ within the list.
    const bool isPressed = ImGui::Button(("##" + name).c_str(), {width, height});
    WriteOnItem(caption, inset, 0.5f);
    NotePlace(name);
    return isPressed;
}

float PanelSheet::WidthOfButton(const std::string& caption) const
{
    // Adds what AddButton takes off again for its insets, and a pixel against rounding.
    return SizeOf(caption, 0).x + 2 * CaptionInset * _unit + 1;
}

void PanelSheet::NotePlace(const std::string& name)
{
    const ImVec2 from = ImGui::GetItemRectMin(), to = ImGui::GetItemRectMax();
    const ImVec2 middle((from.x + to.x) / 2, (from.y + to.y) / 2);
    // Only the middle is tested: a control cut off at the edge counts while its middle shows, and
    // one scrolled out leaves no place.
    if (ImGui::IsRectVisible(middle, middle))
        _places[name] = {middle.x, middle.y};
}

void PanelSheet::AskFor(const DebugEntry& entry, int value)
{
    // The value is copied but the entry is only referred to, so it must live until the request has
    // run.
    _request = [&entry, value] { entry.SetValue(value); };
}

} // namespace Tarmora
