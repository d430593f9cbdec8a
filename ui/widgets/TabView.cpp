/*
 * Switches tabs by two routes that share _openedTab: Show swaps them within the call, while Open
 * is a coroutine that awaits each tab's closing and opening. OnCreated ties every tab's click to
 * Open.
 */
#include "ui/widgets/TabView.h"

#include "engine/objects/Values.h"

#include <utility>

namespace Ambrell::UI
{

void TabView::Describe(Engine::Fields<TabView>& fields) { fields.Add<&TabView::Tabs>(); }

void TabView::OnCreated()
{
    for (const Engine::Ref<Tab>& tab : Tabs) {
        tab->Init();
        tab->Click.Add(*this, [this, tab] { Open(tab).Forget(); });
    }
    OnInit();
}

void TabView::Show(int tabIndex, bool updateIfSelected)
{
    // at() throws for an index out of range; a negative one becomes huge in the cast and throws
    // too.
    const Engine::Ref<Tab> tab = Tabs.at(static_cast<std::size_t>(tabIndex));
    if (tab == _openedTab && !updateIfSelected)
        return;
    if (tab != _openedTab && _openedTab)
        _openedTab->CloseInstantly();
    _openedTab = tab;
    tab->OpenInstantly();
}

void TabView::SetActive(bool isActive)
{
    for (const Engine::Ref<Tab>& tab : Tabs)
        tab->Content->Object().SetActive(isActive && tab == _openedTab);
    Object().SetActive(isActive);
}

Engine::Task<> TabView::Open(Engine::Ref<Tab> tab)
{
    // With B opening, taps on C and then D leave only D in _nextTab, and the running call opens
    // it.
    if (_isTransition) {
        _nextTab = tab;
        co_return;
    }
    if (tab == _openedTab)
        co_return;
    _isTransition = true;
    const Engine::Ref<Tab> previous = _openedTab;
    if (previous)
        co_await previous->Close(tab);
    _openedTab = tab;
    co_await tab->Open(previous);
    // Must be cleared before the call below, which would otherwise just queue the tab again and
    // return.
    _isTransition = false;
    if (const Engine::Ref<Tab> next = std::exchange(_nextTab, {}))
        co_await Open(next);
}

} // namespace Ambrell::UI
