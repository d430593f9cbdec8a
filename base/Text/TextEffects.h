#pragma once

#include "base/Text/MeshObject.h"

#include <memory>
#include <vector>

namespace Engine
{
class Mesh;
}

namespace Ambrell::UI
{

class Text;

// What lies behind the characters of a label: one shadow, and an outline made of eight copies.
class TextEffects
{
public:
    // From the label's present characters. What nobody needs any more is destroyed.
    void Rebuild(Text& label, const Engine::Mesh& characters);

    const MeshObject& Shadow() const { return _shadow; }
    const std::vector<MeshObject>& Outlines() const { return _outlines; }

private:
    MeshObject _shadow;
    std::vector<MeshObject> _outlines;
    std::shared_ptr<Engine::Mesh> _shadowMesh, _outlineMesh;
};

} // namespace Ambrell::UI
