#pragma once

#include "engine/objects/Static.h"
#include "ui/views/ModalView.h"
#include "ui/views/PopupStack.h"

#include <optional>

namespace Ambrell::UI
{

// A view over the pages. The popup that is shown makes way for a new one, and comes back after it:
//
//     PopupManager::Open<SettingsPopup>();
class BasePopup : public ModalView<BasePopup>
{
public:
    // After each CloseAll.
    static inline Engine::Event<> AllClosed;

    // While another popup is on its way in or out, the request waits. With closeLast, the popup that makes way does not
    // come back.
    template<std::derived_from<BasePopup> T>
    static void Open()
    {
        Open(Engine::TypeOf<T>());
    }
    // Can be awaited, unless there are no parameters: is raised when the popup has closed.
    template<std::derived_from<BasePopup> T>
    static Engine::Flag Open(const std::shared_ptr<ViewParam>& viewParam, bool closeLast = false)
    {
        const Engine::Flag closed = viewParam ? viewParam->WhenClosed() : Engine::Flag();
        Open(Engine::TypeOf<T>(), viewParam, closeLast);
        return closed;
    }
    static void Open(ViewType type, std::shared_ptr<ViewParam> viewParam = {}, bool closeLast = false);

    // Closes the popup that is shown, if it is of that class.
    static void Close(ViewType type);
    // Forgets the requests that wait, and calls back when nothing is open.
    static void CloseAll(std::function<void()> complete = [] {});
    // Whatever is up or waits belongs to something that has ended: it goes, and none of it comes back. What is
    // requested from now on has its turn.
    static void Dismiss();

    // Opening, shown or closing.
    template<std::derived_from<BasePopup> T>
    static bool IsOpen()
    {
        return Top() && ViewType(Top()->Type()) == Engine::TypeOf<T>();
    }
    static bool OpenInProgress() { return Top() && Top()->State == UI::ViewState::Opening; }
    // There is neither a popup nor a request for one.
    static bool IsStackEmpty() { return !_active && Stack.IsEmpty(); }

protected:
    void Close() override { Close(Type()); }

    // Nobody needs to see the rest of the opening animation. It may end at once, with CompleteAnimationOpen.
    virtual void CutAnimationOpen() {}

    // For derived popups; the family doesn't ask.
    bool CanClose = true;

private:
    friend class ModalView<BasePopup>;

    static constexpr ModalTexts Texts{
        .SceneName = "Popup",
        .NoPath = "[Popup] Popup with type {0} is missing",
        .NotLoaded = "Can't load popup - {0}",
        .IsRegistered = "[Popup] Popup with type {0} already registered",
    };

    struct Container
    {
        ViewType Type;
        std::shared_ptr<ViewParam> Param;
    };

    static ViewType NextType() { return Stack.IsEmpty() ? ViewType() : Stack.Peek()->Type; }
    static void Show(Container request, ViewType previous);
    static void OpenNext(ViewType previous);

    static inline auto& Stack = Engine::Static<PopupStack<Container>>();
    static inline auto& _activePopupContainer = Engine::Static<Container>();
    // For which the present popup makes way.
    static inline auto& _successor = Engine::Static<std::optional<Container>>();
};

using PopupManager = BasePopup;

} // namespace Ambrell::UI
