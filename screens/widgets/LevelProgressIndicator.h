#pragma once

#include "engine/tweens/Curve.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <memory>

namespace Engine
{

class Sprite;
class SpriteRenderer;

} // namespace Engine

namespace Tarmora
{

// How the squares of a loop look that has up to so many levels.
struct IndicatorsData
{
    int MaxValue = 0;
    float SizeX = 0;
    float Distance = 0;
    // The pulse, a played level, the current one, one that is still to come.
    std::shared_ptr<Engine::Sprite> WhiteSprite, GreenSprite, YellowSprite, PurpleIcon;

    static void Describe(Engine::Fields<IndicatorsData>& fields);
};

// One level's square in the row of a loop. A level with a keepsake has a marker above it.
class LevelProgressIndicator final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    struct Level
    {
        bool IsLevelCompleted = false;
        bool IsCurrentLevel = false;
        bool RewardExpected = false;
        bool IsRewardCompleted = false;
    };
    // Without data it keeps its sprites and its size.
    void Init(const Level& level, const IndicatorsData* indicatorsData);

    // Pops the fill in.
    Engine::Tween Show();
    void HideFill();

    // Turns it yellow, and lets it pulse until StopHighlight.
    void PlayHighlight();
    void StopHighlight();

    // What is shrunk and bounced.
    Engine::SceneObject& Container() const { return *_container; }
    Engine::Vector2 Size() const override { return _size; }

    void OnReleased() override;

    static void Describe(Engine::Fields<LevelProgressIndicator>& fields);

private:
    void OnCreated() override;
    void Pulse();

    Engine::Ref<Engine::SpriteRenderer> _completeIcon, _completeFadeIcon, _notCompletedIcon;
    Engine::Ref<Engine::SpriteRenderer> _rewardIndicator, _rewardBackground, _rewardCompleteIcon, _chestIcon;
    Engine::Ref<Engine::SceneObject> _container;
    Engine::Vector2 _size{1, 1};
    Engine::Curve _animationCurve;
    std::shared_ptr<Engine::Sprite> _greenRewardSprite, _purpleRewardSprite, _chestSprite;
    std::shared_ptr<Engine::Sprite> _greenSprite, _yellowSprite, _whiteSprite, _purpleIcon;

    // The pulse, or the pop-in that leads to it.
    Engine::Tween _highlightAnimation;
    Engine::Vector2 _initSize{1, 1};
};

} // namespace Tarmora
