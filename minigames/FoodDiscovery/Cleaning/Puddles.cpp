/*
 * Soaks up the drink by lowering the vertices of a mesh. Init must come first: it keeps one set of
 * positions as the measure and one that sinks. MoveVertices pushes the second set down around the
 * sponge and compares both to get the share that is gone. Once that reaches _percentageWin, the
 * puddle counts as done.
 */
#include "minigames/FoodDiscovery/Cleaning/Puddles.h"

#include "core/VibrationManager.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

#include <algorithm>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Puddles::Describe(Fields<Puddles>& fields) { fields.Add<&Puddles::_meshFilter, &Puddles::_percentageWin>(); }

void Puddles::Init()
{
    // The positions are rewritten during play, so the mesh it was given has to stay untouched.
    const auto mesh = std::make_shared<Mesh>(*_meshFilter->Mesh());
    mesh->SetChangingOften(true);
    _meshFilter->SetMesh(mesh);
    _originalVertices.assign(mesh->Positions().begin(), mesh->Positions().end());
    _currentVertices = _originalVertices;
    _minPositionY = mesh->LocalBounds().Min.y;
}

void Puddles::Loaded(int layer)
{
    Object().SetLayer(layer);
    _isReady = true;
}

void Puddles::MoveVertices(const Vector3& hitPoint, float radius)
{
    if (!_isReady)
        return;
    if (PushDown(_meshFilter->Object().ToLocal(hitPoint), radius)) {
        VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
        _meshFilter->Mesh()->SetPositions(_currentVertices);
        _meshFilter->Mesh()->RecalculateNormals();
    }
    // What is left still sinks under the sponge after completion, but is no longer reported.
    if (_isCompleted)
        return;
    const float soaked = SoakedShare();
    Changed(soaked);
    if (soaked >= _percentageWin) {
        // Set before the last report, because CleaningController asks IsCompleted while it handles
        // that.
        _isCompleted = true;
        Changed(1);
    }
}

bool Puddles::PushDown(const Vector3& center, float radius)
{
    bool hasReached = false;
    for (Vector3& vertex : _currentVertices)
        if (glm::distance(center, vertex) <= radius) {
            // Lowers to the bottom of the sponge's sphere and never raises: with the centre at 0.3
            // and a radius of 0.2, a vertex at 0.25 sinks to 0.1, and one at 0.05 stays.
            vertex.y = std::min(vertex.y, center.y - radius);
            hasReached = true;
        }
    return hasReached;
}

// Averages how much of its first height each vertex has kept: over a lowest point of 0, one that
// went from 0.4 to 0.1 has 0.25 left, so 0.75 of it is soaked up.
float Puddles::SoakedShare() const
{
    float left = 0;
    for (std::size_t i = 0; i < _currentVertices.size(); ++i)
        left += InverseLerp(_minPositionY, _originalVertices[i].y, _currentVertices[i].y);
    return 1 - left / static_cast<float>(_currentVertices.size());
}

void Puddles::Dry(float seconds)
{
    // Nothing of it is above the tray where the sponge has been everywhere.
    const float height = std::max(_meshFilter->WorldBounds().Max.y - Object().Position().y, 0.0f);
    // Its foot lies a little above the tray, so its own height would not be enough.
    MoveBy(Object(), {0, -1.5f * height, 0}, seconds);
}

} // namespace Tarmora::FoodDiscovery
