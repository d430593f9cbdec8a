/*
 * Opens the box only once the popup layer is dimmed, and on closing moves it away before the
 * dimming lifts.
 */
#include "screens/views/MessageBox.h"

#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Ambrell::UI
{

Engine::Task<> MessageBox::DimAndAppear()
{
    FadeScreen = Recycler::Get<Tarmora::FadeScreen>();
    co_await FadeScreen->Dim(LayerManager::Popup());
    SetPosition2D({0, 0});
    CompleteAnimationOpen();
}

Engine::Task<> MessageBox::LeaveAndClear()
{
    MoveOffScreen();
    // The member is emptied before the wait, so a reopening meanwhile keeps its own loan.
    co_await Tarmora::FadeScreen::Lift(std::exchange(FadeScreen, {}), LayerManager::Popup());
    CompleteAnimationClose();
}

} // namespace Ambrell::UI
