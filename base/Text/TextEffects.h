#pragma once

#include "base/Text/MeshObject.h"

#include <cstddef>
#include <memory>
#include <span>
#include <vector>

namespace Ambrell::UI
{

class Text;
struct LetterBuffer;
struct TextInfo;

// What lies behind the letters of a label: one shadow, and an outline made of eight copies.
class TextEffects
{
public:
    // The mesh holds the letters of those characters that are drawn. Objects that nobody needs any more are destroyed.
    void Rebuild(Text& label, std::span<const TextInfo> characters, const Engine::Mesh& letters);
    void Destroy();

    std::span<const MeshObject> Shadow() const { return _shadow.Objects; }
    std::span<const MeshObject> Outline() const { return _outline.Objects; }

private:
    struct Layer
    {
        std::vector<MeshObject> Objects;
        std::shared_ptr<Engine::Mesh> Mesh;

        void Show(Text& label, const LetterBuffer& letters, const char* name, std::size_t copies);
        void Destroy();
    };

    Layer _shadow, _outline;
};

} // namespace Ambrell::UI
