/*
 * Shows one full-screen page at a time and moves between pages along a stack. Open, OpenLoading
 * and ClosePage choose the page that goes and the page that comes, and update the stack; Change
 * then runs the two animations one after the other. They share one Family, which holds the loaded
 * pages, the stack and the flag that refuses requests during a change. Load and Adopt fill it, and
 * a page must be in it before it can be shown. The main page and the loading page are never on the
 * stack.
 */
#include "ui/views/BasePage.h"

#include "engine/objects/Assets.h"
#include "engine/platform/Log.h"
#include "engine/tasks/All.h"
#include "engine/tasks/Routine.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/BackManager.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePopup.h"
#include "ui/views/Blocker.h"
#include "ui/views/LayerManager.h"

#include <algorithm>
#include <vector>

namespace Ambrell::UI
{

struct BasePage::Family
{
    Engine::OrderedMap<ViewType, Engine::Ref<BasePage>> Pages;
    // Also in Pages. Adopt sets them when a page with the marker class registers; until then they
    // are none.
    Engine::Ref<BasePage> Main, Loading;
    // What was opened from the main page on; the last one is shown.
    std::vector<ViewType> Stack;
    // Set by Change and cleared in its end callback.
    bool OpenInProgress = false;
};

BasePage::Family& BasePage::The()
{
    static auto& family = Engine::Static<Family>();
    return family;
}

Engine::Ref<BasePage> BasePage::BaseMainPage() { return The().Main; }
Engine::Ref<BasePage> BasePage::BaseLoadingPage() { return The().Loading; }
bool BasePage::OpenInProgress() { return The().OpenInProgress; }
bool BasePage::IsStackEmpty() { return The().Stack.empty(); }
bool BasePage::IsPageInStack(ViewType type) { return std::ranges::find(The().Stack, type) != The().Stack.end(); }

Engine::Ref<BasePage> BasePage::TopPage()
{
    return IsStackEmpty() ? Engine::Ref<BasePage>() : Find(The().Stack.back());
}

Engine::Ref<BasePage> BasePage::Find(ViewType type)
{
    const Engine::Ref<BasePage>* page = The().Pages.Find(type);
    return page ? *page : Engine::Ref<BasePage>();
}

Engine::Ref<BasePage> BasePage::GetPage(ViewType type)
{
    const Engine::Ref<BasePage> page = Find(type);
    if (!page)
        Engine::Log::Warning("[PageStack] could not find Page of type " + type.FullName());
    return page;
}

// --- Requests ---

void BasePage::Open(ViewType type, std::shared_ptr<ViewParam> viewParam)
{
    if (OpenInProgress()) {
        Engine::Log::Warning("[PageStack] Request on open " + type.Name() + " rejected, transition in progress.");
        return;
    }
    const Engine::Ref<BasePage> page = Find(type);
    if (!page) {
        // The load runs on BackManager because that object is persistent. Before
        // BackManager::Init, only pages that are loaded already can be opened.
        if (const Engine::Ref<BackManager> host = BackManager::Instance())
            StartRoutine(*host, LoadAndOpen(type, std::move(viewParam)));
        else
            Engine::Log::Error("[PageStack] Can't open page " + type.Name() + ": not registered");
        return;
    }
    Engine::Ref<BasePage> current = TopPage();
    if (page == current) {
        Engine::Log::Warning("[PageStack] Request on open " + type.FullName() + " rejected, already opened.");
        return;
    }
    // The loading page has its own way in, since message boxes and popups must close first.
    if (page == BaseLoadingPage())
        return OpenLoading();
    if (page == BaseMainPage()) {
        if (page->State == UI::ViewState::Open) {
            Engine::Log::Warning("[PageStack] Request on open MainPage rejected, already opened.");
            return;
        }
        // The top page comes off before ClearStack runs below, so its State changes only with its
        // own closing in Change. With an empty stack, the loading page is the one to close.
        if (current)
            The().Stack.pop_back();
        else
            current = BaseLoadingPage();
    }

    // The first page after the loading page starts the stack. Closing it later leads to the main
    // page, even if that was never shown.
    if (!current && IsOpened<ILoadingPage>()) {
        The().Stack.push_back(type);
        current = BaseLoadingPage();
    } else {
        if (!current)
            current = BaseMainPage();
        // With X, Y, Z on the stack, a request for X cuts it back to X: Z closes, X opens, and Y
        // is dropped. A new page goes on top. A system page empties the stack and isn't pushed
        // itself.
        if (dynamic_cast<ISystemPage*>(page.Get()))
            ClearStack();
        else if (IsPageInStack(type))
            The().Stack.erase(std::ranges::find(The().Stack, type) + 1, The().Stack.end());
        else
            The().Stack.push_back(type);
        if (page->State == UI::ViewState::Open) {
            Engine::Log::Line("Page " + type.Name() + " already opened");
            return;
        }
    }
    // The two are equal when the main page opens with an empty stack and no loading page; nothing
    // closes then.
    Change(current == page ? Engine::Ref<BasePage>() : current, page, std::move(viewParam));
}

Engine::Task<> BasePage::LoadAndOpen(ViewType type, std::shared_ptr<ViewParam> viewParam)
{
    co_await Load(type);
    // Open is asked again only if the load has registered the page, so a failed load doesn't start
    // another.
    if (Find(type))
        Open(type, std::move(viewParam));
}

void BasePage::OpenLoadingPage()
{
    if (OpenInProgress())
        Engine::Log::Warning("[PageStack] Request on open LoadingPage rejected, transition in progress.");
    else if (!BaseLoadingPage())
        Engine::Log::Error("[PageStack] Can't open page LoadingPage: not registered");
    else if (BaseLoadingPage() == TopPage())
        Engine::Log::Warning("[PageStack] Request on open LoadingPage rejected, already opened.");
    else
        OpenLoading();
}

void BasePage::OpenLoading()
{
    // The steps are nested because closing may take until a later frame. The flag and the stack
    // are therefore read in the innermost callback, not at the time of the request.
    BaseMessageBox::CloseAll([] {
        BasePopup::CloseAll([] {
            if (OpenInProgress()) {
                Engine::Log::Line("Transition in progress");
                return;
            }
            // Taken before ClearStack, after which there would be no page left to close.
            const Engine::Ref<BasePage> top = TopPage();
            ClearStack();
            // The loading page is up already, so only the top page closes, if there is one, and
            // OnOpenStart is called in place of a new opening.
            if (IsOpened<ILoadingPage>()) {
                Change(top, {}, {}, [] { BaseLoadingPage()->OnOpenStart(std::make_shared<ViewParam>()); });
            } else {
                const Engine::Ref<BasePage> current = top ? top : BaseMainPage();
                Change(current, BaseLoadingPage(), current ? std::make_shared<ViewParam>() : nullptr);
            }
        });
    });
}

void BasePage::CloseLast()
{
    if (const Engine::Ref<BasePage> page = TopPage())
        ClosePage(*page);
    else
        Engine::Log::Warning("Stack is empty");
}

void BasePage::Close() { ClosePage(*this); }

void BasePage::ClosePage(BasePage& page)
{
    const std::string name = ViewType(page.Type()).Name();
    if (OpenInProgress())
        return Engine::Log::Line("Transition in progress");
    if (dynamic_cast<IMainPage*>(&page))
        return Engine::Log::Line("Main page close impossible");
    if (!Find(page.Type()))
        return Engine::Log::Line("Unregistered page with id - " + name);
    if (page.State == UI::ViewState::Close)
        return Engine::Log::Line("Page " + name + " already closed");
    if (IsStackEmpty())
        return Engine::Log::Line("Stack is empty");
    const Engine::Ref<BasePage> top = TopPage();
    // Popped before Change, so that TopPage gives the page below. From X, Y it is X that opens;
    // from X alone it is the main page.
    The().Stack.pop_back();
    Change(top, IsStackEmpty() ? BaseMainPage() : TopPage(), {});
}

void BasePage::ClearStack()
{
    // These pages get no animation and no events, only a new State. The exchange empties the stack
    // before the loop starts.
    for (const ViewType type : std::exchange(The().Stack, {}))
        if (const Engine::Ref<BasePage> page = Find(type))
            page->State = UI::ViewState::Close;
}

// --- One page after the other ---

void BasePage::Change(const Engine::Ref<BasePage>& closing, const Engine::Ref<BasePage>& opening,
                      std::shared_ptr<ViewParam> param, std::function<void()> complete)
{
    // Comes first because a page with ActiveOnShow was made inactive after loading.
    if (opening)
        opening->Object().SetActive(true);
    The().OpenInProgress = true;
    const Engine::Ref<Blocker> blocker = Recycler::Get<Blocker>();
    blocker->Show(LayerManager::Page());

    // The flag falls before complete is called, so complete can ask for the next page.
    const auto end = [blocker, complete = std::move(complete)] {
        blocker->Hide();
        The().OpenInProgress = false;
        complete();
    };
    const auto open = [closing, opening, param = std::move(param), end] {
        // With nothing to open the change ends here, and the closed page's object stays active.
        if (!opening)
            return end();
        // The old page becomes inactive only after the new one has opened, and not at all if it is
        // AlwaysActive.
        opening->OpenAnimationCompleted.push_back([closing, end] {
            end();
            if (closing && closing->ActiveBehaviour != UI::ActiveBehaviour::AlwaysActive)
                closing->Object().SetActive(false);
        });
        opening->StartOpenAnimation(closing, param);
    };
    if (!closing)
        return open();
    // Added before the animation starts, because an animation may complete at once and would miss
    // it.
    closing->CloseAnimationComplete.emplace_back(open);
    closing->StartCloseAnimation(opening);
}

void BasePage::StartOpenAnimation(const Engine::Ref<View>& previousView, const std::shared_ptr<ViewParam>& param)
{
    // Replaced even by none, so that a later closing doesn't report to the param of an earlier
    // opening.
    _viewParam = param;
    if (param)
        param->Open();
    OpenStart(*this);
    View::StartOpenAnimation(previousView, param);
}

void BasePage::CompleteAnimationOpen()
{
    // Set before the base call, in which another page may be asked for and State is looked at.
    State = UI::ViewState::Open;
    // The page may make way in here, and open again with something else.
    const std::shared_ptr<ViewParam> param = _viewParam;
    View::CompleteAnimationOpen();
    OpenComplete(*this);
    if (param)
        param->Opened();
}

void BasePage::StartCloseAnimation(const Engine::Ref<View>& nextView)
{
    // Set when the closing starts, so IsOpened is false while the animation still runs.
    State = UI::ViewState::Close;
    if (_viewParam)
        _viewParam->Close();
    CloseStart(*this);
    View::StartCloseAnimation(nextView);
}

void BasePage::CompleteAnimationClose()
{
    // The page may open again in here, with something else.
    const std::shared_ptr<ViewParam> param = _viewParam;
    // During a change the next page starts to open in this call, before CloseComplete is raised.
    View::CompleteAnimationClose();
    CloseComplete(*this);
    if (param)
        param->Closed();
}

// --- Loading ---

Engine::Task<> BasePage::Load(ViewType type)
{
    // Lets LoadAllAsync follow LoadLoadingPage without making the loading page twice.
    if (Find(type))
        co_return;
    const std::string* path = TypePath.Find(type);
    if (!path) {
        Engine::Log::Error("[Page] Page with type " + type.FullName() + " is missing");
        co_return;
    }
    // A second main page isn't even made.
    const Engine::Ref<Engine::SceneObject> source = Engine::Assets::Get<Engine::SceneObject>(*path);
    if (source && ((BaseMainPage() && source->Get<IMainPage>()) || (BaseLoadingPage() && source->Get<ILoadingPage>())))
        co_return;
    const Engine::Ref<BasePage> page =
        Adopt(co_await LoadObject(*path, SceneName, "Can't load page - " + type.FullName()));
    // Hidden only after Adopt has run OnCreate; Change makes it active again.
    if (page && page->ActiveBehaviour == UI::ActiveBehaviour::ActiveOnShow)
        page->Object().SetActive(false);
}

Engine::Task<> BasePage::LoadLoadingPage()
{
    // Goes by LoadingPagePath, not TypePath, so that path must be set first.
    if (!BaseLoadingPage())
        Adopt(co_await LoadObject(LoadingPagePath, SceneName, "Can't load page - LoadingPage"));
}

Engine::Ref<BasePage> BasePage::Adopt(const Engine::Ref<Engine::SceneObject>& object)
{
    if (!object)
        return {};
    const Engine::Ref<BasePage> page = object->Get<BasePage>();
    if (!page) {
        Engine::Log::Error("Missing Page component on " + object->Path());
        return {};
    }
    // The key is the class of the component that was found, not the type that Load was asked for.
    if (Find(page->Type())) {
        Engine::Log::Error("[Page] Page with type " + ViewType(page->Type()).Name() + " already registered");
    } else {
        The().Pages[page->Type()] = page;
        if (dynamic_cast<IMainPage*>(page.Get()))
            The().Main = page;
        if (dynamic_cast<ILoadingPage*>(page.Get()))
            The().Loading = page;
        // The page can already be found by its type here and in OnCreate.
        page->OnRegistered();
    }
    Engine::Guard(page.Get(), [&] { page->OnCreate(); });
    return page;
}

Engine::Task<> BasePage::LoadAll(ViewFilter filter)
{
    // Each load ends before the next one starts.
    for (const ViewType type : Chosen(TypePath, filter))
        co_await Load(type);
}

Engine::Task<> BasePage::LoadAllAsync(ViewFilter filter)
{
    std::vector<Engine::Task<>> loads;
    for (const ViewType type : Chosen(TypePath, filter))
        loads.push_back(Load(type));
    // Not a coroutine itself: the caller gets one task that stands for all the loads.
    return Engine::All(std::move(loads));
}

} // namespace Ambrell::UI
