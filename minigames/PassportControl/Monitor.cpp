/*
 * Switches a screen between two panels, the passenger's card and the verdict stamp, fading one out
 * while the other fades in. ShowInfo fills the card, ToSeal puts the stamp in its place, and
 * ShowLastInfo brings the card back as it was last filled. Init has to run first, since it binds
 * both panels to their objects and blanks them.
 */
#include "minigames/PassportControl/Monitor.h"

#include "base/TextLocalizationCore/Texts.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::PassportControl
{

using namespace Engine;
using Ambrell::Localization::Texts;

namespace
{

// Both fades as one tween, or an empty handle if neither is animated.
Tween Together(Tween first, Tween second) { return first || second ? Sequence().Join(first).Join(second) : Tween(); }

} // namespace

void Monitor::Describe(Fields<Monitor>& fields)
{
    fields.Add<&Monitor::_content, &Monitor::_name, &Monitor::_goalText, &Monitor::_goalSprite, &Monitor::_icon,
               &Monitor::_iconBgr, &Monitor::_stampBackground, &Monitor::_stampText, &Monitor::_correntSprite,
               &Monitor::_incorrectSprite>();
}

void Monitor::Init()
{
    _card = AnimatedPanels(*_content);
    _stamp = AnimatedPanels(_stampBackground->Object());
    HideSeal(false);
    EnableInfo(false, false);
}

Tween Monitor::ShowInfo(const std::string& characterName, ProfessionType profession, std::shared_ptr<Sprite> goalSprite,
                        bool isCorrect)
{
    _name->SetValue(UpperCase(characterName));
    _goalText->SetValue(UpperCase(GetGoal(profession)));
    _icon->SetSprite(std::move(goalSprite));
    // The band fades in with the rest of the card.
    Color band = isCorrect ? CorrectColor : InCorrectColor;
    // The color constants have an alpha of 1, which would make the band flash up at full strength
    // before its fade. The current alpha is kept, so just the hue changes here.
    band.A = _goalSprite->Color().A;
    _goalSprite->SetColor(band);
    return ShowLastInfo(true);
}

Tween Monitor::ToSeal(bool isCorrect, bool isAnimated)
{
    ShowStampText(isCorrect);
    // Both fades start together. The card is gone after 0.15 and the stamp is complete after 0.25,
    // so the joined tween lasts 0.25.
    return Together(EnableInfo(false, isAnimated), _stamp.SetShown(true, isAnimated, ShowInfoTime, Ease::InQuad));
}

Tween Monitor::ShowLastInfo(bool isAnimated) { return Together(HideSeal(isAnimated), EnableInfo(true, isAnimated)); }

void Monitor::HideAll()
{
    EnableInfo(false, true);
    HideSeal(true);
}

std::string Monitor::GetGoal(ProfessionType professionType)
{
    const auto& goals = Texts::PassportControlGoalDictionary;
    // A profession without an entry gives an empty text and is never looked up.
    return goals.ContainsKey(professionType) ? goals[professionType] : std::string();
}

Tween Monitor::EnableInfo(bool value, bool isAnimated)
{
    return _card.SetShown(value, isAnimated, HideInfoTime, Ease::InQuad);
}

Tween Monitor::HideSeal(bool isAnimated) { return _stamp.SetShown(false, isAnimated, HideInfoTime, Ease::InQuad); }

void Monitor::ShowStampText(bool isCorrect)
{
    using Scene = Texts::PassportControlScene;
    _stampText->SetValue((isCorrect ? Scene::CorrectStamp : Scene::InCorrectStamp).Value());
    _stampBackground->SetSprite(isCorrect ? _correntSprite : _incorrectSprite);
}

} // namespace Tarmora::PassportControl
