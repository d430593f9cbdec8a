#pragma once

#include "engine/graphics/GpuObject.h"
#include "engine/graphics/Property.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <map>
#include <memory>
#include <span>
#include <string>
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

// A value that a look can be given, as its file declares it: "#property color _Color = 1 1 1 1".
struct ShaderProperty
{
    Property Name;
    PropertyKind Kind;
    Vector4 Default;
};

// One look, translated for the device: with those textures that are in use, since one that is not set costs nothing.
struct Program
{
    GpuObject Object;
    int Stride = -1;
    int ReceivesShadow = -1;
    // For each property: its place in the program, and the place of a texture's tiling.
    std::vector<int> Locations;
    std::vector<int> TilingLocations;
};

// A look: a file in GLSL that holds both stages, with its properties.
class Shader
{
public:
    // The same file gives the same shader. One that is missing or broken names itself once in the log, with the line,
    // and gives a stand-in.
    static std::shared_ptr<const Shader> Load(const std::string& file);

    const std::string& File() const { return _file; }
    std::span<const ShaderProperty> Properties() const { return _properties; }
    const ShaderProperty* Find(Property property) const;

    // Bit n of the textures stands for property n.
    const Program& ProgramFor(std::uint32_t textures) const;

private:
    explicit Shader(std::string file);

    std::string _file;
    std::string _source;
    std::vector<ShaderProperty> _properties;
    mutable std::map<std::uint32_t, Program> _programs;
};

} // namespace Engine
