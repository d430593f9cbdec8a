#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/graphics/Renderer.h"

#include <cstdint>

namespace Engine
{

class Sprite;

enum class SpriteMode : std::uint8_t
{
    Simple,
    Sliced, // stretched to a size of its own, with a border that keeps its shape
    Clipped // only a part of it is shown
};

// Shows a sprite, flat in the object's own plane, around the sprite's pivot.
class SpriteRenderer final : public Renderer
{
public:
    const std::shared_ptr<Engine::Sprite>& Sprite() const { return _sprite; }
    void SetSprite(std::shared_ptr<Engine::Sprite> sprite);
    // "sprites/Star"
    void SetSprite(const std::string& path);
    const Engine::Color& Color() const { return _color; }
    void SetColor(const Engine::Color& color) { Set(_color, color); }
    using Renderer::SetColor;

    SpriteMode Mode() const { return _mode; }
    void SetMode(SpriteMode mode) { Set(_mode, mode); }
    // In units, of a sliced sprite; any other has its sprite's size.
    Vector2 Size() const;
    void SetSize(const Vector2& size) { Set(_size, size); }
    void SetWidth(float width) { SetSize({width, _size.y}); }
    void SetHeight(float height) { SetSize({_size.x, height}); }
    // The same in the sprite's pixels.
    Vector2 Dimensions() const;
    void SetDimensions(const Vector2& pixels);
    // What is shown of a clipped sprite, in shares of its size.
    const Rectangle& Clip() const { return _clip; }
    void SetClip(const Rectangle& clip) { Set(_clip, clip); }

    Bounds WorldBounds() const override;

    static void Describe(Fields<SpriteRenderer>& fields);

private:
    const char* UsualMaterial() const override { return "Materials/Sprite"; }
    void Draw(DrawList& list) override;
    void Build() const;

    template<class T>
    void Set(T& field, const T& value)
    {
        field = value;
        _isBuilt = false;
    }

    std::shared_ptr<Engine::Sprite> _sprite;
    Engine::Color _color;
    SpriteMode _mode = SpriteMode::Simple;
    Vector2 _size{1, 1};
    Rectangle _clip{0, 0, 1, 1};

    mutable bool _isBuilt = false;
    mutable Mesh _mesh;
    PropertyValues _picture;
};

} // namespace Engine
