/*
 * Offers the rolls of film for one item after another and keeps track of which is chosen. Init
 * builds a queue with a set of rolls for each item that has films; the front set is on show, and
 * ChangeRolls drops it for the next. Rolls report by events: lifting makes the table busy, and
 * arriving ends that and leads to Choose, which sends the former roll back and raises Selected. A
 * roll behind a video goes through AdsOnClick first.
 */
#include "minigames/Wrapping/table/SelectionController.h"

#include "core/progress/LevelController.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "screens/AdsManager.h"
#include "screens/views/PopupMessage.h"

#include <ranges>

namespace Tarmora::Wrapping
{

using namespace Engine;
using SourceKind = AnalyticsController::SourceKind;

void SelectionController::Describe(Fields<SelectionController>& fields)
{
    fields.Add<&SelectionController::_selectorsSpawnTransforms, &SelectionController::_filmSelectorTemplate,
               &SelectionController::_premiumItemTemplate, &SelectionController::_table>();
}

void SelectionController::OnCreated() { _initTablePosition = _table->Position(); }

void SelectionController::Init(const ModeConfig& modeConfig, const std::vector<OptionConfig::ItemConfig>& wrappingItems)
{
    for (const Ref<FilmSelector>& roll : _table->FindAll<FilmSelector>())
        Destroy(roll->Object());
    _allRollsFilm.clear();
    _currentFilm = _lastFilm = {};
    _isPremiumSelected = false;

    for (const OptionConfig::ItemConfig& item : wrappingItems) {
        RollSet set;
        // The slots are counted from 0 again for each item, so all sets share the same places and
        // must stay hidden until their turn. The types within an item have to differ, as they are
        // the keys of the set.
        for (std::size_t slot = 0; const OptionConfig::FilmInfo& film : item.FilmData)
            set[film.Type] = CreateRoll(modeConfig, film, *_selectorsSpawnTransforms.at(slot++));
        if (!set.IsEmpty())
            _allRollsFilm.push_back(std::move(set));
    }
    SetActiveRolls(false);
}

FilmSelector& SelectionController::CreateRoll(const ModeConfig& modeConfig, const OptionConfig::FilmInfo& film,
                                              SceneObject& slot)
{
    FilmSelector& roll = Copy(*_filmSelectorTemplate, slot);
    roll.Init(film.Type, film.IsPremium);
    if (const SpoolMaterialsData* look = modeConfig.MaterialsData(film.Type))
        roll.SetMaterial(look->Materials.at(0));
    if (film.IsPremium)
        roll.CreatePremiumItem(*_premiumItemTemplate);
    roll.Lifting.Add(*this, [this] { SetBusy(true); });
    roll.Selected.Add(*this, [this, &roll] { RollOnSelected(roll); });
    roll.Return.Add<&SelectionController::ReturnLastSelectedItem>(*this);
    roll.Hide();
    return roll;
}

void SelectionController::SetActiveRolls(bool isChange)
{
    if (_allRollsFilm.empty())
        return;
    _currentRollSet = _allRollsFilm.front();
    for (const Ref<FilmSelector>& roll : _currentRollSet | std::views::values) {
        roll->Show();
        roll->ShowPremiumItem();
    }
    if (isChange)
        StartAnimationRotationPremiumFilm();
    // A lock reaches only the rolls of the current set, so a new set has to take over the present
    // state here.
    UpdateColliders();
}

void SelectionController::StartAnimationRotationPremiumFilm()
{
    for (const Ref<FilmSelector>& roll : _currentRollSet | std::views::values)
        roll->PremiumFilmAnimation();
}

void SelectionController::LockSelection()
{
    _isLocked = true;
    UpdateColliders();
}

void SelectionController::UnlockSelection()
{
    _isLocked = false;
    UpdateColliders();
}

void SelectionController::SetBusy(bool isBusy)
{
    _isBusy = isBusy;
    UpdateColliders();
    BusyChanged();
}

void SelectionController::UpdateColliders()
{
    for (const Ref<FilmSelector>& roll : _currentRollSet | std::views::values) {
        // Either flag is enough to block the rolls: unlocking a busy table doesn't open them yet.
        if (_isLocked || _isBusy)
            roll->LockSelectionPossibility();
        else
            roll->UnlockSelectionPossibility();
    }
}

void SelectionController::SelectFirstFilm()
{
    if (const Ref<FilmSelector>* plain = _currentRollSet.Find(FilmTypes::SimpleFilm)) {
        // Chosen before it lifts, so Selected is raised at once. When the roll arrives,
        // RollOnSelected finds it is already the current one and doesn't choose it twice.
        Choose(**plain);
        (*plain)->StartSelectionAnimation();
    }
}

void SelectionController::RollOnSelected(FilmSelector& roll)
{
    if (roll.IsPremiumAvailable()) {
        AdsOnClick(roll).Forget();
        return;
    }
    SetBusy(false);
    if (_currentFilm.Get() != &roll)
        Choose(roll);
}

void SelectionController::Choose(FilmSelector& roll)
{
    if (_currentFilm)
        _lastFilm = _currentFilm;
    // If A is current and B is chosen, A becomes the last film and sinks into its slot before B
    // takes its place.
    if (_lastFilm)
        _lastFilm->OnReturn();
    _currentFilm = roll;
    if (roll.IsPremium()) {
        _isPremiumSelected = true;
        AnalyticsController::PremiumRollSelected(LevelController::GlobalLevel());
    } else {
        AnalyticsController::SimpleRollSelected(LevelController::GlobalLevel());
    }
    Selected(roll.FilmType());
}

Task<> SelectionController::AdsOnClick(Ref<FilmSelector> roll)
{
    // Keeps the rolls from being tapped during the video. It is taken back before the result is
    // looked at, so a failed video frees the table too.
    SetBusy(true);
    const AdsManager::State result = co_await AdsManager::ShowReward("wrapping", true);
    SetBusy(false);
    if (result != AdsManager::State::Complete) {
        PopupMessage::ShowNotAvailable({}, {0, -18, 0}, 1);
        co_return;
    }
    AnalyticsController::OpenFilmTrackItem(NameOf(roll->FilmType()), SourceKind::Ads);
    // The lock must go before the roll lifts; otherwise RollOnSelected would still find it locked
    // on arrival and start another video.
    roll->HidePremiumItem();
    Choose(*roll);
    roll->StartSelectionAnimation();
}

void SelectionController::ReturnLastSelectedItem(FilmSelector& roll)
{
    _lastFilm = roll;
    roll.OnReturn();
}

void SelectionController::ReturningComplete()
{
    if (_lastFilm)
        _lastFilm->OnReturn();
    _lastFilm = {};
}

Tween SelectionController::MoveTable(bool isReturn)
{
    if (!isReturn)
        _currentFilm = {};
    // Both goals are counted from the table's first position, so calling this twice doesn't move
    // it further.
    return MoveTo(_table, _initTablePosition + Vector3(0, 0, isReturn ? 0 : -1), 0.5f);
}

void SelectionController::ChangeRolls()
{
    const auto rolls = _currentRollSet | std::views::values;
    for (const Ref<FilmSelector>& roll : rolls)
        roll->Hide();
    // The view in rolls reads _currentRollSet, which SetActiveRolls replaces only at the end, so
    // the old rolls can still be searched after this.
    if (!_allRollsFilm.empty())
        _allRollsFilm.pop_front();

    const auto premium = std::ranges::find_if(rolls, &FilmSelector::IsPremium);
    // A loss is reported only if the old set had a premium roll and none was chosen from it. The
    // flag counts for one set, hence the reset below.
    if (!_isPremiumSelected && premium != rolls.end())
        AnalyticsController::FilmItemLoss(NameOf((*premium)->FilmType()), SourceKind::Ads);
    _isPremiumSelected = false;
    SetActiveRolls(true);
}

} // namespace Tarmora::Wrapping
