/*
 * Reads looks from GLSL files and compiles them into programs. Load joins a file and its includes
 * into one source, collecting properties and flags on the way, and keeps the result by name.
 * ProgramFor builds a program for each set of textures when it is first asked for. If reading or
 * building fails, the error is reported and StandIn is used instead. A file's place in _files is
 * also its number in the #line directives, from which Located finds the name again.
 */
#include "engine/graphics/Shader.h"

#include "engine/graphics/AssetFiles.h"
#include "engine/platform/GraphicsContext.h"

#include <GLES3/gl3.h>
#include <cctype>
#include <charconv>
#include <sstream>
#include <stdexcept>

namespace Engine
{

namespace
{

// Drawn in place of what is missing or broken.
const std::string StandIn = "StandIn";

bool StartsWithWord(std::string_view line, std::string_view word)
{
    // The word must be followed by a space: a bare "#include" doesn't match and stays in the
    // source as it is.
    return line.starts_with(word) && line.size() > word.size() && line[word.size()] == ' ';
}

void Compile(GLuint program, GLenum stage, const std::string& source)
{
    const GLuint shader = glCreateShader(stage);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
    GLint isCompiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &isCompiled);
    // A longer log is cut to this size. The throw below uses c_str(), which leaves off the unused
    // zeros at the end.
    std::string message(isCompiled ? 0 : 4000, '\0');
    if (!isCompiled)
        glGetShaderInfoLog(shader, static_cast<GLsizei>(message.size()), nullptr, message.data());
    glDeleteShader(shader); // it lives on while it is attached
    if (!isCompiled)
        throw std::runtime_error(message.c_str());
}

} // namespace

std::shared_ptr<const Shader> Shader::Load(const std::string& name)
{
    static std::map<std::string, std::shared_ptr<const Shader>> shaders;
    // This reference has to survive the nested Load below, which may add another entry. A std::map
    // doesn't move its entries when it grows.
    std::shared_ptr<const Shader>& known = shaders[AssetKey(name)];
    if (known)
        return known;
    const std::shared_ptr<Shader> shader(new Shader);
    try {
        shader->Read(name + ".glsl");
    } catch (const std::exception& error) {
        ReportOnce(error.what());
        // StandIn can't replace itself: the nested Load would find no finished entry and call
        // itself without end.
        if (name != StandIn)
            shader->_source = Load(StandIn)->_source;
    }
    // A broken look is kept as well, so its file isn't read again at each request.
    known = shader;
    return known;
}

void Shader::Read(const std::string& name)
{
    const std::string file = "shaders/" + name;
    // Taken before any include adds its own file. The look's own file thus gets number 0, which
    // Build names in its first #line.
    const std::size_t place = _files.size();
    _files.push_back("assets/" + file);
    std::istringstream lines(ReadAsset(file));
    std::string line;
    for (int number = 1; std::getline(lines, line); ++number) {
        if (StartsWithWord(line, "#property")) {
            try {
                // "#property " has ten characters. Exactly one line takes the place of the
                // declaration, so the line numbers after it still fit the file.
                line = Declare(std::string_view(line).substr(10));
            } catch (const std::exception& error) {
                throw std::runtime_error("assets/" + file + ":" + std::to_string(number) + ": " + error.what());
            }
        } else if (line == "#joinable") {
            _isJoinable = true;
            line.clear();
        } else if (StartsWithWord(line, "#include")) {
            const std::size_t first = line.find('"') + 1;
            const std::string included = line.substr(first, line.rfind('"') - first);
            // Includes inside includes count too, because Read works on the same shader
            // throughout.
            _isLit |= included == "Light.glsl";
            Read(included);
            line = "#line " + std::to_string(number + 1) + " " + std::to_string(place);
        }
        _source += line + "\n";
    }
}

// Takes the property over and gives the line of GLSL in its place.
std::string Shader::Declare(std::string_view property)
{
    std::istringstream words{std::string(property)};
    std::string kind, name, equals;
    // The third word is the equals sign, read only to get past it. "color _Tint = 1 1 1 1" gives
    // the default (1, 1, 1, 1) and the line "uniform vec4 _Tint;".
    words >> kind >> name >> equals;
    static constexpr std::pair<std::string_view, PropertyKind> Kinds[] = {{"float", PropertyKind::Float},
                                                                          {"color", PropertyKind::Color},
                                                                          {"vector", PropertyKind::Vector},
                                                                          {"texture", PropertyKind::Texture}};
    for (const auto& [word, value] : Kinds) {
        if (kind != word)
            continue;
        ShaderProperty& added = _properties.emplace_back(ShaderProperty{Property(name), value});
        // Numbers in the files have a decimal point, whatever the global locale says.
        words.imbue(std::locale::classic());
        // Stops at the first word that is no number. For "= 0.5" the other three parts stay 0.
        for (int i = 0; i < 4 && words; ++i)
            words >> added.Default[i];
        if (value == PropertyKind::Texture)
            return "uniform mediump sampler2D " + name + ";" +
                   (added.Name == Property::MainTex ? "" : " uniform vec4 " + name + "Tiling;");
        // The property stays in _properties, so the numbering of those after it doesn't change.
        if (added.Name == Property::Color)
            return ""; // every drawn thing brings its own
        return (value == PropertyKind::Float ? "uniform float " : "uniform vec4 ") + name + ";";
    }
    throw std::runtime_error("\"" + kind + "\" is no kind of property: float, color, vector, texture");
}

const ShaderProperty* Shader::Find(Property property) const
{
    for (const ShaderProperty& candidate : _properties)
        if (candidate.Name == property)
            return &candidate;
    return nullptr;
}

const Program& Shader::ProgramFor(std::uint32_t textures) const
{
    // The entry is created empty at the first request. It is filled in place, and the reference
    // stays valid when others are added.
    Program& program = _programs[textures];
    if (program.Object)
        return program;
    try {
        Build(program, textures);
    } catch (const std::exception& error) {
        ReportOnce(Located(error.what()));
        if (this == Load(StandIn).get())
            throw;
        // Callers use the places by this look's property numbers, not by StandIn's. Each is
        // therefore set to -1, which glUniform calls silently ignore.
        Load(StandIn)->Build(program, 0);
        program.Locations.assign(_properties.size(), -1);
        program.TilingLocations = program.Locations;
    }
    return program;
}

void Shader::Build(Program& program, std::uint32_t textures) const
{
    // GLSL ES has no default precision for floats in a fragment stage, nor for shadow samplers in
    // either stage. The #version line must come first, so it is put in front only when compiling.
    std::string start = "precision highp float;\nprecision highp int;\nprecision highp sampler2DShadow;\n";
    // A processor would have to convert every half number.
    start += DrawsInSoftware() ? "#define HALF highp\n" : "#define HALF mediump\n";
    // Bit i belongs to property i: a mask of 5 defines HAS for properties 0 and 2. The shift needs
    // i to stay below 32.
    for (std::size_t i = 0; i < _properties.size(); ++i)
        if (textures >> i & 1)
            start += "#define HAS" + _properties[i].Name.Name() + "\n";
    // Starts the count anew, so that the lines added above don't shift the numbers in error
    // messages.
    start += "#line 1 0\n" + _source;

    program.Object = GpuObject::Make(GpuKind::Program);
    const GLuint name = program.Object.Name();
    Compile(name, GL_VERTEX_SHADER, "#version 300 es\n#define VERTEX\n" + start);
    Compile(name, GL_FRAGMENT_SHADER, "#version 300 es\n" + start);
    glLinkProgram(name);
    GLint isLinked = 0;
    glGetProgramiv(name, GL_LINK_STATUS, &isLinked);
    if (!isLinked) {
        char message[2000] = "";
        glGetProgramInfoLog(name, sizeof(message), nullptr, message);
        throw std::runtime_error(message);
    }

    // The program needs its two halves no longer, and they take much memory.
    GLuint parts[2] = {};
    // Compile has already marked both stages for deletion, so detaching is what frees them.
    glGetAttachedShaders(name, 2, nullptr, parts);
    for (const GLuint part : parts)
        glDetachShader(name, part);

    // glUniform1i sets values in the program in use, so this comes before the assignments below.
    // The program stays in use afterwards.
    glUseProgram(name);
    // A block that the look doesn't use has no index and is skipped.
    for (const auto& [block, binding] : {std::pair{"Frame", FrameBlock}, std::pair{"Instances", InstanceBlock}})
        if (const GLuint index = glGetUniformBlockIndex(name, block); index != GL_INVALID_INDEX)
            glUniformBlockBinding(name, index, static_cast<GLuint>(binding));
    glUniform1i(glGetUniformLocation(name, "ShadowMap"), ShadowUnit);
    program.Stride = glGetUniformLocation(name, "Stride");
    program.ReceivesShadow = glGetUniformLocation(name, "ReceivesShadow");
    program.Locations.clear();
    program.TilingLocations.clear();
    int unit = 0;
    // Both lists get an entry for every property, also -1, so that they can be indexed like
    // _properties. A texture takes a unit even if this program doesn't use it: units follow the
    // order in the file, not the mask. For color, texture, float, texture they are 0 and 1.
    for (const ShaderProperty& property : _properties) {
        const int location = glGetUniformLocation(name, property.Name.Name().c_str());
        program.Locations.push_back(location);
        program.TilingLocations.push_back(glGetUniformLocation(name, (property.Name.Name() + "Tiling").c_str()));
        if (property.Kind == PropertyKind::Texture)
            glUniform1i(location, unit++);
    }
}

// Puts the file's name in place of its number, which drivers write before the line: "0:12(5): error" or "ERROR: 0:12:".
std::string Shader::Located(std::string_view message) const
{
    // Looks for a colon with digits before it and a digit after it. In "ERROR: 0:12:" the first
    // colon has no digits before it; the second gives file 0, and the result is that file's name
    // followed by ":12:". What stood before the number is dropped.
    for (std::size_t colon = message.find(':'); colon != std::string_view::npos; colon = message.find(':', colon + 1)) {
        std::size_t first = colon;
        while (first > 0 && std::isdigit(static_cast<unsigned char>(message[first - 1])))
            --first;
        std::size_t file = _files.size();
        std::from_chars(message.data() + first, message.data() + colon, file);
        if (first < colon && file < _files.size() && colon + 1 < message.size() &&
            std::isdigit(static_cast<unsigned char>(message[colon + 1])))
            return _files[file] + std::string(message.substr(colon));
    }
    // No file number was found, so the look's own file is named in front of the whole message.
    return File() + ": " + std::string(message);
}

} // namespace Engine
