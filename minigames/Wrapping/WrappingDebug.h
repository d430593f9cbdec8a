#pragma once

#include "core/debug/BaseGameModeDebugButtons.h"
#include "minigames/Wrapping/config/OptionConfig.h"

#include <functional>
#include <optional>

namespace Tarmora::Wrapping
{

// What a wrapping level has on the debug panel: skip an item, look through the level's items, begin it again.
class WrappingDebug final : public BaseGameModeDebugButtons
{
public:
    WrappingDebug(std::function<void()> skipStageAction, std::function<void(const OptionConfig&)> applyConfigAction);

    // The level's option, once it is loaded.
    std::optional<OptionConfig> Config;

    void CompleteStage() const;
    // Also hides the panel.
    void ApplyConfig() const;

    // -1 before the level is loaded.
    int ItemsCount() const;
    // Which item the panel shows.
    int ItemSelector() const { return _currentItem; }
    void SetItemSelector(int index);
    // Null before the level is loaded.
    const OptionConfig::ItemConfig* CurrentItem() const;
    std::string CurrentItemName() const;
    // The films that its template has materials for.
    std::string CurrentItemAvailableFilms() const;

private:
    void Describe(DebugTable& table) override;

    std::function<void()> _skipStageAction;
    std::function<void(const OptionConfig&)> _applyConfigAction;
    int _currentItem = 0;
};

} // namespace Tarmora::Wrapping
