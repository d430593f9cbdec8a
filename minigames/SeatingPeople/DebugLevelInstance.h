#pragma once

#include "minigames/SeatingPeople/LevelInstance.h"

namespace Tarmora::SeatingPeople
{

// A level that also redecorates the cabin, for the debug panel.
class DebugLevelInstance final : public LevelInstance
{
public:
    // The controller applies these to the scene.
    Engine::Vector3 StewardessRotation{0};
    Engine::Vector3 StewardessPosition{0};
    Engine::Color EnvironmentMaterialColor;
    Engine::Color CameraBackgroundColor;
    std::shared_ptr<Engine::Texture> EnvironmentTexture;

    // Paints the lines on its own floor.
    void Init();

    static void Describe(Engine::Fields<DebugLevelInstance>& fields);

private:
    Engine::Color _boundsLineColor;
    Engine::Ref<Engine::MeshRenderer> _rightBoundsLineMesh, _leftBoundsLineMesh;
    Engine::Ref<Engine::MeshRenderer> _centerLineMeshRenderer;
    Engine::Color _centerLineColor;
    std::shared_ptr<Engine::Texture> _centerLineTexture;
    Engine::Vector2 _centerLineTilling{1, 1};
    Engine::Vector2 _centerLineOffset{0, 0};
};

} // namespace Tarmora::SeatingPeople
