#pragma once

#include "engine/objects/Vectors.h"

// The surface that the game draws on, in pixels from the bottom-left.
namespace Engine::Screen
{

struct Inset
{
    int Left = 0, Bottom = 0, Right = 0, Top = 0;
};

int Width();
int Height();

// How many pixels a unit of the views takes. At least 21.6 x 38.4 units are in view on every screen, so distances that
// are measured in them feel the same everywhere.
float PixelsInUnit();

// Where nothing of the phone (notch, round corners) covers the picture.
Rectangle SafeArea();

void SetSize(int width, int height);
void SetInset(Inset inset);
void Reset(); // 1080 x 1920, no inset

} // namespace Engine::Screen
