#pragma once

#include "base/GameKinds.h"
#include "base/Text/Text.h"
#include "engine/graphics/SpriteRenderer.h"
#include "screens/widgets/AnimatedPanels.h"

namespace Tarmora::PassportControl
{

// The screen on the officer's desk. It shows the passenger's card, or in its place a stamp that says whether the
// player's choice is right. What takes `isAnimated` returns the fading, or an empty handle without it.
class Monitor final : public Engine::Component
{
public:
    static constexpr Engine::Color CorrectColor{0, 0.73f, 0.4f, 1};
    static constexpr Engine::Color InCorrectColor{1, 0.39f, 0.29f, 1};

    // The screen is blank.
    void Init();

    // A new passenger's card. Its band is green if that passenger may pass. The icon may be missing.
    Engine::Tween ShowInfo(const std::string& characterName, ProfessionType profession,
                           std::shared_ptr<Engine::Sprite> goalSprite, bool isCorrect);
    // The card gives way to the stamp, and the stamp to the same card again.
    Engine::Tween ToSeal(bool isCorrect, bool isAnimated);
    Engine::Tween ShowLastInfo(bool isAnimated);
    void HideAll();

    // "Music", in the player's language; empty for a profession without a text.
    static std::string GetGoal(ProfessionType professionType);

    static void Describe(Engine::Fields<Monitor>& fields);

private:
    static constexpr float ShowInfoTime = 0.25f; // of the stamp's appearing
    static constexpr float HideInfoTime = 0.15f; // of every other fade

    Engine::Tween EnableInfo(bool value, bool isAnimated);
    Engine::Tween HideSeal(bool isAnimated);
    void ShowStampText(bool isCorrect);

    Engine::Ref<Engine::SceneObject> _content; // the card
    Engine::Ref<Ambrell::UI::Text> _name, _goalText;
    Engine::Ref<Engine::SpriteRenderer> _goalSprite; // the band behind the profession
    Engine::Ref<Engine::SpriteRenderer> _icon, _iconBgr;
    Engine::Ref<Engine::SpriteRenderer> _stampBackground;
    Engine::Ref<Ambrell::UI::Text> _stampText;
    std::shared_ptr<Engine::Sprite> _correntSprite, _incorrectSprite;

    AnimatedPanels _card, _stamp;
};

} // namespace Tarmora::PassportControl
