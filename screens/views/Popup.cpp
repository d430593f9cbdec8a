/*
 * Dims the popup layer before a popup comes into view and lifts the dimming after it has gone,
 * with a touch-only box in the world as a blocker.
 */
#include "screens/views/Popup.h"

#include "engine/physics/BoxCollider.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Ambrell::UI
{

void Popup::Create3DBlocker()
{
    Blocker3D = Engine::SceneObject::Create("3DBlocker", Object());
    Blocker3D->SetLayer(LayerManager::Popup()).SetLocalScale({100, 100, 1});
    auto& box = Blocker3D->Add<Engine::BoxCollider>();
    box.SetTrigger(true);
    // It stands in the middle of the level, whose passengers and stars must not meet it.
    box.SetTouchOnly(true);
}

Engine::Task<> Popup::DimAndAppear()
{
    // Set at each opening, since the box is made only once; without a main camera it keeps the z
    // it has.
    if (const Engine::Ref<Engine::Camera> camera = Engine::Camera::Main())
        Blocker3D->SetPositionZ(camera->Object().Position().z - 1);
    FadeScreen = Recycler::Get<Tarmora::FadeScreen>();
    co_await FadeScreen->Dim(LayerManager::Popup());
    SetPosition2D({0, 0});
    CompleteAnimationOpen();
}

Engine::Task<> Popup::LeaveAndClear()
{
    MoveOffScreen();
    co_await Tarmora::FadeScreen::Lift(std::exchange(FadeScreen, {}), LayerManager::Popup());
    CompleteAnimationClose();
}

} // namespace Ambrell::UI
