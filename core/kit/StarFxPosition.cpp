/*
 * Maps a level point to the pages' camera: the main camera projects it to the screen, and the page
 * camera turns that back into a world point.
 */
#include "core/kit/StarFxPosition.h"

#include "engine/graphics/Camera.h"
#include "ui/input/CameraManager.h"
#include "ui/views/LayerManager.h"

namespace Tarmora
{

Engine::Vector3 GetStarFxPosition(const Engine::Vector3& positionInLevel)
{
    const auto pageCamera = Ambrell::UI::CameraManager::GetCameraOn(Ambrell::UI::LayerManager::Page());
    return pageCamera->ToWorld(Engine::Camera::Main()->ToScreen(positionInLevel));
}

} // namespace Tarmora
