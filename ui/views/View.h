#pragma once

#include "engine/tasks/Task.h"
#include "ui/elements/Element.h"
#include "ui/views/ViewParam.h"
#include "ui/views/ViewType.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace Ambrell::UI
{

class IControl;

// Pages are Close or Open. Popups and message boxes have the other states, and Close until they are first opened.
enum class ViewState : std::int32_t
{
    Close,
    Closed,
    Closing,
    Stack,
    Open,
    Opened,
    Opening
};

// When the object of a page is active. Popups and message boxes are active while they are up.
enum class ActiveBehaviour : std::int32_t
{
    AlwaysActive,
    ActiveOnLoad, // until another page has taken its place
    ActiveOnShow
};

// A page, a popup or a message box. There is one of each class: its family makes it from a template when it is first
// asked for, keeps it, and opens and closes it on request. Views override the hooks and the two animations; an error in
// a hook is logged, and the view goes on its way.
//
//     void SettingsPopup::OnCreate() { _closeButton->Click.Add(*this, [this] { Close(); }); }
//     void SettingsPopup::PlayAnimationOpen(const Ref<View>&)
//     {
//         SetPosition2D({0, 0});
//         CompleteAnimationOpen();
//     }
class View : public Element
{
public:
    UI::ViewState ViewState() const { return State; }

    // The back key, while this view is in front.
    virtual void BackPressed() { Close(); }

    static void Describe(Engine::Fields<View>& fields);

protected:
    // Once, for each described field that refers to a control; those of the view's own class come first.
    virtual void HandleCustomAttributes(IControl&, const Engine::Field&) {}
    // Once, when the view has been made. What is active in it has started by then.
    virtual void OnCreate() {}
    // With what it is opened with, or nothing.
    virtual void OnOpenStart(const std::shared_ptr<ViewParam>&) {}
    virtual void OnOpenComplete() {}
    virtual void OnCloseStart() {}
    virtual void OnCloseComplete() {}

    // A new view waits far outside the screen; the animation that opens it brings it to (0, 0). They end with
    // CompleteAnimationOpen and CompleteAnimationClose, perhaps at once; until then the family's layer takes no input.
    // The other view is the one that made way, or that takes over, if there is one.
    virtual void PlayAnimationOpen(const Engine::Ref<View>& /*previousView*/) {}
    virtual void PlayAnimationClose(const Engine::Ref<View>& /*nextView*/) {}
    virtual void CompleteAnimationOpen();
    virtual void CompleteAnimationClose();

    // To where a new view waits.
    void MoveOffScreen() { SetPosition2D(OffScreen); }

    // Asks the family to close this view.
    virtual void Close() = 0;

    // Open a page, a popup, a message box.
    static void OpenMenu(ViewType page);
    static void OpenWindow(ViewType popup);
    static void OpenPopup(ViewType messageBox);

    // --- For the families, which add to these what is theirs ---

    using Actions = std::vector<std::function<void()>>;

    // A copy of a template, outside the screen, in the scene of that name. None after errors, the last of which is the
    // caller's.
    static Engine::Task<Engine::Ref<Engine::SceneObject>> LoadObject(std::string path, std::string scene,
                                                                     std::string error);

    // The view has become the one of its class.
    void OnRegistered();

    virtual void StartOpenAnimation(const Engine::Ref<View>& previousView, const std::shared_ptr<ViewParam>& param);
    virtual void StartCloseAnimation(const Engine::Ref<View>& nextView);

    UI::ActiveBehaviour ActiveBehaviour = UI::ActiveBehaviour::ActiveOnShow;
    UI::ViewState State = UI::ViewState::Close;
    // Done once, when the present animation has ended.
    Actions OpenAnimationCompleted, CloseAnimationComplete;

private:
    static constexpr Engine::Vector2 OffScreen{1000, 1000};

    void RunOnce(Actions& actions);
};

} // namespace Ambrell::UI
