#include "ui/views/ModalView.h"

#include "engine/platform/Log.h"
#include "engine/platform/Text.h"
#include "engine/tasks/All.h"
#include "ui/input/CameraManager.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePopup.h"
#include "ui/views/Blocker.h"
#include "ui/views/LayerManager.h"

#include <utility>
#include <vector>

namespace Ambrell::UI
{

// --- One view after the other ---

template<class Family>
void ModalView<Family>::OpenNow(ViewType type, ViewType previous, std::shared_ptr<ViewParam> param)
{
    _active = type;
    if (const Engine::Ref<Family> view = Find(type))
        StartOpen(*view, previous, param);
    else
        LoadAndOpen(type, previous, std::move(param)).Forget();
}

template<class Family>
Engine::Task<> ModalView<Family>::LoadAndOpen(ViewType type, ViewType previous, std::shared_ptr<ViewParam> param)
{
    co_await Load(type);
    if (const Engine::Ref<Family> view = Find(type)) {
        StartOpen(*view, previous, param);
    } else {
        _active = {};
        Family::OpenNext(previous);
    }
}

template<class Family>
void ModalView<Family>::StartOpen(Family& view, ViewType previous, const std::shared_ptr<ViewParam>& param)
{
    _opened = view;
    view.State = UI::ViewState::Opening;
    const Engine::Ref<Blocker> blocker = Recycler::Get<Blocker>();
    blocker->Show(LayerManager::GetLayer<Family>());
    CameraManager::AddCameraRequest(view);
    view.Object().SetActive(true);
    view.OpenAnimationCompleted.push_back([view = _opened, blocker] {
        view->State = UI::ViewState::Opened;
        blocker->Hide();
    });
    view.StartOpenAnimation(Find(previous), param);
}

template<class Family>
void ModalView<Family>::CloseNow(const Engine::Ref<View>& next, std::function<void()> then)
{
    const Engine::Ref<Blocker> blocker = Recycler::Get<Blocker>();
    blocker->Show(LayerManager::GetLayer<Family>());
    _opened->State = UI::ViewState::Closing;
    _opened->CloseAnimationComplete.push_back([view = _opened, blocker, then = std::move(then)] {
        blocker->Hide();
        CameraManager::RemoveCameraRequest(*view);
        view->Object().SetActive(false);
        view->State = UI::ViewState::Closed;
        const ViewType closed = std::exchange(_active, {});
        _opened = {};
        if (then)
            Engine::Guard(nullptr, then);
        if (!_active)
            Family::OpenNext(closed);
    });
    _opened->StartCloseAnimation(next);
}

template<class Family>
void ModalView<Family>::CloseLast()
{
    if (_opened && _opened->State == UI::ViewState::Opened)
        CloseNow(Find(Family::NextType()), {});
}

template<class Family>
void ModalView<Family>::CloseShown(std::function<void()> complete)
{
    if (!_opened)
        complete();
    else if (_opened->State == UI::ViewState::Closing)
        _opened->CloseAnimationComplete.push_back(std::move(complete));
    else
        CloseNow({}, std::move(complete));
}

// --- What a view tells on its way ---

template<class Family>
void ModalView<Family>::StartOpenAnimation(const Engine::Ref<View>& previousView,
                                           const std::shared_ptr<ViewParam>& param)
{
    if (param)
        _viewParam = param;
    if (_viewParam)
        _viewParam->Open();
    OpenStart(static_cast<Family&>(*this));
    View::StartOpenAnimation(previousView, param);
}

template<class Family>
void ModalView<Family>::CompleteAnimationOpen()
{
    if (_viewParam)
        _viewParam->Opened();
    View::CompleteAnimationOpen();
    OpenComplete(static_cast<Family&>(*this));
}

template<class Family>
void ModalView<Family>::StartCloseAnimation(const Engine::Ref<View>& nextView)
{
    if (_viewParam)
        _viewParam->Close();
    CloseStart(static_cast<Family&>(*this));
    View::StartCloseAnimation(nextView);
}

template<class Family>
void ModalView<Family>::CompleteAnimationClose()
{
    // The view may open again in here, with something else.
    const std::shared_ptr<ViewParam> param = _viewParam;
    View::CompleteAnimationClose();
    CloseComplete(static_cast<Family&>(*this));
    if (param)
        param->Closed();
}

// --- Loading ---

template<class Family>
Engine::Ref<Family> ModalView<Family>::Find(ViewType type)
{
    const Engine::Ref<Family>* view = _views.Find(type);
    return view ? *view : Engine::Ref<Family>();
}

template<class Family>
Engine::Task<> ModalView<Family>::Load(ViewType type)
{
    const ModalTexts& texts = Family::Texts;
    const std::string* path = TypePath.Find(type);
    if (!path) {
        Engine::Log::Error(Engine::Format(texts.NoPath, type.FullName()));
        co_return;
    }
    const Engine::Ref<Engine::SceneObject> object =
        co_await LoadObject(*path, std::string(texts.SceneName), Engine::Format(texts.NotLoaded, type.FullName()));
    if (!object)
        co_return;
    const Engine::Ref<Family> view = object->Get<Family>();
    if (!view) {
        Engine::Log::Error("Missing Page component on " + object->Path());
        co_return;
    }
    Engine::Guard(view.Get(), [&] { view->OnCreate(); });
    if (Find(view->Type())) {
        Engine::Log::Error(Engine::Format(texts.IsRegistered, ViewType(view->Type()).Name()));
    } else {
        _views[view->Type()] = view;
        view->OnRegistered();
    }
    object->SetActive(false);
}

template<class Family>
Engine::Task<> ModalView<Family>::LoadAll(ViewFilter filter)
{
    for (const ViewType type : Chosen(TypePath, filter))
        co_await Load(type);
}

template<class Family>
Engine::Task<> ModalView<Family>::LoadAllAsync(ViewFilter filter)
{
    std::vector<Engine::Task<>> loads;
    for (const ViewType type : Chosen(TypePath, filter))
        loads.push_back(Load(type));
    return Engine::All(std::move(loads));
}

template class ModalView<BasePopup>;
template class ModalView<BaseMessageBox>;

} // namespace Ambrell::UI
