#pragma once

#include "engine/objects/OrderedMap.h"
#include "engine/tasks/Task.h"
#include "minigames/Wrapping/config/ModeConfig.h"
#include "minigames/Wrapping/table/FilmSelector.h"

#include <deque>

namespace Tarmora::Wrapping
{

// The table with the rolls: one set of them for each item, of which the player chooses one at a time.
class SelectionController final : public Engine::Component
{
public:
    // In the order of the item's films.
    using RollSet = Engine::OrderedMap<FilmTypes, Engine::Ref<FilmSelector>>;

    Engine::Event<FilmTypes> Selected;
    Engine::Event<> BusyChanged;

    // Builds all sets, in place of any that there were, and shows the first.
    void Init(const ModeConfig& modeConfig, const std::vector<OptionConfig::ItemConfig>& wrappingItems);

    // A locked table takes no taps. The lock holds for the next set too.
    void LockSelection();
    void UnlockSelection();
    // A roll is lifting, or its video was asked for. No other can be tapped meanwhile.
    bool IsBusy() const { return _isBusy; }

    // Chooses the plain film for the player, if the set has it.
    void SelectFirstFilm();
    void StartAnimationRotationPremiumFilm();
    // The roll that was chosen before the present one is back from the spool.
    void ReturningComplete();

    // Out of the picture, or back into it.
    Engine::Tween MoveTable(bool isReturn);
    // The next set takes the place of the present one.
    void ChangeRolls();

    // The last set stays the present one.
    const RollSet& CurrentRollSet() const { return _currentRollSet; }
    bool IsPremiumSelected() const { return _isPremiumSelected; }

    static void Describe(Engine::Fields<SelectionController>& fields);

private:
    void OnCreated() override;

    FilmSelector& CreateRoll(const ModeConfig& modeConfig, const OptionConfig::FilmInfo& film,
                             Engine::SceneObject& slot);
    void SetActiveRolls(bool isChange);
    void SetBusy(bool isBusy);
    void UpdateColliders();

    void RollOnSelected(FilmSelector& roll);
    void Choose(FilmSelector& roll);
    void ReturnLastSelectedItem(FilmSelector& roll);
    Engine::Task<> AdsOnClick(Engine::Ref<FilmSelector> roll);

    // Each film of an item has the slot of its number.
    std::vector<Engine::Ref<Engine::SceneObject>> _selectorsSpawnTransforms;
    Engine::Ref<FilmSelector> _filmSelectorTemplate;
    Engine::Ref<PremiumItem> _premiumItemTemplate;
    Engine::Ref<Engine::SceneObject> _table;

    // The set on the table first.
    std::deque<RollSet> _allRollsFilm;
    RollSet _currentRollSet;
    Engine::Ref<FilmSelector> _currentFilm;
    Engine::Ref<FilmSelector> _lastFilm;
    Engine::Vector3 _initTablePosition{0};
    bool _isPremiumSelected = false;
    bool _isLocked = true;
    bool _isBusy = false;
};

} // namespace Tarmora::Wrapping
