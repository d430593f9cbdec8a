/*
 * Shows message boxes one at a time and queues the requests that come meanwhile. OpenNext takes
 * requests from that queue until one of them opens. CloseAll empties the queue before it closes
 * what is shown, so that nothing moves up.
 */
#include "ui/views/BaseMessageBox.h"

#include <algorithm>

namespace Ambrell::UI
{

void BaseMessageBox::Open(ViewType type, std::shared_ptr<UI::ViewParam> viewParam)
{
    // With X shown and nothing queued, a request for Y gets X as PrevType; one for Z after it gets
    // Y.
    if (_active || Queue.Count() > 0)
        Queue.Enqueue({type, Queue.PeekLast({_active, {}, {}}).Type, std::move(viewParam)});
    else
        OpenNow(type, {}, std::move(viewParam));
}

void BaseMessageBox::OpenNext(ViewType)
{
    while (std::optional<Container> request = Queue.TryDequeue()) {
        // Read after the dequeue, so a request doesn't count itself. If a single box X is queued
        // as X, Y, X, the first X is dropped and Y opens.
        const std::vector<ViewType> waiting = OpenQueue();
        const bool isSingle = dynamic_cast<ISingleMessageBox*>(Find(request->Type).Get()) != nullptr;
        if (!isSingle || std::ranges::find(waiting, request->Type) == waiting.end())
            return OpenNow(request->Type, request->PrevType, std::move(request->ViewParam));
    }
}

std::vector<ViewType> BaseMessageBox::OpenQueue()
{
    std::vector<ViewType> types;
    for (const Container& request : Queue)
        types.push_back(request.Type);
    return types;
}

void BaseMessageBox::Close()
{
    if (Top() == Engine::Ref<BaseMessageBox>(*this))
        CloseLast();
}

void BaseMessageBox::CloseAll(std::function<void()> complete)
{
    Queue.Clear();
    // An opening box is waited for; the second call also clears what was queued meanwhile.
    if (Top() && Top()->State == UI::ViewState::Opening)
        Top()->OpenAnimationCompleted.push_back([complete = std::move(complete)] { CloseAll(complete); });
    else
        CloseShown(std::move(complete));
}

} // namespace Ambrell::UI
