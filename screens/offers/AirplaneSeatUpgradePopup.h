#pragma once

#include "screens/offers/UpgradePopup.h"

namespace Engine
{

class Mesh;
class MeshRenderer;

} // namespace Engine

namespace Tarmora
{

// A seat in business class, for a video.
class AirplaneSeatUpgradePopup final : public UpgradePopup
{
public:
    // Without it, the seat that was shown last. It stands on its origin and is about as large as BusinessSeat.
    static constexpr Ambrell::UI::ParamKey<std::shared_ptr<Engine::Mesh>> SeatKey{"SeatKey"};

    static void Describe(Engine::Fields<AirplaneSeatUpgradePopup>& fields);

private:
    void OnCreate() override;
    Terms Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void Choreograph(const Engine::TweenSequence& opening) override;

    Engine::Ref<Engine::SceneObject> _seatTransform;
    Engine::Ref<Engine::MeshRenderer> _seatMeshFilter;

    Engine::Vector3 _initSeatScale{1, 1, 1};
};

} // namespace Tarmora
