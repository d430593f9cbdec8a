/*
 * Plays the opening and closing of a message box, with an optional dimming screen behind it.
 * OnOpenStart has to run before PlayAnimationOpen, which reads the flag it stores. The dimming
 * screen is held from the opening until the closing hands it back, and each animation ends by
 * reporting its completion to the base class.
 */
#include "screens/boxes/AnimatedMessageBox.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/views/Button.h"
#include "screens/views/ViewParamExtensions.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

#include <utility>

namespace Tarmora
{

using Ambrell::UI::LayerManager;
using Engine::Ease;

void AnimatedMessageBox::OnCreate()
{
    for (const Engine::Ref<Ambrell::UI::Button>& button : _closeAreaButtons)
        button->Click.Add(*this, [this] { Close(); });
}

void AnimatedMessageBox::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    _isShowFade = GetValueOrDefault(viewParam, IsShowFade);
}

void AnimatedMessageBox::PlayAnimationOpen(const Engine::Ref<View>&)
{
    FindComponents();
    SetAlpha(0);
    _container->SetLocalScaleXY(0.45f, 0.45f);
    SetPosition2D({0, 0});
    // The box overshoots to 1.03, dips to 0.99 and settles at 1, in 0.189 + 0.162 + 0.135 = 0.486
    // seconds. The fade runs beside the first step and is over before it.
    Engine::Sequence()
        .Append(ScaleXY(_container, 1.03f, 0.189f).Ease(Ease::OutSine))
        .Join(TweenFade(1, 0.155f, 0, Ease::Linear))
        .Append(ScaleXY(_container, 0.99f, 0.162f).Ease(Ease::InOutSine))
        .Append(ScaleXY(_container, 1, 0.135f).Ease(Ease::InOutSine))
        .Delay(0.13f)
        .OnCompleted(*this, [this] { CompleteAnimationOpen(); });

    // A dimming screen that is still held is kept, so a second one is never laid over it.
    if (_isShowFade && !FadeScreen) {
        FadeScreen = Ambrell::UI::Recycler::Get<Tarmora::FadeScreen>();
        FadeScreen->DoFade(FadeScreen::DefaultInColor, AlphaOnOpen, 0.4f, LayerManager::MessageBox());
    }
}

Engine::Task<> AnimatedMessageBox::ShrinkAway()
{
    FindComponents();
    co_await Engine::Sequence()
        .Append(ScaleXY(_container, 1.03f, 0.108f).Ease(Ease::InSine))
        .Append(ScaleXY(_container, 0.67f, 0.135f).Ease(Ease::InSine))
        .Join(TweenFade(AlphaOnClose, 0.162f, 0, Ease::InOutSine));
    // The fade stops at 0.3, so full alpha is put back for the next use. Nothing is awaited
    // between this and the move, so the box doesn't flash up.
    SetAlpha(1);
    MoveOffScreen();
    // The member is emptied before the wait begins, so that a later opening takes a new dimming
    // screen.
    co_await Tarmora::FadeScreen::Lift(std::exchange(FadeScreen, {}), LayerManager::MessageBox());
    CompleteAnimationClose();
}

void AnimatedMessageBox::Describe(Engine::Fields<AnimatedMessageBox>& fields)
{
    fields.Add<&AnimatedMessageBox::_container, &AnimatedMessageBox::_closeAreaButtons>();
}

} // namespace Tarmora
