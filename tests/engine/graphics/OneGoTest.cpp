#include "tests/engine/graphics/Studio.h"

#include <GLES3/gl3.h>
#include <dlfcn.h>

namespace
{

// Some clearing and drawing in one framebuffer, without another one in between. Phones do it in memory of their own,
// and load what was there before, unless it begins with clearing.
struct Visit
{
    GLuint Framebuffer = 0;
    GLbitfield Cleared = 0; // before anything was drawn
    int Draws = 0;
};

GLuint bound = 0;
std::vector<Visit> visits;

Visit& ThisVisit()
{
    if (visits.empty() || visits.back().Framebuffer != bound)
        visits.push_back({.Framebuffer = bound});
    return visits.back();
}

template<class... Arguments>
void Forward(const char* name, Arguments... arguments)
{
    reinterpret_cast<void (*)(Arguments...)>(dlsym(RTLD_NEXT, name))(arguments...);
}

} // namespace

// The engine's calls come here before they reach the driver.
extern "C" {
void glBindFramebuffer(GLenum target, GLuint framebuffer)
{
    if (target != GL_READ_FRAMEBUFFER)
        bound = framebuffer;
    Forward("glBindFramebuffer", target, framebuffer);
}

void glClear(GLbitfield mask)
{
    if (Visit& visit = ThisVisit(); visit.Draws == 0)
        visit.Cleared |= mask;
    Forward("glClear", mask);
}

void glDrawArrays(GLenum mode, GLint first, GLsizei count)
{
    ++ThisVisit().Draws;
    Forward("glDrawArrays", mode, first, count);
}

void glDrawElementsInstanced(GLenum mode, GLsizei count, GLenum type, const void* indices, GLsizei instances)
{
    ++ThisVisit().Draws;
    Forward("glDrawElementsInstanced", mode, count, type, indices, instances);
}
}

namespace Engine
{

namespace
{

using OneGoTest = Studio;

TEST_F(OneGoTest, ShadowsComeFirstAndThenThePictureFromClearedMemory)
{
    const auto lit = std::make_shared<Material>(Shader::Load("Lit"));
    Add(Square(), lit);
    Add(Square(0.2f), Flat(Red, Blending::Alpha), {0, 0, -1});
    Add(Square(0.5f), lit, {0, 0, -2}).Layer = 3;
    View other = Front;
    other.Layers = 1 << 3;
    other.ToCamera[3].x += 0.5f;
    Paint();
    visits.clear();
    Paint({Front, other});
    std::erase_if(visits, [](const Visit& visit) { return visit.Draws == 0; });
    ASSERT_EQ(visits.size(), 2u);
    EXPECT_EQ(visits[0].Cleared, GL_DEPTH_BUFFER_BIT);
    EXPECT_EQ(visits[0].Draws, ThePainter.Statistics().ShadowDraws);
    EXPECT_EQ(visits[1].Cleared, GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
    EXPECT_EQ(visits[1].Draws, ThePainter.Statistics().Draws + 1) << "and the background";
}

} // namespace

} // namespace Engine
