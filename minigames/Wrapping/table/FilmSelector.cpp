/*
 * Moves a roll of film between its slot and its lifted place, and remembers where its parts
 * belong. A tap on a roll that is locked behind a video reports it at once; another roll lifts
 * first and reports when it has arrived. Init must run while the parts are at rest, since
 * OnReturn, OriginPoint and TakeBodyBack all work from the places it stores.
 */
#include "minigames/Wrapping/table/FilmSelector.h"

#include "core/kit/VideoWiggle.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::Wrapping
{

using namespace Engine;

void FilmSelector::Describe(Fields<FilmSelector>& fields)
{
    fields.Add<&FilmSelector::_pointToBeSelected, &FilmSelector::_meshRenderers,
               &FilmSelector::_premiumAnimationSpawnPosition, &FilmSelector::_interactionReader,
               &FilmSelector::MovableObject, &FilmSelector::ControlledObject>();
}

void FilmSelector::Init(FilmTypes filmType, bool isPremium)
{
    _filmType = filmType;
    _isPremium = isPremium;
    _originMovablePoint = MovableObject->LocalPosition();
    _bodyPosition = ControlledObject->LocalPosition();
    _bodyRotation = ControlledObject->LocalRotation();
}

void FilmSelector::SetMaterial(const std::shared_ptr<Material>& material)
{
    for (const Ref<MeshRenderer>& renderer : _meshRenderers) {
        renderer->SetSharedMaterial(material);
        renderer->SetFloat("_Displacement", 0);
    }
}

void FilmSelector::Show() { Object().SetActive(true); }

void FilmSelector::Hide()
{
    _rotationSequence.Kill();
    Object().SetActive(false);
}

void FilmSelector::CreatePremiumItem(const PremiumItem& badgeTemplate)
{
    _premiumAvailable = true;
    _premiumItem = Copy(badgeTemplate, _premiumAnimationSpawnPosition);
    _premiumItem->Init();
}

void FilmSelector::ShowPremiumItem()
{
    if (_premiumItem)
        _premiumItem->Show();
}

void FilmSelector::HidePremiumItem()
{
    if (!_premiumItem)
        return;
    _premiumAvailable = false;
    _premiumItem->Hide();
    _rotationSequence.Kill();
}

void FilmSelector::PremiumFilmAnimation()
{
    // The rest pose is read from the roll's present angles, so a second wiggle begun during the
    // first would take a tilted pose for it.
    if (!_premiumAvailable || _rotationSequence)
        return;
    const Vector3 rest = MovableObject->LocalEulerAngles();
    _rotationSequence = VideoWiggle(*MovableObject, rest, {5, 0, 0}).OnEnded(*this, [this, rest] {
        MovableObject->SetLocalRotation(rest);
    });
}

void FilmSelector::OnPointerPressed()
{
    if (_premiumAvailable)
        Selected(_filmType);
    else if (!_canReturnToOriginPoint)
        StartSelectionAnimation();
}

void FilmSelector::StartSelectionAnimation()
{
    // Set before the move, so that another tap on the way up does nothing. Lifting makes the table
    // busy, and Selected at the end of the move frees it.
    _canReturnToOriginPoint = true;
    _selectingSequence.Kill();
    _selectingSequence = MoveLocal(MovableObject, _pointToBeSelected->LocalPosition(), 0.2f).OnCompleted(*this, [this] {
        Selected(_filmType);
    });
    Lifting();
}

void FilmSelector::OnReturn()
{
    _canReturnToOriginPoint = false;
    MoveLocal(MovableObject, _originMovablePoint, 0.1f);
}

void FilmSelector::LockSelectionPossibility() { _interactionReader->SetEnabled(false); }
void FilmSelector::UnlockSelectionPossibility() { _interactionReader->SetEnabled(true); }

// Uses the stored places, so the result is the same while the roll is lifted. With the lifting
// part at height 0.1 and the body 0.2 above it, the body belongs at 0.3 in the roll.
Vector3 FilmSelector::OriginPoint() const { return Object().ToWorld(_originMovablePoint + _bodyPosition); }
Vector3 FilmSelector::OriginRotation() const { return ToAngles(Object().Rotation() * _bodyRotation); }

void FilmSelector::TakeBodyBack()
{
    // The lifting part goes to its slot first; the body then lands just where OriginPoint has led
    // it, without a jump.
    MovableObject->SetLocalPosition(_originMovablePoint);
    ControlledObject->PutInto(MovableObject, _bodyPosition, _bodyRotation);
}

Tween FilmSelector::MoveFilm(const Vector3& offset)
{
    // Counted from the slot and not from the present place, so repeated calls don't add up and a
    // zero offset brings the roll back.
    return MoveTo(Object(), Object().Parent()->Position() + offset, 0.5f);
}

Vector3 FilmSelector::GetCurrentPosition() const { return MovableObject->Position(); }
void FilmSelector::SetPosition(const Vector3& position) { MovableObject->SetPosition(position); }

} // namespace Tarmora::Wrapping
