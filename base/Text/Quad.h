#pragma once

#include "base/Text/MeshObject.h"
#include "engine/graphics/Color32.h"
#include "engine/objects/Vectors.h"

#include <memory>

namespace Ambrell::UI
{

struct TextInfo;

// A picture inside a label's text.
class Quad : public MeshObject
{
public:
    explicit Quad(Text& label);

    // In place of that character; the text begins at the origin.
    void Rebuild(const TextInfo& character, const Engine::Vector2& origin);
    // Pictures with colours of their own take only the alpha.
    void SetColor(const Engine::Color32& color);

private:
    std::shared_ptr<Engine::Mesh> _mesh;
    bool _isColored = false;
};

} // namespace Ambrell::UI
