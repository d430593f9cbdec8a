/*
 * Bends a copy of the renderer's mesh through a list of deformers, and only in frames where
 * something has changed. OnLateUpdate lets LookAtDeformers compare each deformer's state with the
 * one in _seen; if any differs, Bend starts again from the points of _rest, applies the active
 * ones in turn and writes the result to _bent. Bend reads _seen, so it has to follow
 * LookAtDeformers.
 */
#include "engine/graphics/Deformable.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <glm/geometric.hpp>
#include <glm/matrix.hpp>

namespace Engine
{

namespace
{

// Two objects that travel together differ by rounding from frame to frame.
bool AreAlike(const Matrix& one, const Matrix& other)
{
    // Relative to the length of the first axis, so small and large objects are judged alike.
    const float tolerance = 1e-4f * glm::length(one[0]);
    for (int column = 0; column < 4; ++column)
        if (glm::distance(one[column], other[column]) > tolerance)
            return false;
    return true;
}

// A scale of 0 on any axis leaves a matrix without an inverse, which the bending needs.
bool HasVolume(const SceneObject& object)
{
    const Vector3 scale = object.WorldScale();
    return std::abs(scale.x * scale.y * scale.z) > 1e-15f;
}

void Transform(std::span<Vector3> points, const Matrix& matrix)
{
    for (Vector3& point : points)
        point = Vector3(matrix * Vector4(point, 1));
}

} // namespace

void Deformable::Describe(Fields<Deformable>& fields) { fields.Add<&Deformable::_deformers>(); }

MeshRenderer& Deformable::Renderer() const { return *Object().Get<MeshRenderer>(); }

// Keeps the copy from taking an already bent mesh as its rest shape.
void Deformable::OnCopied(const Component& source) { _rest = static_cast<const Deformable&>(source)._rest; }

void Deformable::OnLateUpdate()
{
    if (HasVolume(Object()) && LookAtDeformers())
        Bend();
}

bool Deformable::LookAtDeformers()
{
    bool hasChanged = false;
    _seen.resize(_deformers.size());
    for (std::size_t i = 0; i < _deformers.size(); ++i) {
        const Deformer* deformer = _deformers[i].Get();
        Seen now;
        if (deformer && deformer->IsRunning() && deformer->Updates() && HasVolume(deformer->Object()))
            now = {true, deformer->ShapeVersion(),
                   glm::inverse(deformer->Object().WorldMatrix()) * Object().WorldMatrix()};
        Seen& seen = _seen[i];
        if (now.IsActive != seen.IsActive || now.ShapeVersion != seen.ShapeVersion ||
            !AreAlike(now.ToDeformer, seen.ToDeformer))
        {
            // Stored only on a change, so slow drift adds up until it passes the tolerance.
            seen = now;
            hasChanged = true;
        }
    }
    return hasChanged;
}

void Deformable::Bend()
{
    if (!_rest)
        _rest = Renderer().Mesh();
    if (!_rest)
        return;
    if (!_bent) {
        _bent = std::make_shared<Mesh>(*_rest);
        _bent->SetChangingOften(true);
        Renderer().SetMesh(_bent);
    }
    _points.assign(_rest->Positions().begin(), _rest->Positions().end());
    for (std::size_t i = 0; i < _deformers.size(); ++i) {
        if (!_seen[i].IsActive)
            continue;
        // Each deformer works in its own space, on points that those before it have bent.
        Transform(_points, _seen[i].ToDeformer);
        _deformers[i]->Deform(_points);
        Transform(_points, glm::inverse(_seen[i].ToDeformer));
    }
    _bent->SetPositions(_points);
    _bent->RecalculateNormals();
}

} // namespace Engine
