#include "ui/views/Blocker.h"

#include "ui/elements/BoxCollider2DScaler.h"
#include "ui/input/CameraManager.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Ambrell::UI
{

Engine::SceneObject& Blocker::MakeTemplate()
{
    // Until it is shown, it measures itself by the pages' camera.
    Engine::SceneObject& blocker = Engine::SceneObject::CreateTemplate("Blocker").SetLayer(LayerManager::Page());
    blocker.Add<Engine::Collider2D>();
    blocker.Add<Blocker>();
    blocker.Add<BoxCollider2DScaler>();
    return blocker;
}

void Blocker::Show(int layer)
{
    // Coming back to life, it takes the size of this layer's camera.
    Object().SetActive(false);
    Object().SetLayer(layer).SetActive(true);
    Object().RemoveParent();
    if (const Engine::Ref<Engine::Camera> camera = CameraManager::GetCameraOn(layer))
        SetPosition(camera->Object().Position() + Engine::Vector3(0, 0, camera->Near() + 1));
}

void Blocker::Hide() { Recycler::Release(*this); }

} // namespace Ambrell::UI
