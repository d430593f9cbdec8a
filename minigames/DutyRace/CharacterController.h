#pragma once

#include "core/kit/Direction.h"
#include "engine/tweens/VertexPath.h"
#include "minigames/DutyRace/CollectorGoods.h"
#include "minigames/DutyRace/DutyRaceCharacter.h"

#include <optional>
#include <vector>

namespace Tarmora::DutyRace
{

// The runner. He goes along the road by himself, drifts sideways for as long as the finger is away from where it went
// down, and tells what he runs into. Only his character moves, this object stays at the start.
class CharacterController final : public Engine::Component
{
public:
    // He has touched the finish.
    Engine::Event<> Complete;
    Engine::Event<Thing&> ItemFound;
    Engine::Event<BaseStorageItems&> StorageFound;

    Engine::Ref<DutyRace::CollectorGoods> CollectorGoods;

    void Init(const std::vector<BagData>& bagData, const Engine::SceneObject& bagTemplate, Engine::VertexPath path,
              float widthRoad, Engine::ParticleSystem& moveFx);
    void StartMove();
    // He stops for good.
    Engine::Task<> CompleteMove();
    Engine::Task<> ChangeStorage(Engine::Ref<BaseStorageItems> storage);
    void SetWeightForHands(float value, bool isAnimated) { _character->SetWeightForHands(value, isAnimated); }
    void Pause() { _character->StopAnimator(); }
    void Resume();

    bool IsMoving() const { return _isMoving; }
    // Units a second along the road.
    float Speed() const { return _speed; }
    TypeStorageLocation CurrentStorage() const { return CollectorGoods->CurrentStorage(); }
    Engine::SceneObject& CharacterTransform() const { return _character->Object(); }

    static void Describe(Engine::Fields<CharacterController>& fields);

private:
    void OnUpdate() override;
    void ReadPointer();
    void ResetMoveData();
    void SetRotation(Direction direction);
    void Advance(float seconds);
    void OnEnteredTrigger(Engine::Collider& other);

    Engine::Ref<DutyRaceCharacter> _character;
    float _speed = 0.7f;
    // Degrees that he turns while he is steered.
    float _rotationOffset = 15;
    // Units a second sideways, for each of the views' units that the finger has moved.
    float _moveXCoefficient = 0.0075f;

    Engine::VertexPath _roadPath;
    float _halfWidthRoad = 0;
    float _distanceTravelled = 0;
    bool _isMoving = false;
    Engine::Ref<Engine::ParticleSystem> _moveFx;
    Engine::Vector3 _initAngles{0, 0, 0};
    // None while no finger steers.
    std::optional<Engine::Vector2> _startTouchPosition;
    Engine::Vector2 _distance{0, 0};
    Direction _currentDirection = Direction::None;
};

} // namespace Tarmora::DutyRace
