#pragma once

#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"

namespace Engine
{

class Material;

// In the order in which a user looks for the first that the device supports.
enum class RenderTextureFormat : std::uint8_t
{
    Rgba32,
    Red8,
    RgbaHalf
};

bool IsSupported(RenderTextureFormat format);

// A texture that is drawn into, at the moment of the call. A new one is 0 everywhere.
// Without a drawing context nothing is drawn, and it can't be read.
class RenderTexture final : public Texture
{
public:
    static constexpr Rectangle Whole{0, 0, 1, 1};

    RenderTexture(int width, int height, RenderTextureFormat format = RenderTextureFormat::Rgba32);

    // A cleared one for a short while: the same memory serves the next who asks for this size after the last user has
    // let go of it.
    static std::shared_ptr<RenderTexture> Temporary(int width, int height,
                                                    RenderTextureFormat format = RenderTextureFormat::Rgba32);

    void Clear();
    // Replaces the whole content by the source, stretched. If an area is named, in shares of the size, the rest stays.
    void Copy(const std::shared_ptr<Texture>& source, const Rectangle& area = Whole);
    // Draws the material over the whole, with the source as its main texture. An area limits this likewise.
    void Draw(const std::shared_ptr<Texture>& source, const Material& material, const Rectangle& area = Whole);
    Picture Read() const;

private:
    void Create() const override;
    void ClearTarget() const;

    RenderTextureFormat _targetFormat;
    mutable GpuObject _framebuffer;
};

} // namespace Engine
