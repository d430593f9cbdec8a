#include "engine/graphics/GltfReader.h"

#include "engine/graphics/Mesh.h"

#include <algorithm>
#include <cstring>
#include <glm/gtc/type_ptr.hpp>
#include <glm/matrix.hpp>
#include <rapidjson/document.h>
#include <rapidjson/error/en.h>
#include <stdexcept>

namespace Engine
{

namespace
{

using Json = rapidjson::Value;

// The other-handed world seen from our side.
Vector3 Mirrored(const Vector3& vector) { return {-vector.x, vector.y, vector.z}; }
Quaternion Mirrored(const Quaternion& turn) { return {turn.w, turn.x, -turn.y, -turn.z}; }
Matrix Mirrored(const Matrix& matrix)
{
    Matrix mirror(1);
    mirror[0][0] = -1;
    return mirror * matrix * mirror;
}

class Reader
{
public:
    explicit Reader(const std::string& bytes);
    Model Read();

private:
    // One column of numbers: `Parts` of them for each element.
    struct Numbers
    {
        std::size_t Parts = 0;
        std::vector<float> Values;

        std::size_t Count() const { return Parts ? Values.size() / Parts : 0; }
        float At(std::size_t element, std::size_t part) const { return Values[element * Parts + part]; }
        Vector3 Vector(std::size_t element) const
        {
            return {At(element, 0), At(element, 1), At(element, 2)};
        }
    };

    static const Json& Child(const Json& parent, const char* name)
    {
        static const Json nothing(rapidjson::kArrayType);
        const auto found = parent.FindMember(name);
        return found == parent.MemberEnd() ? nothing : found->value;
    }
    static int Int(const Json& parent, const char* name, int missing)
    {
        const auto found = parent.FindMember(name);
        return found == parent.MemberEnd() ? missing : found->value.GetInt();
    }
    static std::string Text(const Json& parent, const char* name)
    {
        const auto found = parent.FindMember(name);
        return found == parent.MemberEnd() ? "" : found->value.GetString();
    }
    static const Json& Element(const Json& list, int index)
    {
        if (index < 0 || index >= static_cast<int>(list.Size()))
            throw std::runtime_error("an index leads nowhere");
        return list[static_cast<rapidjson::SizeType>(index)];
    }

    Numbers ReadNumbers(int accessor) const;
    Numbers ReadStream(const Json& primitive, const char* name, std::size_t count) const;
    std::shared_ptr<Mesh> ReadMesh(const Json& mesh, const Numbers& bindings) const;
    void ReadNode(int index, int parent, Model& model);
    ModelClip ReadClip(const Json& animation) const;

    rapidjson::Document _json;
    const char* _data = nullptr;
    std::size_t _size = 0;
    std::vector<int> _places; // of the file's nodes among the model's
};

Reader::Reader(const std::string& bytes)
{
    const auto number = [&](std::size_t at) {
        std::uint32_t value = 0;
        if (at + 4 <= bytes.size())
            std::memcpy(&value, bytes.data() + at, 4);
        return value;
    };
    constexpr std::uint32_t mark = 0x46546C67, json = 0x4E4F534A;
    const std::size_t length = number(12), data = 20 + length;
    if (number(0) != mark || number(16) != json || data > bytes.size())
        throw std::runtime_error("this is no binary glTF file");
    _json.Parse(bytes.data() + 20, length);
    if (_json.HasParseError() || !_json.IsObject())
        throw std::runtime_error(rapidjson::GetParseError_En(_json.GetParseError()));
    if (data + 8 <= bytes.size()) {
        _data = bytes.data() + data + 8;
        _size = std::min<std::size_t>(number(data), bytes.size() - data - 8);
    }
}

Reader::Numbers Reader::ReadNumbers(int index) const
{
    static constexpr std::pair<const char*, std::size_t> Shapes[] = {{"SCALAR", 1}, {"VEC2", 2}, {"VEC3", 3},
                                                                     {"VEC4", 4},   {"MAT4", 16}};
    const Json& accessor = Element(Child(_json, "accessors"), index);
    const Json& view = Element(Child(_json, "bufferViews"), Int(accessor, "bufferView", -1));
    const std::string shape = Text(accessor, "type");
    Numbers numbers;
    for (const auto& [name, parts] : Shapes)
        if (shape == name)
            numbers.Parts = parts;
    const int type = Int(accessor, "componentType", 0);
    const std::size_t size = type == 5126 || type == 5125 ? 4 : type == 5123 ? 2 : type == 5121 ? 1 : 0;
    const auto count = static_cast<std::size_t>(Int(accessor, "count", 0));
    const auto start = static_cast<std::size_t>(Int(accessor, "byteOffset", 0)) +
                       static_cast<std::size_t>(Int(view, "byteOffset", 0));
    const auto stride = static_cast<std::size_t>(Int(view, "byteStride", static_cast<int>(size * numbers.Parts)));
    if (!size || !numbers.Parts)
        throw std::runtime_error("a stream has a type that isn't read");
    if (count && (start > _size || count > _size || start + stride * (count - 1) + size * numbers.Parts > _size))
        throw std::runtime_error("a stream is cut off");

    const bool isShare = accessor.HasMember("normalized") && accessor["normalized"].GetBool();
    numbers.Values.reserve(count * numbers.Parts);
    for (std::size_t element = 0; element < count; ++element) {
        for (std::size_t part = 0; part < numbers.Parts; ++part) {
            const char* place = _data + start + element * stride + part * size;
            float value = 0;
            if (type == 5126) {
                std::memcpy(&value, place, 4);
            } else {
                std::uint32_t whole = 0;
                std::memcpy(&whole, place, size);
                value = static_cast<float>(whole) / (isShare ? (size == 1 ? 255.0f : 65535.0f) : 1.0f);
            }
            numbers.Values.push_back(value);
        }
    }
    return numbers;
}

// Empty if the primitive has no such stream.
Reader::Numbers Reader::ReadStream(const Json& primitive, const char* name, std::size_t count) const
{
    const int accessor = Int(Child(primitive, "attributes"), name, -1);
    if (accessor < 0)
        return {};
    Numbers numbers = ReadNumbers(accessor);
    if (numbers.Count() != count)
        throw std::runtime_error(std::string(name) + " has another length than POSITION");
    return numbers;
}

std::shared_ptr<Mesh> Reader::ReadMesh(const Json& mesh, const Numbers& bindings) const
{
    std::vector<Vector3> positions, normals;
    std::vector<Color32> colors;
    std::vector<Surface> surfaces;
    std::vector<Vector2> uvs;
    std::vector<std::uint32_t> triangles;
    std::vector<MeshPart> parts;
    for (const Json& primitive : Child(mesh, "primitives").GetArray()) {
        const Numbers places = ReadNumbers(Int(Child(primitive, "attributes"), "POSITION", -1));
        const std::size_t count = places.Count(), base = positions.size();
        const Numbers directions = ReadStream(primitive, "NORMAL", count), tints = ReadStream(primitive, "COLOR_0", count),
                      finishes = ReadStream(primitive, "COLOR_1", count), uv = ReadStream(primitive, "TEXCOORD_0", count),
                      joints = ReadStream(primitive, "JOINTS_0", count);
        for (std::size_t i = 0; i < count; ++i) {
            Vector3 position = Mirrored(places.Vector(i));
            Vector3 normal = directions.Count() ? Mirrored(directions.Vector(i)) : Vector3(0, 0, -1);
            Surface surface;
            if (finishes.Count()) {
                surface.Roughness = static_cast<std::uint8_t>(finishes.At(i, 0) * 255 + 0.5f);
                surface.Emission = static_cast<std::uint8_t>(finishes.At(i, 1) * 255 + 0.5f);
            }
            if (joints.Count() && bindings.Count()) {
                const auto joint = static_cast<std::size_t>(joints.At(i, 0));
                if (joint >= std::min<std::size_t>(bindings.Count(), 256))
                    throw std::runtime_error("a vertex follows a joint that isn't there");
                surface.Joint = static_cast<std::uint8_t>(joint);
                const Matrix binding = Mirrored(glm::make_mat4(&bindings.Values[joint * 16]));
                position = Vector3(binding * Vector4(position, 1));
                normal = glm::mat3(binding) * normal;
            }
            positions.push_back(position);
            normals.push_back(normal);
            surfaces.push_back(surface);
            colors.push_back(tints.Count() ? Color32(Color{tints.At(i, 0), tints.At(i, 1), tints.At(i, 2),
                                                           tints.Parts == 4 ? tints.At(i, 3) : 1})
                                           : Color32());
            // Their pictures begin with the upper row, ours with the lower one.
            uvs.push_back(uv.Count() ? Vector2(uv.At(i, 0), 1 - uv.At(i, 1)) : Vector2(0));
        }

        MeshPart& part = parts.emplace_back();
        if (const int material = Int(primitive, "material", -1); material >= 0)
            part.Slot = Text(Element(Child(_json, "materials"), material), "name");
        part.First = static_cast<std::uint32_t>(triangles.size());
        if (const int indices = Int(primitive, "indices", -1); indices >= 0)
            for (const float index : ReadNumbers(indices).Values)
                triangles.push_back(static_cast<std::uint32_t>(base + static_cast<std::size_t>(index)));
        else
            for (std::size_t i = 0; i < count; ++i)
                triangles.push_back(static_cast<std::uint32_t>(base + i));
        part.Count = static_cast<std::uint32_t>(triangles.size()) - part.First;
        if (part.Count % 3 || std::any_of(triangles.begin() + part.First, triangles.end(),
                                          [&](std::uint32_t index) { return index >= positions.size(); }))
            throw std::runtime_error("a triangle has corners that aren't there");
        for (std::size_t i = part.First; i < triangles.size(); i += 3)
            std::swap(triangles[i + 1], triangles[i + 2]);
    }

    auto result = std::make_shared<Mesh>();
    result->SetPositions(positions);
    result->SetNormals(normals);
    result->SetColors(colors);
    result->SetSurfaces(surfaces);
    result->SetUvs(uvs);
    result->SetTriangles(triangles);
    result->SetParts(std::move(parts));
    return result;
}

void Reader::ReadNode(int index, int parent, Model& model)
{
    const Json& source = Element(Child(_json, "nodes"), index);
    if (_places[static_cast<std::size_t>(index)] >= 0)
        throw std::runtime_error("a node has two parents");
    const auto place = static_cast<int>(model.Nodes.size());
    _places[static_cast<std::size_t>(index)] = place;
    ModelNode& node = model.Nodes.emplace_back();
    node.Name = Text(source, "name");
    node.Parent = parent;
    const auto numbers = [&](const char* name, auto... missing) {
        const Json& list = Child(source, name);
        Vector4 result(missing...);
        for (rapidjson::SizeType i = 0; i < std::min(list.Size(), 4u); ++i)
            result[static_cast<int>(i)] = list[i].GetFloat();
        return result;
    };
    node.Position = Mirrored(Vector3(numbers("translation", 0, 0, 0, 0)));
    const Vector4 turn = numbers("rotation", 0, 0, 0, 1);
    node.Rotation = Mirrored(Quaternion(turn.w, turn.x, turn.y, turn.z));
    node.Scale = Vector3(numbers("scale", 1, 1, 1, 0));
    for (const Json& child : Child(source, "children").GetArray())
        ReadNode(child.GetInt(), place, model);
}

ModelClip Reader::ReadClip(const Json& animation) const
{
    static constexpr std::pair<const char*, MotionKind> Kinds[] = {
        {"translation", MotionKind::Position}, {"rotation", MotionKind::Rotation}, {"scale", MotionKind::Scale}};
    ModelClip clip;
    clip.Name = Text(animation, "name");
    for (const Json& channel : Child(animation, "channels").GetArray()) {
        const Json& target = Child(channel, "target");
        const Json& sampler = Element(Child(animation, "samplers"), Int(channel, "sampler", -1));
        const auto kind = std::ranges::find(Kinds, Text(target, "path"), [](const auto& entry) { return entry.first; });
        if (kind == std::end(Kinds))
            continue;
        ModelMotion& motion = clip.Motions.emplace_back();
        motion.Node = Text(Element(Child(_json, "nodes"), Int(target, "node", -1)), "name");
        motion.Kind = kind->second;
        motion.IsStepped = Text(sampler, "interpolation") == "STEP";
        motion.Times = ReadNumbers(Int(sampler, "input", -1)).Values;
        const Numbers values = ReadNumbers(Int(sampler, "output", -1));
        if (values.Count() != motion.Times.size() || values.Parts < 3)
            throw std::runtime_error("clip \"" + clip.Name + "\" has another number of times than of values");
        for (std::size_t i = 0; i < values.Count(); ++i) {
            const Vector3 value = values.Vector(i);
            if (motion.Kind == MotionKind::Rotation)
                motion.Values.emplace_back(value.x, -value.y, -value.z, values.Parts > 3 ? values.At(i, 3) : 1);
            else
                motion.Values.emplace_back(motion.Kind == MotionKind::Position ? Mirrored(value) : value, 0);
        }
        if (!motion.Times.empty())
            clip.Length = std::max(clip.Length, motion.Times.back());
    }
    return clip;
}

Model Reader::Read()
{
    Model model;
    for (const Json& material : Child(_json, "materials").GetArray()) {
        ModelSlot& slot = model.Slots.emplace_back();
        slot.Name = Text(material, "name");
        const Json& color = Child(Child(material, "pbrMetallicRoughness"), "baseColorFactor");
        if (color.Size() == 4)
            slot.Color = {color[0].GetFloat(), color[1].GetFloat(), color[2].GetFloat(), color[3].GetFloat()};
    }

    const Json& nodes = Child(_json, "nodes");
    _places.assign(nodes.Size(), -1);
    std::vector<bool> isChild(nodes.Size());
    for (const Json& node : nodes.GetArray())
        for (const Json& child : Child(node, "children").GetArray())
            if (child.GetUint() < isChild.size())
                isChild[child.GetUint()] = true;
    for (std::size_t i = 0; i < isChild.size(); ++i)
        if (!isChild[i])
            ReadNode(static_cast<int>(i), -1, model);

    for (std::size_t i = 0; i < _places.size(); ++i) {
        const Json& source = nodes[static_cast<rapidjson::SizeType>(i)];
        if (!source.HasMember("mesh") || _places[i] < 0)
            continue;
        ModelNode& node = model.Nodes[static_cast<std::size_t>(_places[i])];
        Numbers bindings;
        if (source.HasMember("skin")) {
            const Json& skin = Element(Child(_json, "skins"), source["skin"].GetInt());
            bindings = ReadNumbers(Int(skin, "inverseBindMatrices", -1));
            for (const Json& joint : Child(skin, "joints").GetArray())
                node.Joints.push_back(_places.at(joint.GetUint()));
            if (node.Joints.size() != bindings.Count() || bindings.Parts != 16)
                throw std::runtime_error("a skin needs one matrix for each joint");
        }
        node.Mesh = ReadMesh(Element(Child(_json, "meshes"), source["mesh"].GetInt()), bindings);
    }
    for (const Json& animation : Child(_json, "animations").GetArray())
        model.Clips.push_back(ReadClip(animation));
    return model;
}

} // namespace

Model ReadGltf(const std::string& bytes) { return Reader(bytes).Read(); }

} // namespace Engine
