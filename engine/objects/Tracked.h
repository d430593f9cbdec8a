#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>

namespace Engine
{

// Tells one tracked thing from every other that ever lived. An empty one belongs to nothing.
struct Identity
{
    std::uint32_t Slot = 0;
    std::uint32_t Use = 0;

    bool IsAlive() const { return Uses[Slot] == Use; }
    bool operator==(const Identity&) const = default;

private:
    friend class Tracked;
    // The present use of every slot. The first slot is nobody's.
    static const std::uint32_t* Uses;
};

class Scene;

// Whatever references can point to: scene objects, components, assets.
class Tracked
{
public:
    Tracked();
    virtual ~Tracked();
    Tracked(const Tracked&) = delete;
    Tracked& operator=(const Tracked&) = delete;

    Identity Id() const { return _id; }
    // Where it belongs, or none: Scene::EndTasks ends what it has begun.
    virtual Scene* OwnScene() const { return nullptr; }

private:
    Identity _id;
};

} // namespace Engine

template<>
struct std::hash<Engine::Identity>
{
    std::size_t operator()(const Engine::Identity& id) const noexcept
    {
        return static_cast<std::size_t>(id.Use) << 32 | id.Slot;
    }
};
