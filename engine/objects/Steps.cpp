#include "engine/objects/Steps.h"

#include "engine/objects/ComponentType.h"
#include "engine/objects/Guard.h"

#include <cstddef>
#include <utility>
#include <vector>

namespace Engine
{

struct Steps::Kind
{
    void (Component::*Callback)();
    // Whether a class leaves this step alone.
    bool ComponentType::* Skips;
    std::vector<Ref<Component>> Components;
    // Holds components that are gone, or that turned out to have no use for the step.
    bool IsStale = false;

    void Add(Component& component)
    {
        if (!(component._type->*Skips))
            Components.emplace_back(component);
    }

    // What joins meanwhile has its first turn the next time.
    void Run()
    {
        const std::size_t count = Components.size();
        for (std::size_t i = 0; i < count; ++i) {
            Component* component = Components[i].Get();
            if (!component)
                IsStale = true;
            else if (component->_isRunning && component->_isStarted)
                Guard(component, [&] { (component->*Callback)(); });
        }
        if (std::exchange(IsStale, false))
            std::erase_if(Components,
                          [&](const Ref<Component>& component) { return !component || component->_type->*Skips; });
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

} // namespace Engine
