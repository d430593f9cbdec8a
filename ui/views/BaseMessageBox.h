#pragma once

#include "engine/objects/Static.h"
#include "ui/views/ModalView.h"
#include "ui/views/ViewsQueue.h"

#include <vector>

namespace Ambrell::UI
{

// Marks a message box that is shown once for all the requests that wait for it.
class ISingleMessageBox
{
public:
    virtual ~ISingleMessageBox() = default;
};

// A small view over everything else. Requests wait until the message boxes before them have closed:
//
//     MessageBoxManager::Open<RateUsMessageBox>(param);
class BaseMessageBox : public ModalView<BaseMessageBox>
{
public:
    template<std::derived_from<BaseMessageBox> T>
    static void Open()
    {
        Open(Engine::TypeOf<T>());
    }
    // Can be awaited, unless there are no parameters: is raised when the message box has closed.
    template<std::derived_from<BaseMessageBox> T>
    static Engine::Flag Open(const std::shared_ptr<ViewParam>& viewParam)
    {
        const Engine::Flag closed = viewParam ? viewParam->WhenClosed() : Engine::Flag();
        Open(Engine::TypeOf<T>(), viewParam);
        return closed;
    }
    static void Open(ViewType type, std::shared_ptr<ViewParam> viewParam = {});

    // Forgets the requests that wait, and calls back when nothing is open.
    static void CloseAll(std::function<void()> complete = [] {});

    // There is a message box, be it still loading.
    static bool IsCloseValid() { return bool(_active); }
    // Nothing waits behind it.
    static bool IsQueueEmpty() { return !_active || Queue.Count() == 0; }
    // What waits, the oldest first.
    static std::vector<ViewType> OpenQueue();

protected:
    void Close() override;

private:
    friend class ModalView<BaseMessageBox>;

    static constexpr ModalTexts Texts{
        .SceneName = "MessageBox",
        .NoPath = "[MessageBox] MessageBox with type {0} is missing",
        .NotLoaded = "Can't load MessageBox - {0}",
        .IsRegistered = "[MessageBoxStack] MessageBox with type {0} already registered",
    };

    struct Container
    {
        ViewType Type;
        ViewType PrevType; // shown just before it
        std::shared_ptr<UI::ViewParam> ViewParam;
    };

    static ViewType NextType() { return Queue.Peek(Container()).Type; }
    static void OpenNext(ViewType previous);

    static inline auto& Queue = Engine::Static<ViewsQueue<Container>>();
};

using MessageBoxManager = BaseMessageBox;

} // namespace Ambrell::UI
