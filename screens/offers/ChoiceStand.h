#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Ease.h"
#include "engine/tweens/Tween.h"

#include <string>

namespace Tarmora
{

// One of the two things between which the player chooses as a level begins; the better one costs a video. The collider
// on its object takes the tap.
class ChoiceStand : public Engine::Component
{
public:
    void SetStateCollider(bool isEnable);

    // Takes no tap while the video runs. Unless that is seen to its end, a notice rises from the point, and taps are
    // taken again.
    Engine::Task<bool> PayByVideo(std::string placement, Engine::Vector3 noticePoint, float noticeRise);

protected:
    // From the first call to the second it takes taps, and swells and shrinks, each in so many seconds.
    void StartWaiting(float seconds, Engine::Ease ease);
    void StopWaiting();
    void SetBouncePaused(bool isPaused) const { _bounceSequence.SetPaused(isPaused); }

private:
    Engine::Tween _bounceSequence;
};

} // namespace Tarmora
