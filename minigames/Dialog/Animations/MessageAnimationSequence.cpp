/*
 * Holds the routines that bring a bubble in, each of which changes the graphics a little and then
 * waits for the next frame. What they count is kept in local variables, so several bubbles can run
 * the same asset at once.
 */
#include "minigames/Dialog/Animations/MessageAnimationSequence.h"

#include "engine/objects/Values.h"
#include "engine/tasks/Routine.h"
#include "engine/tasks/Waits.h"
#include "minigames/Dialog/Chat/MessageView.h"

namespace Tarmora::Dialog
{

using namespace Engine;

namespace
{

constexpr float FadeInSeconds = 0.2f;

// The graphics keep their colours, and are opaque once that time has passed.
template<class... Graphics>
void FadeIn(float elapsed, float duration, Graphics&... graphics)
{
    const auto fade = [&](auto& graphic) {
        Color color = graphic.Color();
        // After 0.1 of 0.2 seconds the alpha is 0.5. The comparison also avoids a division by
        // zero, since a duration of 0 gives 1 straight away.
        color.A = elapsed < duration ? elapsed / duration : 1;
        graphic.SetColor(color);
    };
    (fade(graphics), ...);
}

} // namespace

Task<> InterlocutorMessageAnimation::Animate(Ref<MessageView>) { co_return; }

Task<> UserMessageAnimation::Animate(Ref<MessageView> messageView)
{
    // Time is added before the fade, and the loop ends only once it exceeds the limit. So the last
    // pass leaves everything opaque.
    for (float elapsed = 0; elapsed <= FadeInSeconds;) {
        elapsed += static_cast<float>(Clock::FrameTime());
        FadeIn(elapsed, FadeInSeconds, messageView->Avatar(), messageView->Text(), messageView->Background());
        co_await NextFrame();
    }
}

void WritingMessageAnimation::Describe(Fields<WritingMessageAnimation>& fields)
{
    fields.Add<&WritingMessageAnimation::_writingMessage, &WritingMessageAnimation::_duration>();
}

Task<> WritingMessageAnimation::Animate(Ref<MessageView> messageView)
{
    const Ref<WritingMessage> dots = Copy(*_writingMessage, messageView->Object());
    // The dots are a child of the bubble, and are set upright in the world whatever its rotation.
    dots->Object().SetPosition(messageView->Avatar().Object().Position()).SetRotation(Vector3(0));
    dots->StartAnimation(_duration);
    for (float elapsed = 0; elapsed <= _duration;) {
        elapsed += static_cast<float>(Clock::FrameTime());
        FadeIn(elapsed, _duration, messageView->Avatar());
        co_await NextFrame();
    }
    Destroy(dots->Object());
}

} // namespace Tarmora::Dialog
