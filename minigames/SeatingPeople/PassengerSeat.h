#pragma once

#include "base/Text/Text.h"
#include "core/kit/BaseRayCastTarget.h"
#include "core/kit/Side.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/tweens/Curve.h"
#include "minigames/SeatingPeople/PlaceNumber.h"

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora::SeatingPeople
{

// A seat with its number. It faces +z, and can turn into a business seat.
class PassengerSeat final : public BaseRayCastTarget
{
public:
    PlaceNumber Number() const { return _number; }
    // Of the aisle: left is the side of smaller x.
    Tarmora::Side Side() const { return _side; }
    bool IsEmpty() const { return _isEmpty; }
    // In front of it, where a walk ends.
    Engine::Vector3 GeExtremePosition() const;

    void SetInfo(std::shared_ptr<Engine::Mesh> businessSeatMesh);
    // The number of a free seat is drawn over every hat. Once somebody is on his way it is behind his.
    void Reserve();
    void SetCharacter(Engine::SceneObject& character, bool isAnimated);
    void Upgrade();
    void EnableHeartFx(bool value);

    static void Describe(Engine::Fields<PassengerSeat>& fields);

private:
    void OnDestroyed() override { EnableHeartFx(false); }

    PlaceNumber _number{};
    Tarmora::Side _side = Tarmora::Side::Left;
    Engine::Ref<Ambrell::UI::Text> _text;
    // What the number is written on.
    Engine::Ref<Engine::Renderer> _tag;
    // On the floor under the cushion, turned by -90 degrees about x.
    Engine::Ref<Engine::SceneObject> _characterTransform;
    Engine::Ref<Engine::MeshRenderer> _simpleSeat;
    Engine::Ref<Engine::SceneObject> _businessSeatTransform;
    Engine::Ref<Engine::MeshRenderer> _businessSeat;
    // By which the business seat grows.
    Engine::Curve _animationCurve;
    Engine::Ref<Engine::ParticleSystem> _confetti;
    Engine::Ref<Engine::ParticleSystem> _heartFx;

    bool _isEmpty = true;
};

} // namespace Tarmora::SeatingPeople
