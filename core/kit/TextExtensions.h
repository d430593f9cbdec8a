/*
 * Changes a text's alpha alone by reading, altering and rewriting its colour.
 */
#pragma once

#include "base/Text/Text.h"

namespace Ambrell::UI::TextExtensions
{

inline void SetAlpha(Text& text, float alpha)
{
    Engine::Color color = text.Color();
    color.A = alpha;
    text.SetColor(color);
}

} // namespace Ambrell::UI::TextExtensions
