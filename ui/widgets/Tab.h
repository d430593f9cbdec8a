#pragma once

#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"
#include "ui/widgets/TabContent.h"

namespace Ambrell::UI
{

// The part of a tab view that is tapped to see its content.
class Tab : public Element, public IClickable
{
public:
    Engine::Event<> Click;
    Engine::Ref<TabContent> Content;

    void OnClick() override { Click(); }

    static void Describe(Engine::Fields<Tab>& fields);

protected:
    // How it looks while it is the chosen one, and while it isn't.
    virtual void OnActivate() {}
    virtual void OnDeactivate() {}

private:
    friend class TabView;

    void Init();
    void OpenInstantly();
    void CloseInstantly();
    Engine::Task<> Open(Engine::Ref<Tab> prevTab);
    Engine::Task<> Close(Engine::Ref<Tab> nextTab);
};

} // namespace Ambrell::UI
