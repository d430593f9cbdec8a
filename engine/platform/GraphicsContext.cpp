/*
 * Recognises a context that draws with the processor by searching its renderer string for known
 * names; if there is no string, the answer is no.
 */
#include "engine/platform/GraphicsContext.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <string_view>

namespace Engine
{

bool DrawsInSoftware()
{
    const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    static constexpr std::string_view Known[] = {"llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"};
    return name != nullptr && std::ranges::any_of(Known, [&](std::string_view known) {
               return std::string_view(name).find(known) != std::string_view::npos;
           });
}

} // namespace Engine
