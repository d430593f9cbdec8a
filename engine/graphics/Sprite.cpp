/*
 * Loads sprites through a cache, reads optional settings from a file beside the picture and
 * derives sizes, texture coordinates and bounds from them. Load checks the outline's triangles
 * before it publishes the sprite. The pixel size always comes from the texture, so the border and
 * pivot are turned into shares or units on demand.
 */
#include "engine/graphics/Sprite.h"

#include "engine/graphics/AssetFiles.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/Values.h"
#include "engine/platform/Files.h"

#include <algorithm>
#include <map>

namespace Engine
{

Sprite::Sprite(std::shared_ptr<Engine::Texture> texture) : _texture(std::move(texture)) {}

std::shared_ptr<Sprite> Sprite::Load(const std::string& path)
{
    // Weak pointers let a sprite go with its last user; the next Load of that path then reads it
    // anew.
    static std::map<std::string, std::weak_ptr<Sprite>> sprites;
    std::weak_ptr<Sprite>& known = sprites[AssetKey(path)];
    std::shared_ptr<Sprite> sprite = known.lock();
    if (sprite)
        return sprite;
    sprite = std::make_shared<Sprite>(Texture::Load(path));
    const std::string file = path + ".sprite";
    if (FileContent content = Files::ReadAsset(file)) {
        try {
            const DataFile data("assets/" + file, std::move(content.Bytes));
            Reading().ReadFields(sprite.get(), DescriptionOf<Sprite>(), data.Root());
        } catch (const std::exception& error) {
            ReportOnce(error.what());
        }
    }
    // Index numbers must lie below the vertex count; otherwise all triangles are dropped, but the
    // vertices stay.
    const auto isCorner = [&](std::size_t index) { return index < sprite->_vertices.size(); };
    if (sprite->_triangles.size() % 3 != 0 || !std::ranges::all_of(sprite->_triangles, isCorner)) {
        ReportOnce("assets/" + file + ": each of the triangles needs three of the vertices");
        sprite->_triangles.clear();
    }
    known = sprite;
    return sprite;
}

void Sprite::Describe(Fields<Sprite>& fields)
{
    fields.Add<&Sprite::_pivot, &Sprite::_border, &Sprite::_pixelsPerUnit, &Sprite::_vertices, &Sprite::_triangles>();
}

Vector2 Sprite::PixelSize() const { return {_texture->Width(), _texture->Height()}; }

Vector4 Sprite::InnerUv() const
{
    // A left border of 10 on a picture 100 pixels wide gives 0.1, a right one 0.9.
    const Vector2 size = PixelSize();
    return {_border.x / size.x, _border.y / size.y, 1 - _border.z / size.x, 1 - _border.w / size.y};
}

Bounds Sprite::LocalBounds() const
{
    const Vector2 lowest = -_pivot * Size();
    return {Vector3(lowest, 0), Vector3(lowest + Size(), 0)};
}

} // namespace Engine
