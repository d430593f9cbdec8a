/*
 * Runs the tea bag through its states: Idle in the box, None while it flies, Dip over the mug, and
 * None again when the dunking is over. Presses are answered by state, and the collider is off
 * whenever the bag shouldn't be touched. While it is dragged, each frame moves it within
 * _screenBounds and reports its height, which the tea uses to colour the water. One tween at a
 * time is held in _sequence, so a new stage kills or replaces the one before.
 */
#include "minigames/FoodDiscovery/Drinks/TeaBag.h"

#include "core/modes/BaseGameMode.h"
#include "engine/graphics/LineRenderer.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/BoxCollider.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float Duration = 0.25f;
constexpr float SelectDuration = 0.5f;
constexpr Vector3 ShowTeaBagOffset{0, 0.03292f, 0};
constexpr Vector3 DunkingOffset{0, -0.02790128f, 0};
// Its collider moves with it, so the point under a resting finger trembles by what rounding brings about.
constexpr float LeastMove = 1e-6f;

} // namespace

void TeaBag::Describe(Fields<TeaBag>& fields)
{
    using T = TeaBag;
    fields.Add<&T::_selectParent, &T::_targetSelect, &T::_targetSelectRotation, &T::_colliderOffset, &T::_colliderSize,
               &T::_screenBounds>();
    fields.Add<&T::_shortcutTransform, &T::_targetSelectShortcut, &T::_shortcutPosition>();
    fields.Add<&T::_ropeTransform, &T::_lineRenderer, &T::_packetPointDrawLine, &T::_shortcutPointDrawLine,
               &T::_targetPointDrawLine>();
}

BoxCollider& TeaBag::Collider() const { return *Object().Get<BoxCollider>(); }

void TeaBag::Init()
{
    // Stays off until ShowTeaBag has finished its rise, so a bag still in the box can't be tapped.
    Collider().SetEnabled(false);
    _teaBagState = TeaBagState::Idle;
    _lineRenderer->SetEnabled(false);
}

// --- In the box ---

void TeaBag::ShowTeaBag()
{
    _sequence = MoveLocalBy(Object(), ShowTeaBagOffset, Duration).OnCompleted(*this, [this] {
        Collider().SetEnabled(true);
        IdleAnimation();
    });
}

void TeaBag::IdleAnimation()
{
    // The loop has no end of its own. When SelectTeaBag kills it, the callback sets the scale to
    // 1, which is taken as the bag's size at rest.
    _sequence = ScaleTo(Object(), Object().LocalScale() * Vector3(1.06f, 0.94f, 1.06f), Duration)
                    .Ease(Ease::InOutSine)
                    .Loops(Endless, Loop::BackAndForth)
                    .OnEnded(*this, [this] { Object().SetLocalScale(1); });
}

void TeaBag::OnPointerPressed()
{
    if (BaseGameMode::Pause)
        return;
    if (_teaBagState == TeaBagState::Idle)
        SelectTeaBag();
    else if (_teaBagState == TeaBagState::Dip)
        BeginDrag();
}

void TeaBag::SelectTeaBag()
{
    // The box answers by jumping aside and passing the pick on, so the mug comes in while the bag
    // is still flying.
    TeaBoxThrown();
    Collider().SetEnabled(false);
    // Neither branch of OnPointerPressed matches None, so a press during the flight does nothing.
    _teaBagState = TeaBagState::None;
    Object().PutUnder(_selectParent);
    _ropeTransform->SetActive(false);
    _lineRenderer->SetEnabled(true);
    _isReadyDraw = true;
    // Killed after PutUnder, so that the scale of 1 set by the idle callback counts under the new
    // parent.
    _sequence.Kill();
    _sequence = Sequence()
                    .Append(MoveTo(Object(), _targetSelect, SelectDuration))
                    .Join(RotateLocal(Object(), _targetSelectRotation, SelectDuration))
                    .Join(MoveTo(_shortcutTransform, _targetSelectShortcut, SelectDuration))
                    .OnCompleted(*this, &TeaBag::OnOverMug);
}

// --- Over the mug ---

void TeaBag::OnOverMug()
{
    _teaBagState = TeaBagState::Dip;
    Collider().SetCenter(_colliderOffset);
    Collider().SetSize(_colliderSize);
    Collider().SetEnabled(true);
    // The same layer that _ray was built with.
    Object().SetOwnLayer(MoveLayer);
    DunkingTraining();
}

void TeaBag::DunkingTraining()
{
    _sequence = MoveBy(Object(), DunkingOffset, 0.5f).Ease(Ease::Linear).Loops(Endless, Loop::BackAndForth);
}

void TeaBag::BeginDrag()
{
    // The training loop also writes the position and would fight the finger.
    _sequence.Kill();
    _ray.Begin();
    _isDragging = true;
}

void TeaBag::OnUpdate()
{
    if (_isDragging && !BaseGameMode::Pause)
        Object().SetPosition(Move());
}

Vector3 TeaBag::Move()
{
    const Vector3 position = Object().Position();
    const std::optional<Vector3> delta = _ray.Advance();
    if (!delta)
        return position;
    const auto& [low, high] = _screenBounds;
    const float y = std::clamp(position.y + delta->y, low.y, high.y);
    // The height as a share of the range also sets the depth. With y from 1 to 1.2, a bag at 1.05
    // has height 0.25 and lies a quarter of the way from low.z to high.z.
    const float height = InverseLerp(low.y, high.y, y);
    // Tests the finger's move before clamping, so pushing on against an end of the range still
    // reports 0 or 1.
    if (std::abs(delta->y) > LeastMove) {
        ChangedColorInsideMug(height);
        _haptics.Vibrate();
    }
    return {position.x, y, std::lerp(low.z, high.z, height)};
}

Tween TeaBag::ChangeColorComplete(float duration, Ease ease)
{
    _isDragging = false;
    Collider().SetEnabled(false);
    _teaBagState = TeaBagState::None;
    // The lowest point of the range, with the z that belongs to that height in Move.
    const Vector3 bottom(_screenBounds.Center().x, _screenBounds.Min.y, _screenBounds.Min.z);
    return Sequence()
        .Append(MoveTo(_packetPointDrawLine->Parent(), bottom, duration).Ease(ease))
        .Join(MoveTo(_shortcutTransform, _shortcutPosition, duration).Ease(ease))
        .Join(MoveLocal(_shortcutPointDrawLine, _targetPointDrawLine, duration).Ease(ease));
}

// --- The string ---

// After the tweens, which move its ends.
void TeaBag::OnLateUpdate()
{
    if (_isReadyDraw)
        DrawString();
}

void TeaBag::DrawString()
{
    const Vector3 knots[] = {_packetPointDrawLine->Position(), _shortcutPointDrawLine->Position()};
    _lineRenderer->SetPoints(knots);
}

void TeaBag::DisableDrawLine()
{
    // Drawn once more with the knots where they are now, since OnLateUpdate won't draw after the
    // flag is cleared.
    DrawString();
    _isReadyDraw = false;
}

} // namespace Tarmora::FoodDiscovery
