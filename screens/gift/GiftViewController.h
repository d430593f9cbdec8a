#pragma once

#include "core/config/SettingModel.h"
#include "engine/objects/Component.h"
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Curve.h"
#include "engine/tweens/Tween.h"

#include <optional>

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Ambrell::UI
{

class BaseButton;
class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

class CancelButtonView;
class CharacterRewardItem;
class ChestBounceAnimation;
class GiftView;
class PressButton;
class ShineElement;

// The gift on the results: it fills from one reward level to the next. At a reward level it opens for stars or, if the
// player has too few, for a video, and its keepsake is the player's. A popup calls its methods in their order here.
class GiftViewController final : public Engine::Component
{
public:
    static constexpr int OpeningStars = 250;

    // One of them for each keepsake: it was granted and shown, for a video or for stars; or it was declined.
    Engine::Event<> AdsClick, StarClick, CancelClick;

    // In its loop: the level that has just ended.
    int CurrentLevel = 0;

    // How full the gift is after that level, 0 to 1; -1 when the loop has no reward level left.
    static float GetGiftPercentage(int currentLevel, int currentLoop);

    // Once.
    void Init(int level, int currentLoop, float animationDuration);

    // Nothing can be seen or touched yet.
    void StartShow(int level, int currentLoop, const std::optional<RewardModel>& reward);
    bool IsShowGift() const { return _giftPercentage > 0; }
    bool IsReward() const { return _reward.has_value(); }
    // The gift appears and fills. With a keepsake in it, it then begins to hop, and can be opened.
    Engine::Tween Show();
    // The button that opens it appears.
    Engine::Tween ShowButtonSequence(float duration);
    // "No, thanks" is on its way.
    void ShowOnCompleted();
    // The two buttons that open the gift.
    void EnabledButtons(bool value);

    void Clear();
    void OnCloseComplete();

    static void Describe(Engine::Fields<GiftViewController>& fields);

private:
    // Nothing takes touches while an answer is being carried out.
    void Lock();

    void OnGiftShown();
    void OnGiftClick();
    void Decline();
    // An empty gift is an error, and costs the player nothing.
    bool CheckReward() const;
    Engine::Task<> OpenForStars();
    Engine::Task<> OpenForVideo();
    Engine::Task<> OpenGift(RewardType type);
    void Burst();
    Engine::Tween ShowKeepsake(RewardType type);

    Engine::Ref<GiftView> _giftView;
    Engine::Ref<Ambrell::UI::BaseButton> _starButton;
    Engine::Ref<PressButton> _adsButton;
    Engine::Ref<CancelButtonView> _cancelButton;
    Engine::Ref<ShineElement> _shineElement; // may be none
    Engine::Ref<Ambrell::UI::Text> _countStarsText;
    Engine::Ref<Engine::SceneObject> _rewardTransform;
    Engine::Ref<Engine::SceneObject> _giftTransform;
    Engine::Ref<ChestBounceAnimation> _bounceAnimation;
    Engine::Curve _rewardCurve;
    Engine::Ref<Engine::ParticleSystem> _starFx;
    // What is left of the wrapping, and the sparkles around the keepsake.
    Engine::Ref<Engine::ParticleSystem> _burstFx;

    std::optional<RewardModel> _reward;
    float _giftPercentage = -1;
    bool _adsButtonActive = false;
    float _animationDuration = 0;
    int _currentLoop = 0;
    Engine::Tween _giftSequence;
    Engine::Ref<CharacterRewardItem> _rewardItem;
    Engine::CancellationSource _showing;
};

} // namespace Tarmora
