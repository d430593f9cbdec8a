/*
 * Runs the blinking dots for a given time. Animate measures the seconds and calls Tick whenever
 * the next one is due, and Tick moves the light on by one dot.
 */
#include "minigames/Dialog/Animations/WritingMessage.h"

#include "engine/objects/Values.h"
#include "engine/tasks/Routine.h"
#include "engine/tasks/Waits.h"

namespace Tarmora::Dialog
{

using namespace Engine;

namespace
{

constexpr float TickSeconds = 0.1f;

} // namespace

void WritingMessage::Describe(Fields<WritingMessage>& fields)
{
    fields.Add<&WritingMessage::_image, &WritingMessage::_selectedColor, &WritingMessage::_unselectedColor,
               &WritingMessage::_default>();
}

void WritingMessage::OnStarted()
{
    for (const auto& dot : _image)
        dot->SetColor(_default);
}

void WritingMessage::StartAnimation(float duration) { StartRoutine(*this, Animate(duration)); }

Task<> WritingMessage::Animate(float duration)
{
    float nextTick = 0;
    for (float elapsed = 0; elapsed <= duration; elapsed += static_cast<float>(Clock::FrameTime())) {
        // The first tick comes at once, since nextTick starts at 0. A frame makes one tick at
        // most.
        if (elapsed >= nextTick) {
            Tick();
            nextTick += TickSeconds;
        }
        co_await NextFrame();
    }
}

void WritingMessage::Tick()
{
    const std::size_t count = _image.size();
    // After the last dot this tick changes nothing, so that dot stays lit. An empty list also ends
    // here, before the remainder by zero.
    if (_lastStep >= count) {
        _lastStep = 0;
        return;
    }
    // Adding count keeps the unsigned index from going below zero: with three dots, step 0 gives
    // 2.
    _image[(_lastStep + count - 1) % count]->SetColor(_unselectedColor);
    _image[(_lastStep + 1) % count]->SetColor(_default);
    _image[_lastStep++]->SetColor(_selectedColor);
}

} // namespace Tarmora::Dialog
