#pragma once

#include <unordered_set>

namespace Engine
{

class Asset;
class Component;
class SceneObject;
class Tracked;
struct Description;

// All that can be got at from some things by way of described fields. Whoever reaches an object reaches the whole tree
// that it is in. Adding null does nothing.
class Reach
{
public:
    void Add(const SceneObject* object);
    void Add(const Component* component);
    void Add(const Asset* asset);
    void AddFields(const void* whole, const Description& description);

    bool Has(const SceneObject& object) const;
    bool Has(const Asset& asset) const;

private:
    void AddTree(const SceneObject& object);

    // Assets, and the topmost objects of trees.
    std::unordered_set<const Tracked*> _reached;
};

} // namespace Engine
