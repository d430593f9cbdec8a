/*
 * Keeps the size of the drawing surface and its covered edges, and derives the views' scale and
 * the uncovered rectangle from them on each call.
 */
#include "engine/platform/Screen.h"

#include <algorithm>

namespace Engine::Screen
{

namespace
{

struct State
{
    int Width = 1080;
    int Height = 1920;
    Inset Covered;
};

State state;

} // namespace

int Width() { return state.Width; }
int Height() { return state.Height; }

float PixelsInUnit()
{
    // The smaller ratio wins, so that both lengths fit: 1080 x 1920 gives 50, and 2160 x 1920
    // still 50.
    return std::min(static_cast<float>(state.Width) / 21.6f, static_cast<float>(state.Height) / 38.4f);
}

Rectangle SafeArea()
{
    const auto [left, bottom, right, top] = state.Covered;
    return {static_cast<float>(left), static_cast<float>(bottom),
            static_cast<float>(std::max(state.Width - left - right, 0)),
            static_cast<float>(std::max(state.Height - bottom - top, 0))};
}

void SetSize(int width, int height)
{
    // At least 1 pixel keeps PixelsInUnit above zero.
    state.Width = std::max(width, 1);
    state.Height = std::max(height, 1);
}

void SetInset(Inset inset) { state.Covered = inset; }

void Reset() { state = {}; }

} // namespace Engine::Screen
