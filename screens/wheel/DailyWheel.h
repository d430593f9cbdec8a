#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"

#include <array>
#include <vector>

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

class WheelButton;

// One wheel of prizes with its button, good for one spin. Sector k lies 60 k degrees clockwise from the pointer.
class DailyWheel final : public Engine::Component
{
public:
    // The stars of the sector under the pointer, and whether this is the VIP wheel.
    Engine::Event<int, bool> RotationFinished;
    // The VIP wheel was asked to spin before it was paid for.
    Engine::Event<> VipButtonClicked;

    Engine::Ref<Ambrell::UI::Text> ButtonText;
    // A tap on its button spins it.
    bool Available = false;

    // For a new showing. The VIP wheel is hidden then, and not available.
    void Init();
    // Shows or hides it, with its button.
    void SetEnabled(bool isEnabled);
    void SetButtonEnabled(bool isEnabled);
    void RotateWheel();
    // What the last spin pays, known as soon as it begins.
    int Reward() const { return _reward; }

    static void Describe(Engine::Fields<DailyWheel>& fields);

private:
    using Rewards = std::array<int, 6>;

    static constexpr Rewards _commonRewards{75, 5, 20, 10, 30, 50};
    static constexpr Rewards _vipRewards{150, 50, 90, 70, 30, 100};
    static constexpr float RotationDuration = 2.3f;

    void OnCreated() override;
    void OnFixedUpdate() override;

    void OnButtonClicked();
    void Twitch();
    void TurnTo(float angle);

    Engine::Ref<Engine::SceneObject> _rotatingWheel;
    Engine::Ref<WheelButton> _button;
    bool _isPremium = false;
    // A light runs round these, one step in so many seconds.
    std::vector<Engine::Ref<Engine::MeshRenderer>> _lamps;
    float _coolDown = 0;
    Engine::Color _defaultColor, _emitedColor;

    Engine::Tween _sequence, _twitchSeq;
    float _targetRotation = 0;
    int _reward = 0;
    std::size_t _currentLamp = 0;
    double _nextEmit = 0;
};

} // namespace Tarmora
