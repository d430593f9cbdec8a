#pragma once

#include "engine/tasks/Cancellation.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/views/Popup.h"

#include <functional>

namespace Tarmora
{

// A popup whose parts come in one after the other, as those of all results and offers do. screens/widgets/Reveal.h has
// the steps.
class ChoreographedPopup : public Ambrell::UI::Popup
{
public:
    // What its opener wants done.
    using Action = std::function<void()>;

protected:
    // Seconds into the opening.
    static constexpr float BackgroundTime = 0.08f;
    static constexpr float HeadingTime = 0.12f;
    static constexpr float ButtonTime = 0.24f;

    // Puts the steps into the opening; the popup is open when the last has ended.
    virtual void Choreograph(const Engine::TweenSequence& opening) = 0;
    // The step that dims what lies behind.
    void DimBackground(const Engine::TweenSequence& opening);

    // Does what the player has chosen, if it is anything, and closes. A copy, since the action may close the popup
    // first, which then drops its actions.
    void Conclude(Action action);

    // Cancelled when this showing begins to close.
    Engine::CancellationToken Showing() const { return _showing.Token(); }

    void OnCloseStart() override;

private:
    void PlayAnimationOpen(const Engine::Ref<View>& previousView) final;
    void CutAnimationOpen() final;

    Engine::Tween _showAnimationSequence;
    Engine::CancellationSource _showing;
};

} // namespace Tarmora
