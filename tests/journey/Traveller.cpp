/*
 * Finds the way through the game by looking at what lies on top and touching what leads on.
 * TakeStep sends a running level to its own player, taps at a view that has an entry in Answers
 * until it is gone, and waits for others to change. GoUntil repeats such steps until its condition
 * holds, and counts them to notice a circle. Dead ends come out as exceptions.
 */
#include "tests/journey/Traveller.h"

#include "app/ObjectSearch.h"
#include "core/progress/LevelController.h"
#include "screens/gameplay/GamePlayPage.h"
#include "tests/minigames/Player.h"
#include "ui/input/Controls.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePopup.h"

namespace Tarmora::Test
{

using namespace Engine;
using namespace Ambrell::UI;

namespace
{

// Frames from one look at the screen to the next.
constexpr int Glance = 10;
constexpr int LongestWait = 60 * 60;

Ref<View> TopView()
{
    // Asked from the top down: a box hides a popup, and a popup hides a page.
    if (const Ref<View> box = MessageBoxManager::Top())
        return box;
    if (const Ref<View> popup = PopupManager::Top())
        return popup;
    if (const Ref<View> page = PageManager::TopPage())
        return page;
    return PageManager::IsOpened<IMainPage>() ? PageManager::BaseMainPage() : Ref<BasePage>();
}

std::optional<Vector2> FindButton(const SceneObject& object, const std::string& name)
{
    // An inactive object hides all that is below it, so its children aren't searched.
    if (!object.IsActive())
        return {};
    // The slash keeps to whole names: "Spin" fits "CommonWheel/Spin" but not "FreeSpin".
    if (const Ref<IClickable> button = object.Get<IClickable>();
        button && dynamic_cast<Component&>(*button).IsEnabled() && object.Path().ends_with("/" + name))
        return Skyquay::PlaceOnScreen(object);
    for (const SceneObject* child : object.Children())
        if (const std::optional<Vector2> place = FindButton(*child, name))
            return place;
    return {};
}

} // namespace

bool Traveller::IsInMenu() { return TopView() && TopView() == Ref<View>(PageManager::BaseMainPage()); }

bool Traveller::IsInLevel()
{
    const auto* page = dynamic_cast<const GamePlayPage*>(TopView().Get());
    return page && page->IsPlaying();
}

void Traveller::TakeStep()
{
    const Ref<View> view = TopView();
    if (IsInLevel()) {
        Player::OfRunningLevel(_thumb)->Win();
        _thumb.WaitUntil([] { return !IsInLevel(); });
    } else if (view && Answers.contains(view->Object().Name())) {
        Answer(*view);
    } else {
        // A level can begin to play without a change of the top view, hence the second condition.
        _thumb.WaitUntil([&] { return TopView() != view || IsInLevel(); });
    }
}

void Traveller::GoUntil(const Finger::Condition& isSo)
{
    constexpr int MostStepsToALevel = 50;
    // The count starts again with each new level; within one level 50 steps are taken, and the
    // 51st throws.
    for (int steps = 0, level = LevelController::GlobalLevel(); !isSo(); TakeStep()) {
        if (std::exchange(level, LevelController::GlobalLevel()) != LevelController::GlobalLevel())
            steps = 0;
        if (++steps > MostStepsToALevel)
            throw std::runtime_error("The traveller goes round in circles at level " + std::to_string(level));
    }
}

void Traveller::Answer(const View& view)
{
    const std::string name = view.Object().Name();
    const std::vector<Buttons>& answers = Answers.at(name);
    // Picked once for each call, so repeated taps keep to one answer. With two answers the first,
    // third and fifth meeting get the first.
    const Buttons& buttons = answers[static_cast<std::size_t>(_met[name]++) % answers.size()];
    for (int frames = 0; TopView().Get() == &view; frames += Glance) {
        if (frames > LongestWait)
            throw std::runtime_error("No touch leads on from " + name);
        for (const std::string& button : buttons) {
            if (const std::optional<Vector2> place = FindButton(view.Object(), button)) {
                _thumb.Tap(Aim::Pixel(*place));
                break;
            }
        }
        // Between looks the view gets ten frames, so a button that comes late is still found.
        _thumb.DoUntil([&] { return TopView().Get() != &view; }, [&] { _thumb.Wait(Glance); });
    }
}

} // namespace Tarmora::Test
