#pragma once

#include "engine/tasks/Task.h"
#include "ui/elements/Element.h"

namespace Ambrell::UI
{

class Tab;

// What is to be seen while its tab is open.
class TabContent : public Element
{
protected:
    // Once, before anything else.
    virtual void OnInit() {}
    // Around the opening and the closing, also when they take no time.
    virtual void OnOpenStart() {}
    virtual void OnOpenComplete() {}
    virtual void OnCloseStart() {}
    virtual void OnCloseComplete() {}
    // Which tab it comes after, and which one comes next. An animation of its own has to switch the object on and off.
    virtual Engine::Task<> PlayAnimationOpen(Engine::Ref<Tab> prevTab);
    virtual Engine::Task<> PlayAnimationClose(Engine::Ref<Tab> nextTab);

private:
    friend class Tab;

    void OpenInstantly();
    void CloseInstantly();
    Engine::Task<> Open(Engine::Ref<Tab> prevTab);
    Engine::Task<> Close(Engine::Ref<Tab> nextTab);
};

} // namespace Ambrell::UI
