/*
 * Plays the pass that announces a level's task as one sequence of parallel tracks: path, tilt,
 * squash, background and two smiles. Init must run first, because Hide puts the smiles back to the
 * positions it records. Show resets the parts, starts the tracks and waits for a flag that the
 * path track raises at rest, while the exit plays on without it. A tap speeds up the whole
 * sequence, so the tracks stay in step.
 */
#include "screens/hud/TaskView.h"

#include "base/Text/Text.h"
#include "base/TextLocalizationCore/Texts.h"
#include "core/VibrationManager.h"
#include "core/kit/SpriteExtensions.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider2D.h"
#include "engine/platform/Text.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora
{

using namespace Engine;

namespace
{

constexpr float HidePositionX = -30;
constexpr float HiddenTilt = 16.985f;
constexpr float SmilesDelay = 0.6f;
constexpr float HurriedTimeScale = 3;

// The position is reset too, because FloatSmile rises from wherever the smile is; otherwise each
// Show would start it SmileUpOffset higher.
void HideSmile(SpriteRenderer& smile, const Vector3& position)
{
    smile.Object().SetLocalPosition(position).SetLocalRotation(Vector3(0));
    SpriteExtensions::SetAlpha(smile, 0);
}

Tween Tilt(SceneObject& object, float degrees, float seconds, Ease ease = Ease::InOutQuad)
{
    return RotateLocal(object, {0, 0, degrees}, seconds).Ease(ease);
}

} // namespace

void TaskView::Describe(Fields<TaskView>& fields)
{
    fields.Add<&TaskView::_background, &TaskView::_notebook, &TaskView::_task, &TaskView::_leftSmiles,
               &TaskView::_rightSmiles, &TaskView::_blocker, &TaskView::SmileUpOffset>();
}

void TaskView::Init()
{
    // Read before any animation has moved the smiles, as later resets rely on these values.
    _initLeftSmilePosition = _leftSmiles->Object().LocalPosition();
    _initRightSmilePosition = _rightSmiles->Object().LocalPosition();
    Hide();
}

bool TaskView::BlockerEnable() const { return _blocker->IsEnabled(); }
void TaskView::SetBlockerEnable(bool isEnabled) { _blocker->SetEnabled(isEnabled); }

Task<> TaskView::Show(GameModes gameMode)
{
    SetBlockerEnable(true);
    _isCanTap = true;
    // The old tweens must stop before Hide, or they would go on moving the parts that it resets.
    _sequence.Kill();
    _task->SetValue(UpperCase(Ambrell::Localization::Texts::TaskDictionary[gameMode]));
    // Must precede the building of the sequence, since FloatSmile reads the smile's height while
    // it is being built.
    Hide();

    const Flag hasRested;
    _sequence = Sequence()
                    .Insert(0, MovePass(hasRested))
                    .Insert(0, TurnPass())
                    .Insert(0, SquashPass())
                    .Insert(0, DimBackground())
                    .Insert(SmilesDelay, FloatSmile(*_leftSmiles, 0, 1))
                    .Insert(SmilesDelay, FloatSmile(*_rightSmiles, 0.12f, -1));
    // The pass rests after 2.03 seconds, or sooner if it was tapped. What is left of the sequence
    // plays on after this task has ended.
    co_await hasRested;
    StopTaps();
}

void TaskView::OnClick()
{
    // One tap counts per showing; the first clears this flag and also switches the blocker off.
    if (!_isCanTap)
        return;
    StopTaps();
    // The time scale covers what is left of all tracks: a tap at the very start brings the rest at
    // about 2.03 / 3 = 0.68 seconds.
    _sequence.TimeScale(HurriedTimeScale);
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
}

void TaskView::StopTaps()
{
    _isCanTap = false;
    SetBlockerEnable(false);
}

void TaskView::Hide()
{
    // Height and scale are not reset here; the first steps of MovePass and SquashPass bring them
    // back from where the last exit left them.
    _notebook->SetLocalPositionX(HidePositionX).SetLocalRotation(Vector3(0, 0, HiddenTilt));
    SpriteExtensions::SetAlpha(*_background, 0);
    HideSmile(*_leftSmiles, _initLeftSmilePosition);
    HideSmile(*_rightSmiles, _initRightSmilePosition);
}

Tween TaskView::MovePass(const Flag& hasRested)
{
    const auto to = [this](float x, float y, float seconds, Ease ease) {
        return MoveLocal(_notebook, {x, y, _notebook->LocalPosition().z}, seconds).Ease(ease);
    };
    // The steps up to the callback add up to 2.03 seconds. The exit takes another 0.3 and ends as
    // far to the right as the pass began to the left.
    return Sequence()
        .Append(to(0, 0.4479167f, 0.26f, Ease::InOutSine))
        .Append(to(0.6438f, 0.4483021f, 0.13f, Ease::OutQuad))
        .Append(to(0, 0.4661875f, 0.2f, Ease::InOutSine))
        .Append(to(0, 0.4459583f, 0.16f, Ease::InOutSine))
        .Append(to(0.132f, 0.4483021f, 0.56f, Ease::InOutSine))
        .Append(to(0.0896f, 0.4480729f, 0.56f, Ease::OutSine))
        .Append(to(0, 0.4459583f, 0.16f, Ease::OutSine))
        .AppendCallback(*this, [hasRested] { hasRested.Raise(); })
        .Append(to(-HidePositionX, 0.9560209f, 0.3f, Ease::OutSine));
}

Tween TaskView::TurnPass() const
{
    // Angles just under 360 are small tilts the other way: 355.357 is the same pose as -4.643. The
    // last turn starts at 2.07 seconds, just after the exit has begun, so a change to one track's
    // times must be matched in the others.
    return Sequence()
        .Append(Tilt(*_notebook, 4.863f, 0.2f, Ease::OutQuad))
        .Append(Tilt(*_notebook, 355.357f, 0.2f))
        .Append(Tilt(*_notebook, 0, 0.2f))
        .Append(Tilt(*_notebook, 359.249f, 0.6f))
        .Append(Tilt(*_notebook, 0, 0.87f, Ease::Linear))
        .Append(Tilt(*_notebook, 351.123f, 0.3f, Ease::Linear));
}

Tween TaskView::SquashPass() const
{
    const auto to = [this](float x, float y, float seconds) { return ScaleTo(_notebook, {x, y, 1}, seconds); };
    // The first step looks idle, but it undoes the stretch of 1.2443 by 0.821 in which the
    // previous showing ended.
    return Sequence()
        .Append(to(1, 1, 0.23f))
        .Append(to(1.0122f, 0.9944f, 0.17f).Ease(Ease::InOutQuad))
        .Append(to(0.9895f, 1, 0.2f).Ease(Ease::InOutQuad))
        .Append(to(1, 1, 0.3f).Ease(Ease::InOutQuad))
        .AppendInterval(1)
        .Append(to(0.9895f, 1, 0.17f).Ease(Ease::Linear))
        .Append(to(1.2443f, 0.821f, 0.3f).Ease(Ease::Linear));
}

Tween TaskView::DimBackground() const
{
    // The background is clear again after 0.6 + 1.13 + 0.47 = 2.2 seconds, shortly before the pass
    // is gone.
    return Sequence()
        .Append(Fade(_background, 1, 0.6f).Ease(Ease::Linear))
        .AppendInterval(1.13f)
        .Append(Fade(_background, 0, 0.47f).Ease(Ease::Linear));
}

Tween TaskView::FloatSmile(SpriteRenderer& smile, float delay, float sign) const
{
    SceneObject& face = smile.Object();
    // Counted from the end of the delay, the smile is visible at 0.45 seconds, starts to fade at
    // 1.1 and is gone at 1.55. The rise runs from 0.45 to 2.22, so it is still moving when it
    // vanishes and is never seen to stop.
    return Sequence()
        .AppendInterval(delay)
        .Append(Fade(smile, 1, 0.45f))
        .Join(Tilt(face, sign * 344, 0.45f))
        .Append(Tilt(face, sign * 18.876f, 0.65f))
        .Append(Tilt(face, 344, 0.65f))
        .Join(Fade(smile, 0, 0.45f))
        .Insert(delay + 0.45f, MoveLocalY(face, face.LocalPosition().y + SmileUpOffset, 1.77f));
}

} // namespace Tarmora
