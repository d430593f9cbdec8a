/*
 * Takes a seat from free to reserved to occupied, and on request turns it into a business seat.
 * SetInfo supplies the label and the business mesh that Upgrade later reveals, while SetCharacter
 * puts the passenger under the seat's anchor and marks it taken.
 */
#include "minigames/SeatingPeople/PassengerSeat.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::SeatingPeople
{

using namespace Engine;

void PassengerSeat::Describe(Fields<PassengerSeat>& fields)
{
    using Seat = PassengerSeat;
    fields.Base<BaseRayCastTarget>();
    fields
        .Add<&Seat::_number, &Seat::_side, &Seat::_text, &Seat::_tag, &Seat::_characterTransform, &Seat::_simpleSeat>();
    fields.Add<&Seat::_businessSeatTransform, &Seat::_businessSeat, &Seat::_animationCurve, &Seat::_confetti,
               &Seat::_heartFx>();
}

// Half the depth plus a gap of 0.1: a seat 1 deep at z = 2 gives z = 2.6.
Vector3 PassengerSeat::GeExtremePosition() const { return Position() + Vector3(0, 0, 0.1f + Size3D().z / 2); }

void PassengerSeat::SetInfo(std::shared_ptr<Mesh> businessSeatMesh)
{
    _text->SetValue(NameOf(_number));
    _businessSeat->SetMesh(std::move(businessSeatMesh));
}

void PassengerSeat::Reserve()
{
    _tag->Object().SetLayer(Object().Layer());
    _text->Object().SetLayer(Object().Layer());
}

void PassengerSeat::SetCharacter(SceneObject& character, bool isAnimated)
{
    character.PutUnder(_characterTransform);
    // Only the position is animated; the fixed rotation is set just for those placed at once.
    if (isAnimated)
        MoveLocal(character, Vector3(0), 0.15f).Ease(Ease::InQuad);
    else
        character.SetLocalPosition(Vector3(0)).SetLocalRotation(Vector3(90, 90, 90));
    // Covers passengers who are seated without an earlier Reserve.
    Reserve();
    _isEmpty = false;
}

void PassengerSeat::Upgrade()
{
    _confetti->Play();
    _simpleSeat->SetEnabled(false);
    _text->SetVisible(false);
    _tag->SetEnabled(false);
    // Shrunk before it is enabled, so it never appears at full size ahead of its growth.
    _businessSeatTransform->SetLocalScale(0.5f);
    _businessSeat->SetEnabled(true);
    ScaleTo(_businessSeatTransform, 1, 0.35f).Delay(0.05f).Ease(_animationCurve);
}

void PassengerSeat::EnableHeartFx(bool value)
{
    if (value)
        _heartFx->Play();
    else
        _heartFx->Stop(ParticleStop::Everything);
}

} // namespace Tarmora::SeatingPeople
