#pragma once

#include "core/config/SettingModel.h"
#include "screens/popups/ResultPopup.h"

#include <optional>

namespace Tarmora
{

class PerfectSmileElement;

// Follows every level that was won. With a keepsake it stays until the player has answered, and runs exactly one of
// the three actions.
class GiftVictoryPopup final : public ResultPopup
{
public:
    // The keepsake was taken for a video, bought for stars, declined.
    static constexpr Ambrell::UI::ParamKey<Action> AdsButtonKey{"AdsOnClick"};
    static constexpr Ambrell::UI::ParamKey<Action> StarsButtonKey{"StarOnClick"};
    static constexpr Ambrell::UI::ParamKey<Action> CancelButtonKey{"CancelOnClick"};
    static constexpr Ambrell::UI::ParamKey<std::optional<RewardModel>> RewardKey{"RewardModel"};
    static constexpr Ambrell::UI::ParamKey<int> LevelKey{"CurrentLevelKey"};

    static void Describe(Engine::Fields<GiftVictoryPopup>& fields);

private:
    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void Choreograph(const Engine::TweenSequence& opening) override;
    void OnCloseStart() override;

    Engine::Ref<Engine::SceneObject> _levelStatisticsTransform;

    Action _adsOnClick, _starOnClick, _cancelOnClick;
    Engine::Ref<PerfectSmileElement> _perfectSmile;
};

} // namespace Tarmora
