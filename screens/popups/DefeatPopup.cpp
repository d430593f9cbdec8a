/*
 * Shows the result of a lost level with either the gift's progress or a sad face and the level
 * row. OnOpenStart hands the level to the gift controller and sets the face to match, and
 * Choreograph then picks its steps by the same IsShowGift() test.
 */
#include "screens/popups/DefeatPopup.h"

#include "core/progress/LevelController.h"
#include "engine/objects/Values.h"
#include "screens/gift/GiftViewController.h"
#include "screens/views/ViewParamExtensions.h"
#include "screens/widgets/Reveal.h"
#include "screens/widgets/SadSmileElement.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora
{

void DefeatPopup::OnCreate()
{
    ResultPopup::OnCreate();
    _sadSmileElement = Ambrell::UI::Recycler::Get<SadSmileElement>();
    _sadSmileElement->Object().PutInto(_smileTransform);
}

void DefeatPopup::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    _currentLevel = GetValueOrDefault(viewParam, LevelKey);
    _giftViewController->StartShow(_currentLevel, LevelController::LevelLoop(), std::nullopt);
    // Set in both directions at each opening, because the face is kept from one showing to the
    // next and may have been hidden by the last.
    _sadSmileElement->Object().SetActive(!IsShowGift());
}

void DefeatPopup::Choreograph(const Engine::TweenSequence& opening)
{
    DimBackground(opening);
    opening.Insert(HeadingTime, Reveal::Heading(*_topText));
    if (IsShowGift()) {
        opening.Insert(0, _giftViewController->Show());
    } else {
        opening.Insert(0, _sadSmileElement->Show(AnimationDuration));
        ShowLevelRow(opening, *_levelInfoTransform, 0.24f, 1);
    }
}

void DefeatPopup::Describe(Engine::Fields<DefeatPopup>& fields)
{
    fields.Base<ResultPopup>();
    fields.Add<&DefeatPopup::_levelInfoTransform>();
}

} // namespace Tarmora
