/*
 * Runs the opening of a popup as one tween sequence that subclasses fill in Choreograph, and
 * cancels what depends on the showing once it closes.
 */
#include "screens/popups/ChoreographedPopup.h"

#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Tarmora
{

void ChoreographedPopup::PlayAnimationOpen(const Engine::Ref<View>&)
{
    // A cancelled source stays cancelled, so each showing needs a new one, or its tasks would stop
    // at once.
    _showing = {};
    if (const Engine::Ref<Engine::Camera> camera = Engine::Camera::Main())
        Blocker3D->SetPositionZ(camera->Object().Position().z + 1);
    SetPosition2D({0, 0});

    const Engine::TweenSequence opening = Engine::Sequence();
    // Whatever goes wrong with a step, the popup must open: until then nothing can be touched.
    Engine::Guard(this, [&] { Choreograph(opening); });
    _showAnimationSequence = opening.OnCompleted(*this, [this] { CompleteAnimationOpen(); });
}

void ChoreographedPopup::CutAnimationOpen()
{
    // Killed first, so that the sequence cannot complete the opening a second time.
    _showAnimationSequence.Kill();
    CompleteAnimationOpen();
}

void ChoreographedPopup::DimBackground(const Engine::TweenSequence& opening)
{
    FadeScreen = Ambrell::UI::Recycler::Get<Tarmora::FadeScreen>();
    opening.Insert(BackgroundTime, FadeScreen->DoFade(FadeScreen::DefaultInColor, FadeScreen::DefaultOutColor.A, 0.32f,
                                                      Ambrell::UI::LayerManager::Popup()));
}

void ChoreographedPopup::Conclude(Action action) // NOLINT(performance-unnecessary-value-param)
{
    // Guarded, so that an action that fails does not keep the popup from closing.
    if (action)
        Engine::Guard(this, action);
    Close();
}

void ChoreographedPopup::OnCloseStart()
{
    _showing.Cancel();
    _showAnimationSequence.Kill();
}

} // namespace Tarmora
