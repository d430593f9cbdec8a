#pragma once

#include "minigames/FoodDiscovery/Food.h"

namespace Engine
{

class Body;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

class TopPack;

// A packet of nuts. Once its top is torn off, it is emptied onto a plate. Its mouth is its own y.
class Packet final : public Food
{
public:
    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;

    static void Describe(Engine::Fields<Packet>& fields);

private:
    void FillWithNuts();
    Engine::Task<> MoveAnimation() override;
    Engine::Task<> ReturnPacket();
    Engine::Tween MoveOverPlate();
    Engine::Tween Pour();
    // Lets the nuts fall.
    void SetObjectsInPacketState();
    // Fixes them to the plate.
    void EnableRigidbody();

    // Switched off. It lies in the middle, and its copies around it, so far apart.
    Engine::Ref<Engine::Body> _nut;
    Engine::Vector3 _nutSpacing{0, 0, 0};
    float _scaleCoefficient = 0.03f; // of a poured nut, in the world

    Engine::Ref<TopPack> _topPack;
    Engine::Ref<Dishes> _plate; // its first child has the collider that holds the nuts
    std::vector<Engine::Ref<Engine::Body>> _objectsInPacket;
};

} // namespace Tarmora::FoodDiscovery
