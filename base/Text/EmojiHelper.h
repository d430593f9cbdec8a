#pragma once

#include <cstddef>
#include <memory>
#include <string_view>

namespace Engine
{
class Texture;
}

// Finds emoji in texts.
namespace Ambrell::UI::EmojiHelper
{

bool IsEmoji(std::u32string_view text, std::size_t index);

// The whole emoji that begins there, with all that is joined to it.
std::u32string_view GetFirstEmoji(std::u32string_view text, std::size_t index);

// Drawn once, in the size that was asked for first.
std::shared_ptr<Engine::Texture> PictureOf(std::u32string_view emoji, int size);

} // namespace Ambrell::UI::EmojiHelper
