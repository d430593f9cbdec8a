/*
 * Builds a small set of sample pages, popups and message boxes whose buttons open one another by
 * name. Open fills the path tables of the three families first, since loading and the name lookup
 * both read them. It then loads and shows the loading page, loads the rest, and asks for HallPage.
 * The views report the end of their own animations, which a page change waits for.
 */
#include "ui/samples/SampleViews.h"

#include "engine/tasks/All.h"
#include "engine/tweens/Motions.h"
#include "ui/samples/SampleTexts.h"
#include "ui/samples/SampleWidgets.h"
#include "ui/views/BackManager.h"
#include "ui/widgets/BaseButton.h"

namespace Ambrell::UI::Samples
{

namespace
{

template<class... Views>
ViewPaths PathsOf()
{
    // MapPopup, for one, gets the path "UI/Samples/MapPopup".
    ViewPaths paths;
    ((paths[Engine::TypeOf<Views>()] = "UI/Samples/" + ViewType(Engine::TypeOf<Views>()).Name()), ...);
    return paths;
}

template<class Family>
void OpenNamed(const std::string& name)
{
    // Goes over a copy, so a change to the table during Open can't disturb the loop. A name that
    // isn't in the table opens nothing.
    for (const auto& [type, path] : ViewPaths(Family::TypePath))
        if (type.Name() == name)
            Family::Open(type);
}

} // namespace

template<class Family>
void SampleView<Family>::OnCreate()
{
    for (const Engine::Ref<BaseButton>& button : this->Object().template FindAll<BaseButton>())
        button->Click.Add(*this, [this, name = button->Object().Name()] {
            if (name == "Back")
                BackManager::Back(*this);
            OpenNamed<BasePage>(name);
            OpenNamed<BasePopup>(name);
            OpenNamed<BaseMessageBox>(name);
        });
}

template<class Family>
Engine::Task<> SampleView<Family>::Appear()
{
    this->SetPosition2D({0, 0});
    if (const Engine::Ref<Engine::SceneObject> body = this->Object().At("Body")) {
        body->SetLocalScale(0);
        co_await Engine::ScaleTo(body, 1.12f, 0.23f);
        co_await Engine::ScaleTo(body, 1, 0.12f);
    }
    // Needed without a "Body" too: a page change stays in progress, and refuses requests, until
    // this is called.
    this->CompleteAnimationOpen();
}

template<class Family>
Engine::Task<> SampleView<Family>::Disappear()
{
    if (const Engine::Ref<Engine::SceneObject> body = this->Object().At("Body"))
        co_await Engine::ScaleTo(body, 0, 0.2f);
    this->SetPosition2D({1000, 1000});
    this->CompleteAnimationClose();
}

// The member definitions are in this file alone, so a family that a sample view uses needs its
// line here.
template class SampleView<BasePage>;
template class SampleView<BasePopup>;
template class SampleView<BaseMessageBox>;

Engine::Task<> SampleViews::Open()
{
    BasePage::TypePath = PathsOf<LoadingPage, HallPage, GatePage>();
    BasePage::LoadingPagePath = "UI/Samples/LoadingPage";
    BasePopup::TypePath = PathsOf<MapPopup, GiftPopup>();
    BaseMessageBox::TypePath = PathsOf<DelayBox, RatingBox>();
    // OpenLoadingPage refuses a page that isn't registered, so this load must end first.
    co_await PageManager::LoadLoadingPage();
    PageManager::OpenLoadingPage();
    co_await Engine::All(PageManager::LoadAllAsync(), PopupManager::LoadAllAsync(), MessageBoxManager::LoadAllAsync());
    PageManager::Open<HallPage>();
}

void Register()
{
    Engine::ComponentTypes::Add<LoadingPage, HallPage, GatePage, MapPopup, GiftPopup, DelayBox, RatingBox,
                                SampleViews>();
    Engine::ComponentTypes::Add<Message, Card, PaleTab, SampleWidgets, TextRow, SampleTexts>();
}

} // namespace Ambrell::UI::Samples
