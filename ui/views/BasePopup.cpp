#include "ui/views/BasePopup.h"

namespace Ambrell::UI
{

void BasePopup::Open(ViewType type, std::shared_ptr<ViewParam> viewParam, bool closeLast)
{
    Container request{type, std::move(viewParam)};
    if (Top() && Top()->State == UI::ViewState::Opened) {
        if (!closeLast)
            Stack.PushInHead(_activePopupContainer);
        CloseNow(Find(type), [request = std::move(request), previous = _active] { Show(request, previous); });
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

} // namespace Ambrell::UI
