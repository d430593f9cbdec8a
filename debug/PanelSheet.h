#pragma once

#include "engine/objects/Vectors.h"

#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace Tarmora
{

class DebugContainer;
class DebugEntry;

inline bool Contains(const Engine::Rectangle& area, Engine::Vector2 point)
{
    return point.x >= area.X && point.x < area.X + area.Width && point.y >= area.Y && point.y < area.Y + area.Height;
}

// The open debug panel as a Dear ImGui window: a title with the close button, and below it the entries of all
// containers in a list that scrolls. Pixels count from the top-left.
class PanelSheet
{
public:
    // The middle of each control that is in view: "Close", a category, an entry, "LevelIndex +", "LevelType/None".
    using Places = std::map<std::string, Engine::Vector2, std::less<>>;
    // What the tester has asked for. It is carried out after ImGui's frame, since it may change anything.
    using Request = std::function<void()>;

    // Of ImGui's present context. `unit` is the size of a pixel of a 540 x 960 screen.
    static void SetStyle(float unit);

    // Inside an ImGui frame. The request, if there is one, is good for as long as the containers are.
    Request Build(std::span<const std::shared_ptr<DebugContainer>> containers, const Engine::Rectangle& area,
                  float unit, float scroll);

    const Places& Controls() const { return _places; }
    bool HasSliderAt(Engine::Vector2 point) const;

private:
    void AddTitle();
    void AddContainer(DebugContainer& container, bool isOfLevel);
    // Whether it is unfolded.
    bool AddCategory(const DebugEntry& first, bool startsUnfolded);
    void AddEntry(const DebugEntry& entry);
    void AddAction(const DebugEntry& entry);
    void AddFlag(const DebugEntry& entry);
    void AddNumber(const DebugEntry& entry);
    void AddSlider(const DebugEntry& entry);
    void AddChoice(const DebugEntry& entry);
    void AddChoiceNames(const DebugEntry& entry);
    void SetOpen(const DebugEntry& choice, bool isOpen);
    void AddText(const DebugEntry& entry);

    // On the left of a row, in all but so much of its width. What is added next stands on the right.
    void AddLabel(const std::string& text, float controlWidth);
    // With a caption that wraps. A width of 0 is all that is left of the row.
    bool AddButton(const std::string& name, const std::string& caption, float width = 0);
    // The least in which the caption doesn't wrap.
    float WidthOfButton(const std::string& caption) const;
    // Of the control that was added last.
    void NotePlace(const std::string& name);
    void AskFor(const DebugEntry& entry, int value);

    float _unit = 1;
    Request _request;
    Places _places;
    std::vector<Engine::Rectangle> _sliders;
    // The enumeration whose names are listed.
    std::string _openChoice;
    // The one that has just opened or closed. The next frame knows its new height, and scrolls to it.
    std::string _choiceToShow;
};

} // namespace Tarmora
