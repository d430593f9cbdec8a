/*
 * Changes a tab's look first, then has its content open or close.
 */
#include "ui/widgets/Tab.h"

#include "engine/objects/Values.h"

namespace Ambrell::UI
{

void Tab::Describe(Engine::Fields<Tab>& fields) { fields.Add<&Tab::Content>(); }

void Tab::Init()
{
    Content->OnInit();
    OnDeactivate();
}

void Tab::OpenInstantly()
{
    OnActivate();
    Content->OpenInstantly();
}

void Tab::CloseInstantly()
{
    OnDeactivate();
    Content->CloseInstantly();
}

Engine::Task<> Tab::Open(Engine::Ref<Tab> prevTab)
{
    OnActivate();
    // This is no coroutine itself, so the look has already changed when the caller gets the task,
    // whether or not it is awaited.
    return Content->Open(prevTab);
}

Engine::Task<> Tab::Close(Engine::Ref<Tab> nextTab)
{
    OnDeactivate();
    return Content->Close(nextTab);
}

} // namespace Ambrell::UI
