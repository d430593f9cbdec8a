#pragma once

#include "minigames/FoodDiscovery/Handle.h"

namespace Tarmora::FoodDiscovery
{

// The tray on the back of the seat in front. It sways, folded up, until the player pulls it down.
class Table final : public Handle
{
public:
    // It is open, or swinging down by itself.
    Engine::Event<>& DraggingComplete = DragEnded;

    Table() : Handle({0, 1}, -16) {}

    // Folds it up; it takes no presses before OnLoaded.
    void Init() override;
    void OnLoaded();

    // Its top is the insects' floor.
    Engine::Collider& Collider() const;

private:
    void OnPulled(float share) override;
    void OnLetGo(float share) override;
    void IdleAnimation();
    void OpenComplete();
};

} // namespace Tarmora::FoodDiscovery
