#include "engine/graphics/Picture.h"

#include "engine/graphics/AssetFiles.h"

#include <cstring>
#include <memory>
#include <stdexcept>

#define STBI_ONLY_PNG
#define STBI_ONLY_JPEG
#define STB_IMAGE_STATIC
#define STB_IMAGE_IMPLEMENTATION
#define STB_IMAGE_WRITE_STATIC
#define STB_IMAGE_WRITE_IMPLEMENTATION
#pragma clang diagnostic push
#pragma clang diagnostic ignored "-Weverything"
#include <stb/stb_image.h>
#include <stb/stb_image_write.h>
#pragma clang diagnostic pop

namespace Engine
{

Picture Picture::Load(const std::string& asset)
{
    const std::string bytes = ReadAsset(asset);
    Picture picture;
    int channels = 0;
    const std::unique_ptr<stbi_uc, void (*)(void*)> pixels(
        stbi_load_from_memory(reinterpret_cast<const stbi_uc*>(bytes.data()), static_cast<int>(bytes.size()),
                              &picture.Width, &picture.Height, &channels, 4),
        stbi_image_free);
    if (!pixels)
        throw std::runtime_error("assets/" + asset + ": " + stbi_failure_reason());
    picture.Pixels.resize(static_cast<std::size_t>(picture.Width) * picture.Height);
    const std::size_t row = static_cast<std::size_t>(picture.Width) * 4;
    for (int y = 0; y < picture.Height; ++y)
        std::memcpy(static_cast<void*>(picture.Pixels.data() + static_cast<std::size_t>(y) * picture.Width),
                    pixels.get() + (picture.Height - 1 - y) * row, row);
    return picture;
}

PictureSize Picture::SizeOf(const std::string& asset)
{
    const std::string bytes = ReadAsset(asset);
    PictureSize size;
    int channels = 0;
    if (!stbi_info_from_memory(reinterpret_cast<const stbi_uc*>(bytes.data()), static_cast<int>(bytes.size()),
                               &size.Width, &size.Height, &channels))
        throw std::runtime_error("assets/" + asset + ": " + stbi_failure_reason());
    return size;
}

void Picture::SavePng(const std::string& file) const
{
    const int row = Width * 4;
    const char* top = reinterpret_cast<const char*>(Pixels.data()) + static_cast<std::ptrdiff_t>(row) * (Height - 1);
    if (Pixels.empty() || !stbi_write_png(file.c_str(), Width, Height, 4, top, -row))
        throw std::runtime_error(file + ": the picture can't be written");
}

} // namespace Engine
