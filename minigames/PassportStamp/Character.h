#pragma once

#include "core/kit/Walker.h"
#include "minigames/PassportStamp/Passport.h"
#include "minigames/PassportStamp/StampType.h"

namespace Tarmora::PassportStamp
{

// A passenger: queues, hands a passport over, takes it back, and leaves admitted or rejected.
class Character final : public Walker
{
public:
    // Stands the passenger in the queue, passport in hand.
    void Init(Engine::SceneObject& parent, const Engine::Vector3& position, PassportStamp::Passport& passport,
              const std::string& characterSprite, int indexHiddenStamp, bool isCorrectPhoto);
    // Stands him at the desk without animation, his passport open on it.
    void InitFirstCharacter(const Engine::Vector3& position, const Engine::Vector3& movePassportPosition,
                            bool isLastCharacter);
    Engine::Ref<PassportStamp::Passport> Passport() const { return _passport; }

    // Moves up in the queue.
    Engine::Task<> Step(Engine::Vector3 endPosition);
    // Walks to the desk and hands the passport over.
    Engine::Task<> MoveToTable(Engine::Vector3 endCharacterMovePosition, Engine::Vector3 takePassportPosition,
                               Engine::Vector3 movePassportPosition, bool isLastCharacter);
    void SelectFinalState(StampType stampType);
    Engine::Task<> TakePassport(Engine::Vector3 movePassportPosition);
    // Ends when the way out begins: for a rejected passenger after he has fallen and got up again.
    Engine::Task<> RotateAndMove(Engine::Vector3 endPosition, bool isValidStamp);

    // Notices that the level's last passenger has left the view.
    void HideInScene();
    bool IsMoveComplete() const { return _isMoveComplete; }

    static void Describe(Engine::Fields<Character>& fields);

private:
    Engine::Tween Turn(float angle, float seconds);
    Engine::Tween FallAndGetUp();
    Engine::Tween WalkOut(const Engine::Vector3& endPosition);

    Engine::Ref<Engine::SceneObject> _passportContainer; // in the hand

    Engine::Ref<PassportStamp::Passport> _passport;
    bool _isLastCharacter = false;
    bool _isMoveComplete = false;
};

} // namespace Tarmora::PassportStamp
