#pragma once

namespace Engine
{

class Component;

// Runs the steps of all running components, in the order in which these were created.
class Steps
{
public:
    static void Add(Component& component);
    static void RunFixed();
    static void Run();
    static void RunLate();

private:
    friend class Component;

    struct Kind;
    static Kind& Fixed();
    static Kind& Plain();
    static Kind& Late();
};

} // namespace Engine
