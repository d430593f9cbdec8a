/*
 * Couples the sparkles to the badge's icon: they play as it comes and pause as it goes.
 */
#include "core/kit/PremiumButtonView.h"

#include "engine/graphics/ParticleSystem.h"

namespace Tarmora
{

Engine::Tween PremiumButtonView::Show(bool isAnimated)
{
    _sparkleFx->Play();
    return ShowIcon(isAnimated);
}

Engine::Tween PremiumButtonView::Hide(bool isAnimated)
{
    _sparkleFx->Pause();
    return HideIcon(isAnimated);
}

void PremiumButtonView::Clear()
{
    // Comes before Init, or a running tween could change what Init sets.
    StopTweens();
    _sparkleFx->Stop();
    Init();
}

} // namespace Tarmora
