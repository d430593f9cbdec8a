#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::PassportStamp
{

// Two pages on a spine: the far one with the photo, the near one with old stamps and an empty slot. It is closed in its
// owner's hand, and open on the desk.
class Passport final : public Engine::Component
{
public:
    // Puts it into the hand, with that photo and that slot left empty. Throws if there is no such slot.
    void Init(Engine::SceneObject& parent, const std::string& characterSprite, int indexHiddenStamp,
              bool isCorrectPhoto);
    // Lays it open on the desk, without animation.
    void InitFirstPassport(const Engine::Vector3& position);

    // It leaves the hand at the first place, and somersaults open onto the second.
    void GivePassport(const Engine::Vector3& targetTakePosition, const Engine::Vector3& targetMovePosition);
    // Folds up, and goes back into the hand by way of that place.
    Engine::Tween TakePassport(Engine::Ref<Engine::SceneObject> parent, const Engine::Vector3& movePosition);
    // Puts a print into the empty slot.
    void CreateLabel(const Engine::SceneObject& printTemplate);
    void PauseOrResumeGamePlay(bool isPause) { _moveSequence.SetPaused(isPause); }

    // The empty slot.
    const Engine::SceneObject& TargetStamp() const { return *_targetStamp; }
    bool IsCorrectPhoto() const { return _isCorrectPhoto; }

    static void Describe(Engine::Fields<Passport>& fields);

private:
    void LeaveHand();
    // Turns both pages to that angle: 0 is open, 90 closed.
    Engine::Tween Fold(float angle, Engine::Ease ease);
    Engine::Tween Wobble();

    Engine::Ref<Engine::SceneObject> _firstPage, _secondPage; // near, far
    Engine::Ref<Engine::SceneObject> _targetStamp;
    std::vector<Engine::Ref<Engine::SceneObject>> _stamps;

    Engine::Ref<Engine::SceneObject> _photo; // the first sprite in the tree
    Engine::Tween _moveSequence;
    bool _isCorrectPhoto = true;
};

} // namespace Tarmora::PassportStamp
