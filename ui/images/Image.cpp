/*
 * Keeps the settings of a flat picture and turns them into a mesh for its MeshRenderer. The
 * setters of sprite, type, colour and fill compare first, and a real change ends in Rebuild, where
 * ImageShape fills the vertex helper and the helper fills the image's one mesh. A static list of
 * living images lets a single check before drawing notice a new resolution and fit those that
 * follow the screen again.
 */
#include "ui/images/Image.h"

#include "base/EngineExtensions/ScreenUtility.h"
#include "engine/Frame.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/PropertyData.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "ui/elements/Property.h"
#include "ui/images/ImageShape.h"
#include "ui/input/CameraManager.h"

#include <algorithm>

namespace Ambrell::UI
{

using Engine::Vector2, Engine::Vector3, Engine::Vector4;

void Image::Describe(Engine::Fields<Image>& fields)
{
    fields
        .Add<&Image::_sprite, &Image::_color, &Image::_size, &Image::_type, &Image::_flipX, &Image::_flipY,
             &Image::_material, &Image::_useCustomBorder, &Image::_customBorder, &Image::_pixelsPerUnitMultiplier,
             &Image::_fillCenter, &Image::_preserveAspect, &Image::_useSpriteMesh, &Image::_fillMethod,
             &Image::_fillDirection, &Image::_fillOrigin, &Image::_fillClockwise, &Image::_fillAmount,
             &Image::_resizeType, &Image::_keepAspect, &Image::_offset>()
        .AddOptional<&Image::_camera>();
}

// --- Life ---

void Image::OnCreated()
{
    _sprites.push_back(this);
    FillScreen();
}

void Image::OnEnabled()
{
    // The renderer gets its material once. A copy whose flag came along in OnCopied keeps what its
    // renderer has.
    if (!_hasMaterial)
        SetMaterial(Material());
    Rebuild();
}

// CheckResolution goes through these raw pointers, so a destroyed image must leave the list.
void Image::OnDestroyed() { std::erase(_sprites, this); }

// The copy's renderer looks as the source's does, whatever that has become.
void Image::OnCopied(const Component& source) { _hasMaterial = static_cast<const Image&>(source)._hasMaterial; }

// --- The picture ---

void Image::SetSprite(const std::shared_ptr<Engine::Sprite>& sprite)
{
    if (Property::Set(_sprite, sprite))
        Rebuild();
}

void Image::SetImageType(Type type)
{
    if (Property::Set(_type, type))
        Rebuild();
}

void Image::SetColor(const Engine::Color& color)
{
    // Compared after the conversion, so a change too small for Color32 costs no rebuild.
    if (Property::Set(_color, Engine::Color32(color)))
        Rebuild();
}

void Image::SetFillAmount(float amount)
{
    // Clamped before the comparison: 1.5 on a full image changes nothing.
    if (Property::Set(_fillAmount, std::clamp(amount, 0.0f, 1.0f)))
        Rebuild();
}

void Image::SetFillCenter(bool fillCenter)
{
    if (Property::Set(_fillCenter, fillCenter))
        Rebuild();
}

void Image::SetSize(Vector2 size)
{
    _size = size;
    Rebuild();
}

Vector2 Image::NativeSize() const { return _sprite ? _sprite->Size() : _size; }

void Image::SetNativeSize()
{
    if (_sprite)
        SetSize(NativeSize());
}

Vector4 Image::CustomInnerUV() const
{
    if (!_sprite)
        return {0, 0, 1, 1};
    const Vector2 size = _sprite->PixelSize();
    // On 100 pixels, a left border of 10 gives 0.1 and a right one of 20 gives 0.8.
    return {_customBorder.x / size.x, _customBorder.y / size.y, 1 - _customBorder.z / size.x,
            1 - _customBorder.w / size.y};
}

void Image::Rebuild()
{
    if (!_mesh) {
        _mesh = std::make_shared<Engine::Mesh>();
        _mesh->SetChangingOften(true);
    }
    // The helper is used again for each build and ImageShape adds to it, so the old vertices must
    // go first.
    _vertexHelper.Clear();
    ImageShape(*this, _vertexHelper).Generate();
    _vertexHelper.FillMesh(*_mesh, BoundsNormalized());
    MeshRenderer().SetMesh(_mesh);
    MeshRenderer().SetTexture(Engine::Property::MainTex, _sprite ? _sprite->Texture() : Engine::Texture::White());
}

// --- How it is drawn ---

Engine::MeshRenderer& Image::MeshRenderer()
{
    if (!_meshRenderer)
        _meshRenderer = Object().Get<Engine::MeshRenderer>();
    if (!_meshRenderer)
        _meshRenderer = Object().Add<Engine::MeshRenderer>();
    return *_meshRenderer;
}

const std::shared_ptr<Engine::Material>& Image::Material()
{
    if (!_material)
        _material = Engine::Material::Load("Materials/ImageDefault");
    return _material;
}

void Image::SetMaterial(const std::shared_ptr<Engine::Material>& material)
{
    _material = material;
    _hasMaterial = true;
    MeshRenderer().SetSharedMaterial(material);
}

int Image::SortingOrder() { return MeshRenderer().SortingOrder(); }
void Image::SetSortingOrder(int order) { MeshRenderer().SetSortingOrder(order); }
std::string_view Image::SortingLayerName() const { return Engine::Renderer::SortingLayer; }
// The name is checked but not kept, as SortingLayerName returns a constant.
void Image::SetSortingLayerName(std::string_view name) { Engine::Renderer::CheckSortingLayer(name); }

// --- The screen ---

void Image::FillScreen()
{
    if (_resizeType == ResizeType::None)
        return;
    // A camera named in the data comes first; one found here is kept for later fits.
    if (!_camera)
        _camera = CameraManager::GetCamera(Object());
    if (!_camera)
        return;

    const Engine::Rectangle screen = _camera->Extents();
    const bool isWide = Has(_resizeType, ResizeType::Width), isHigh = Has(_resizeType, ResizeType::Height);
    Vector2 size = _size;
    if (isWide)
        size.x = screen.Width + _offset.x;
    if (isHigh)
        size.y = screen.Height + _offset.y;
    // A view of 16 by 9 without offset gives 16 by 16 when both axes are named, and 9 by 9 for the
    // height alone.
    if (_keepAspect)
        size = Vector2(isWide && isHigh ? std::max(size.x, size.y) : isWide ? size.x : size.y);
    SetSize(size);
    // Listeners are told last, when size and mesh are already new.
    FillToScreen(size);
}

void Image::Init()
{
    // Stored first, so that the first check does not take the starting resolution for a change.
    _resolution = ScreenUtility::Resolution();
    Engine::Frame::BeforeDrawing.Add<&Image::CheckResolution>();
}

void Image::CheckResolution()
{
    if (!Property::Set(_resolution, ScreenUtility::Resolution()))
        return;
    // Listeners of FillToScreen may create or destroy images, which changes _sprites. The loop
    // therefore runs over a copy made of Refs and skips those that are gone.
    const std::vector<Engine::Ref<Image>> images(_sprites.begin(), _sprites.end());
    for (const Engine::Ref<Image>& image : images)
        if (image)
            image->FillScreen();
}

// --- Where it is ---

Engine::Bounds Image::BoundsNormalized() const
{
    // Centred on the object and without its scale, as the mesh needs it.
    const Vector3 half(_size / 2.0f, 0);
    return {-half, half};
}

Image::Corners Image::CornersOuter() const
{
    const Vector3 middle(0, 0, Object().LocalPosition().z);
    const Vector2 half = _size * Vector2(Object().LocalScale()) / 2.0f;
    const auto corner = [&](float x, float y) {
        return middle + Object().LocalRotation() * Vector3(x * half.x, y * half.y, 0);
    };
    return {corner(-1, -1), corner(1, 1), corner(-1, 1), corner(1, -1)};
}

Image::Corners Image::NormalizedCorners() const
{
    const Vector2 half = _size * Vector2(Object().WorldScale()) / 2.0f;
    const auto corner = [&](float x, float y) {
        return Object().Position() + Object().Rotation() * Vector3(x * half.x, y * half.y, 0);
    };
    Corners corners{corner(-1, -1), corner(1, 1), corner(-1, 1), corner(1, -1)};
    // A square of side 2 turned by 45 degrees has a box from -1.41 to 1.41 around its place. Each
    // corner takes x and y from the box and keeps its own z.
    Engine::Bounds box;
    for (const Vector3& point : {corners.BottomLeft, corners.UpperRight, corners.UpperLeft, corners.BottomRight})
        box.Add(point);
    corners.BottomLeft = {box.Min.x, box.Min.y, corners.BottomLeft.z};
    corners.UpperRight = {box.Max.x, box.Max.y, corners.UpperRight.z};
    corners.UpperLeft = {box.Min.x, box.Max.y, corners.UpperLeft.z};
    corners.BottomRight = {box.Max.x, box.Min.y, corners.BottomRight.z};
    return corners;
}

} // namespace Ambrell::UI
