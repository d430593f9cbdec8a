#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "core/kit/DrawData.h"
#include "engine/animation/AnimatorController.h"
#include "engine/objects/Assets.h"
#include "minigames/MovingAroundSalon/ProductType.h"
#include "minigames/MovingAroundSalon/SeatNumber.h"

#include <map>
#include <memory>

namespace Tarmora::MovingAroundSalon
{

struct CharacterData
{
    std::string CharacterName;
    Tarmora::CharacterType CharacterType = Tarmora::CharacterType::None;
    std::shared_ptr<const Engine::AnimatorController> CharacterAnimatorController;

    static void Describe(Engine::Fields<CharacterData>& fields);
};

struct ProductData
{
    std::string ProductName;
    MovingAroundSalon::ProductType ProductType = MovingAroundSalon::ProductType::None;
    // Has a Product on its top object.
    Engine::LazyRef<Engine::SceneObject> ProductTemplate;
    // The model in the bubble.
    Engine::LazyRef<Engine::SceneObject> Bubble;
    // On the trolley.
    Engine::Vector3 Rotation{0};
    Engine::Vector3 Scale{1};

    static void Describe(Engine::Fields<ProductData>& fields);
};

// Who sits in a seat, and what he orders. Either may be None.
struct OptionData
{
    MovingAroundSalon::SeatNumber SeatNumber{};
    Tarmora::CharacterType CharacterType = Tarmora::CharacterType::None;
    MovingAroundSalon::ProductType ProductType = MovingAroundSalon::ProductType::None;

    static void Describe(Engine::Fields<OptionData>& fields);
};

class Option final : public BaseGameModeOption
{
public:
    Option() = default;
    explicit Option(std::vector<MovingAroundSalon::OptionData> optionData) : _optionData(std::move(optionData)) {}

    // The orders must stand in the order in which the trolley meets their seats.
    const std::vector<MovingAroundSalon::OptionData>& OptionData() const { return _optionData; }

    static void Describe(Engine::Fields<Option>& fields);

private:
    std::vector<MovingAroundSalon::OptionData> _optionData;
};

using ProductTable = std::map<ProductType, ProductData>;
using PassengerTable = std::map<CharacterType, CharacterData>;

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{
public:
    const Tarmora::DrawData& DrawData() const { return _drawData; }
    // Both throw if a kind is listed twice.
    ProductTable GetAllProductData() const;
    PassengerTable GetAllPassengerData() const;

    static void Describe(Engine::Fields<GameModeConfig>& fields);

private:
    Tarmora::DrawData _drawData;
    std::vector<CharacterData> _charactersData;
    std::vector<ProductData> _productsData;
};

} // namespace Tarmora::MovingAroundSalon
