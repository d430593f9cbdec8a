#pragma once

#include "minigames/FoodDiscovery/Food.h"
#include "minigames/FoodDiscovery/Plates/Corn/KnifeController.h"
#include "minigames/FoodDiscovery/Plates/Corn/Maize.h"

namespace Tarmora::FoodDiscovery
{

// A cob over a plate. It turns while the finger is down, and the knife takes off the kernels that it meets. For each
// one that lands, one more of a heap shows on the plate, which goes to the tray when the cob is bare.
class CornController final : public Food
{
public:
    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;
    // Only the cob's turning rests.
    void PauseOrResumeGamePlay(bool isPause) override;

    // Those still on the cob.
    const std::vector<Engine::Ref<Maize>>& Maizes() const { return _maizes; }
    bool IsOpen() const { return _isReady; }

    static void Describe(Engine::Fields<CornController>& fields);

private:
    Engine::Task<> MoveAnimation() override;
    void OnUpdate() override;

    void BeginCutting();
    void DetachMaize(Maize& maize);
    void ShowMannequin();
    void ReturnCorn();
    void ReleasePlate();
    void OnReturned();

    // While it is open: the food in its parent, the cob in the world, the plate.
    Engine::Vector3 _targetMovePosition{0, 0, 0};
    Engine::Vector3 _targetRotation{0, 0, 0};
    Engine::Vector3 _cornTargetMovePosition{-0.00011794f, 0.12399f, 0.0415f};
    Engine::Vector3 _cornTargetRotationInCenter{0.773f, 91.039f, -65.273f};
    Engine::Vector3 _plateTargetRotation{0, 0, 0};
    // Where the plate ends in the corn's place on the tray, and how it turns on its way there.
    Engine::Vector3 _plateLocalPositionInTable{0.0101f, -0.0243f, 0.0122f};
    Engine::Vector3 _plateLocalRotationInTable{0, -200, 0};
    Engine::Ref<Dishes> _plate;
    Engine::Ref<Engine::Collider> _bounds;
    Engine::Ref<Engine::SceneObject> _cornTransform; // the kernels are below it
    Engine::Ref<Engine::SceneObject> _heap;          // its kernels show in their order
    Engine::Ref<KnifeController> _knifeController;

    std::vector<Engine::Ref<Maize>> _maizes;
    std::vector<Engine::Ref<Maize>> _maizesBuffer; // all of them
    std::vector<Engine::Ref<Engine::MeshRenderer>> _maizesRenderers;
    std::size_t _maizesMeshIndex = 0;
    Engine::Tween _cornRotateTweener;
    bool _isReady = false;
};

} // namespace Tarmora::FoodDiscovery
