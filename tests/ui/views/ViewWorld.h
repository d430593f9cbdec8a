/*
 * Gives view tests a world of their own and a written record of what happens in it. ViewWorld
 * writes settings and view templates into an asset folder for the test; Noted turns a view into
 * one that adds diary lines from its hooks and animations; MakeParam does the same for the
 * opener's side. They all write to one diary, so its order shows how hooks, animations and
 * openers' events interleave.
 */
#pragma once

#include "engine/platform/Files.h"
#include "tests/ui/UiWorld.h"
#include "ui/views/BackManager.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePage.h"
#include "ui/views/BasePopup.h"
#include "ui/views/Blocker.h"

namespace Ambrell::UI::Test
{

inline std::string NameOfView(const View& view) { return ViewType(view.Type()).Name(); }

// A view that writes down what happens to it. Its animations end at once, unless the test wants to end them.
template<class Base>
class Noted : public Base
{
public:
    // One flag for each Base: setting it for BasePopup leaves pages and message boxes alone. A
    // test that sets it has to call FinishOpening and FinishClosing itself.
    static inline bool IsHeld = false;

    void FinishOpening() { this->CompleteAnimationOpen(); }
    void FinishClosing() { this->CompleteAnimationClose(); }
    using Base::Close;
    using Base::OpenMenu;
    using Base::OpenPopup;
    using Base::OpenWindow;

    // Just writes a line, so a back press does not close the view.
    void BackPressed() override { Note("back"); }

protected:
    void OnCreate() override { Note("create"); }
    void OnOpenStart(const std::shared_ptr<ViewParam>& param) override { Note(param ? "open with" : "open"); }
    void OnOpenComplete() override { Note("opened"); }
    void OnCloseStart() override { Note("close"); }
    void OnCloseComplete() override { Note("closed"); }
    void PlayAnimationOpen(const Engine::Ref<View>& previous) override
    {
        // Written before the animation is completed, since completing it runs on into the later
        // steps at once.
        Note("in" + NameOf(previous));
        if (!IsHeld)
            FinishOpening();
    }
    void PlayAnimationClose(const Engine::Ref<View>& next) override
    {
        Note("out" + NameOf(next));
        if (!IsHeld)
            FinishClosing();
    }

private:
    static std::string NameOf(const Engine::Ref<View>& view) { return view ? " for " + NameOfView(*view) : ""; }
    void Note(const std::string& what) { diary.push_back(NameOfView(*this) + " " + what); }
};

// What the opener of a view hears.
inline std::shared_ptr<ViewParam> MakeParam(const std::string& name)
{
    auto param = std::make_shared<ViewParam>();
    // The param owns its own subscriptions. The lambdas hold the name and not the param, so they
    // don't keep it alive.
    param->Open.Add(*param, [name] { diary.push_back(name + ".Open"); });
    param->Opened.Add(*param, [name] { diary.push_back(name + ".Opened"); });
    param->Close.Add(*param, [name] { diary.push_back(name + ".Close"); });
    param->Closed.Add(*param, [name] { diary.push_back(name + ".Closed"); });
    return param;
}

// Views by the names of their classes, in an asset folder of the test's own.
struct ViewWorld : UiWorld
{
    ViewWorld()
    {
        Engine::Assets::Reset();
        Engine::Files::SetAssetFolder(Engine::Files::DataFolder() + "/assets");
        Write("Layers", R"({"Page": 20, "Popup": 21, "MessageBox": 22})");
        Write("Config/LayerManager",
              R"({"type": "Ambrell.UI.LayerManager", "_page": 20, "_popup": 21, "_messageBox": 22})");
        Write("UI/Config", R"({"type": "Ambrell.UI.Config"})");
        Write("UI/Recycler", R"({"type": "Ambrell.UI.Recycler"})");
        // Asks LayerManager for its layers, so its config has to be written by now.
        MakeCamera(LayerManager::Page(), 1);
        MakeCamera(LayerManager::Popup(), 2);
        MakeCamera(LayerManager::MessageBox(), 3);
        Logged();
    }

    ~ViewWorld() override
    {
        Engine::Scene::UnloadAll();
        Engine::Files::Reset();
        // Statics outlast the test, so a held animation would carry over into the next one.
        Noted<BasePage>::IsHeld = Noted<BasePopup>::IsHeld = Noted<BaseMessageBox>::IsHeld = false;
    }

    static void Write(const std::string& path, std::string_view text)
    {
        // A failed ASSERT leaves this function, not the test that called it.
        ASSERT_TRUE(Engine::Files::Replace(Engine::Files::AssetFolder() + "/" + path + ".json", text));
    }

    template<class T>
    static void AddTemplate(ViewPaths& paths, const std::string& fields = "")
    {
        const ViewType type = Engine::TypeOf<T>();
        Engine::ComponentTypes::Add<T>();
        // fields goes in right after the type and so has to begin with a comma when it isn't
        // empty.
        Write("UI/" + type.Name(),
              R"({"position": [3, 4, 5], "components": [{"type": ")" + type.FullName() + "\"" + fields + "}]}");
        paths[type] = "UI/" + type.Name();
    }

    // The layers on which no touch gets through.
    static std::vector<int> Blocked()
    {
        std::vector<int> layers;
        for (const Engine::Ref<Blocker>& blocker :
             Engine::Scene::Persistent().FindAll<Blocker>(Engine::Search::ActiveOnly))
            layers.push_back(blocker->Object().Layer());
        return layers;
    }
};

} // namespace Ambrell::UI::Test
