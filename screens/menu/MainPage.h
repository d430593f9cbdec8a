#pragma once

#include "base/GameKinds.h"
#include "engine/tweens/Tween.h"
#include "screens/views/Page.h"

#include <optional>

namespace Ambrell::UI
{

class Button;
class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

class LevelStatisticsElement;

// What lies over the traveller's room: the day, the levels of the loop, and the button that starts the next one. A
// keepsake that was won meanwhile lands on the shelf when it opens.
class MainPage final : public Ambrell::UI::Page, public Ambrell::UI::IMainPage
{
public:
    static void Describe(Engine::Fields<MainPage>& fields);

private:
    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void OnOpenComplete() override;
    void OnCloseStart() override;
    void PlayAnimationClose(const Engine::Ref<View>& nextView) override { Leave(nextView).Forget(); }
    void OnCloseComplete() override;

    void StartButtonOnClick();
    void PlayerDataOnReceivedReward(RewardType rewardType) { _rewardReceived = rewardType; }

    void SetDay();
    void TurnDay();
    void PlaceReward(RewardType rewardType);
    Engine::Task<> Leave(Engine::Ref<View> nextView);

    Engine::Ref<Ambrell::UI::Button> _startButton;
    Engine::Ref<Engine::SceneObject> _startButtonText;
    Engine::Ref<LevelStatisticsElement> _levelStatisticsElement;
    Engine::Ref<Ambrell::UI::Text> _levelText;

    std::optional<RewardType> _rewardReceived;
    // The button's heartbeat, or the wait for it.
    Engine::Tween _playButtonSequence;
    Engine::Tween _dayTextSequence;
    bool _isFirstStart = true;
};

} // namespace Tarmora
