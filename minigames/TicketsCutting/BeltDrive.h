#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/objects/SceneObject.h"

#include <vector>

namespace Tarmora::TicketsCutting
{

// Stands on the container of the stacks, and moves the machine with it: the belt's marks, the roller, the press's
// lamp.
class BeltDrive final : public Engine::Component
{
public:
    // Turns about its x.
    struct Wheel
    {
        Engine::Ref<Engine::SceneObject> Object;
        float Radius = 1;

        static void Describe(Engine::Fields<Wheel>& fields);
    };

    static void Describe(Engine::Fields<BeltDrive>& fields);

private:
    void OnLateUpdate() override;

    Engine::Ref<Engine::Renderer> _belt;
    float _markSpacing = 1; // the length of the belt's texture
    std::vector<Wheel> _wheels;
    // Shines while every second mark passes.
    Engine::Ref<Engine::Renderer> _lampGlow;
};

} // namespace Tarmora::TicketsCutting
