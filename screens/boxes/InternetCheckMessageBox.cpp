/*
 * Repeats the connection check when OK is pressed, closes the box on a good answer and otherwise
 * stays open for another try. ShowLoading and HideLoading bracket the check: between them the
 * button takes no press, so checks can't overlap. HideLoading also runs on creation, opening and
 * closing, which brings the box back to its idle look however the last check ended.
 */
#include "screens/boxes/InternetCheckMessageBox.h"

#include "core/services/ConnectionListener.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/views/BackManager.h"
#include "ui/widgets/BaseButton.h"

namespace Tarmora
{

void InternetCheckMessageBox::OnCreate()
{
    AnimatedMessageBox::OnCreate();
    HideLoading();
    // The routine is kept in _check so that OnCloseStart can stop it.
    _okButton->Click.Add(*this, [this] { _check = StartRoutine(*this, CheckAgain()); });
}

void InternetCheckMessageBox::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    AnimatedMessageBox::OnOpenStart(viewParam);
    HideLoading();
}

void InternetCheckMessageBox::OnCloseStart()
{
    // A late answer would close whichever box is up by then.
    _check.Stop();
    HideLoading();
}

Engine::Task<> InternetCheckMessageBox::CheckAgain()
{
    ShowLoading();
    const bool isOnline = co_await ConnectionListener::CheckConnection();
    HideLoading();
    if (isOnline)
        Ambrell::UI::BackManager::Back(*this);
    else
        Engine::Log::Line("No internet connection!!!");
}

void InternetCheckMessageBox::ShowLoading()
{
    // The press is blocked at once, but the button is hidden only after half a second. An answer
    // after 0.3 seconds kills the sequence first, so the button never disappears.
    _okButton->Collider()->SetEnabled(false);
    // A quick answer needs no spinner.
    _sequence = Engine::Sequence()
                    .Append(TurnBy(_loadingIndicator->Object(), {0, 0, -90}, 0.15f))
                    .InsertCallback(0.5f, *this,
                                    [this] {
                                        _loadingIndicator->Object().SetActive(true);
                                        _okButton->Hide();
                                    })
                    .Loops(Engine::Endless, Engine::Loop::AddUp);
}

void InternetCheckMessageBox::HideLoading()
{
    // The sequence has to go first, or its pending callback could still hide the button and show
    // the spinner after this reset.
    _sequence.Kill();
    _loadingIndicator->Object().SetActive(false);
    _okButton->Collider()->SetEnabled(true);
    _okButton->Show();
}

void InternetCheckMessageBox::Describe(Engine::Fields<InternetCheckMessageBox>& fields)
{
    fields.Base<AnimatedMessageBox>();
    fields.Add<&InternetCheckMessageBox::_loadingIndicator, &InternetCheckMessageBox::_okButton>();
}

} // namespace Tarmora
