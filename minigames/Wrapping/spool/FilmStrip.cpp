/*
 * Draws the film between roll and item by giving its shader two end points, their up directions
 * and the print's phase each late update. An uncut strip runs from the roll's rim to the end
 * object, while a piece made by Part runs between two points of its own.
 */
#include "minigames/Wrapping/spool/FilmStrip.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"

#include <cmath>

namespace Tarmora::Wrapping
{

using namespace Engine;

void FilmStrip::Describe(Fields<FilmStrip>& fields) { fields.Add<&FilmStrip::_body, &FilmStrip::_rollRadius>(); }

void FilmStrip::EndAt(Ref<SceneObject> end)
{
    _end = end;
    _lift = Vector3(0);
    _endUp = {0, 1, 0};
}

void FilmStrip::LieOn(const Vector3& normal, float distance)
{
    // On a shoulder the band is as high as elsewhere, and leans inwards.
    const float level = std::max(normal.x * normal.x + normal.z * normal.z, 0.5f);
    // Unlimited, this sets the up direction at right angles to the normal. For (0.8, 0.6, 0) it
    // would be 0.6 / 0.64, about 0.94, and is cut to 0.3, so up becomes (-0.24, 1, 0).
    const float lean = std::clamp(normal.y / level, -0.3f, 0.3f);
    _endUp = {-normal.x * lean, 1, -normal.z * lean};
    _lift = normal * distance;
}

FilmStrip& FilmStrip::Part(const Vector3& point, SceneObject& end)
{
    FilmStrip& piece = Copy(*this, Object().Parent());
    piece._loose = {point, EndPoint()};
    piece._endUp = _endUp;
    piece._phase = _phase;

    // The end moves back to the cut, so the phase grows by the length lost, in strip heights.
    // EndPoint must be read before EndAt replaces the end.
    _phase += glm::distance(point, EndPoint()) / Object().LocalScale().y;
    StartAt({});
    EndAt(end.SetPosition(point));
    return piece;
}

void FilmStrip::LetGo()
{
    Object().RemoveParent();
    // Only for a piece from Part, and only once: Cut turns from a point in the world into an
    // offset from the object.
    _loose->Cut -= Object().Position();
}

Vector3 FilmStrip::EndPoint() const { return _loose ? _loose->End : _end->Position() + _lift; }

Vector3 FilmStrip::RimPoint() const
{
    const Vector3 way = EndPoint() - _body->Position();
    const float distance = glm::length(way);
    // From inside the roll there is no tangent, and the root below would be of a negative number.
    if (distance <= _rollRadius)
        return EndPoint();
    // This is the cosine at the roll's centre between the way to the end and the touching point.
    // With radius 0.1 and distance 0.2 it is 0.5, so the point lies 0.05 along the way and about
    // 0.087 across it.
    const float ahead = _rollRadius / distance;
    const Vector3 front = glm::cross(way / distance, _body->Up());
    return _body->Position() + (way / distance * ahead + front * std::sqrt(1 - ahead * ahead)) * _rollRadius;
}

void FilmStrip::MatchRoll(const Vector3& rim, float phase)
{
    // The roll's u begins at its -x, and goes on towards its -z.
    const Vector3 local = _roll->Object().ToLocal(rim);
    const float u = glm::degrees(std::atan2(-local.z, -local.x)) / 360;
    // A quarter round, at -z, u is 0.25; with 4 repeats and phase 3 the shift is 2.
    _roll->SetFloat("_Shift", phase - u * _roll->FloatOf("_Repeats"));
}

void FilmStrip::OnLateUpdate()
{
    if (!_loose && !_end)
        return;
    MeshRenderer& renderer = *Object().Get<MeshRenderer>();
    const float height = Object().LocalScale().y;
    const Vector3 start = _loose ? Object().Position() + _loose->Cut : RimPoint();
    renderer.SetVector("_Start", Vector4(start, height));
    renderer.SetVector("_StartUp", Vector4(_loose ? _endUp : _body->Up(), 0));
    renderer.SetVector("_End", Vector4(EndPoint(), _phase));
    renderer.SetVector("_EndUp", Vector4(_endUp, 0));
    if (_roll)
        MatchRoll(start, _phase + glm::distance(start, EndPoint()) / height);
}

} // namespace Tarmora::Wrapping
