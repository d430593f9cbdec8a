/*
 * Shows a picture's button in the panel, with a premium item for pictures that have to be earned.
 * Clicks and resizing pass only while the button is enabled, and the scale motions share one
 * tween, so a new one replaces the last.
 */
#include "minigames/StencilDrawing/StencilButton.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::StencilDrawing
{

void StencilButton::Describe(Engine::Fields<StencilButton>& fields)
{
    fields.Add<&StencilButton::_scaleFactor, &StencilButton::_premiumItem>();
}

void StencilButton::Init(const PictureStencilData& data)
{
    _data = data;
    _premiumItem->Init();
    if (IsPremium())
        _premiumItem->Show(false);
}

void StencilButton::Pause()
{
    if (IsPremium())
        _premiumItem->PauseFx();
}

void StencilButton::Resume()
{
    if (IsPremium())
        _premiumItem->ResumeFx();
}

void StencilButton::ShowChosen()
{
    const Engine::Vector3 aboveTheOthers = LocalPosition() + Engine::Vector3(0, 0.06f, 0);
    // Stops a resize still under way, which would change the same scale.
    _tweener.Kill();
    // Jump and growth run together for 0.35 seconds.
    _tweener = Engine::Sequence()
                   .Append(JumpLocal(Object(), aboveTheOthers, 0.25f, 1, 0.35f))
                   .Join(ScaleTo(Object(), _initScale * 1.2f, 0.35f).Ease(Engine::Ease::OutBack));
}

void StencilButton::OnClick()
{
    // A disabled button neither vibrates nor raises Click.
    if (!IsEnabled())
        return;
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
    Click(*this);
}

void StencilButton::ResizeTo(float factor)
{
    if (!IsEnabled())
        return;
    _tweener.Kill();
    // Measured from the initial scale, so repeated calls don't add up: at an initial 0.5, a factor
    // of 1.2 gives 0.6 each time.
    _tweener = ScaleTo(Object(), _initScale * factor, TimeAnimation).Ease(Engine::Ease::InQuad);
}

} // namespace Tarmora::StencilDrawing
