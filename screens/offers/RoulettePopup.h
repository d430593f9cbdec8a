#pragma once

#include "screens/popups/ChoreographedPopup.h"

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

class PressButton;
class Roulette;

// The reward for a loop: some stars as they are, or multiplied by the zone in which the player stops the needle, for a
// video. A showing ends with exactly one of the two actions, once the stars have flown.
class RoulettePopup final : public ChoreographedPopup
{
public:
    static constexpr Ambrell::UI::ParamKey<Action> AdsButtonKey{"AdsOnClick"};
    static constexpr Ambrell::UI::ParamKey<Action> StarsKey{"StarsKey"};
    // The day in the heading.
    static constexpr Ambrell::UI::ParamKey<int> LastDayKey{"LastDayKey"};

    static void Describe(Engine::Fields<RoulettePopup>& fields);

private:
    static constexpr int CountStars = 50;

    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void Choreograph(const Engine::TweenSequence& opening) override;
    void OnOpenComplete() override;
    void OnCloseStart() override;

    void ShowAmount(int factor);
    void EnableButtons(bool value);
    Engine::Task<> TakeForVideo();
    Engine::Task<> Pay(int stars, Action then);

    Engine::Ref<Ambrell::UI::Text> _topText;
    Engine::Ref<Roulette> roulette;
    Engine::Ref<Engine::SceneObject> _rouleteTransform;
    Engine::Ref<PressButton> _adsButton;
    Engine::Ref<Ambrell::UI::BaseButton> _starsButton;
    // What the video would pay now, and the plain amount.
    Engine::Ref<Ambrell::UI::Text> _countStarsButtonText, _countStarsText;
    Engine::Ref<Engine::SceneObject> _videoBadge;
    Engine::Ref<Engine::ParticleSystem> _starFx;

    Engine::Vector3 _adsButtonPlace{0};
    Action _adsOnClick, _starsOnClick;
};

} // namespace Tarmora
