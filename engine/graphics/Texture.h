#pragma once

#include "engine/graphics/Color32.h"
#include "engine/graphics/GpuObject.h"
#include "engine/graphics/SerialNumber.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace Engine
{

// In the order in which a user looks for the first that the device supports.
enum class TextureFormat : std::uint8_t
{
    Rgba32,
    Coverage8 // white, and how much of it: glyphs
};

enum class WrapMode : std::uint8_t
{
    Clamp,
    Repeat
};

bool IsSupported(TextureFormat format);

// A picture on the surface of a mesh. v = 0 is its lowest row, and so is the first row of what it is filled from.
// It is filled with plain colours; inside, colours are multiplied by their alpha, so that edges stay clean.
class Texture
{
public:
    // Clear throughout, without smaller copies of itself.
    Texture(int width, int height, TextureFormat format = TextureFormat::Rgba32);
    virtual ~Texture() = default;

    // "sprites/Star": from a PNG file, with smaller copies for when it is seen from afar; its pixels are read when it
    // is first drawn. A file that is missing or broken names itself once in the log and gives a grey stand-in.
    // It repeats if Star.texture beside it says {"Repeats": true}.
    static std::shared_ptr<Texture> Load(const std::string& path);
    static const std::shared_ptr<Texture>& White();

    int Width() const { return _width; }
    int Height() const { return _height; }
    TextureFormat Format() const { return _format; }
    WrapMode Wrap() const { return _wrap; }
    void SetWrap(WrapMode wrap);

    // The whole texture, or a rectangle of it whose lower left corner is at x, y.
    void SetPixels(std::span<const Color32> pixels) { SetPixels(0, 0, _width, _height, pixels); }
    void SetPixels(int x, int y, int width, int height, std::span<const Color32> pixels);
    void SetCoverage(int x, int y, int width, int height, std::span<const std::uint8_t> coverage);

    // --- For the painter ---

    // Tells textures apart, in the order in which they were made.
    std::uint32_t Serial() const { return _serial; }
    // Makes it the present texture of a unit, after sending what has changed to the driver.
    void Bind(int unit) const;

protected:
    // Makes the bound texture's memory and fills it.
    virtual void Create() const;

    mutable GpuObject _texture;

private:
    std::span<std::uint8_t> Change(int x, int y, int width, int height, std::size_t count, TextureFormat format);

    int _width, _height;
    TextureFormat _format;
    WrapMode _wrap = WrapMode::Clamp;
    SerialNumber<Texture> _serial;
    std::string _file;
    std::vector<std::uint8_t> _bytes;
    // Rows that the driver has not got yet.
    mutable int _firstChanged = 0, _endChanged = 0;
    mutable bool _isWrapSent = false;
};

} // namespace Engine
