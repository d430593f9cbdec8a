#pragma once

#include "core/kit/VideoBadge.h"

namespace Tarmora
{

// On a button whose choice costs a video.
class PremiumButtonView final : public VideoBadge
{
public:
    // The object has to be active.
    Engine::Tween Show(bool isAnimated);
    Engine::Tween Hide(bool isAnimated);
    void PauseFx() { Pause(); }
    void ResumeFx() { Resume(); }
    // At once, and the object stays active.
    void Clear();
};

} // namespace Tarmora
