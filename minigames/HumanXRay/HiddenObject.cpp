/*
 * Finds out whether the window covers a hidden thing, and colours the thing once it has been
 * scanned.
 */
#include "minigames/HumanXRay/HiddenObject.h"

#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "minigames/HumanXRay/Scanner.h"

namespace Tarmora::HumanXRay
{

using namespace Engine;

namespace
{

// That of the window's collider.
constexpr int GamePlayLayer = 10;

} // namespace

void HiddenObject::Describe(Fields<HiddenObject>& fields)
{
    using Self = HiddenObject;
    fields.Add<&Self::_type, &Self::_hiddenName, &Self::_meshRenderersList, &Self::_hadOffset, &Self::_forbiddenColor,
               &Self::_notForbiddenColor>();
}

bool HiddenObject::IsFoundScanner() const
{
    // The ray runs from the thing towards the camera, so a window in between is hit within 50
    // units.
    const Ray sight{Position(), glm::normalize(Camera()->Object().Position() - Position())};
    const std::optional<RayHit> hit = Physics::Raycast(sight, 50, LayerMask::Of(GamePlayLayer));
    if (!hit)
        return false;
    // The collider sits on a child of the window's object, so the Scanner is looked for on the
    // parent; a collider without a parent counts as no window.
    const Ref<SceneObject> owner = hit->Collider->Object().Parent();
    return owner && owner->Get<Scanner>();
}

void HiddenObject::MarkScanned()
{
    _isFound = true;
    ChangeColor(IsForbidden() ? _forbiddenColor : _notForbiddenColor);
}

void HiddenObject::ChangeColor(const Color& color)
{
    for (const Ref<MeshRenderer>& renderer : _meshRenderersList)
        renderer->OwnMaterial()->SetColor(Property::Color, color);
}

} // namespace Tarmora::HumanXRay
