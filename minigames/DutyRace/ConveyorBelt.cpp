/*
 * Builds a row of numbered labels, hangs goods above them and moves a collider along the belt.
 * Init has to run before GenerateItems, which looks up the labels by index. The labels are
 * borrowed from the recycler and go back when the belt is destroyed.
 */
#include "minigames/DutyRace/ConveyorBelt.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora::DutyRace
{

using namespace Engine;
using Ambrell::HapticType;
using Ambrell::UI::Recycler;

namespace
{

// Goods drop from between these heights.
constexpr float MinHeight = 2.5f;
constexpr float MaxHeight = 3.2f;
constexpr float StartWallPositionZ = -4.33f;
constexpr float DistanceBetweenSegments = 1.29f;

void HideAbove(Thing& thing, SceneObject& label)
{
    // Kinematic, it hangs where it is put and doesn't fall at once.
    thing.Rigidbody().SetKinematic(true);
    thing.MakeSolid(0.3f);
    thing.Enable(false);
    const Vector2 aside = Random::InUnitCircle() * 0.15f;
    const float height = Random::Real(MinHeight, MaxHeight);
    // Put under the label first, so that the position counts from that label: at most 0.15 aside,
    // and 2.5 to 3.2 up.
    thing.Object().PutUnder(label).SetLocalScale(0.7f).SetLocalPosition(aside.x, height, aside.y);
}

} // namespace

void ConveyorBelt::Describe(Fields<ConveyorBelt>& fields)
{
    using B = ConveyorBelt;
    fields.Add<&B::_container, &B::_moveCollider, &B::_backWall, &B::_countSegmentsAvailable, &B::_distanceZ,
               &B::_segmentNumbers>();
}

void ConveyorBelt::Init()
{
    for (const int number : _segmentNumbers) {
        const Ref<ConveyorItem> item = Recycler::Get<ConveyorItem>();
        item->Object().PutInto(_container, {0, 0, static_cast<float>(_items.size()) * _distanceZ});
        item->Init(static_cast<float>(number));
        _items.push_back(item);
    }
    // Puts the wall at the last available segment: with 10 of them, 9 * 1.29 - 4.33 = 7.28.
    _backWall->SetLocalPositionZ(static_cast<float>(_countSegmentsAvailable - 1) * DistanceBetweenSegments +
                                 StartWallPositionZ);
}

void ConveyorBelt::OnDestroyed()
{
    for (const Ref<ConveyorItem>& item : _items) {
        if (!item)
            continue;
        // Goods that haven't dropped end with the level, or the recycler would keep them for the next race.
        for (const Ref<Thing>& thing : item->Object().FindAll<Thing>())
            thing->Object().PutUnder(Object());
        Recycler::Release(item);
    }
}

void ConveyorBelt::GenerateItems(const std::vector<Ref<Thing>>& things)
{
    // Rounded down. With 25 goods, 10 segments and 10 labels it is 2: the first nine labels get
    // 18, and the last takes the other 7, since the index below stops there.
    const auto perSegment = std::ssize(things) / _countSegmentsAvailable;
    std::size_t label = 0;
    int onLabel = 0;
    for (const Ref<Thing>& thing : things) {
        if (onLabel >= perSegment) {
            label = std::min(label + 1, _items.size() - 1);
            onLabel = 0;
        }
        HideAbove(*thing, _items.at(label)->Object());
        ++onLabel;
    }
}

void ConveyorBelt::StartAnimationMovementObjects(float time, Ease ease, float delay)
{
    // The sweeper goes 2 units further than the camera pans, so 13 for 10 segments.
    _moveTween = MoveLocalZ(_moveCollider, TargetDistance() + 2, time).Ease(ease).Delay(delay).OnUpdated(*this, [this] {
        _rumble.Run();
    });
}

void ConveyorBelt::RunSegmentFx(int number)
{
    // The caller keeps counting up, so a number past the last label has to be turned away before
    // the lookup.
    if (number >= std::ssize(_items) || number > _countSegmentsAvailable)
        return;
    _items.at(static_cast<std::size_t>(number))->ShowFx();
    VibrationManager::Vibrate(HapticType::MediumImpact);
}

} // namespace Tarmora::DutyRace
