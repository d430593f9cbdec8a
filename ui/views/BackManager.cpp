/*
 * Hands the back key to the view in front, and carries out the step back that a view asks for.
 * Both follow one order: message boxes cover popups, and popups cover pages. OnUpdate only tells
 * the view of the key; the closing is done in Back, and only there does IsLocked count.
 */
#include "ui/views/BackManager.h"

#include "engine/objects/Scene.h"
#include "engine/platform/Input.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePage.h"
#include "ui/views/BasePopup.h"

namespace Ambrell::UI
{

void BackManager::Init()
{
    Engine::SceneObject& object = Engine::SceneObject::Create("BackManager");
    MakePersistent(object);
    _instance = object.Add<BackManager>();
}

bool BackManager::PopupLayerActive() { return !BaseMessageBox::IsCloseValid(); }
bool BackManager::PageLayerActive() { return PopupLayerActive() && BasePopup::IsStackEmpty(); }
bool BackManager::IsEmpty() { return PageLayerActive() && BasePage::IsStackEmpty(); }

void BackManager::OnUpdate()
{
    if (!ActiveInput || !Engine::Input::BackKeyReleased())
        return;
    Engine::Ref<View> target;
    // PageLayerActive implies PopupLayerActive, so it has to be asked first.
    if (PageLayerActive())
        target = BasePage::IsStackEmpty() ? BasePage::BaseMainPage() : BasePage::TopPage();
    else if (PopupLayerActive())
        target = BasePopup::Top();
    else
        target = BaseMessageBox::Top();
    if (target)
        target->BackPressed();
}

void BackManager::Back(const Engine::Ref<View>& instigator)
{
    const View* view = instigator.Get();
    // Stands before the lock, which doesn't hold message boxes. With no instigator all the casts
    // fail, and nothing closes.
    if (dynamic_cast<const BaseMessageBox*>(view) && BaseMessageBox::IsCloseValid())
        BaseMessageBox::CloseLast();
    else if (IsLocked)
        return;
    else if (dynamic_cast<const BasePopup*>(view) && PopupLayerActive())
        BasePopup::CloseLast();
    else if (dynamic_cast<const BasePage*>(view) && PageLayerActive() && !BasePage::IsStackEmpty())
        BasePage::CloseLast();
}

} // namespace Ambrell::UI
