#include "engine/objects/Steps.h"

#include "engine/objects/ComponentType.h"
#include "engine/objects/Guard.h"

#include <cstddef>
#include <vector>

namespace Engine
{

struct Steps::Kind
{
    void (Component::*Callback)();
    // Whether a class leaves this step alone.
    bool ComponentType::* Skips;
    std::vector<Component*> Components;
    // Holds components that are gone, or that turned out to have no use for the step.
    bool IsStale = false;

    void Add(Component& component)
    {
        if (!(component._type->*Skips))
            Components.push_back(&component);
    }

    // What joins meanwhile has its first turn the next time.
    void Run()
    {
        const std::size_t count = Components.size();
        for (std::size_t i = 0; i < count; ++i) {
            Component* component = Components[i];
            if (component && component->_isRunning && component->_isStarted)
                Guard(component, [&] { (component->*Callback)(); });
        }
        if (IsStale)
            std::erase_if(Components,
                          [&](const Component* component) { return !component || component->_type->*Skips; });
        IsStale = false;
    }

    void Sweep()
    {
        for (Component*& component : Components)
            if (component && component->_isEnded) {
                component = nullptr;
                IsStale = true;
            }
    }

    void Skip(const ComponentType& type)
    {
        const_cast<ComponentType&>(type).*Skips = true;
        IsStale = true;
    }
};

Steps::Kind& Steps::Fixed()
{
    static Kind& kind = *new Kind{&Component::OnFixedUpdate, &ComponentType::_skipsFixedUpdate, {}};
    return kind;
}

Steps::Kind& Steps::Plain()
{
    static Kind& kind = *new Kind{&Component::OnUpdate, &ComponentType::_skipsUpdate, {}};
    return kind;
}

Steps::Kind& Steps::Late()
{
    static Kind& kind = *new Kind{&Component::OnLateUpdate, &ComponentType::_skipsLateUpdate, {}};
    return kind;
}

// A class that leaves a step alone gets here once, with its first instance, and its instances leave the list.
void Component::OnFixedUpdate() { Steps::Fixed().Skip(*_type); }
void Component::OnUpdate() { Steps::Plain().Skip(*_type); }
void Component::OnLateUpdate() { Steps::Late().Skip(*_type); }

void Steps::Add(Component& component)
{
    Fixed().Add(component);
    Plain().Add(component);
    Late().Add(component);
}

void Steps::RunFixed() { Fixed().Run(); }
void Steps::Run() { Plain().Run(); }
void Steps::RunLate() { Late().Run(); }

void Steps::Sweep()
{
    Fixed().Sweep();
    Plain().Sweep();
    Late().Sweep();
}

} // namespace Engine
