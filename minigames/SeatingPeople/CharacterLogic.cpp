/*
 * Carries one passenger from touch to seat. Selected starts a line, Update tries to finish it each
 * frame, and a finished path reserves the seat and sends him off. TargetFound follows 0.3 s later,
 * and his own Completed event finally puts him into the seat. ForcePass joins at the walk and
 * raises no TargetFound.
 */
#include "minigames/SeatingPeople/CharacterLogic.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "core/VibrationManager.h"
#include "minigames/SeatingPeople/CharacterLine.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>

namespace Tarmora::SeatingPeople
{

using namespace Engine;

using namespace std::chrono_literals;

CharacterLogic::CharacterLogic(SeatingPeople::AirplaneCharacter& airplaneCharacter, PassengerSeat& seat,
                               Ref<Camera> camera)
    : SeatLineLogic(camera), _airplaneCharacter(airplaneCharacter), _seat(seat)
{
    airplaneCharacter.Completed.Add<&CharacterLogic::OnSatDown>(*this);
}

void CharacterLogic::Selected()
{
    // _isMoving is never cleared, so one logic serves a single walk.
    if (_isMoving || !CanStartLine())
        return;
    CharacterLine& line = *Ambrell::UI::Recycler::Get<CharacterLine>();
    line.Object().PutInto(_airplaneCharacter->Parent());
    line.Begin(_airplaneCharacter->PlaceNumber());
    StartLine(line, _airplaneCharacter->Position());
}

void CharacterLogic::Update()
{
    if (DrawLine())
        Move();
}

bool CharacterLogic::IsArrival(const Hits& hits) const
{
    // Both the type and the number must match: another seat under the finger is no arrival.
    return std::ranges::any_of(hits, [this](const Hit& hit) {
        const auto* seat = dynamic_cast<const PassengerSeat*>(hit.Area.Get());
        return seat && seat->TargetType == TargetType::Seat && seat->Number() == _seat->Number();
    });
}

void CharacterLogic::Move()
{
    std::vector<Vector3> path = FinishLine(*_seat, _seat->Side());
    // Empty as long as the line has not arrived, and Update asks again in the next frame.
    if (path.empty())
        return;
    WalkToSeat(std::move(path));
    Ambrell::DelayedCall::Run(0.3s, *this, [this] { OnTargetFound(); });
}

void CharacterLogic::WalkToSeat(std::vector<Vector3> path)
{
    _isMoving = true;
    // Taken as he sets off, not when he sits down.
    _seat->Reserve();
    // He turns into the row in front of the seat.
    const Vector3 entry(AisleEdge(*_seat, _seat->Side()), path.back().y, _seat->Collider().WorldBounds().Max.z);
    path.insert(path.end(), {entry, _seat->GeExtremePosition()});
    _airplaneCharacter->MoveTowards(std::move(path));
}

void CharacterLogic::ForcePass(PassengerSeat& seat, std::vector<Vector3> path)
{
    // Replaced before the walk, because WalkToSeat and later OnSatDown use whatever seat is stored
    // here.
    _seat = seat;
    ReleaseLine();
    WalkToSeat(std::move(path));
}

void CharacterLogic::OnTargetFound()
{
    // The line goes first, so the listeners find him without one.
    ReleaseLine();
    TargetFound();
}

void CharacterLogic::OnSatDown() { _seat->SetCharacter(_airplaneCharacter->Object(), true); }

void CharacterLogic::UpdateSeat()
{
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    _seat->Upgrade();
}

} // namespace Tarmora::SeatingPeople
