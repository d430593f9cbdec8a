#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/SceneObject.h"
#include "minigames/FindPair/CardType.h"

#include <map>
#include <memory>
#include <vector>

namespace Tarmora::FindPair
{

// One level: a block of cards, and perhaps the offer of a larger one.
class Option final : public BaseGameModeOption
{
public:
    Engine::Ref<Engine::SceneObject> CardTemplate;
    // Cards in a row, and rows.
    int CountInRow = 0, CountInCol = 0;
    // Gaps in a row, and between rows.
    float WidthIndent = 0, HeightIndent = 0;
    // What all cards show while they are face down.
    std::shared_ptr<Engine::Texture> FrontTexture;
    bool IsContainPremium = false;

    // Row by row from the far left, as they are dealt: nothing is shuffled.
    const std::vector<CardType>& CardTypes() const { return _cardTypes; }
    // In the premium block they follow the others.
    const std::vector<CardType>& PremiumCardTypes() const { return _premiumCardTypes; }

    static void Describe(Engine::Fields<Option>& fields);

private:
    std::vector<CardType> _cardTypes;
    std::vector<CardType> _premiumCardTypes;
};

// The premium block, and how camera and table make room for it. It is the same for all options.
struct PremiumData
{
    Engine::Bounds GridBounds;
    Engine::Vector3 CameraRotation{0}, CameraPosition{0}, TableScale{1};
    float WidthIndent = 0, HeightIndent = 0;
    // The grid's z in the world.
    float GridOffset = 0;
    int CountInRow = 0, CountInCol = 0;
    std::shared_ptr<Engine::Texture> FrontTexture;

    static void Describe(Engine::Fields<PremiumData>& fields);
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{
public:
    // A picture: a relief, and the face that it stands on.
    struct CardData
    {
        CardType Type{};
        // Of the relief; none if it carries its own colours.
        std::shared_ptr<Engine::Texture> Texture;
        std::shared_ptr<Engine::Mesh> Icon;
        Engine::Vector3 Scale{1}, Offset{0};
        std::shared_ptr<Engine::Texture> FrontTexture;

        static void Describe(Engine::Fields<CardData>& fields);
    };
    using CardDataByType = std::map<CardType, CardData>;

    FindPair::PremiumData PremiumData;

    CardDataByType GetCardData() const;

    static void Describe(Engine::Fields<GameModeConfig>& fields);

private:
    std::vector<CardData> _cardData;
};

} // namespace Tarmora::FindPair
