/*
 * Builds the room for the present loop and fills its shelves. SetCharacter runs once at creation
 * and again whenever the cycle changes: it replaces the character and suitcase, empties the cells
 * and puts back the keepsakes that belong to this character. SetReward places a single keepsake,
 * either silently for such a refill or with confetti and a pop for a new one.
 */
#include "screens/menu/MainSceneController.h"

#include "base/FxManager/FxManager.h"
#include "core/config/LevelCycleConfig.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/services/ObjectPools.h"
#include "engine/tweens/Motions.h"
#include "screens/Effects.h"
#include "screens/menu/CharacterPreview.h"
#include "screens/menu/ShelfCell.h"

#include <algorithm>

namespace Tarmora
{

using namespace Engine;

namespace
{

// The effect is made in the units of pages and popups.
constexpr float ConfettiScale = 0.11f;

} // namespace

void MainSceneController::Describe(Fields<MainSceneController>& fields)
{
    using Self = MainSceneController;
    fields.Add<&Self::_characterTransform, &Self::_caseTransform, &Self::_cellsTransform>();
}

void MainSceneController::OnCreated()
{
    // Must come before SetCharacter, which clears and fills these cells. Their order here decides
    // which one is filled first.
    _cells = _cellsTransform->FindAll<ShelfCell>(Search::ActiveOnly);
    _instance = this;
    LevelController::ChangedCycle.Add<&MainSceneController::SetCharacter>(*this);
    SetCharacter();
}

void MainSceneController::SetEnabled(bool isEnabled) { Object().SetActive(isEnabled); }

Ref<CharacterPreview> MainSceneController::CharacterPreview() const
{
    // The class needs its namespace here, because inside this method the plain name means the
    // method itself.
    return _character ? _character->Get<Tarmora::CharacterPreview>() : Ref<Tarmora::CharacterPreview>();
}

void MainSceneController::SetCharacter()
{
    const int loop = LevelController::LevelLoop();
    const CycleData* const art =
        LevelCycleConfig::Instance().GetDataForCycle(SceneLoader::Instance().GetCharacterType(loop));
    // Without data the room stays as it was, with the former character and keepsakes.
    if (!art)
        return Log::Warning("[MainSceneController] Data not found for " + std::to_string(loop) + " loop");

    Destroy(_character);
    Destroy(_suitcase);
    _character = Copy(*art->Character.Get(), _characterTransform).SetLocalPosition(Vector3(0));
    _suitcase = Copy(*art->Suitcase.Get(), _caseTransform);
    // The type comes from the new copy and must be stored before the rewards are gone through,
    // since they are compared with it below.
    PlayerData::SetCharacterType(CharacterPreview()->Type());

    // SetReward looks for empty cells, so the former loop's keepsakes have to go first.
    for (const Ref<ShelfCell>& cell : _cells)
        cell->Clear();
    // In this case the shelves stay empty.
    if (LevelController::HasOldKeepsakes())
        return;
    for (const PlayerData::RewardReceived& reward : PlayerData::Rewards())
        if (reward.CharacterType == PlayerData::CharacterType())
            SetReward(reward.RewardType, false);
}

void MainSceneController::SetReward(RewardType rewardType, bool isAnimated, std::function<void()> completed)
{
    const auto empty = std::ranges::find_if(_cells, [](const Ref<ShelfCell>& cell) { return cell->IsEmpty(); });
    // An item is taken from the pool only if a cell is free for it, so none is fetched that nobody
    // would release.
    const auto item = empty == _cells.end()
                          ? Ref<CharacterRewardItem>()
                          : Ambrell::ObjectPool::CharacterRewards::Get<CharacterRewardItem>(rewardType);
    if (!item) {
        if (completed)
            completed();
        return;
    }
    ShelfCell& cell = **empty;
    // Raised by half its height, because its origin is in its middle: an item 0.6 high sits at 0.3
    // and stands on the cell.
    item->Object().PutInto(cell.Object(), {0, item->Size3D().y / 2, 0}).SetLayer(0);
    cell.SetItem(*item);
    if (!isAnimated)
        return;

    if (const auto confetti = Ambrell::FxManager::Get(Effects::FxList::Confetti, cell.Object())) {
        confetti->Object().SetLocalScale(ConfettiScale);
        confetti->SetLayer(0).Play();
    }
    // The scale is set to 0 at once, so the keepsake is not seen at full size before the pop
    // begins.
    const Tween pop = ScaleTo(item->Object().SetLocalScale(0), 1, 0.5f).Ease(Ease::OutBack);
    // Also if the shelf is cleared meanwhile: the caller keeps the player waiting.
    if (completed)
        pop.OnEnded(*this, std::move(completed));
}

} // namespace Tarmora
