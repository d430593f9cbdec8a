#pragma once

#include "minigames/WeightSuitcases/Thing.h"

namespace Tarmora::WeightSuitcases
{

// The bin. It remembers what was thrown out of the present suitcase, and a tap gives the last of it back.
class TrashCan final : public Engine::Component
{
public:
    Engine::Event<Engine::Ref<Thing>> ThingRestored;

    // Whether it takes taps.
    bool Active() const { return _collider->IsEnabled(); }
    void SetActive(bool value) { _collider->SetEnabled(value); }

    int CurrentCount() const { return static_cast<int>(_throwedThings.size()); }
    bool ContainsThing(const Engine::Ref<Thing>& thing) const;
    void PushThing(Thing& thing) { _throwedThings.emplace_back(thing); }
    // Takes out the last one; there has to be one.
    Engine::Ref<Thing> RestoreThing();
    // The last one first. They stay in the history.
    std::vector<Engine::Ref<Thing>> RestoreAll() const { return {_throwedThings.rbegin(), _throwedThings.rend()}; }
    void ClearHistory() { _throwedThings.clear(); }

    static void Describe(Engine::Fields<TrashCan>& fields);

private:
    void OnCreated() override { SetActive(false); }
    void OnPointerClicked() override;

    Engine::Ref<Engine::Collider> _collider;
    std::vector<Engine::Ref<Thing>> _throwedThings;
};

} // namespace Tarmora::WeightSuitcases
