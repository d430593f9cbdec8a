#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "ui/input/Controls.h"

namespace Tarmora::FoodDiscovery
{

// What the finger pulls open: the tray, or a ring, a foil or a lid of a food. Its collider is off until its turn, or it
// would take the presses that are meant for the food.
class Handle : public Engine::Component, public Ambrell::UI::IHoldable
{
public:
    // The finger has taken it.
    Engine::Event<> Press;
    // It is open.
    Engine::Event<> DragEnded;

    virtual void Init() { SetStateCollider(false); }
    void PauseOrResumeGamePlay(bool isPause) { OwnMotion.SetPaused(isPause); }

    // It can be pulled.
    bool IsReady() const { return _isReady; }
    void SetStateCollider(bool isEnabled);

    static void Describe(Engine::Fields<Handle>& fields);

protected:
    // It is pulled along x or y, and is fully open where the finger has come to this place on that axis: in the views'
    // units from the middle of the picture.
    Handle(const Engine::Vector2& axis, float end) : _axis(axis), _end(end) {}

    virtual void OnTaken() {}
    // In every frame while it is held. The share of the whole pull is 0 to 1.
    virtual void OnPulled(float share) = 0;
    virtual void OnLetGo(float /*share*/) {}
    // Where on the axis the pull begins, if the finger has come down there.
    virtual float StartOfPull(float finger) const { return finger; }
    // In every frame in which the finger moves it.
    virtual void Vibrate();
    // It can't be pulled any more, but keeps its collider.
    void EndPulls() { SetReady(false); }

    // How it moves while no finger holds it. Rests during a pause, and is killed by a press.
    Engine::Tween OwnMotion;

private:
    void OnDown(const Ambrell::UI::InputPoint& point) final;
    void OnHold(const Ambrell::UI::InputPoint& point) final;
    void OnRelease(const Ambrell::UI::InputPoint& point) final;
    bool Hears(const Ambrell::UI::InputPoint& point) const;
    void SetReady(bool isReady);
    // Where the finger is on the axis.
    float Place() const;
    // How much of the whole pull it has done.
    float Share() const;

    // Shows how to pull it when a pull has come to nothing: it doesn't sway again.
    Engine::Ref<Engine::SceneObject> _hint;

    Engine::Vector2 _axis;
    float _end;
    float _start = 0;
    float _place = 0; // of the finger, in the last frame in which it pulled
    bool _isReady = false;
    bool _isHeld = false;
};

} // namespace Tarmora::FoodDiscovery
