#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/graphics/Renderer.h"

#include <memory>
#include <vector>

struct ImDrawData;
struct ImFontAtlas;

namespace Tarmora
{

// Shows what Dear ImGui has drawn, as any other renderer shows its things: so it is in the driven run's pictures, too.
// A unit of its object is a pixel, counted from the top-left.
class ImGuiRenderer final : public Engine::Renderer
{
public:
    void SetFont(ImFontAtlas& atlas);
    // It stays until the next call.
    void Show(const ImDrawData& drawing);

    Engine::Bounds WorldBounds() const override { return {}; }

private:
    void Draw(Engine::DrawList& list) override;
    const char* UsualMaterial() const override { return "Debug/ImGui"; }

    // One part for each run of triangles that share a clipping rectangle, and that rectangle as its "_Clip".
    Engine::Mesh _mesh;
    std::vector<Engine::PropertyValues> _clips;
};

} // namespace Tarmora
