/*
 * Asks Quorvik for rewarded videos and turns its one answer, watched or not, into completed or
 * failed; skipped is never called.
 */
#include "core/publisher/QuorvikRewardedVideo.h"

#include "core/publisher/Quorvik.h"
#include "engine/platform/Log.h"

bool QuorvikRewardedVideo::IsAvailablePlacement(const std::string& placement)
{
    return Quorvik::IsRewardedVideoAvailable(placement);
}

void QuorvikRewardedVideo::Show(std::function<void()> completed, std::function<void()> /*skipped*/,
                                std::function<void()> failed, const std::string& placement)
{
    Engine::Log::Warning("[Analytics] Show RewardedVideo : " + placement);
    // The lambda holds copies of both callbacks, so they outlive this call.
    Quorvik::ShowRewardedVideo(placement.empty() ? _placement : placement, [completed, failed](bool isWatched) {
        if (const auto& told = isWatched ? completed : failed)
            told();
    });
}
