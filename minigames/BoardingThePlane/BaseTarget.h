#pragma once

#include "engine/graphics/Renderer.h"
#include "minigames/BoardingThePlane/LevelInstance.h"

#include <vector>

namespace Tarmora::BoardingThePlane
{

class Bus;

// Where a line may end. One bus claims it, and it goes from white to that bus's colour as the crowd boards.
class BaseTarget : public BaseRayCastTarget
{
public:
    // The parts that take the colour.
    std::vector<Engine::Ref<Engine::Renderer>> MeshList;
    // The last point of a walk.
    Engine::Ref<Engine::SceneObject> ExitPoint;

    virtual void Init(const PlaneData& data, int number);
    virtual void SetInfo(const Bus& bus);
    // How full it is, from 0 to 1.
    virtual void SetAnimationProgress(float value);
    virtual void SetColor(const Engine::Color& color);
    // Frees it. It keeps the colour that it has reached.
    virtual void ResetInfo();

    const PlaneData& Data() const { return _data; }
    int Number() const { return _number; }
    // A bus has claimed it.
    bool IsFound() const { return _isFound; }

    static void Describe(Engine::Fields<BaseTarget>& fields);

private:
    PlaneData _data;
    int _number = 0;
    bool _isFound = false;
    Engine::Color _endColor;
};

} // namespace Tarmora::BoardingThePlane
