#pragma once

#include "core/kit/VideoBadge.h"

namespace Tarmora::FoodDiscovery
{

// On a thing that can be had for a video. Once it is hidden, it stays so for the rest of the level.
class PremiumItem final : public VideoBadge
{
public:
    void Show() { ShowIcon(true); }
    void Hide();
    void PauseOrResumeGamePlay(bool isPause);
};

} // namespace Tarmora::FoodDiscovery

namespace Tarmora::Wrapping
{

using FoodDiscovery::PremiumItem;

} // namespace Tarmora::Wrapping
