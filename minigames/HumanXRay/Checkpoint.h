#pragma once

#include "minigames/HumanXRay/CharacterXRay.h"
#include "minigames/HumanXRay/GameModeConfig.h"
#include "minigames/HumanXRay/Security.h"

#include <deque>

namespace Tarmora::HumanXRay
{

// The queue before the platform, and what becomes of its first passenger after a verdict.
class Checkpoint final : public Engine::Component
{
public:
    // Lines the passengers up; MoveAll calls the first one.
    void Init(const std::vector<Option::CharacterData>& data);
    // The first of the queue goes to the platform, and the others one step on. Returns the first one's walk, if any.
    Engine::Tween MoveAll(bool isAnimated);
    // He leaves the queue, but is the current one until the next MoveAll.
    void ReleaseCurrentCharacter();

    Engine::Ref<CharacterXRay> CurrentCharacter() const { return _currentCharacter; }
    bool IsEmpty() const { return _charactersQueue.empty(); }

    // Ends while guard and passenger are on their way out to the left.
    Engine::Task<> ShowAnimationArrest();
    // Ends at the blast; the passenger gets up by himself.
    Engine::Task<> ShowExplosionAnimation();
    // Ends when the passenger sets out to the right.
    Engine::Task<> PlayVictoryAnimation();

    void PauseGamePlay();
    void ResumeGamePlay();

    static void Describe(Engine::Fields<Checkpoint>& fields);

private:
    Engine::Ref<Engine::SceneObject> _characterTransform; // the passengers' parent: they walk along its z
    Engine::Ref<Engine::SceneObject> _endPointTransform;  // the platform, a child of it
    Engine::Ref<Security> _security;
    Engine::Ref<Engine::SceneObject> _positionNearCharacter, _securityEndPosition;

    std::deque<Engine::Ref<CharacterXRay>> _charactersQueue;
    Engine::Ref<CharacterXRay> _currentCharacter;
    Engine::Ref<CharacterXRay> _previousCharacter; // may still be walking off
};

} // namespace Tarmora::HumanXRay
