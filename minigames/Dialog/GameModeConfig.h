#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "minigames/Dialog/Graph/DialogOptions.h"

namespace Tarmora::Dialog
{

class Option final : public BaseGameModeOption
{
public:
    // In playing order. They are looked up by their DialogId, so each needs another one.
    std::vector<Engine::Ref<DialogOptions>> dialogOptions;

    static void Describe(Engine::Fields<Option>& fields);
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::Dialog
