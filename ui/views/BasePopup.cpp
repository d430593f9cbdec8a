#include "ui/views/BasePopup.h"

namespace Ambrell::UI
{

void BasePopup::Open(ViewType type, std::shared_ptr<ViewParam> viewParam, bool closeLast)
{
    Container request{type, std::move(viewParam)};
    if (Top() && Top()->State == UI::ViewState::Opened) {
        if (!closeLast)
            Stack.PushInHead(_activePopupContainer);
        _successor = std::move(request);
        CloseNow(Find(type), [previous = _active] {
            if (std::optional<Container> successor = std::exchange(_successor, {}))
                Show(*std::move(successor), previous);
        });
    } else if (!_active) {
        Show(std::move(request), {});
    } else {
        Stack.PushInTail(std::move(request));
    }
}

void BasePopup::Show(Container request, ViewType previous)
{
    _activePopupContainer = request;
    OpenNow(request.Type, previous, std::move(request.Param));
}

void BasePopup::OpenNext(ViewType previous)
{
    if (std::optional<Container> request = Stack.Pop())
        Show(*std::move(request), previous);
}

void BasePopup::Close(ViewType type)
{
    if (type == _active)
        CloseLast();
}

void BasePopup::CloseAll(std::function<void()> complete)
{
    Stack.Clear();
    if (OpenInProgress()) {
        Top()->OpenAnimationCompleted.push_back([complete = std::move(complete)] { CloseAll(complete); });
        return;
    }
    CloseShown([complete = std::move(complete)] {
        complete();
        AllClosed();
    });
}

void BasePopup::Dismiss()
{
    Stack.Clear();
    _successor = {};
    if (!OpenInProgress())
        return CloseLast();
    Top()->OpenAnimationCompleted.emplace_back(&CloseLast);
    Top()->CutAnimationOpen();
}

} // namespace Ambrell::UI
