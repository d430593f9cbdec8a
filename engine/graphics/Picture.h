#pragma once

#include "engine/graphics/Color32.h"

#include <string>
#include <vector>

namespace Engine
{

struct PictureSize
{
    int Width = 0, Height = 0;
};

// Pixels in memory, the bottom row first.
struct Picture
{
    int Width = 0, Height = 0;
    std::vector<Color32> Pixels;

    Color32 At(int x, int y) const { return Pixels.at(static_cast<std::size_t>(y) * Width + x); }

    // Reads a PNG or JPEG file of the assets. Throws an error that names the file.
    static Picture Load(const std::string& asset);
    static PictureSize SizeOf(const std::string& asset);
    void SavePng(const std::string& file) const;
};

} // namespace Engine
