#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/graphics/Texture.h"

namespace Tarmora::TicketsCutting
{

// One level: what is printed on the sheets, and how much is to be cut.
class Option final : public BaseGameModeOption
{
public:
    // The accurate cuts that win; at least 1.
    int CuttingAmount = 1;

    const std::shared_ptr<Engine::Texture>& TicketTexture() const { return _ticketTexture; }

    static void Describe(Engine::Fields<Option>& fields);

private:
    std::shared_ptr<Engine::Texture> _ticketTexture;
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::TicketsCutting
