#pragma once

#include "core/kit/ExplosionPoint.h"
#include "engine/tasks/Event.h"
#include "minigames/FillBus/GridController.h"
#include "minigames/FillBus/Passenger.h"

#include <cstdint>

namespace Engine
{

class ParticleSystem;
class Renderer;

} // namespace Engine

namespace Tarmora::FillBus
{

// The names are reported to analytics.
enum class AutoType : std::uint8_t
{
    Bus,
    Limousine,
    Carriage
};

// A vehicle. It counts whoever enters its trigger, swells and reddens as it fills, and bursts when it is full.
class Bus : public Engine::Component
{
public:
    Engine::Event<> Arrived;
    // A passenger has come aboard.
    Engine::Event<Passenger&> Removed;
    // It is ready to drive off with its passengers.
    Engine::Event<> Leaved;
    // It has burst.
    Engine::Event<> Defeat;

    // `busColor` is used for a premium vehicle; others are white.
    void Init(const Engine::Ref<Engine::SceneObject>& parent, const Engine::Vector3& startPos,
              const Engine::Ref<Engine::SceneObject>& arrivalPoint, const Engine::Ref<Engine::SceneObject>& leavePoint,
              const Engine::Color& busColor, bool isPremium);

    // Walls, wheels and trigger. Init switches them on.
    void SetCollidersEnabled(bool isEnabled);

    virtual Engine::Tween PlayArrivalAnimation();
    // The choice button that it stands on drives off.
    virtual void StartUse() {}
    // The finger was lifted: a full vehicle bursts, an empty one goes on waiting, any other leaves.
    void FillComplete();
    virtual void PlayLeaveAnimation();

    void SetBodyColor(const Engine::Color& color);
    void SetMaterialColor() { SetBodyColor(_currentColor); }

    AutoType Type() const { return _type; }
    // The number of passengers at which it bursts.
    int Capacity() const { return _capacity; }
    int CurrentCapacity() const { return static_cast<int>(_passengers.size()); }
    float BusFullnessPercantage() const
    {
        return static_cast<float>(CurrentCapacity()) / static_cast<float>(_capacity);
    }
    bool IsBusFull() const { return BusFullnessPercantage() >= 1; }
    // In the order in which they came.
    const std::vector<Engine::Ref<Passenger>>& Passengers() const { return _passengers; }
    const Engine::SceneObject& EntryPointOutside() const { return *_entryPointOutside; }
    const Engine::SceneObject& EntryPointInside() const { return *_entryPointInside; }

    static void Describe(Engine::Fields<Bus>& fields);

protected:
    virtual void MoveComplete();
    virtual void LeaveComplete();

private:
    void OnFixedUpdate() override;
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;

    Engine::Tween DriveTo(const Engine::SceneObject& point);
    void ShowFilling();
    void Explode();

    AutoType _type = AutoType::Bus;
    int _capacity = 1;
    Engine::Vector3 _startRotation{0}, _startScale{1};
    Engine::Ref<Engine::SceneObject> _entryPointOutside, _entryPointInside;
    Engine::Ref<GridController> _busGrid;
    Engine::Ref<Engine::Animator> _animator;
    float _animatorCoefficient = 1;
    // The number of passengers above which it swells and reddens.
    float _animationOffset = 0;
    std::vector<Engine::Ref<Engine::Renderer>> _busMeshList;
    // The colour of a full vehicle.
    Engine::Color _color;
    Engine::Ref<ExplosionPoint> _explosionPoint;
    Engine::Ref<Engine::ParticleSystem> _burstFx;

    Engine::Ref<Engine::SceneObject> _arrivalPoint, _leavePoint;
    std::vector<Engine::Ref<Passenger>> _passengers;
    // The seats, from its arrival on.
    std::vector<Engine::Vector3> _positions;
    Engine::Color _startColor, _currentColor;
    bool _exploded = false;
    bool _isFillComplete = false;
};

} // namespace Tarmora::FillBus
