/*
 * Switches a stand's taps on and off around a video and around the endless pulse that invites the
 * player to choose. The pulse and the collider change together in StartWaiting and StopWaiting.
 */
#include "screens/offers/ChoiceStand.h"

#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "screens/AdsManager.h"
#include "screens/views/PopupMessage.h"

namespace Tarmora
{

using namespace Engine;

void ChoiceStand::SetStateCollider(bool isEnable) { Object().Get<Collider>()->SetEnabled(isEnable); }

Task<bool> ChoiceStand::PayByVideo(std::string placement, Vector3 noticePoint, float noticeRise)
{
    SetStateCollider(false);
    if (co_await AdsManager::ShowReward(placement, true) == AdsManager::State::Complete)
        co_return true;
    SetStateCollider(true);
    PopupMessage::ShowNotAvailable({}, noticePoint, noticeRise);
    co_return false;
}

void ChoiceStand::StartWaiting(float seconds, Ease ease)
{
    constexpr float Swelling = 1.05f;
    // On a restart the old pulse must end before the scale is read, or a half-swollen size would
    // become the new resting size and the stand would grow each time.
    _bounceSequence.Kill();
    const Vector3 scale = Object().LocalScale();
    _bounceSequence = ScaleTo(Object(), Swelling * scale, seconds)
                          .Ease(ease)
                          .Loops(Endless, Loop::BackAndForth)
                          .OnEnded(*this, [this, scale] { Object().SetLocalScale(scale); });
    SetStateCollider(true);
}

void ChoiceStand::StopWaiting()
{
    _bounceSequence.Kill();
    SetStateCollider(false);
}

} // namespace Tarmora
