/*
 * Presents a character on a stage of its own as the prize of an offer. Prepare sets the name and
 * copies the character's model from the cycle data, Choreograph brings in model, glow, background
 * and heading, and the dance runs from OnOpenComplete to OnCloseStart. The copy belongs to one
 * showing: it is made in Prepare and destroyed on closing.
 */
#include "screens/offers/VipLoopPopup.h"

#include "base/Text/Text.h"
#include "core/config/LevelCycleConfig.h"
#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "screens/menu/CharacterPreview.h"
#include "screens/views/ViewParamExtensions.h"
#include "screens/widgets/AnimatedPanels.h"
#include "screens/widgets/PressButton.h"
#include "screens/widgets/Reveal.h"
#include "ui/views/LayerManager.h"

#include <utility>

namespace Tarmora
{

using namespace Engine;

void VipLoopPopup::Describe(Fields<VipLoopPopup>& fields)
{
    fields.Base<OfferPopup>();
    fields.Add<&VipLoopPopup::_nextButton, &VipLoopPopup::_characterName, &VipLoopPopup::_characterTransform,
               &VipLoopPopup::_glow, &VipLoopPopup::_background>();
}

void VipLoopPopup::OnCreate()
{
    OfferPopup::OnCreate();
    // The opening animates these scales, so the template's values are read once here and serve as
    // the targets of every showing.
    _initCharacterScale = _characterTransform->LocalScale();
    _initGlowScale = _glow->LocalScale();
    Reveal::Turn(*_glow);
}

OfferPopup::Terms VipLoopPopup::Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    // An empty name counts as a missing one and leaves the text as it is.
    if (const std::string name = GetValueOrDefault(viewParam, CharacterNameKey); !name.empty())
        _characterName->SetValue(UpperCase(name));
    const CharacterType characterType = GetValueOrDefault(viewParam, CharacterTypeKey);
    CreateCharacter(characterType);
    return {.Button = _nextButton,
            .OnEarned = GetValueOrDefault(viewParam, NextButtonKey),
            .Placement = "vip_" + std::string(NameOf(characterType)),
            .IsShowConfetti = true};
}

void VipLoopPopup::CreateCharacter(CharacterType characterType)
{
    const CycleData* const art = LevelCycleConfig::Instance().GetDataForCycle(characterType);
    // Without data for the character the popup still opens, only with an empty stage; the later
    // steps therefore check _characterPreview.
    if (!art)
        return;
    _characterPreview = Copy(*art->Character.Get(), _characterTransform)
                            .PutInto(_characterTransform)
                            .SetLayer(Ambrell::UI::LayerManager::Popup())
                            .Get<CharacterPreview>();
}

void VipLoopPopup::Choreograph(const TweenSequence& opening)
{
    const AnimatedPanels background(*_background);
    // Cleared at once, since the fade does not begin until BackgroundTime.
    background.SetAlpha(0);
    opening.Insert(0, Reveal::Item(*_characterTransform, _initCharacterScale))
        .Insert(0, Reveal::Shine(*_glow, _initGlowScale))
        .Insert(BackgroundTime, background.TweenFade(1, 0.16f, 0, Ease::OutQuad))
        .Insert(HeadingTime, Reveal::Heading(*_characterName));
    OfferPopup::Choreograph(opening);
}

void VipLoopPopup::OnOpenComplete()
{
    OfferPopup::OnOpenComplete();
    if (_characterPreview)
        _characterPreview->SetDanceState();
}

void VipLoopPopup::OnCloseStart()
{
    OfferPopup::OnCloseStart();
    // Emptying the member first means that a repeated close finds nothing to destroy, and that the
    // next showing cannot make a destroyed guest dance.
    if (const Ref<CharacterPreview> guest = std::exchange(_characterPreview, {})) {
        guest->ResetDanceState();
        Destroy(guest->Object());
    }
}

} // namespace Tarmora
