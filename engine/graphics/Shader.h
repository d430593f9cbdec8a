#pragma once

#include "engine/graphics/GpuObject.h"
#include "engine/graphics/Property.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

enum class PropertyKind : std::uint8_t
{
    Float,
    Color,
    Vector,
    Texture
};

// A value that a look can be given, as its file declares it: "#property color _Tint = 1 1 1 1".
struct ShaderProperty
{
    Property Name;
    PropertyKind Kind;
    Vector4 Default{0, 0, 0, 0};
};

// One look as the device runs it.
struct Program
{
    GpuObject Object;
    int Stride = -1;
    int ReceivesShadow = -1;
    // For each property: its own place in the program, and that of a texture's tiling. -1: the look has no use for it.
    std::vector<int> Locations, TilingLocations;
};

// A look: a file in GLSL with both stages and the properties that it can be given.
class Shader
{
public:
    // The texture unit of the shadow map. Below it each texture property has one, in the order of the file.
    static constexpr int ShadowUnit = 15;
    // Where the programs find what all share: the camera with the light, and the things that are drawn.
    static constexpr int FrameBlock = 0, InstanceBlock = 1;

    // "Lit" is the file shaders/Lit.glsl. The same name gives the same shader. One that is missing or broken names
    // itself once in the log, with the line, and draws plain grey.
    static std::shared_ptr<const Shader> Load(const std::string& name);

    const std::string& File() const { return _files.front(); }
    std::span<const ShaderProperty> Properties() const { return _properties; }
    const ShaderProperty* Find(Property property) const;
    // It stands in the light, and throws shadows.
    bool IsLit() const { return _isLit; }
    // Its file says "#joinable": it needs of a vertex only its place in the world, colour and texture coordinates, so
    // that neighbours can be joined into one mesh.
    bool IsJoinable() const { return _isJoinable; }

    // The look for these textures, bit n for property n: one that isn't set costs nothing.
    const Program& ProgramFor(std::uint32_t textures) const;

private:
    Shader() = default;
    void Read(const std::string& name);
    std::string Declare(std::string_view property);
    void Build(Program& program, std::uint32_t textures) const;
    std::string Located(std::string_view message) const;

    std::vector<std::string> _files; // the look's own and those that it includes
    std::string _source;
    std::vector<ShaderProperty> _properties;
    bool _isLit = false;
    bool _isJoinable = false;
    mutable std::map<std::uint32_t, Program> _programs;
};

} // namespace Engine
