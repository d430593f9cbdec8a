/*
 * Runs one side of the choice between two vehicles: Init places the button and its vehicle,
 * StartGame lets it bounce and take taps, and a tap raises SelectedAuto for the owner to decide.
 * The choice ends in StartUse, which sets a flag shared by all buttons, so that none reports a tap
 * afterwards; destroying a button clears it again.
 */
#include "minigames/FillBus/AutoButton.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::FillBus
{

using namespace Engine;

void AutoButton::Describe(Fields<AutoButton>& fields)
{
    fields.Add<&AutoButton::_auto, &AutoButton::_autoParent, &AutoButton::_isPremium>()
        .AddOptional<&AutoButton::_premiumItem, &AutoButton::_lightFx>();
}

void AutoButton::Init(const Ref<SceneObject>& parent, const Vector3& startPos, const Ref<SceneObject>& arrivalPoint,
                      const Ref<SceneObject>& leavePoint, bool isUseLimousine, const Color& busColor)
{
    _isUseLimousine = isUseLimousine;
    if (CostsVideo())
        _premiumItem->Init();
    else if (_isPremium)
        _premiumItem->Object().SetActive(false);

    Object().PutUnder(parent).SetPosition(startPos);
    _leavePoint = leavePoint->Position();
    SetStateCollider(false);
    _auto->Init(_autoParent, _autoParent->Position(), arrivalPoint, leavePoint, busColor, _isPremium);
    // Nobody boards this one, and the physics would make its walls anew in every frame of the bounce.
    _auto->SetCollidersEnabled(false);
}

void AutoButton::StartGame()
{
    if (CostsVideo()) {
        SetGlowing(true);
        _premiumItem->Show();
    }
    StartWaiting(0.25f, Ease::InOutQuad);
}

void AutoButton::OnPointerPressed()
{
    // The tap itself doesn't set the flag, as the owner may still turn the choice down, for
    // instance when the video isn't paid for.
    if (!_isSelect)
        SelectedAuto(*this);
}

void AutoButton::StartUse()
{
    _isSelect = true;
    StopWaiting();
    _auto->StartUse();
    if (CostsVideo()) {
        _premiumItem->Hide();
        SetGlowing(false);
    }
}

Tween AutoButton::Hide()
{
    StartUse();
    // The button keeps its own z: from (0, 1, 5) with a leave point at (9, 1, 0) it ends at (9, 1,
    // 5).
    return MoveTo(Object(), {_leavePoint.x, _leavePoint.y, Object().Position().z}, 1.0f)
        .Ease(Ease::InQuad)
        .OnCompleted(*this, [this] { Object().SetActive(false); });
}

void AutoButton::PauseOrResumeGamePlay(bool isPause)
{
    SetBouncePaused(isPause);
    if (_isPremium) {
        _premiumItem->PauseOrResumeGamePlay(isPause);
        SetGlowing(!isPause);
    }
}

void AutoButton::SetGlowing(bool isGlowing)
{
    if (!_lightFx)
        return;
    if (isGlowing)
        _lightFx->Play();
    else
        _lightFx->Stop();
}

} // namespace Tarmora::FillBus
