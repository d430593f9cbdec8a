#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "minigames/FoodDiscovery/DragMeasure.h"
#include "ui/input/Controls.h"

namespace Tarmora::FoodDiscovery
{

// The tray on the back of the seat in front. It sways, folded up, until the player pulls it down.
class Table final : public Engine::Component, public Ambrell::UI::IHoldable
{
public:
    // It is open, or swinging down by itself.
    Engine::Event<> DraggingComplete;
    Engine::Event<> Press;

    // Folds it up; it takes no presses before OnLoaded.
    void Init();
    void OnLoaded();
    void PauseOrResumeGamePlay(bool isPause);

    // Its top is the insects' floor.
    Engine::Collider& Collider() const;

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint& point) override;
    void OnRelease(const Ambrell::UI::InputPoint& point) override;

private:
    void OnDestroyed() override { _idleTweener.Kill(); }
    void IdleAnimation();
    void OpenComplete();
    bool Hears(const Ambrell::UI::InputPoint& point) const;

    DragMeasure _drag;
    bool _isReady = false;
    bool _isPause = false;
    bool _isPress = false;
    // The sway, later the falling back.
    Engine::Tween _idleTweener;
    Engine::Vector3 _startRotation{0, 0, 0};
};

} // namespace Tarmora::FoodDiscovery
