/*
 * Holds pictures for drawing and brings them to the driver as late as possible. Load reads only a
 * picture's size, and the setters only change a copy in memory and note which rows differ. Bind
 * does the rest: it makes the texture object, has Create fill it, then sends changed rows and the
 * wrap mode. Textures from a file keep no copy of their pixels, since Create can read them again;
 * filled ones keep theirs in _bytes.
 */
#include "engine/graphics/Texture.h"

#include "engine/graphics/AssetFiles.h"
#include "engine/graphics/GpuMemory.h"
#include "engine/graphics/Picture.h"
#include "engine/objects/Data.h"
#include "engine/platform/Files.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <array>
#include <bit>
#include <map>
#include <stdexcept>

namespace Engine
{

namespace
{

Color32 Multiplied(const Color32& pixel)
{
    // Adding 127 rounds to the nearest value. Full alpha changes nothing, and 200 at alpha 128
    // gives 25727 / 255, which is 100.
    const auto times = [&](std::uint8_t part) { return static_cast<std::uint8_t>((part * pixel.A + 127) / 255); };
    return {times(pixel.R), times(pixel.G), times(pixel.B), pixel.A};
}

void Multiply(std::span<const Color32> pixels, std::uint8_t* bytes)
{
    for (const Color32& pixel : pixels)
        bytes = std::ranges::copy(std::bit_cast<std::array<std::uint8_t, 4>>(Multiplied(pixel)), bytes).out;
}

constexpr Color32 StandIn(150, 156, 168);

// Multiplied by their alpha; grey after a report if the file is broken.
std::vector<Color32> ReadPixels(const std::string& file, int width, int height)
{
    try {
        Picture picture = Picture::Load(file);
        // The texture took its size when it was loaded, and the upload reads that many pixels, so
        // a file replaced since then must not bring another number.
        if (picture.Width != width || picture.Height != height)
            throw std::runtime_error("assets/" + file + ": the picture has changed its size");
        for (Color32& pixel : picture.Pixels)
            pixel = Multiplied(pixel);
        return std::move(picture.Pixels);
    } catch (const std::exception& error) {
        ReportOnce(error.what());
        return std::vector<Color32>(static_cast<std::size_t>(width) * height, StandIn);
    }
}

// What the file beside a picture says: {"Repeats": true}.
WrapMode WrapOf(const std::string& path)
{
    const std::string file = path + ".texture";
    FileContent content = Files::ReadAsset(file);
    if (!content)
        return WrapMode::Clamp;
    const DataFile data("assets/" + file, std::move(content.Bytes));
    return data.Root()["Repeats"].AsFlag() ? WrapMode::Repeat : WrapMode::Clamp;
}

} // namespace

bool IsSupported(TextureFormat) { return true; } // both belong to the least that a device must have

// Sizes below 1 become 1, so there is always a pixel.
Texture::Texture(int width, int height, TextureFormat format)
    : _width(std::max(width, 1)), _height(std::max(height, 1)), _format(format)
{}

std::shared_ptr<Texture> Texture::Load(const std::string& path)
{
    static std::map<std::string, std::weak_ptr<Texture>> loaded;
    std::weak_ptr<Texture>& known = loaded[AssetKey(path)];
    std::shared_ptr<Texture> texture = known.lock();
    if (texture)
        return texture;
    try {
        const std::string file = path + ".png";
        const PictureSize size = Picture::SizeOf(file);
        texture = std::make_shared<Texture>(size.Width, size.Height);
        texture->_file = file;
        texture->_wrap = WrapOf(path);
    } catch (const std::exception& error) {
        ReportOnce(error.what());
        // A new object is needed here: the failed one may already have its _file set, and Change
        // refuses to fill such a texture.
        texture = std::make_shared<Texture>(64, 64);
        texture->SetPixels(std::vector<Color32>(64 * 64, StandIn));
    }
    known = texture;
    return texture;
}

const std::shared_ptr<Texture>& Texture::White()
{
    static const std::shared_ptr<Texture> white = [] {
        auto texture = std::make_shared<Texture>(4, 4);
        texture->SetPixels(std::vector<Color32>(16));
        return texture;
    }();
    return white;
}

void Texture::SetWrap(WrapMode wrap)
{
    _wrap = wrap;
    // The driver may not be ready for a call here, so the next Bind sends the mode.
    _isWrapSent = false;
}

// Checks a rectangle, marks its rows as changed and returns the bytes from its lower left pixel to
// the end of the texture. Callers must step by the texture's width, not the rectangle's, to reach
// the next row.
std::span<std::uint8_t> Texture::Change(int x, int y, int width, int height, std::size_t count, TextureFormat format)
{
    if (!_file.empty())
        throw std::logic_error(_file + " is a picture file: its texture can't be filled");
    if (format != _format)
        throw std::invalid_argument("The texture has another format");
    if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > _width || y + height > _height)
        throw std::out_of_range("The rectangle lies outside of the texture");
    if (count != static_cast<std::size_t>(width) * height)
        throw std::invalid_argument("The rectangle needs another number of pixels");
    const std::size_t pixel = _format == TextureFormat::Rgba32 ? 4 : 1;
    // The first change makes the whole copy, filled with zeros, so pixels that nobody sets are
    // clear. Later calls leave the size as it is.
    _bytes.resize(pixel * _width * _height);
    // Equal ends mean that nothing waits. Otherwise one range grows to hold both: rows 2 to 4 and
    // then 10 to 12 send everything from 2 to 12.
    if (_firstChanged == _endChanged) {
        _firstChanged = y;
        _endChanged = y + height;
    } else {
        _firstChanged = std::min(_firstChanged, y);
        _endChanged = std::max(_endChanged, y + height);
    }
    return std::span(_bytes).subspan(pixel * (static_cast<std::size_t>(y) * _width + x));
}

void Texture::SetPixels(int x, int y, int width, int height, std::span<const Color32> pixels)
{
    const std::span<std::uint8_t> bytes = Change(x, y, width, height, pixels.size(), TextureFormat::Rgba32);
    // Source rows lie close together, while those of the target are a whole texture width apart.
    for (int row = 0; row < height; ++row)
        Multiply(pixels.subspan(static_cast<std::size_t>(row) * width, width),
                 bytes.data() + static_cast<std::size_t>(row) * _width * 4);
}

void Texture::SetCoverage(int x, int y, int width, int height, std::span<const std::uint8_t> coverage)
{
    const std::span<std::uint8_t> bytes = Change(x, y, width, height, coverage.size(), TextureFormat::Coverage8);
    for (int row = 0; row < height; ++row)
        std::ranges::copy(coverage.subspan(static_cast<std::size_t>(row) * width, width),
                          bytes.begin() + static_cast<std::ptrdiff_t>(row) * _width);
}

// Expects the texture to be bound already. The pixels come from the file, from _bytes, or, if
// nothing was ever set, from a clear picture made here.
void Texture::Create() const
{
    const bool isColor = _format == TextureFormat::Rgba32;
    std::vector<Color32> made;
    if (!_file.empty())
        made = ReadPixels(_file, _width, _height);
    else if (_bytes.empty())
        made.assign(static_cast<std::size_t>(_width) * _height, Color32(0, 0, 0, 0));
    // The usual alignment of 4 would expect padding after rows of single bytes whose width is no
    // multiple of 4.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexImage2D(GL_TEXTURE_2D, 0, isColor ? GL_RGBA8 : GL_R8, _width, _height, 0, isColor ? GL_RGBA : GL_RED,
                 GL_UNSIGNED_BYTE, made.empty() ? static_cast<const void*>(_bytes.data()) : made.data());
    if (!isColor) {
        // Glyphs then look to the shaders like any other picture, already multiplied by its alpha.
        for (const GLenum part : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
            glTexParameteri(GL_TEXTURE_2D, part, GL_RED);
    }
    if (!_file.empty())
        glGenerateMipmap(GL_TEXTURE_2D);
    // Only file textures get smaller copies. A filter that uses them would leave a texture without
    // them incomplete.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, _file.empty() ? GL_LINEAR : GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
}

void Texture::Bind(int unit) const
{
    glActiveTexture(static_cast<GLenum>(GL_TEXTURE0 + unit));
    const bool isNew = !_texture;
    if (isNew)
        _texture = GpuObject::Make(GpuKind::Texture);
    // Create and the calls below work on whatever is bound, so this has to come first.
    glBindTexture(GL_TEXTURE_2D, _texture.Name());
    // Only what comes from a file can be had again.
    if (_file.empty() ? isNew : !GpuMemory::Use(GpuKind::Texture, _texture)) {
        // A filled texture gets here once, when its object is new; one from a file also whenever
        // GpuMemory::Use returns false.
        Create();
        _isWrapSent = false;
        // Create has just sent all of _bytes, so no row is left waiting.
        _firstChanged = _endChanged;
    }
    if (_firstChanged != _endChanged) {
        const bool isColor = _format == TextureFormat::Rgba32;
        // Whole rows are sent, even if only part of them changed. In a colour texture 10 pixels
        // wide a row has 40 bytes, so a change from row 3 on starts at byte 120.
        const std::size_t row = (isColor ? std::size_t{4} : 1) * _width;
        glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, _firstChanged, _width, _endChanged - _firstChanged,
                        isColor ? GL_RGBA : GL_RED, GL_UNSIGNED_BYTE, _bytes.data() + row * _firstChanged);
        _firstChanged = _endChanged;
    }
    // The wrap mode belongs to the texture object, so it is sent once and again only after SetWrap
    // or Create.
    if (!_isWrapSent) {
        const GLint mode = _wrap == WrapMode::Repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, mode);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, mode);
        _isWrapSent = true;
    }
}

} // namespace Engine
