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
    // Into the hand. Throws if there is no such slot.
    void Init(Engine::SceneObject& parent, const std::string& characterSprite, int indexHiddenStamp,
              bool isCorrectPhoto);
    // Open on the desk, at once.
    void InitFirstPassport(const Engine::Vector3& position);

    // Out of the hand at the first place, and with a somersault to the second.
    void GivePassport(const Engine::Vector3& targetTakePosition, const Engine::Vector3& targetMovePosition);
    // Folds up, and goes back into the hand by way of that place.
    Engine::Tween TakePassport(Engine::Ref<Engine::SceneObject> parent, const Engine::Vector3& movePosition);
    // A print in the empty slot.
    void CreateLabel(const Engine::SceneObject& printTemplate);
    void PauseOrResumeGamePlay(bool isPause) { _moveSequence.SetPaused(isPause); }

    // The empty slot.
    const Engine::SceneObject& TargetStamp() const { return *_targetStamp; }
    bool IsCorrectPhoto() const { return _isCorrectPhoto; }

    static void Describe(Engine::Fields<Passport>& fields);

private:
    void LeaveHand();
    // Both pages, to so many degrees from lying flat.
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
