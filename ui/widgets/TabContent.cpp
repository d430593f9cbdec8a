/*
 * Opens and closes a tab's content, at once or as a task, with a hook before and after.
 */
#include "ui/widgets/TabContent.h"

#include "ui/widgets/Tab.h"

namespace Ambrell::UI
{

Engine::Task<> TabContent::PlayAnimationOpen(Engine::Ref<Tab>)
{
    Object().SetActive(true);
    co_return;
}

Engine::Task<> TabContent::PlayAnimationClose(Engine::Ref<Tab>)
{
    Object().SetActive(false);
    co_return;
}

void TabContent::OpenInstantly()
{
    // Switched on before both hooks, whereas Open calls OnOpenStart ahead of the animation that
    // does it.
    Object().SetActive(true);
    OnOpenStart();
    OnOpenComplete();
}

void TabContent::CloseInstantly()
{
    OnCloseStart();
    OnCloseComplete();
    // Last, so that both hooks run before the object goes off.
    Object().SetActive(false);
}

Engine::Task<> TabContent::Open(Engine::Ref<Tab> prevTab)
{
    OnOpenStart();
    co_await PlayAnimationOpen(prevTab);
    OnOpenComplete();
}

Engine::Task<> TabContent::Close(Engine::Ref<Tab> nextTab)
{
    OnCloseStart();
    co_await PlayAnimationClose(nextTab);
    OnCloseComplete();
}

} // namespace Ambrell::UI
