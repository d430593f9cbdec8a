/*
 * Puts a wrapping level on the debug panel: buttons that finish the present item or start the
 * level again, and values for looking through its items. Describe binds each entry to a method,
 * and these read Config and the chosen index afresh at every call. Until Config is set the item
 * count is -1, so lookups give null, an empty name or "Not loaded". The level itself is changed
 * only through the two callbacks given to the constructor.
 */
#include "minigames/Wrapping/WrappingDebug.h"

#include "core/debug/DebugService.h"
#include "core/debug/DebugTable.h"
#include "minigames/Wrapping/ItemData.h"

namespace Tarmora::Wrapping
{

WrappingDebug::WrappingDebug(std::function<void()> skipStageAction,
                             std::function<void(const OptionConfig&)> applyConfigAction)
    : _skipStageAction(std::move(skipStageAction)), _applyConfigAction(std::move(applyConfigAction))
{}

void WrappingDebug::Describe(DebugTable& table)
{
    BaseGameModeDebugButtons::Describe(table);
    table.Category("Wrapping");
    table.Action("CompleteStage", [this] { CompleteStage(); }).OnlyWhile(&CanChangeLevel);
    table.Value("ItemsCount", [this] { return ItemsCount(); });
    table.Value("ItemSelector", [this] { return ItemSelector(); }, [this](int index) { SetItemSelector(index); });
    table.Value("CurrentItemName", [this] { return CurrentItemName(); });
    table.Value("CurrentItemAvailableFilms", [this] { return CurrentItemAvailableFilms(); });
    table.Action("ApplyConfig", [this] { ApplyConfig(); }).OnlyWhile(&CanChangeLevel);
}

void WrappingDebug::CompleteStage() const
{
    if (_skipStageAction)
        _skipStageAction();
}

void WrappingDebug::ApplyConfig() const
{
    // Both -1 (no Config) and 0 (no items) end here, so Config is never dereferenced while empty,
    // and the panel stays open.
    if (ItemsCount() < 1)
        return;
    if (_applyConfigAction)
        _applyConfigAction(*Config);
    DebugService::HidePanel();
}

int WrappingDebug::ItemsCount() const { return Config ? static_cast<int>(Config->WrappingItems().size()) : -1; }

void WrappingDebug::SetItemSelector(int index)
{
    // With no items the upper bound would lie below 0, which std::clamp doesn't allow.
    if (ItemsCount() > 0)
        _currentItem = std::clamp(index, 0, ItemsCount() - 1);
}

const OptionConfig::ItemConfig* WrappingDebug::CurrentItem() const
{
    // The index is kept when Config changes, so it can lie past the end of a shorter list; that
    // gives null too.
    return _currentItem < ItemsCount() ? &Config->WrappingItems()[static_cast<std::size_t>(_currentItem)] : nullptr;
}

std::string WrappingDebug::CurrentItemName() const { return CurrentItem() ? CurrentItem()->Name : ""; }

std::string WrappingDebug::CurrentItemAvailableFilms() const
{
    if (!CurrentItem())
        return "Not loaded";
    std::string films;
    for (const MaterialsData& entry : CurrentItem()->Template().Materials())
        films += (films.empty() ? "" : ", ") + Engine::NameOf(entry.FilmType);
    return films.empty() ? "Not available" : films;
}

} // namespace Tarmora::Wrapping
