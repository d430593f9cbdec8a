/*
 * Moves the x-ray window with the finger and shows the scan's progress. A drag only records where
 * the finger is; the window moves when the controller calls Move. Locking stops new drags and
 * hides the bar, and InitMove opens the window again for the next scan.
 */
#include "minigames/HumanXRay/Scanner.h"

#include "core/kit/DragPlane.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/Motions.h"

#include <algorithm>

namespace Tarmora::HumanXRay
{

using namespace Engine;

namespace
{

constexpr float Reach = 50; // of the finger
// The least that the bar shows.
constexpr float ProgressOffset = 0.08f;

} // namespace

void Scanner::Describe(Fields<Scanner>& fields) { fields.Add<&Scanner::_progressBar, &Scanner::_hidePosition>(); }

void Scanner::Init(const Engine::Bounds& bounds)
{
    _screenBounds = bounds;
    // The start is kept in the parent's space for the glide home, while Move compares the world
    // position with the bounds.
    _initPosition = LocalPosition();
    Lock();
}

void Scanner::InitMove()
{
    _isCompleted = false;
    _locked = false;
}

void Scanner::Lock()
{
    _locked = true;
    HideProgressBar();
}

void Scanner::SetInitState()
{
    Lock();
    SetStartPosition(true);
}

void Scanner::Hide()
{
    Lock();
    _showTween.Kill();
    _showTween = MoveLocal(Object(), _hidePosition, 0.75f);
}

void Scanner::SetStartPosition(bool isAnimated)
{
    _showTween.Kill();
    if (isAnimated)
        _showTween = MoveLocal(Object(), _initPosition, 0.5f);
    else
        SetLocalPosition(_initPosition);
}

void Scanner::BeginDrag()
{
    if (BaseGameMode::Pause || _locked)
        return;
    // It may still be gliding home, which would win over the finger.
    _showTween.Kill();
    // Recorded at the grab, so that the first Move adds only what the finger has moved since, and
    // the window doesn't jump.
    _startDragPosition = PointOnDragPlane(*Camera(), Pointer::Position(), Reach).value_or(_startDragPosition);
    Drag3D::BeginDrag();
}

void Scanner::EndDrag()
{
    if (!_locked)
        Drag3D::EndDrag();
}

void Scanner::Move()
{
    if (IsDragging())
        SetPosition(Move({Pointer::Position(), ZPosition}));
}

Vector3 Scanner::Move(const Vector3& mousePosition)
{
    const Vector3 finger = PointOnDragPlane(*Camera(), mousePosition, Reach).value_or(Vector3(0));
    // Adds the finger's step since the last call: from 0.2 to 0.5 takes a window at x = 1 to 1.3.
    // The finger's place is stored even when the window is stopped by a bound, so it turns back as
    // soon as the finger does.
    const Vector3 moved = Position() + finger - std::exchange(_startDragPosition, finger);
    return {Vector2(glm::clamp(moved, _screenBounds.Min, _screenBounds.Max)), finger.z};
}

void Scanner::SetProgress(float value)
{
    if (_isCompleted)
        return;
    ShowProgressBar();
    _progressBar->SetValue(std::clamp(value, ProgressOffset, 1.0f));
    if (Approximately(_progressBar->Value(), 1)) {
        // Set before the event, so that listeners already see a completed scan and later calls are
        // ignored.
        _isCompleted = true;
        CompletedScanning();
    }
}

void Scanner::ShowProgressBar()
{
    if (!std::exchange(_isEnableProgress, true))
        _progressBar->Object().SetActive(true);
}

void Scanner::HideProgressBar()
{
    // The flag starts out true, so the first call, from Init, really switches the bar off.
    if (!std::exchange(_isEnableProgress, false))
        return;
    _progressBar->SetValue(0);
    _progressBar->Object().SetActive(false);
}

} // namespace Tarmora::HumanXRay
