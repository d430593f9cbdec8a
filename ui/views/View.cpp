#include "ui/views/View.h"

#include "engine/objects/Assets.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/tasks/Waits.h"
#include "ui/input/Controls.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePage.h"
#include "ui/views/BasePopup.h"

#include <map>
#include <utility>

namespace Ambrell::UI
{

void View::Describe(Engine::Fields<View>& fields) { fields.Add<&View::ActiveBehaviour>(); }

void View::OnRegistered()
{
    std::multimap<std::size_t, const Engine::Field*> fieldsByDepth;
    for (const Engine::Field& field : Type().Fields().Fields)
        fieldsByDepth.emplace(field.Way.size(), &field);
    void* const whole = Engine::ComponentType::Whole(*this);
    for (const auto& [depth, field] : fieldsByDepth)
        if (auto* control = dynamic_cast<IControl*>(field->Type->Target(field->In(whole))))
            Engine::Guard(this, [&] { HandleCustomAttributes(*control, *field); });
}

void View::StartOpenAnimation(const Engine::Ref<View>& previousView, const std::shared_ptr<ViewParam>& param)
{
    Engine::Guard(this, [&] { OnOpenStart(param); });
    PlayAnimationOpen(previousView);
}

void View::StartCloseAnimation(const Engine::Ref<View>& nextView)
{
    Engine::Guard(this, [&] { OnCloseStart(); });
    PlayAnimationClose(nextView);
}

void View::CompleteAnimationOpen()
{
    Engine::Guard(this, [&] { OnOpenComplete(); });
    RunOnce(OpenAnimationCompleted);
}

void View::CompleteAnimationClose()
{
    Engine::Guard(this, [&] { OnCloseComplete(); });
    RunOnce(CloseAnimationComplete);
}

void View::RunOnce(Actions& actions)
{
    // What is added meanwhile is for the next time.
    for (const std::function<void()>& action : std::exchange(actions, {}))
        Engine::Guard(this, action);
}

void View::OpenMenu(ViewType page) { BasePage::Open(page); }
void View::OpenWindow(ViewType popup) { BasePopup::Open(popup); }
void View::OpenPopup(ViewType messageBox) { BaseMessageBox::Open(messageBox); }

Engine::Task<Engine::Ref<Engine::SceneObject>> View::LoadObject(std::string path, std::string scene, std::string error)
{
    const Engine::Ref<Engine::SceneObject> source = Engine::Assets::Get<Engine::SceneObject>(path);
    if (!source) {
        Engine::Log::Error("[View] Can't instantiate view, path: " + path);
        Engine::Log::Error(error);
        co_return {};
    }
    const Engine::Ref<Engine::SceneObject> copy = Copy(*source).SetPositionXY(OffScreen.x, OffScreen.y);
    const Engine::Ref<Engine::Scene> family = Engine::Scene::Named(scene);
    copy->MoveTo(family ? *family : Engine::Scene::Create(scene));
    // Its components start before it is put to sleep: what they find then is the template's, not an animation's.
    co_await Engine::NextFrame();
    co_return copy;
}

} // namespace Ambrell::UI
