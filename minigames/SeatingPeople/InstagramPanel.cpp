/*
 * Shows three posts over a dimmed view and tells the caller when they are gone. Init parks the
 * panel, SetData brings it back with new sprites, and Show plays the entrance. A tap then leads to
 * Hide, which fades everything out, gives the fade screen back and parks the panel again. One flag
 * bars a second Show or Hide, the other holds back taps until the entrance has ended.
 */
#include "minigames/SeatingPeople/InstagramPanel.h"

#include "core/VibrationManager.h"
#include "core/kit/TextExtensions.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Tarmora::SeatingPeople
{

using namespace Engine;

using Ambrell::UI::LayerManager;
using Ambrell::UI::Recycler;

void InstagramPanel::Describe(Fields<InstagramPanel>& fields)
{
    fields.Add<&InstagramPanel::_leftTopPublication, &InstagramPanel::_rightTopPublication,
               &InstagramPanel::_centerPublication, &InstagramPanel::_tapToContinueText>();
}

void InstagramPanel::Init()
{
    Park();
    for (const Ref<Publication>& post : {_leftTopPublication, _rightTopPublication, _centerPublication})
        post->Init();
}

void InstagramPanel::Park() { Object().SetPosition({0, 100, 0}); }

void InstagramPanel::SetData(const LevelInstance::InstagramData& instagramData)
{
    Object().SetPosition(Vector3(0));
    _leftTopPublication->SetData(instagramData.LeftTopSprite);
    _rightTopPublication->SetData(instagramData.RightTopSprite);
    _centerPublication->SetData(instagramData.CenterSprite);
    Ambrell::UI::TextExtensions::SetAlpha(*_tapToContinueText, 0);
}

Task<> InstagramPanel::Show(std::shared_ptr<Ambrell::UI::ViewParam> viewParam)
{
    if (_isShow)
        co_return;
    _viewParam = std::move(viewParam);
    _isCanClose = false;
    _isShow = true;
    _fadeScreen = Recycler::Get<FadeScreen>();

    // The posts overlap. The last starts at 0.74 s and fades for 0.7 s, so the hint to tap begins
    // at 1.44 s and is full at 1.79 s, before the push back is added.
    constexpr float PostSeconds = 0.6f;
    // The new seat is seen first.
    co_await Sequence()
        .Insert(0, _fadeScreen->DoFade(FadeScreen::DefaultInColor, FadeScreen::DefaultOutColor.A, 0.48f,
                                       LayerManager::Popup()))
        .Insert(0.2f, _leftTopPublication->Show(PostSeconds, false))
        .Insert(0.47f, _rightTopPublication->Show(PostSeconds, false))
        .Insert(0.74f, _centerPublication->Show(PostSeconds, true))
        .Append(Fade(_tapToContinueText, 1, 0.35f).Ease(Ease::InQuad))
        .PushBack(0.6f);
    _isCanClose = true;
}

void InstagramPanel::OnClick()
{
    if (!_isCanClose)
        return;
    VibrationManager::Vibrate(Ambrell::HapticType::Success);
    Hide().Forget();
}

Task<> InstagramPanel::Hide()
{
    // The flag falls before the fade-out, so a second tap during it ends here and Closed is raised
    // once.
    if (!std::exchange(_isShow, false))
        co_return;
    for (const Ref<Publication>& post : {_leftTopPublication, _rightTopPublication, _centerPublication})
        post->Hide();
    Fade(_tapToContinueText, 0, 0.25f).Ease(Ease::OutBack);
    if (_fadeScreen)
        co_await _fadeScreen->Fade(0, 0.3f, LayerManager::Popup());
    ReleaseFadeScreen();
    Park();
    // Taken out of the field first, so a handler that shows the panel again can store its own
    // parameter.
    if (const auto viewParam = std::exchange(_viewParam, {}))
        viewParam->Closed();
}

// Both Hide and destruction come here. Emptying the field keeps one screen from being released
// twice.
void InstagramPanel::ReleaseFadeScreen() { Recycler::Release(std::exchange(_fadeScreen, {})); }

} // namespace Tarmora::SeatingPeople
