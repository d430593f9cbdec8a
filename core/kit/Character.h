#pragma once

#include "base/GameKinds.h"
#include "base/ObjectPool/Pooled.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"

#include <cstdint>
#include <string>

namespace Engine
{

class Animator;
class Collider;

} // namespace Engine

namespace Tarmora
{

enum class SexType : std::int32_t
{
    Man = 0,
    Female = 1
};

// A passenger, lent by the pool Characters. It can't be touched unless a mini-game switches its collider on.
class Character : public Ambrell::UI::Element, public Ambrell::ObjectPool::IReleasable
{
public:
    std::string Name;

    CharacterType Type() const { return _type; }
    Tarmora::SexType SexType() const { return _sexType; }
    Tarmora::ProfessionType ProfessionType() const { return _professionType; }
    // Until it is given back.
    void SetProfessionType(Tarmora::ProfessionType type) { _professionType = type; }

    Engine::Animator& Animator() const;
    // None for a figure without one.
    Engine::Ref<Engine::Collider> Collider3D() const;

    // Walks there, in its parent. The speed is that of its legs.
    Engine::Tween Move(const Engine::Vector3& endPosition, float time, float speed);
    Engine::Tween Turn(const Engine::Vector3& endRotation, float time);
    void ShowHappyAnimation();

    // It is untouchable again, and has the turn and size of its template.
    void OnReleased() override;

    static void Describe(Engine::Fields<Character>& fields);

protected:
    void OnCreated() override;
    void MakeUntouchable();

    CharacterType _type = CharacterType::None;

private:
    void Stand();

    Tarmora::SexType _sexType = Tarmora::SexType::Man;
    Tarmora::ProfessionType _professionType = Tarmora::ProfessionType::None;
    Tarmora::ProfessionType _initProfessionType = Tarmora::ProfessionType::None;
    Engine::Quaternion _initRotation{1, 0, 0, 0};
    Engine::Vector3 _initScale{1, 1, 1};
    mutable Engine::Ref<Engine::Animator> _animator;
    mutable Engine::Ref<Engine::Collider> _collider3D;
};

} // namespace Tarmora
