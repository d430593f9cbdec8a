#pragma once

#include "engine/animation/Animator.h"
#include "engine/tasks/Routine.h"
#include "minigames/WeightSuitcases/Suitcase.h"

namespace Tarmora::WeightSuitcases
{

// A passenger with a suitcase: waits in the queue, hands it over, bears with what happens to it, and carries it off.
class Character final : public Engine::Component
{
public:
    // Keeps the passenger from falling or cheering when the suitcase is shut.
    bool ThrownThing = false;

    void Init(Engine::SceneObject& parent, const Engine::Vector3& position, WeightSuitcases::Suitcase& suitcase);
    WeightSuitcases::Suitcase& Suitcase() const { return *_suitcase; }

    // At the scales at once, by a walk, or one place on in the queue.
    void SetInPosition(const Engine::Vector3& position);
    Engine::Tween Move(const Engine::Vector3& endPosition);
    void Step(const Engine::Vector3& endPosition) { Walk(endPosition); }

    // Puts the suitcase down there. Ends as its cover begins to open.
    Engine::Task<> TakeSuitcase(Engine::Ref<Engine::SceneObject> endPoint, bool isAnimated);
    // Takes it back and turns away. Ends as the walk off begins, after which the passenger is switched off.
    Engine::Task<> RotateAndMove(std::function<void(float)> resetScales);

    void SetFall(bool isFallen) { Animator().SetFloat("Fall", isFallen ? 1 : 0); }
    void SetVictory(bool isCheering) { Animator().SetFloat("Victory", isCheering ? 1 : 0); }
    void FallAnimation() { SetFall(true); }
    // Cheers for four seconds.
    void ChangeStateToHappy();
    void ChangeStateToIdle();
    void StopVictoryRoutine() { _victoryRoutine.Stop(); }

    // Only the animator rests: a step that has begun is walked to its end.
    void Pause() { Animator().SetPaused(true); }
    void Resume() { Animator().SetPaused(false); }

    static void Describe(Engine::Fields<Character>& fields);

private:
    static constexpr float MoveTime = 0.85f, GoAwayTime = 0.85f;

    Engine::Tween Walk(const Engine::Vector3& endPosition);
    Engine::Animator& Animator() const { return *Object().Get<Engine::Animator>(); }

    // Where the suitcase is when it is carried off, and when it is brought.
    Engine::Ref<Engine::SceneObject> _returnContainer, _suitcaseContainer;

    Engine::Ref<WeightSuitcases::Suitcase> _suitcase;
    Engine::Routine _victoryRoutine;
};

} // namespace Tarmora::WeightSuitcases
