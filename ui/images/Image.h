#pragma once

#include "base/EngineExtensions/ScreenResolution.h"
#include "engine/graphics/Color32.h"
#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "ui/images/MeshStreams.h"
#include "ui/images/ResizeType.h"

#include <memory>
#include <string_view>
#include <vector>

namespace Engine
{

class Camera;
class Material;
class Mesh;
class MeshRenderer;
class Sprite;

} // namespace Engine

namespace Ambrell::UI
{

// Shows a sprite, or a plain rectangle where there is none, flat around its object and as large as it is told. Every
// change shows at once.
class Image : public Engine::Component
{
public:
    enum class Type : std::int32_t
    {
        Simple,
        Sliced,       // the sprite's border keeps its size, the rest is stretched
        SlicedFilled, // the same, shown up to the fill amount
        Tiled,        // the inside is repeated at the sprite's own size, and so are the edges
        Filled        // shown up to the fill amount
    };
    enum class FillMethod : std::int32_t
    {
        Horizontal,
        Vertical,
        Radial90,
        Radial180,
        Radial360
    };
    // Where a fill begins, for each method.
    enum class OriginHorizontal : std::int32_t
    {
        Left,
        Right
    };
    enum class OriginVertical : std::int32_t
    {
        Bottom,
        Top
    };
    // The corner that it turns around.
    enum class Origin90 : std::int32_t
    {
        BottomLeft,
        TopLeft,
        TopRight,
        BottomRight
    };
    // The edge whose middle it turns around.
    enum class Origin180 : std::int32_t
    {
        Bottom,
        Left,
        Top,
        Right
    };
    // It turns around the centre, from there.
    enum class Origin360 : std::int32_t
    {
        Bottom,
        Right,
        Top,
        Left
    };
    // Of the sliced kind.
    enum class FillDirection : std::int32_t
    {
        Right,
        Left,
        Up,
        Down
    };

    struct Corners
    {
        Engine::Vector3 BottomLeft, UpperRight, UpperLeft, BottomRight;
    };

    // After it was fitted to the screen, with its new size.
    Engine::Event<Engine::Vector2> FillToScreen;

    const std::shared_ptr<Engine::Sprite>& Sprite() const { return _sprite; }
    void SetSprite(const std::shared_ptr<Engine::Sprite>& sprite);
    Type ImageType() const { return _type; }
    void SetImageType(Type type);
    Engine::Color Color() const { return Engine::Color(_color); }
    void SetColor(const Engine::Color& color);
    // 0 to 1.
    float FillAmount() const { return _fillAmount; }
    void SetFillAmount(float amount);
    // Whether a sliced or tiled image has anything inside its border.
    bool FillCenter() const { return _fillCenter; }
    void SetFillCenter(bool fillCenter);
    // In units.
    Engine::Vector2 Size() const { return _size; }
    void SetSize(Engine::Vector2 size);
    // The sprite's own.
    Engine::Vector2 NativeSize() const;
    void SetNativeSize();

    // All images without one of their own share it.
    const std::shared_ptr<Engine::Material>& Material();
    void SetMaterial(const std::shared_ptr<Engine::Material>& material);
    int SortingOrder();
    void SetSortingOrder(int order);
    // "Default", which is the only one.
    std::string_view SortingLayerName() const;
    void SetSortingLayerName(std::string_view name);
    Engine::MeshRenderer& MeshRenderer();

    bool UseCustomBorder() const { return _useCustomBorder; }
    // In the sprite's pixels: left, bottom, right, top.
    const Engine::Vector4& CustomBorder() const { return _customBorder; }
    // What lies inside it on the texture.
    Engine::Vector4 CustomInnerUV() const;

    void Rebuild();
    // As large as what its UI camera shows, on the axes that the data names. Happens by itself when the screen changes.
    void FillScreen();

    virtual Engine::Bounds BoundsNormalized() const;
    // Turned and scaled with the object; around its place in its parent, but for z, which counts.
    Corners CornersOuter() const;
    // Of the upright box around it in the world.
    Corners NormalizedCorners() const;

    // Before the first scene is loaded.
    static void Init();

    static void Describe(Engine::Fields<Image>& fields);

private:
    friend class ImageShape;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDestroyed() override;
    void OnCopied(const Component& source) override;

    static void CheckResolution();

    std::shared_ptr<Engine::Sprite> _sprite;
    Engine::Color32 _color;
    Engine::Vector2 _size{0, 0};
    Type _type = Type::Simple;
    bool _flipX = false, _flipY = false;
    std::shared_ptr<Engine::Material> _material;

    bool _useCustomBorder = false;
    Engine::Vector4 _customBorder{0, 0, 0, 0};
    float _pixelsPerUnitMultiplier = 1;
    bool _fillCenter = true;
    bool _preserveAspect = false; // of simple and filled images: inside the size
    bool _useSpriteMesh = false;  // of simple images: the sprite's own outline

    FillMethod _fillMethod = FillMethod::Horizontal;
    FillDirection _fillDirection = FillDirection::Right;
    int _fillOrigin = 0; // one of the origins of the fill method, by its number
    bool _fillClockwise = true;
    float _fillAmount = 1;

    ResizeType _resizeType = ResizeType::None;
    bool _keepAspect = false;            // square
    Engine::Vector2 _offset{0, 0};       // added to the screen's size
    Engine::Ref<Engine::Camera> _camera; // whose view it fills; none: its UI camera

    Engine::Ref<Engine::MeshRenderer> _meshRenderer;
    bool _hasMaterial = false; // the renderer has been given it
    MeshStreams _vertexHelper;
    std::shared_ptr<Engine::Mesh> _mesh;

    static inline std::vector<Image*> _sprites;
    static inline ScreenResolution _resolution;
};

} // namespace Ambrell::UI
