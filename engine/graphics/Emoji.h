#pragma once

#include "engine/graphics/Picture.h"

#include <string_view>

// Emoji as pictures, from the colour font of the system.
namespace Engine::Emoji
{

// One emoji, be it a single character or joined from several, fitted into a square. Clear if the system has no such
// font or the font no such emoji.
Picture Draw(std::u32string_view sequence, int side);

// An accent, a variation selector, a frame: it belongs to the character before it.
bool IsMark(char32_t character);

} // namespace Engine::Emoji
