// What pictures of the game cost the graphics side.

#include "app/Game.h"
#include "app/Options.h"
#include "engine/Frame.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"

#define EGL_NO_X11
#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES3/gl3.h>
#include <benchmark/benchmark.h>

namespace Tarmora
{

namespace
{

using namespace Engine;

// OpenGL for desktops runs what was written for phones too, and it alone counts samples.
class CountingContext
{
public:
    // Leaves _isOpen false if no fitting configuration is found, so the caller has to ask IsOpen()
    // before it draws.
    CountingContext()
    {
        static constexpr EGLint Wanted[] = {EGL_SURFACE_TYPE,
                                            EGL_PBUFFER_BIT,
                                            EGL_RENDERABLE_TYPE,
                                            EGL_OPENGL_BIT,
                                            EGL_DEPTH_SIZE,
                                            24,
                                            EGL_STENCIL_SIZE,
                                            8,
                                            EGL_NONE};
        // The surface gets the size of the screen, so Screen::SetSize has to come before the
        // constructor.
        const EGLint size[] = {EGL_WIDTH, Screen::Width(), EGL_HEIGHT, Screen::Height(), EGL_NONE};
        EGLConfig config = nullptr;
        EGLint count = 0;
        // The order matters: EGL must be initialized before a configuration is chosen, and the
        // bound API decides what kind of context eglCreateContext makes. Choosing can succeed
        // without a match, which is why count is checked too.
        if (!eglInitialize(_display, nullptr, nullptr) || !eglBindAPI(EGL_OPENGL_API) ||
            !eglChooseConfig(_display, Wanted, &config, 1, &count) || count == 0)
            return;
        _surface = eglCreatePbufferSurface(_display, config, size);
        _context = eglCreateContext(_display, config, EGL_NO_CONTEXT, nullptr);
        _isOpen = eglMakeCurrent(_display, _surface, _surface, _context) == EGL_TRUE;
    }
    // Lets go of the context first, because EGL puts off destroying one that is still current. The
    // checks are for a constructor that returned early.
    ~CountingContext()
    {
        eglMakeCurrent(_display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
        if (_context != EGL_NO_CONTEXT)
            eglDestroyContext(_display, _context);
        if (_surface != EGL_NO_SURFACE)
            eglDestroySurface(_display, _surface);
    }
    // A copy would destroy the same surface and context a second time.
    CountingContext(const CountingContext&) = delete;
    CountingContext& operator=(const CountingContext&) = delete;

    bool IsOpen() const { return _isOpen; }

private:
    // This platform needs no window system, so the benchmark can run on a machine without a
    // display.
    EGLDisplay _display = eglGetPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, nullptr, nullptr);
    EGLSurface _surface = EGL_NO_SURFACE;
    EGLContext _context = EGL_NO_CONTEXT;
    bool _isOpen = false;
};

// A game's first level after ten seconds. "samples" is how often a pixel of the screen is painted, the shadow map's
// pixels included.
void Picture(benchmark::State& state)
{
    const auto mode = static_cast<GameModes>(state.range(0));
    state.SetLabel(NameOf(mode));
    // The header for OpenGL ES 3 has no name for this query, which belongs to desktop OpenGL.
    constexpr GLenum SamplesPassed = 0x8914;
    Log::HoldBack();
    Platform::Reset();
    Screen::SetSize(540, 960);
    // Declared before the graphics and the game because locals are destroyed in reverse order: the
    // context goes last, after everything that may still need it.
    const CountingContext context;
    if (!context.IsOpen())
        return state.SkipWithError("The driver counts no samples");
    Graphics graphics;
    const Skyquay::Game game(Skyquay::LevelChoice{mode, 0});
    for (int frame = 0; frame < 600; ++frame)
        Frame::Run();
    graphics.Draw(); // makes what pictures are drawn with

    GLuint query = 0, samples = 0;
    glGenQueries(1, &query);
    for (auto _ : state) {
        glBeginQuery(SamplesPassed, query);
        graphics.Draw();
        glEndQuery(SamplesPassed);
        // Reading the result waits for the driver to finish, so each iteration contains the whole
        // drawing and not just the handing over of commands.
        glGetQueryObjectuiv(query, GL_QUERY_RESULT, &samples); // when all is drawn
    }
    glDeleteQueries(1, &query);
    // Takes the count of the last picture. At 540 by 960 there are 518,400 pixels, so 1,036,800
    // samples give 2: each pixel painted twice on average.
    state.counters["samples"] = static_cast<double>(samples) / (Screen::Width() * Screen::Height());
    Log::Take();
}

// Adds one run for each mode whose name doesn't begin with "Obsolete". The mode travels as its
// number, which Picture casts back.
void EveryGame(benchmark::internal::Benchmark* run)
{
    for (const auto& [name, mode] : EntriesOf<GameModes>())
        if (!name.starts_with("Obsolete"))
            run->Arg(static_cast<int>(mode));
    // Real time is measured because processor time would leave out the waiting for the driver.
    run->Iterations(5)->UseRealTime()->Unit(benchmark::kMillisecond);
}

BENCHMARK(Picture)->Apply(EveryGame);

} // namespace

} // namespace Tarmora
