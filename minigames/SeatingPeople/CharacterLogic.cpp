#include "minigames/SeatingPeople/CharacterLogic.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "core/VibrationManager.h"
#include "minigames/SeatingPeople/CharacterLine.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::SeatingPeople
{

using namespace Engine;

using namespace std::chrono_literals;

namespace
{

// The seat between it and the aisle, if there is one, else the seat itself.
const PassengerSeat& AisleSeatOf(const PassengerSeat& seat)
{
    const PassengerSeat* nearest = &seat;
    for (const Ref<PassengerSeat>& other : seat.Parent()->FindAll<PassengerSeat>()) {
        const bool isNeighbour = other->Side() == seat.Side() && other->LocalPosition().z == seat.LocalPosition().z;
        if (isNeighbour && std::abs(other->LocalPosition().x) < std::abs(nearest->LocalPosition().x))
            nearest = other.Get();
    }
    return *nearest;
}

} // namespace

CharacterLogic::CharacterLogic(SeatingPeople::AirplaneCharacter& airplaneCharacter, PassengerSeat& seat,
                               Ref<Camera> camera)
    : SeatLineLogic(camera), _airplaneCharacter(airplaneCharacter), _seat(seat)
{
    airplaneCharacter.Completed.Add<&CharacterLogic::OnSatDown>(*this);
}

void CharacterLogic::Selected()
{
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
    return std::ranges::any_of(hits, [this](const Hit& hit) {
        const auto* seat = dynamic_cast<const PassengerSeat*>(hit.Area.Get());
        return seat && seat->TargetType == TargetType::Seat && seat->Number() == _seat->Number();
    });
}

void CharacterLogic::Move()
{
    std::vector<Vector3> path = FinishLine(AisleSeatOf(*_seat), _seat->Side());
    if (path.empty())
        return;
    WalkToSeat(std::move(path));
    Ambrell::DelayedCall::Run(0.3s, *this, [this] { OnTargetFound(); });
}

void CharacterLogic::WalkToSeat(std::vector<Vector3> path)
{
    _isMoving = true;
    _seat->Reserve();
    // He turns into the row from the aisle, and passes in front of a neighbour's knees.
    const float aisleEdge = AisleEdge(AisleSeatOf(*_seat), _seat->Side());
    const Vector3 entry(aisleEdge, path.back().y, _seat->Collider().WorldBounds().Max.z);
    path.insert(path.end(), {entry, _seat->GeExtremePosition()});
    _airplaneCharacter->MoveTowards(std::move(path));
}

void CharacterLogic::ForcePass(PassengerSeat& seat, std::vector<Vector3> path)
{
    _seat = seat;
    ReleaseLine();
    WalkToSeat(std::move(path));
}

void CharacterLogic::OnTargetFound()
{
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
