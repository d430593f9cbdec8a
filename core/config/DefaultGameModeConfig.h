#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/objects/Assets.h"

namespace Tarmora
{

// A level that is one template.
class DefaultGameModeOption : public BaseGameModeOption
{
public:
    const Engine::LazyRef<Engine::SceneObject>& OptionTemplate() const { return _optionTemplate; }

    static void Describe(Engine::Fields<DefaultGameModeOption>& fields);

private:
    Engine::LazyRef<Engine::SceneObject> _optionTemplate;
};

// For mini-games without settings of their own.
class DefaultGameModeConfig final : public BaseGameModeConfigOptions<DefaultGameModeOption>
{};

} // namespace Tarmora
