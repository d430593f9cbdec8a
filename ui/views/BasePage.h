#pragma once

#include "engine/objects/Static.h"
#include "engine/tasks/Task.h"
#include "ui/views/View.h"

#include <concepts>
#include <string>
#include <utility>

namespace Ambrell::UI
{

// Marks a page whose opening leaves no other page to go back to.
class ISystemPage
{
public:
    virtual ~ISystemPage() = default;
};

// The page under all others. It can't be closed.
class IMainPage : public virtual ISystemPage
{};

// Closes all message boxes and popups before it opens.
class ILoadingPage : public virtual ISystemPage
{};

// A view that fills the screen. One page is shown at a time; those that were opened from the main page on lie on a
// stack. While one page takes over from another, requests are refused, not kept:
//
//     PageManager::Open<GamePlayPage>(param);
class BasePage : public View
{
public:
    // When one page takes over from another, its OpenStart comes before the other's CloseComplete.
    static inline Engine::Event<BasePage&> OpenStart, OpenComplete, CloseStart, CloseComplete;

    // Filled before the first page is asked for. The main page and the loading page are among them, too.
    static inline auto& TypePath = Engine::Static<ViewPaths>();
    static inline auto& LoadingPagePath = Engine::Static<std::string>();
    static inline auto& MainPagePath = Engine::Static<std::string>();

    // A page that is not loaded yet opens as soon as it is.
    template<std::derived_from<BasePage> T>
    static void Open(std::shared_ptr<ViewParam> param = {})
    {
        Open(Engine::TypeOf<T>(), std::move(param));
    }
    static void Open(ViewType type, std::shared_ptr<ViewParam> viewParam = {});
    static void OpenLoadingPage();

    // Closes the top page; the one below it, or the main page, opens.
    static void CloseLast();

    // None while the main page is shown.
    static Engine::Ref<BasePage> TopPage();
    static bool IsStackEmpty();
    template<std::derived_from<BasePage> T>
    static bool IsPageInStack()
    {
        return IsPageInStack(Engine::TypeOf<T>());
    }

    // Also for IMainPage and ILoadingPage.
    template<class T>
    static bool IsOpened()
    {
        Engine::Ref<BasePage> page;
        if constexpr (std::same_as<T, IMainPage>)
            page = BaseMainPage();
        else if constexpr (std::same_as<T, ILoadingPage>)
            page = BaseLoadingPage();
        else
            page = Find(Engine::TypeOf<T>());
        return page && page->State == UI::ViewState::Open;
    }
    // From the start of one page's closing to the end of the other's opening.
    static bool OpenInProgress();

    // The page of that class; none, after a warning, unless it is loaded.
    template<std::derived_from<BasePage> T>
    static Engine::Ref<T> GetPage()
    {
        return static_cast<T*>(GetPage(Engine::TypeOf<T>()).Get());
    }
    template<std::derived_from<BasePage> T>
    static bool IsRegistered()
    {
        return bool(Find(Engine::TypeOf<T>()));
    }
    static Engine::Ref<BasePage> BaseMainPage();
    static Engine::Ref<BasePage> BaseLoadingPage();

    // Ahead of the first request. What is there already isn't loaded again.
    template<std::derived_from<BasePage> T>
    static Engine::Task<> Load()
    {
        return Load(Engine::TypeOf<T>());
    }
    static Engine::Task<> LoadLoadingPage();
    // Those of TypePath that the filter takes: one after the other, or all together.
    static Engine::Task<> LoadAll(ViewFilter filter = {});
    static Engine::Task<> LoadAllAsync(ViewFilter filter = {});

protected:
    void CompleteAnimationOpen() final;
    void CompleteAnimationClose() final;

    void Close() override;

private:
    struct Family;
    static constexpr const char* SceneName = "Pages";

    static Family& The();
    static Engine::Ref<BasePage> Find(ViewType type);
    static Engine::Ref<BasePage> GetPage(ViewType type);
    static bool IsPageInStack(ViewType type);

    static Engine::Task<> LoadAndOpen(ViewType type, std::shared_ptr<ViewParam> viewParam);
    static void OpenLoading();
    static void ClosePage(BasePage& page);
    static void ClearStack();
    // One page takes over from the other; either may be missing.
    static void Change(
        const Engine::Ref<BasePage>& closing, const Engine::Ref<BasePage>& opening, std::shared_ptr<ViewParam> param,
        std::function<void()> complete = [] {});

    static Engine::Task<> Load(ViewType type);
    static Engine::Ref<BasePage> Adopt(const Engine::Ref<Engine::SceneObject>& object);

    void StartOpenAnimation(const Engine::Ref<View>& previousView, const std::shared_ptr<ViewParam>& param) final;
    void StartCloseAnimation(const Engine::Ref<View>& nextView) final;

    // Of the last opening.
    std::shared_ptr<ViewParam> _viewParam;
};

using PageManager = BasePage;

} // namespace Ambrell::UI
