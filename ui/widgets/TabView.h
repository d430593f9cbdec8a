#pragma once

#include "engine/tasks/Task.h"
#include "ui/widgets/Tab.h"

#include <vector>

namespace Ambrell::UI
{

// Shows the content of one of its tabs at a time. A tap on a tab closes the open one and then opens that; of the taps
// that come meanwhile, the last one counts.
class TabView : public Element
{
public:
    std::vector<Engine::Ref<Tab>> Tabs;

    // At once, without the animations. The open tab is opened again only if it is to be updated.
    void Show(int tabIndex, bool updateIfSelected);
    // Everything, or nothing.
    void SetActive(bool isActive);

    static void Describe(Engine::Fields<TabView>& fields);

protected:
    void OnCreated() override;
    // Once, when the tabs are ready.
    virtual void OnInit() {}

private:
    Engine::Task<> Open(Engine::Ref<Tab> tab);

    Engine::Ref<Tab> _openedTab, _nextTab;
    bool _isTransition = false;
};

} // namespace Ambrell::UI
