/*
 * Textures that the device draws into. Create gives each one a framebuffer, and Clear, Draw and
 * Read bind it for the length of one call through a Target, which then puts the caller's back.
 * They call Bind before they use _framebuffer, since it has a value only once Create has run. Copy
 * is a Draw with a fixed material, and Temporary hands out cleared textures from a pool.
 */
#include "engine/graphics/RenderTexture.h"

#include "engine/graphics/Material.h"
#include "engine/graphics/Painter.h"
#include "engine/graphics/Shader.h"
#include "engine/platform/ProcessorTime.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <cstring>
#include <glm/common.hpp>

namespace Engine
{

namespace
{

struct DriverFormat
{
    GLenum Inside, Parts, Type;
};

DriverFormat Of(RenderTextureFormat format)
{
    switch (format) {
    case RenderTextureFormat::Red8:
        return {GL_R8, GL_RED, GL_UNSIGNED_BYTE};
    case RenderTextureFormat::RgbaHalf:
        return {GL_RGBA16F, GL_RGBA, GL_HALF_FLOAT};
    default:
        return {GL_RGBA8, GL_RGBA, GL_UNSIGNED_BYTE};
    }
}

bool HasExtension(const char* name)
{
    // Needs a current context, so IsSupported asks Device::IsOpen first.
    GLint count = 0;
    glGetIntegerv(GL_NUM_EXTENSIONS, &count);
    for (GLint i = 0; i < count; ++i)
        if (!std::strcmp(reinterpret_cast<const char*>(glGetStringi(GL_EXTENSIONS, static_cast<GLuint>(i))), name))
            return true;
    return false;
}

// Keeps the caller's framebuffer.
class Target
{
public:
    explicit Target(const GpuObject& framebuffer)
    {
        // GL_FRAMEBUFFER stands for drawing and reading at once, so a Target serves glReadPixels
        // as well as draws and clears.
        glGetIntegerv(GL_FRAMEBUFFER_BINDING, &_before);
        glBindFramebuffer(GL_FRAMEBUFFER, framebuffer.Name());
    }
    ~Target() { glBindFramebuffer(GL_FRAMEBUFFER, static_cast<GLuint>(_before)); }

private:
    GLint _before = 0;
};

} // namespace

bool IsSupported(RenderTextureFormat format)
{
    // Only RgbaHalf depends on the device. The other formats count as supported even while none is
    // open.
    return format != RenderTextureFormat::RgbaHalf ||
           (Device::IsOpen() &&
            (HasExtension("GL_EXT_color_buffer_half_float") || HasExtension("GL_EXT_color_buffer_float")));
}

RenderTexture::RenderTexture(int width, int height, RenderTextureFormat format)
    : Texture(width, height), _targetFormat(format)
{}

std::shared_ptr<RenderTexture> RenderTexture::Temporary(int width, int height, RenderTextureFormat format)
{
    // The pool keeps what it has made until the program ends. A use count of 1 means that only the
    // pool still holds a texture, so it is free to be handed out again.
    static std::vector<std::shared_ptr<RenderTexture>> pool;
    for (const std::shared_ptr<RenderTexture>& texture : pool) {
        if (texture.use_count() == 1 && texture->Width() == width && texture->Height() == height &&
            texture->_targetFormat == format)
        {
            // The last user's picture is still in it. A new texture needs no such call, because
            // Create clears it.
            texture->Clear();
            return texture;
        }
    }
    return pool.emplace_back(std::make_shared<RenderTexture>(width, height, format));
}

void RenderTexture::Create() const
{
    const DriverFormat format = Of(_targetFormat);
    // With nullptr the memory is reserved but its content is undefined, which is why Create ends
    // with ClearTarget.
    glTexImage2D(GL_TEXTURE_2D, 0, static_cast<GLint>(format.Inside), Width(), Height(), 0, format.Parts, format.Type,
                 nullptr);
    // The default filter for shrinking reads smaller levels. Only level 0 exists here, so with
    // that default the texture would count as incomplete.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    _framebuffer = GpuObject::Make(GpuKind::Framebuffer);
    const Target target(_framebuffer);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _texture.Name(), 0);
    ClearTarget();
}

void RenderTexture::ClearTarget() const
{
    constexpr GLfloat nothing[] = {0, 0, 0, 0};
    // glClearBufferfv obeys the colour mask and the scissor test. A channel masked off by earlier
    // drawing would keep its old content.
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    // A texture may be made while an area of another is drawn with it.
    const bool isAreaDrawn = glIsEnabled(GL_SCISSOR_TEST);
    glDisable(GL_SCISSOR_TEST);
    glClearBufferfv(GL_COLOR, 0, nothing);
    if (isAreaDrawn)
        glEnable(GL_SCISSOR_TEST);
}

void RenderTexture::Clear()
{
    if (!Device::IsOpen())
        return;
    const ProcessorTime::InDriver inDriver;
    Bind(0);
    const Target target(_framebuffer);
    ClearTarget();
}

void RenderTexture::Copy(const std::shared_ptr<Texture>& source, const Rectangle& area)
{
    if (!Device::IsOpen())
        return;
    // Made at the first call that gets past the check for a device, then shared by all copies.
    static const Material copy(Shader::Load("Copy"));
    Draw(source, copy, area);
}

void RenderTexture::Draw(const std::shared_ptr<Texture>& source, const Material& material, const Rectangle& area)
{
    if (!Device::IsOpen())
        return;
    static Painter painter;
    const ProcessorTime::InDriver inDriver;
    Bind(0);
    const Target target(_framebuffer);
    const Vector2 size(Width(), Height());
    // Rounds outwards, so that pixels covered in part are drawn too. With a width of 100, X = 0.25
    // and Width = 0.333 reach from 25 to 58.3, which becomes 59: the scissor area is 34 pixels
    // wide.
    const Vector2 from = glm::floor(Vector2(area.X, area.Y) * size);
    const Vector2 to = glm::ceil(Vector2(area.X + area.Width, area.Y + area.Height) * size);
    glScissor(static_cast<GLint>(from.x), static_cast<GLint>(from.y), static_cast<GLsizei>(to.x - from.x),
              static_cast<GLsizei>(to.y - from.y));
    glEnable(GL_SCISSOR_TEST);
    // The painter gets the full size, not that of the area: the area cuts the picture but doesn't
    // squeeze it.
    painter.PaintOver(source, material, Width(), Height());
    glDisable(GL_SCISSOR_TEST);
}

Picture RenderTexture::Read() const
{
    Bind(0);
    const Target target(_framebuffer);
    Picture picture{Width(), Height(), std::vector<Color32>(static_cast<std::size_t>(Width()) * Height())};
    // A half float target is read as floats and converted here, the others directly as bytes. From
    // Red8, green and blue come back as 0 and alpha as 255.
    if (_targetFormat == RenderTextureFormat::RgbaHalf) {
        std::vector<Vector4> values(picture.Pixels.size());
        glReadPixels(0, 0, Width(), Height(), GL_RGBA, GL_FLOAT, values.data());
        std::ranges::transform(values, picture.Pixels.begin(),
                               [](const Vector4& value) { return Color32(Color{value.x, value.y, value.z, value.w}); });
    } else {
        glReadPixels(0, 0, Width(), Height(), GL_RGBA, GL_UNSIGNED_BYTE, picture.Pixels.data());
    }
    return picture;
}

} // namespace Engine
