/*
 * Draws into multisampled buffers, which are made at the first Bind and so need a current GL
 * context only then. Before pixels can be read or shown, Smooth resolves them into a second
 * framebuffer with single samples and leaves that bound for reading. CopyTo takes its source from
 * whatever is bound for reading, so the order of these calls matters.
 */
#include "engine/graphics/Canvas.h"

#include <GLES3/gl3.h>
#include <algorithm>

namespace Engine
{

namespace
{

// Works on the framebuffer that is bound at the time.
void Attach(GpuObject& buffer, GLenum attachment, GLenum format, int samples, int width, int height)
{
    buffer = GpuObject::Make(GpuKind::Renderbuffer);
    glBindRenderbuffer(GL_RENDERBUFFER, buffer.Name());
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, width, height);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, attachment, GL_RENDERBUFFER, buffer.Name());
}

} // namespace

void Canvas::Create()
{
    GLint samples = 0;
    glGetIntegerv(GL_MAX_SAMPLES, &samples);
    samples = std::min(samples, 4);
    _smoothFramebuffer = GpuObject::Make(GpuKind::Framebuffer);
    glBindFramebuffer(GL_FRAMEBUFFER, _smoothFramebuffer.Name());
    Attach(_smoothColor, GL_COLOR_ATTACHMENT0, GL_RGBA8, 0, _width, _height);
    _framebuffer = GpuObject::Make(GpuKind::Framebuffer);
    glBindFramebuffer(GL_FRAMEBUFFER, _framebuffer.Name());
    Attach(_color, GL_COLOR_ATTACHMENT0, GL_RGBA8, samples, _width, _height);
    Attach(_depth, GL_DEPTH_STENCIL_ATTACHMENT, GL_DEPTH24_STENCIL8, samples, _width, _height);
}

void Canvas::Bind()
{
    if (!_framebuffer)
        Create();
    glBindFramebuffer(GL_FRAMEBUFFER, _framebuffer.Name());
    glViewport(0, 0, _width, _height);
}

void Canvas::CopyTo(std::uint32_t framebuffer, int left)
{
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, framebuffer);
    glBlitFramebuffer(0, 0, _width, _height, left, 0, left + _width, _height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

void Canvas::Smooth()
{
    Bind();
    CopyTo(_smoothFramebuffer.Name());
    glBindFramebuffer(GL_READ_FRAMEBUFFER, _smoothFramebuffer.Name());
}

void Canvas::Show(int left)
{
    // Takes two copies, since OpenGL ES resolves samples only between equal rectangles, and `left`
    // shifts the target.
    Smooth();
    CopyTo(0, left);
}

Picture Canvas::Read()
{
    Smooth();
    Picture picture{_width, _height, std::vector<Color32>(static_cast<std::size_t>(_width) * _height)};
    glReadPixels(0, 0, _width, _height, GL_RGBA, GL_UNSIGNED_BYTE, picture.Pixels.data());
    // Smooth left the other framebuffer bound; later drawing belongs here again.
    Bind();
    return picture;
}

} // namespace Engine
