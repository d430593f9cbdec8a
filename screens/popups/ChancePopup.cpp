/*
 * Offers a restart through one of two buttons, depending on whether the opener grants it for free.
 * Prepare picks the button and hands it to OfferPopup in the terms, together with the retry
 * action. The sad face is taken from the recycler once, in OnCreate, and shown anew in each
 * opening.
 */
#include "screens/popups/ChancePopup.h"

#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "engine/objects/Values.h"
#include "screens/views/ViewParamExtensions.h"
#include "screens/widgets/PressButton.h"
#include "screens/widgets/Reveal.h"
#include "screens/widgets/SadSmileElement.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora
{

void ChancePopup::OnCreate()
{
    OfferPopup::OnCreate();
    _sadSmileElement = Ambrell::UI::Recycler::Get<SadSmileElement>();
    _sadSmileElement->Object().PutInto(_smileTransform);
}

OfferPopup::Terms ChancePopup::Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    const bool isFree = GetValueOrDefault(viewParam, FreeRestart);
    // Exactly one of the two is visible, and it is the same one that goes into the terms below.
    _retryButton->SetVisible(isFree);
    _adsButton->SetVisible(!isFree);
    const std::optional<GameModes> gameMode =
        SceneLoader::Instance().GetGameMode(LevelController::LevelLoop(), LevelController::LevelNumber());
    // If the level has no game mode, the name of the zero value of GameModes stands in, so the
    // placement still has a prefix before "_restart".
    return {.Button = isFree ? _retryButton : _adsButton,
            .OnAccepted = GetValueOrDefault(viewParam, RetryButtonKey),
            .Placement = std::string(Engine::NameOf(gameMode.value_or(GameModes{}))) + "_restart",
            .IsFree = isFree};
}

void ChancePopup::Choreograph(const Engine::TweenSequence& opening)
{
    opening.Insert(0, _sadSmileElement->Show(Reveal::Duration));
    DimBackground(opening);
    OfferPopup::Choreograph(opening);
}

void ChancePopup::Describe(Engine::Fields<ChancePopup>& fields)
{
    fields.Base<OfferPopup>();
    fields.Add<&ChancePopup::_smileTransform, &ChancePopup::_retryButton, &ChancePopup::_adsButton>();
}

} // namespace Tarmora
