/*
 * Cuts and fans the steak's slices. OnCreated collects them, Cut works through them one by one
 * with _currentIndex, and Punch turns all of them at once. Init replaces the values that both work
 * with, so it affects only the calls after it.
 */
#include "minigames/FoodDiscovery/Plates/Steak/SlicingObject.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"

#include <algorithm>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

constexpr float SteepestLean = 45;

} // namespace

void SlicingObject::Describe(Fields<SlicingObject>& fields)
{
    fields.Add<&SlicingObject::_cutObjectOffset, &SlicingObject::_maxRotation, &SlicingObject::_punchCount>();
    fields.AddOperations<&SlicingObject::Cut, &SlicingObject::Punch>();
}

void SlicingObject::OnCreated() { _segments = Object().FindAll<SlicingCut>(); }

void SlicingObject::Init(float maxRotation, int punchCount, const Vector3& cutObjectOffset)
{
    _maxRotation = maxRotation;
    _punchCount = punchCount;
    _cutObjectOffset = cutObjectOffset;
}

void SlicingObject::Cut()
{
    // An empty list and the last slice both end here: of 5 slices, only indexes 0 to 3 are cut.
    if (!CanCut())
        return;
    SlicingCut& slice = *_segments[_currentIndex];
    // Of 5 slices the first moves by 5 offsets and the fourth by 2, so neighbours among them end
    // up one offset further apart.
    const auto gaps = static_cast<float>(_segments.size() - _currentIndex);
    slice.Move(slice.Object().LocalPosition() + _cutObjectOffset * gaps, 0.25f);
    ++_currentIndex;
    VibrationManager::Vibrate(HapticType::Success);
}

void SlicingObject::Punch()
{
    const float least = _maxRotation / static_cast<float>(_punchCount);
    for (std::size_t i = 0; i < _segments.size(); ++i) {
        SlicingCut& slice = *_segments[i];
        // With 45 degrees, 3 punches and 5 slices, the least is 15 and the leans are 15, 21, 27,
        // 33 and 39; i stays below the size, so the full 45 isn't reached here.
        const float lean = std::lerp(least, _maxRotation, static_cast<float>(i) / static_cast<float>(_segments.size()));
        Vector3 angles = slice.Object().EulerAngles();
        // The slice's present lean is added, so punches add up until SteepestLean holds them.
        angles.z = std::clamp(lean + slice.Object().LocalEulerAngles().z, 0.0f, SteepestLean);
        slice.Turn(angles, 0.35f);
    }
    VibrationManager::Vibrate(HapticType::Success);
    ++_currentPunch;
}

} // namespace Tarmora::FoodDiscovery
