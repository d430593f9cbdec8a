/*
 * Loads materials from asset files and answers what value a property has. Load keeps one material
 * per asset key for the life of the program. Reads look first at the values set on the material,
 * then at the defaults that its shader declares, and last at a fixed fallback, so a property that
 * nobody knows still gives a value.
 */
#include "engine/graphics/Material.h"

#include "engine/graphics/AssetFiles.h"
#include "engine/graphics/PropertyData.h"
#include "engine/graphics/Shader.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/Values.h"

#include <map>
#include <stdexcept>

namespace Engine
{

namespace
{

constexpr int OpaqueQueue = 2000, BlendedQueue = 3000;

} // namespace

Material::Material(std::shared_ptr<const Shader> shader, Engine::Blending blending)
    : Queue(blending == Blending::None ? OpaqueQueue : BlendedQueue), Blending(blending), _shader(std::move(shader))
{}

std::shared_ptr<Material> Material::Load(const std::string& path)
{
    static std::map<std::string, std::shared_ptr<Material>> materials;
    std::shared_ptr<Material>& known = materials[AssetKey(path)];
    if (known)
        return known;
    try {
        const std::string file = path + ".material";
        const DataFile data("assets/" + file, ReadAsset(file));
        const Data root = data.Root();
        known = std::make_shared<Material>(Shader::Load(std::string(root["Look"].AsText("Lit"))));
        Reading reading;
        reading.ReadFields(known.get(), DescriptionOf<Material>(), root, {"Look", "Values"});
        // The constructor ran before the file's blending was known, so the queue is still the
        // opaque 2000. A blended file without a queue of its own moves to 3000 here; a given one,
        // such as 3005, stays.
        if (known->Blending != Blending::None && !root["Queue"])
            known->Queue = BlendedQueue;
        if (const Data values = root["Values"])
            ValueTraits<PropertyValues>::Read(known->_values, values, reading);
        for (const Data value : root["Values"])
            if (!known->_shader->Find(value.Key()) && !value.Key().ends_with("Tiling"))
                Reading::Report(value, "the look has no property " + std::string(value.Key()));
    } catch (const std::exception& error) {
        ReportOnce(error.what());
        // By now the entry may hold a half-read material, so it is replaced as a whole. The
        // replacement stays in the map, and later calls do not read the file again.
        known = std::make_shared<Material>(Shader::Load("StandIn"));
    }
    return known;
}

void Material::Describe(Fields<Material>& fields)
{
    fields.Add<&Material::Queue, &Material::Blending, &Material::Culling, &Material::Window, &Material::TestsDepth,
               &Material::WritesDepth, &Material::WritesColor>();
}

Vector4 Material::VectorOf(Property property) const
{
    if (const Vector4* value = _values.FindVector(property))
        return *value;
    if (const ShaderProperty* declared = _shader->Find(property))
        return declared->Default;
    return property.IsTiling() ? Vector4(1, 1, 0, 0) : Vector4(0);
}

Color Material::ColorOf(Property property) const
{
    const Vector4 value = VectorOf(property);
    return {value.x, value.y, value.z, value.w};
}

std::shared_ptr<Texture> Material::TextureOf(Property property) const
{
    const std::shared_ptr<Texture>* texture = _values.FindTexture(property);
    return texture && *texture ? *texture : Texture::White();
}

Vector2 Material::OffsetOf(Property texture) const
{
    // x and y are the tiling, z and w the offset: (2, 2, 0.5, 0) gives (0.5, 0).
    const Vector4 value = VectorOf(texture.Tiling());
    return {value.z, value.w};
}

} // namespace Engine
