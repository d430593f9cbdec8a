#pragma once

#include "engine/objects/Static.h"
#include "engine/tasks/Task.h"
#include "ui/views/View.h"

#include <concepts>
#include <string_view>

namespace Ambrell::UI
{

// What a family of such views is called. The class of a view stands for "{0}".
struct ModalTexts
{
    std::string_view SceneName;
    std::string_view NoPath;
    std::string_view NotLoaded;
    std::string_view IsRegistered;
};

// What popups and message boxes have in common: one view at a time, over everything below. Which request has its turn
// is for the family to say.
template<class Family>
class ModalView : public View
{
public:
    // When one view takes over from another, its OpenStart comes before the other's CloseComplete.
    static inline Engine::Event<Family&> OpenStart, OpenComplete, CloseStart, CloseComplete;

    // Filled before the first view is asked for.
    static inline auto& TypePath = Engine::Static<ViewPaths>();

    // The view that is opening, shown or closing.
    static Engine::Ref<Family> Top() { return _opened; }

    // Closes the view that is shown, if there is one; the next request has its turn.
    static void CloseLast();

    // The view of that class, once it is loaded.
    template<std::derived_from<Family> T>
    static Engine::Ref<T> Get()
    {
        return static_cast<T*>(Find(Engine::TypeOf<T>()).Get());
    }

    // Ahead of the first request.
    template<std::derived_from<Family> T>
    static Engine::Task<> Load()
    {
        return Load(Engine::TypeOf<T>());
    }
    // Those of TypePath that the filter takes: one after the other, or all together.
    static Engine::Task<> LoadAll(ViewFilter filter = {});
    static Engine::Task<> LoadAllAsync(ViewFilter filter = {});

protected:
    static Engine::Ref<Family> Find(ViewType type);
    // Shows a view at once, or when it is loaded. Previous is the one that made way.
    static void OpenNow(ViewType type, ViewType previous, std::shared_ptr<ViewParam> param);
    static void CloseNow(const Engine::Ref<View>& next, std::function<void()> then);
    // Without the requests that wait.
    static void CloseShown(std::function<void()> complete);

    void CompleteAnimationOpen() final;
    void CompleteAnimationClose() final;

    // The class to which the layer belongs, from its turn on until the view has closed.
    static inline auto& _active = Engine::Static<ViewType>();

private:
    static Engine::Task<> Load(ViewType type);
    static Engine::Task<> LoadAndOpen(ViewType type, ViewType previous, std::shared_ptr<ViewParam> param);
    static void StartOpen(Family& view, ViewType previous, const std::shared_ptr<ViewParam>& param);

    void StartOpenAnimation(const Engine::Ref<View>& previousView, const std::shared_ptr<ViewParam>& param) final;
    void StartCloseAnimation(const Engine::Ref<View>& nextView) final;

    static inline auto& _views = Engine::Static<Engine::OrderedMap<ViewType, Engine::Ref<Family>>>();
    static inline Engine::Ref<Family> _opened;

    // Stays when the view has closed, and hears of the next opening, too, unless that brings one of its own.
    std::shared_ptr<ViewParam> _viewParam;
};

} // namespace Ambrell::UI
