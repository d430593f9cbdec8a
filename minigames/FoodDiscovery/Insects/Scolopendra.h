#pragma once

#include "minigames/FoodDiscovery/Insects/Insect.h"

namespace Tarmora::FoodDiscovery
{

// The centipede. Its whole way along the tray's front edge is one clip, which takes its collider along.
class Scolopendra final : public Insect
{
public:
    void MoveByPath() override;

    static void Describe(Engine::Fields<Scolopendra>& fields);

private:
    void OnUpdate() override;

    // What the clip moves in, and its pose in the world once it crawls.
    Engine::Ref<Engine::SceneObject> _root;
    Engine::Vector3 _rootLocalPosition{0, 0, 0};
    Engine::Vector3 _rootRotate{0, 0, 0};
    Engine::Vector3 _rootScale{1, 1, 1};
};

} // namespace Tarmora::FoodDiscovery
