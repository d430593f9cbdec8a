#pragma once

#include "engine/tasks/Task.h"
#include "ui/images/Image.h"

namespace Tarmora::Dialog
{

// The three dots of somebody who is writing. The lit one walks from left to right, then rests for a tick.
class WritingMessage final : public Engine::Component
{
public:
    Engine::Task<> Animate(float duration);
    void StartAnimation(float duration);

    static void Describe(Engine::Fields<WritingMessage>& fields);

private:
    void OnStarted() override;

    void Tick();

    std::vector<Engine::Ref<Ambrell::UI::Image>> _image;
    // Of the lit dot, of the one that was lit before it, and of the third.
    Engine::Color _selectedColor, _unselectedColor, _default;

    std::size_t _lastStep = 0;
};

} // namespace Tarmora::Dialog
