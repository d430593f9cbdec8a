#pragma once

#include "base/GameKinds.h"
#include "screens/popups/OfferPopup.h"

namespace Tarmora
{

class CharacterPreview;

// A VIP loop, for a video: its guest dances on a stage that hides the level.
class VipLoopPopup final : public OfferPopup
{
public:
    static constexpr Ambrell::UI::ParamKey<Action> NextButtonKey{"NextOnClick"};
    static constexpr Ambrell::UI::ParamKey<CharacterType> CharacterTypeKey{"CharacterTypeKey"};
    // Without it, the name that was shown last.
    static constexpr Ambrell::UI::ParamKey<std::string> CharacterNameKey{"CharacterNameKey"};

    static void Describe(Engine::Fields<VipLoopPopup>& fields);

private:
    void OnCreate() override;
    Terms Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void Choreograph(const Engine::TweenSequence& opening) override;
    void OnOpenComplete() override;
    void OnCloseStart() override;

    void CreateCharacter(CharacterType characterType);

    Engine::Ref<PressButton> _nextButton;
    Engine::Ref<Ambrell::UI::Text> _characterName;
    Engine::Ref<Engine::SceneObject> _characterTransform, _glow;
    // All sprites on it and below it fade in.
    Engine::Ref<Engine::SceneObject> _background;

    Engine::Ref<CharacterPreview> _characterPreview;
    Engine::Vector3 _initCharacterScale{1, 1, 1}, _initGlowScale{1, 1, 1};
};

} // namespace Tarmora
