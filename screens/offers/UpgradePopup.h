#pragma once

#include "screens/popups/OfferPopup.h"

namespace Ambrell::UI
{

class Image;

} // namespace Ambrell::UI

namespace Tarmora
{

// An offer that a mini-game makes in the middle of its level: a prize before turning rays.
class UpgradePopup : public OfferPopup
{
public:
    static constexpr Ambrell::UI::ParamKey<Action> UpgradeButtonKey{"UpgradeOnClick"};

    static void Describe(Engine::Fields<UpgradePopup>& fields);

protected:
    void OnCreate() override;
    // The first step of the opening.
    void ShowPrize(const Engine::TweenSequence& opening, Engine::SceneObject& prize, const Engine::Vector3& scale);

    Engine::Ref<PressButton> _upgradeButton;

private:
    Engine::Ref<Ambrell::UI::Image> _shineSprite;
};

} // namespace Tarmora
