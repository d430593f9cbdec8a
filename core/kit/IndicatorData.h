#pragma once

#include "base/GameKinds.h"
#include "engine/objects/Fields.h"

#include <memory>

namespace Engine
{

class Sprite;

} // namespace Engine

namespace Tarmora
{

// How a marker looks, and what lies over it until it is reached.
struct IndicatorData
{
    Tarmora::EmojiType EmojiType{};
    std::shared_ptr<Engine::Sprite> Indicator;
    std::shared_ptr<Engine::Sprite> Fade;

    static void Describe(Engine::Fields<IndicatorData>& fields);
};

} // namespace Tarmora
