/*
 * Moves a row of recycled tiles towards one point and puts the front tile behind the last when it
 * gets there, so a few tiles make an endless tread. Init must come before Resume, since moving
 * needs at least one tile. Resume raises a factor from 0 to 1 by a tween, and each update
 * multiplies the speed by it.
 */
#include "minigames/BaggageSorting/ConveyorBelt.h"

#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/TweenValue.h"
#include "minigames/BaggageSorting/HangingStrip.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace Tarmora::BaggageSorting
{

using namespace Engine;
using Ambrell::UI::Recycler;

void ConveyorBelt::Describe(Fields<ConveyorBelt>& fields)
{
    fields.Add<&ConveyorBelt::_parentElements, &ConveyorBelt::_distance, &ConveyorBelt::_countElements,
               &ConveyorBelt::_blackRibbonsTransform>();
}

void ConveyorBelt::Init(float speed)
{
    Vector3 position(0);
    for (int i = 0; i < std::max(_countElements, 1); ++i) {
        const Ref<ConveyorElement> tile = Recycler::Get<ConveyorElement>();
        tile->Object().PutInto(_parentElements, position);
        position.x += tile->Length() + _distance;
        _elements.push_back(tile);
    }
    // With tiles 1 long and a gap of 0.1, they lie at 0, 1.1 and 2.2, and this point is at -0.6.
    _minPoint = {-_elements.back()->Length() / 2 - _distance, 0, 0};
    _speed = speed;
}

void ConveyorBelt::OnDestroyed()
{
    for (const Ref<ConveyorElement>& tile : _elements)
        Recycler::Release(tile);
    _elements.clear();
}

void ConveyorBelt::SetCollidersForCloths(const std::vector<Ref<CapsuleCollider>>& colliders)
{
    // The strips are looked up at each call, so one added later has no capsules until the next.
    for (const Ref<HangingStrip>& strip : _blackRibbonsTransform->FindAll<HangingStrip>())
        strip->SetCapsules(colliders);
}

void ConveyorBelt::Pause()
{
    // A tween left alive would go on writing the factor, alongside that of the next Resume.
    _speedTween.Kill();
    _isMove = false;
}

void ConveyorBelt::Resume()
{
    // On a running belt this changes nothing; otherwise the speed would drop to 0 and rise again.
    if (std::exchange(_isMove, true))
        return;
    _speedChanger = 0;
    _speedTween = TweenValue(*this, &ConveyorBelt::_speedChanger, 1, TimeSlowDown);
}

void ConveyorBelt::OnUpdate()
{
    if (!_isMove)
        return;
    const auto frameTime = static_cast<float>(Clock::FrameTime());
    MoveTiles(frameTime * _speed * _speedChanger);
    _rumble.Run();
}

void ConveyorBelt::MoveTiles(float way)
{
    // This looks at where the last call left the front tile. In the example at Init the others are
    // then at 0.5 and 1.6, so it goes to 1.6 + 1.1 = 2.7.
    if (ConveyorElement& front = *_elements.front(); glm::distance(front.LocalPosition(), _minPoint) < 0.001f) {
        front.SetLocalPosition(_elements.back()->LocalPosition() + Vector3(front.Length() + _distance, 0, 0));
        // Only after the place is set may the order change, because back() must still be the last
        // tile there.
        std::ranges::rotate(_elements, _elements.begin() + 1);
    }
    for (const Ref<ConveyorElement>& tile : _elements)
        tile->SetLocalPosition(MoveTowards(tile->LocalPosition(), _minPoint, way));
}

} // namespace Tarmora::BaggageSorting
