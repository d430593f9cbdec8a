/*
 * Fades one sprite's alpha to dim what is behind it. The Fade overloads fill in the colour or
 * layer they weren't given and end in DoFade, which places the screen and makes the tween. A
 * screen that goes back to the recycler is reset for its next borrower.
 */
#include "screens/views/FadeScreen.h"

#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Tarmora
{

using namespace Engine;

void FadeScreen::Describe(Fields<FadeScreen>& fields) { fields.Add<&FadeScreen::_screenSprite>(); }

void FadeScreen::OnCreated()
{
    if (!_screenSprite)
        _screenSprite = Object().Get<SpriteRenderer>();
    // Both are shared by all fade screens, and each new one writes them from its sprite's colour.
    DefaultInColor = DefaultOutColor = _screenSprite->Color();
    DefaultInColor.A = 0;
    _screenSprite->SetColor(DefaultInColor);
}

// Colour, layer and position change at the call, even if a sequence plays the tween later.
Tween FadeScreen::DoFade(Color fromColor, float value, float duration, int layer)
{
    _screenSprite->SetColor(fromColor);
    Object().SetLayer(layer).SetPosition(Vector3(0));
    // Qualified, because the members named Fade hide the engine's function.
    return Engine::Fade(_screenSprite, value, duration);
}

Task<> FadeScreen::Fade(float value, float duration, int layer)
{
    return Fade(_screenSprite->Color(), value, duration, layer);
}

Task<> FadeScreen::Fade(Color color, float value, float duration)
{
    return Fade(color, value, duration, Object().Layer());
}

Task<> FadeScreen::Fade(Color color, float value, float duration, int layer)
{
    co_await DoFade(color, value, duration, layer);
}

void FadeScreen::Fade(float value, float duration, int layer, Completed completed)
{
    Fade(_screenSprite->Color(), value, duration, layer, std::move(completed));
}

void FadeScreen::Fade(Color color, float value, float duration, Completed completed)
{
    Fade(color, value, duration, Object().Layer(), std::move(completed));
}

void FadeScreen::Fade(Color color, float value, float duration, int layer, Completed completed)
{
    const Tween fade = DoFade(color, value, duration, layer);
    // An empty callback is allowed; the fade then ends in silence.
    if (completed)
        fade.OnCompleted(*this, std::move(completed));
}

// Takes the reference by value: the task keeps its own while it waits, even if the caller clears
// his.
Task<> FadeScreen::Lift(Ref<FadeScreen> screen, int layer)
{
    if (!screen)
        co_return;
    co_await screen->Fade(0, DefaultDuration, layer);
    // Not before the fade has ended, since OnReleased makes the screen transparent at once.
    Ambrell::UI::Recycler::Release(screen);
}

void FadeScreen::OnReleased()
{
    HideWithoutAnimation(0);
    // Its borrower may have tinted it.
    _screenSprite->SetColor(DefaultInColor);
}

// Sets only the alpha and keeps the tint, which is why OnReleased restores the colour separately.
void FadeScreen::HideWithoutAnimation(float value)
{
    Object().SetLayer(Ambrell::UI::LayerManager::MessageBox());
    Object().SetLocalPosition(Vector3(0)).SetLocalRotation(Vector3(0));
    Color color = _screenSprite->Color();
    color.A = value;
    _screenSprite->SetColor(color);
}

} // namespace Tarmora
