#include "minigames/SeatingPeople/CharacterLogic.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "core/VibrationManager.h"
#include "engine/physics/Pointer.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace Tarmora::SeatingPeople
{

using namespace Engine;

using namespace std::chrono_literals;
using Ambrell::HapticType;
using CharacterRayHit = RayCastHit<BaseRayCastTarget>;

CharacterLogic::CharacterLogic(SeatingPeople::AirplaneCharacter& airplaneCharacter, PassengerSeat& seat,
                               Ref<Camera> camera)
    : _airplaneCharacter(airplaneCharacter), _seat(seat), _camera(camera), _lastPoint(airplaneCharacter.Position())
{
    airplaneCharacter.Completed.Add<&CharacterLogic::OnSatDown>(*this);
}

RayCastHits<BaseRayCastTarget> CharacterLogic::RayCast() const
{
    return RayCastTargets<BaseRayCastTarget>(*_camera, Pointer::Position());
}

void CharacterLogic::Selected()
{
    if (_isDrawingLine || _isMoving || !_camera || RayCast().empty())
        return;
    _line = Ambrell::UI::Recycler::Get<CharacterLine>();
    _line->Object().PutInto(_airplaneCharacter->Parent());
    _line->Begin(_airplaneCharacter->PlaceNumber());
    _lastPoint = _airplaneCharacter->Position();
    _isDrawingLine = true;
}

void CharacterLogic::Update()
{
    if (_isSeatAchieved || !_isDrawingLine)
        return;
    if (Pointer::IsHeld())
        DrawLine();
    else
        StopLine();
    if (_isSeatFound)
        Move();
}

void CharacterLogic::DrawLine()
{
    const auto hits = RayCast();
    const auto* const ground =
        std::ranges::find(hits, TargetType::Ground, [](const CharacterRayHit& hit) { return hit.Area->TargetType; });
    if (ground == hits.end() || glm::distance(ground->Point, _lastPoint) >= MaxLineDrawingDistance) {
        StopLine();
        return;
    }
    _line->Draw(ground->Point);
    _lastPoint = ground->Point;
    _isSeatFound = std::ranges::any_of(hits, [this](const CharacterRayHit& hit) {
        const auto* seat = dynamic_cast<const PassengerSeat*>(hit.Area.Get());
        return seat && seat->TargetType == TargetType::Seat && seat->Number() == _seat->Number();
    });
}

void CharacterLogic::StopLine()
{
    VibrationManager::Vibrate(HapticType::Warning);
    _isDrawingLine = _isSeatAchieved = false;
    _lastPoint = _airplaneCharacter->Position();
    if (!_isSeatFound)
        ReleaseLine();
}

void CharacterLogic::ReleaseLine()
{
    if (const Ref<CharacterLine> line = std::exchange(_line, {}))
        line->Release();
}

void CharacterLogic::Clear()
{
    StopLine();
    ReleaseLine();
}

void CharacterLogic::Move()
{
    VibrationManager::Vibrate(HapticType::Success);
    _isDrawingLine = false;

    // He follows the line only where it runs on the aisle's side of his seat.
    std::vector<Vector3> path = _line->GetWorldSummaryPoints();
    const float entryX = EntryX();
    const bool isRight = _seat->Side() == Side::Right;
    std::erase_if(path, [&](const Vector3& point) { return isRight ? point.x >= entryX : point.x <= entryX; });
    if (path.empty()) {
        _isSeatFound = false;
        StopLine();
        return;
    }
    WalkToSeat(std::move(path));
    Ambrell::DelayedCall::Run(0.3s, *this, [this] { OnTargetFound(); });
}

float CharacterLogic::EntryX() const
{
    const Bounds& bounds = _seat->Collider().WorldBounds();
    return _seat->Side() == Side::Right ? bounds.Min.x - SeatOffsetX : bounds.Max.x + SeatOffsetX;
}

void CharacterLogic::WalkToSeat(std::vector<Vector3> path)
{
    _isMoving = true;
    const Vector3 entry(EntryX(), path.back().y, _seat->Collider().WorldBounds().Max.z);
    path.insert(path.end(), {entry, _seat->GeExtremePosition()});
    _airplaneCharacter->MoveTowards(std::move(path));
}

void CharacterLogic::ForcePass(PassengerSeat& seat, std::vector<Vector3> path)
{
    _seat = seat;
    _isSeatAchieved = true;
    ReleaseLine();
    WalkToSeat(std::move(path));
}

void CharacterLogic::OnTargetFound()
{
    _isSeatAchieved = true;
    ReleaseLine();
    TargetFound();
}

void CharacterLogic::OnSatDown() { _seat->SetCharacter(_airplaneCharacter->Object(), true); }

void CharacterLogic::UpdateSeat()
{
    VibrationManager::Vibrate(HapticType::LightImpact);
    _seat->Upgrade();
}

} // namespace Tarmora::SeatingPeople
