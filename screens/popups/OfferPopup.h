#pragma once

#include "screens/popups/ChoreographedPopup.h"

#include <string>

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

class CancelButtonView;
class PressButton;

// Offers something for a video: a heading, one main button, and a "No, thanks" that appears late. A showing ends with
// exactly one of the two answers, unless its level ends first; after a video that fails the offer still stands.
//
// A kind of offer states its terms, and brings its prize and its background into the opening. Its template derives
// from UI/Offers/Offer.
class OfferPopup : public ChoreographedPopup
{
public:
    static constexpr Ambrell::UI::ParamKey<Action> CancelButtonKey{"CancelOnClick"};

    static void Describe(Engine::Fields<OfferPopup>& fields);

protected:
    struct Terms
    {
        Engine::Ref<PressButton> Button;
        Action OnAccepted = {};
        // Called before the confetti: what has to be saved can't wait for it.
        Action OnEarned = {};
        // Of the video; the offer is reported under it too.
        std::string Placement;
        bool IsShowConfetti = false;
        // No video, no report and no sparkles.
        bool IsFree = false;
    };

    // At the start of each showing.
    virtual Terms Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) = 0;

    // Overrides of these four call them.
    void Choreograph(const Engine::TweenSequence& opening) override;
    void OnCreate() override;
    void OnOpenComplete() override;
    void OnCloseStart() override;

    Engine::Ref<Ambrell::UI::Text> _topText;

private:
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) final;
    Engine::Task<> Accept();
    void Decline();
    void EnableButtons(bool value);

    Engine::Ref<CancelButtonView> _cancelButton;
    Engine::Ref<Engine::ParticleSystem> _starFx;

    Terms _terms;
    Action _cancelOnClick;
};

} // namespace Tarmora
