#pragma once

#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"
#include "minigames/WeightSuitcases/Ticket.h"

namespace Tarmora::WeightSuitcases
{

// The stamp on the desk. While it is usable the finger lifts it; then it thumps onto a ticket, or just goes home.
class Stamp final : public Engine::Component
{
public:
    Engine::Event<> MouseDown, MouseUp;

    // While this is set the stamp is held higher, out of the cover's way.
    bool IsCaseClosing = false;

    // Whether it is usable.
    bool Active() const { return _interactable; }
    void SetActive(bool value);

    // It asks to be pressed.
    void BeginBounce();
    void StopBounce();

    // Ends when it is home again.
    Engine::Task<> PutStamp(Engine::Ref<Ticket> ticket);
    void GlideHome();

    static void Describe(Engine::Fields<Stamp>& fields);

private:
    void OnCreated() override;
    void OnPointerPressed() override;
    void OnPointerHeld() override;
    void OnPointerReleased() override;

    void CreateLabel(const Ticket& ticket);

    Engine::Ref<Engine::SceneObject> _printTemplate;
    Engine::Ref<Engine::Collider> _collider;
    Engine::Vector3 _labelRotation{0, -94.97f, 0};

    Engine::Vector3 _startPosition{0}, _startScale{1};
    Engine::Tween _moveSequence, _bounceAnimation;
    bool _isDragging = false;
    bool _interactable = false;
};

} // namespace Tarmora::WeightSuitcases
