/*
 * Handles taps on one of two compared fields. A tap on a difference reaches DifferenceOnClick
 * through its event, which stamps that number in both fields and then reports it; a tap on the
 * field itself leaves a brief error mark. Init collects the differences, StartGamePlay unlocks and
 * subscribes to them, and Clear unsubscribes, in that order.
 */
#include "minigames/FindDifferences3D/Field.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/tasks/After.h"

namespace Tarmora::FindDifferences3D
{

using namespace Engine;
using namespace std::chrono_literals;
using Ambrell::HapticType;

void MarkTemplates::Describe(Fields<MarkTemplates>& fields)
{
    fields.Add<&MarkTemplates::Found, &MarkTemplates::Missed>();
}

void Field::Describe(Fields<Field>& fields) { fields.Add<&Field::_comparedField>(); }

void Field::Init(const MarkTemplates& marks)
{
    _marks = marks;
    _camera = Camera::Main();
    for (const Ref<Difference>& difference : Object().FindAll<Difference>()) {
        difference->Locked = true;
        // If two differences in a field share a number, the later one replaces the earlier, which
        // then stays locked.
        _differences[difference->Id()] = difference;
    }
}

void Field::StartGamePlay()
{
    _isStartGame = true;
    for (const auto& [id, difference] : _differences) {
        difference->Locked = false;
        difference->Click.Add<&Field::DifferenceOnClick>(*this);
    }
}

void Field::PauseOrResumeGamePlay(bool isPause)
{
    _isPause = isPause;
    for (const auto& [id, difference] : _differences)
        difference->PauseOrResumeGamePlay(isPause);
}

void Field::Clear()
{
    // Listeners go before the map is emptied, because the map is what leads back to them.
    for (const auto& [id, difference] : _differences)
        difference->Click.Remove<&Field::DifferenceOnClick>(*this);
    _differences.clear();
    DifferenceFound.Clear();
}

void Field::DifferenceOnClick(int id)
{
    FindDifferences(id);
    // The other field only stamps its twin: FindDifferences raises no event, so a find is reported
    // once.
    _comparedField->FindDifferences(id);
    VibrationManager::Vibrate(HapticType::Success, false);
    DifferenceFound();
}

void Field::FindDifferences(int id)
{
    const auto found = _differences.find(id);
    if (found == _differences.end())
        return;
    Difference& difference = *found->second;
    // Runs in both fields, so the untapped twin can't be found a second time.
    difference.Complete();
    Copy(*_marks.Found, difference.StampParent()).Show();
}

void Field::OnPointerPressed()
{
    if (!_isStartGame || _isPause)
        return;
    // A ray that hits nothing leaves no mark.
    if (const std::optional<RayHit> hit = Physics::Raycast(_camera->RayThrough(Pointer::Position())))
        ShowErrorIcon(hit->Point, hit->Collider->Object().EulerAngles());
}

void Field::ShowErrorIcon(const Vector3& position, const Vector3& angles)
{
    VibrationManager::Vibrate(HapticType::Warning, false);
    ErrorIcon& mark = Copy(*_marks.Missed);
    mark.Object().SetPosition(position).SetRotation(angles);
    mark.Show();
    // One second outlasts the mark's 0.65 s of fading, so it is already unseen when destroyed.
    After(1s, mark, [&mark] { Destroy(mark.Object()); });
}

} // namespace Tarmora::FindDifferences3D
