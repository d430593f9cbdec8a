#pragma once

#include "screens/popups/OfferPopup.h"

namespace Tarmora
{

class SadSmileElement;

// After a defeat: the level once more, for nothing or for a video. "No, thanks" gives it up.
class ChancePopup final : public OfferPopup
{
public:
    static constexpr Ambrell::UI::ParamKey<Action> RetryButtonKey{"RetryOnClick"};
    static constexpr Ambrell::UI::ParamKey<bool> FreeRestart{"FreeRestart"};

    static void Describe(Engine::Fields<ChancePopup>& fields);

private:
    void OnCreate() override;
    Terms Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void Choreograph(const Engine::TweenSequence& opening) override;

    Engine::Ref<Engine::SceneObject> _smileTransform;
    Engine::Ref<PressButton> _retryButton;
    Engine::Ref<PressButton> _adsButton;

    Engine::Ref<SadSmileElement> _sadSmileElement;
};

} // namespace Tarmora
