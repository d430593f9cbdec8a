#pragma once

#include "core/kit/GameEvent.h"
#include "core/kit/HapticLimit.h"
#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

#include <functional>

namespace Tarmora::Wrapping
{

// The cutter. It comes down to the top of the strip, and goes through it for as long as the finger swipes downwards.
class Knife final : public Engine::Component
{
public:
    // Also puts the camera's point to where the cut is.
    void Activate(std::function<void()> onComplete);
    // It is gone at once, and completes nothing.
    void Stop();

    // The middle of the line that it cuts along.
    Engine::Vector3 CutPoint() const;
    Engine::Ref<Engine::SceneObject> FilmIncisionMask() const { return _filmIncisionMask; }
    // A copy of that below the knife.
    Engine::SceneObject& DuplacateIncisionMask();

    static void Describe(Engine::Fields<Knife>& fields);

private:
    void OnCreated() override;
    void OnPointerPressed() override;
    void OnPointerHeld() override;

    Engine::Vector3 WaitingPoint() const;
    void ShowProgress();
    void Finish();

    Engine::Ref<Engine::SceneObject> _cameraPos;
    Engine::Ref<Engine::Collider> _collider;
    // Below the spool's body, on the strip.
    Engine::Ref<Engine::SceneObject> _topPoint, _bottomPoint;
    // The slit behind the blade, and what hides the film at the blade itself.
    Engine::Ref<Engine::SceneObject> _filmIncision, _filmIncisionMask;
    // Points down the film, while the knife is there.
    Engine::Ref<Engine::SceneObject> _guide;
    // Tips over about its x as the cut goes on.
    Engine::Ref<Engine::SceneObject> _rotatingSpool;
    Engine::Vector2 _spoolAnglesRange{-90, -100};
    // The share of the cut that a second of swiping makes.
    float _moveSpeed = 0.5f;
    // Either may be missing. A finished cut raises the second; the knife never raises the first.
    Engine::Ref<Dialog::GameEvent> OnEnd, OnStageComplete;

    float _t = 0;
    std::function<void()> _completeCallback;
    Engine::Vector3 _incisionInitialScale{1};
    Engine::Vector3 _spoolAngles{0};
    Engine::Tween _flight;
    // The guide's answer to a tap.
    Engine::Tween _nudge;
    HapticLimit _haptics;
    bool _isOverControl = false;
    // The lowest that the finger has been since it went down, and when it got there.
    float _fingerHeight = 0;
    double _lastMove = 0;
};

} // namespace Tarmora::Wrapping
