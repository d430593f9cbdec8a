/*
 * Opens an OpenGL ES 3 context that draws into a pixel buffer of its own instead of a window.
 * OpenOffscreenContext makes the object, Open walks through the EGL steps, and on success the
 * context is current on the calling thread. On failure the caller gets null, and the destructor
 * clears away whatever had been made by then. The contexts made here share one display, which is
 * opened once and stays open.
 */
#include "engine/platform/GraphicsContext.h"
#include "engine/platform/Log.h"
#include "engine/platform/Screen.h"
#include "engine/platform/Text.h"

#define EGL_NO_X11
#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <string_view>

namespace Engine
{

namespace
{

// Opened once for the process: ending it would end every context in it.
EGLDisplay TheDisplay()
{
    static const EGLDisplay display = [] {
        // Without a display this asks for the client extensions, and an EGL that doesn't know such
        // a question returns null.
        const char* extensions = eglQueryString(EGL_NO_DISPLAY, EGL_EXTENSIONS);
        const bool needsNoScreen =
            extensions != nullptr &&
            std::string_view(extensions).find("EGL_MESA_platform_surfaceless") != std::string::npos;
        EGLDisplay found = needsNoScreen ? eglGetPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, nullptr, nullptr)
                                         : eglGetDisplay(EGL_DEFAULT_DISPLAY);
        // A failure is remembered as EGL_NO_DISPLAY, which Open checks; later calls don't try
        // again.
        return eglInitialize(found, nullptr, nullptr) == EGL_TRUE ? found : EGL_NO_DISPLAY;
    }();
    return display;
}

class OffscreenContext final : public GraphicsContext
{
public:
    ~OffscreenContext() override
    {
        // EGL puts off destroying a context while it is current, so it is released first.
        if (eglGetCurrentContext() == _context)
            eglMakeCurrent(TheDisplay(), EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
        if (_context != EGL_NO_CONTEXT)
            eglDestroyContext(TheDisplay(), _context);
        if (_surface != EGL_NO_SURFACE)
            eglDestroySurface(TheDisplay(), _surface);
    }

    bool Open()
    {
        // Pairs of name and value, closed by EGL_NONE. The sizes are minimums.
        static constexpr EGLint Wanted[] = {EGL_SURFACE_TYPE,
                                            EGL_PBUFFER_BIT,
                                            EGL_RENDERABLE_TYPE,
                                            EGL_OPENGL_ES3_BIT,
                                            EGL_RED_SIZE,
                                            8,
                                            EGL_GREEN_SIZE,
                                            8,
                                            EGL_BLUE_SIZE,
                                            8,
                                            EGL_ALPHA_SIZE,
                                            8,
                                            EGL_DEPTH_SIZE,
                                            24,
                                            EGL_STENCIL_SIZE,
                                            8,
                                            EGL_NONE};
        static constexpr EGLint Version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_CONTEXT_MINOR_VERSION, 0, EGL_NONE};
        // Taken from the screen at this moment; a later Screen::SetSize doesn't resize the buffer.
        const EGLint size[] = {EGL_WIDTH, Screen::Width(), EGL_HEIGHT, Screen::Height(), EGL_NONE};

        const EGLDisplay display = TheDisplay();
        EGLConfig config = nullptr;
        EGLint count = 0;
        if (display == EGL_NO_DISPLAY || !eglBindAPI(EGL_OPENGL_ES_API) ||
            !eglChooseConfig(display, Wanted, &config, 1, &count) || count == 0)
            return false;
        _surface = eglCreatePbufferSurface(display, config, size);
        _context = eglCreateContext(display, config, EGL_NO_CONTEXT, Version);
        return eglMakeCurrent(display, _surface, _surface, _context) == EGL_TRUE;
    }

    // A pixel buffer is never shown, so there is nothing to swap.
    void Present() override {}

private:
    EGLSurface _surface = EGL_NO_SURFACE;
    EGLContext _context = EGL_NO_CONTEXT;
};

} // namespace

std::unique_ptr<GraphicsContext> OpenOffscreenContext()
{
    auto context = std::make_unique<OffscreenContext>();
    if (context->Open())
        return context;
    // Read before the object goes, since the destructor's own EGL calls would replace the error.
    Log::Error(Format("Can't draw off screen: EGL error {0}", eglGetError()));
    return nullptr;
}

} // namespace Engine
