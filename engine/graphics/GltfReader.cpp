/*
 * Reads a binary glTF file into a Model. The constructor splits the file into its JSON description
 * and its block of numbers; Read then goes through materials, nodes, meshes and clips. Nodes come
 * before meshes, because skins name their joints by the places that ReadNode hands out. The
 * numbers pass through ReadNumbers, which checks them against the block and makes floats of them.
 * Positions, turns and matrices are mirrored along X on the way, and the triangles' corners are
 * swapped to match. What can't be read throws an error.
 */
#include "engine/graphics/GltfReader.h"

#include "engine/graphics/Floors.h"
#include "engine/graphics/Mesh.h"
#include "engine/objects/Data.h"

#include <algorithm>
#include <cstring>
#include <glm/gtc/type_ptr.hpp>
#include <glm/matrix.hpp>
#include <stdexcept>

namespace Engine
{

namespace
{

// The other-handed world seen from our side.
Vector3 Mirrored(const Vector3& vector) { return {-vector.x, vector.y, vector.z}; }
// Mirroring X keeps turns about X and reverses those about Y and Z: 30 degrees about Y become -30.
Quaternion Mirrored(const Quaternion& turn) { return {turn.w, turn.x, -turn.y, -turn.z}; }
Matrix Mirrored(const Matrix& matrix)
{
    Matrix mirror(1);
    mirror[0][0] = -1;
    // Mirrored on both sides, so that a mirrored matrix takes a mirrored point to the mirror image
    // of the original result.
    return mirror * matrix * mirror;
}

// A mesh, while its primitives are read one after the other.
struct MeshStreams
{
    // Positions, normals, colours, surfaces and uvs grow together, one entry for each vertex; the
    // triangles index into them across all primitives.
    std::vector<Vector3> Positions, Normals;
    std::vector<Color32> Colors;
    std::vector<Surface> Surfaces;
    std::vector<Vector2> Uvs;
    std::vector<std::uint32_t> Triangles;
    std::vector<MeshPart> Parts;
};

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

        // A stream that isn't there has 0 parts and so counts as empty, which callers use to test
        // for it.
        std::size_t Count() const { return Parts ? Values.size() / Parts : 0; }
        float At(std::size_t element, std::size_t part) const { return Values[element * Parts + part]; }
        Vector3 Vector(std::size_t element) const { return {At(element, 0), At(element, 1), At(element, 2)}; }
    };

    static std::string Text(Data value) { return std::string(value.AsText()); }
    // What a number in the file refers to.
    static Data Target(Data list, Data number)
    {
        // A missing number becomes -1 and fails, instead of passing for element 0.
        const int index = number.AsInt(-1);
        const Data target = index < 0 ? Data() : list[static_cast<std::size_t>(index)];
        if (!target)
            throw std::runtime_error("an index leads nowhere");
        return target;
    }

    Numbers ReadNumbers(Data accessorNumber) const;
    Numbers ReadStream(Data primitive, const char* name, std::size_t count) const;
    void ReadVertices(Data primitive, const Numbers& bindings, MeshStreams& into) const;
    void ReadPart(Data primitive, std::size_t base, MeshStreams& into) const;
    std::shared_ptr<Mesh> ReadMesh(Data mesh, const Numbers& bindings) const;
    void ReadNode(std::size_t index, int parent, Model& model);
    ModelClip ReadClip(Data animation) const;

    std::unique_ptr<DataFile> _file;
    Data _json;
    // Points into the bytes given to the constructor, so these must outlive the reader.
    const char* _data = nullptr;
    std::size_t _size = 0;
    // -1 for a node that hasn't been read.
    std::vector<int> _places; // of the file's nodes among the model's
};

Reader::Reader(const std::string& bytes)
{
    // Gives 0 beyond the end, so a file that is too short fails the check of the marks.
    const auto number = [&](std::size_t at) {
        std::uint32_t value = 0;
        if (at + 4 <= bytes.size())
            std::memcpy(&value, bytes.data() + at, 4);
        return value;
    };
    constexpr std::uint32_t mark = 0x46546C67, json = 0x4E4F534A;
    // The description's length stands at 12, its mark at 16 and its text from 20 on. With a length
    // of 1000 the next block starts at 1020, and its content after 8 more bytes at 1028.
    const std::size_t length = number(12), data = 20 + length;
    if (number(0) != mark || number(16) != json || data > bytes.size())
        throw std::runtime_error("this is no binary glTF file");
    _file = std::make_unique<DataFile>("its description", bytes.substr(20, length));
    _json = _file->Root();
    // The second block may be missing; then _size stays 0 and any stream with elements is refused.
    // A length that goes past the end is cut to what is there.
    if (data + 8 <= bytes.size()) {
        _data = bytes.data() + data + 8;
        _size = std::min<std::size_t>(number(data), bytes.size() - data - 8);
    }
}

// Makes one list of floats from a stream, whatever type it is stored in. The accessor tells type,
// shape and count, the view where the bytes lie; both may add an offset.
Reader::Numbers Reader::ReadNumbers(Data accessorNumber) const
{
    static constexpr std::pair<const char*, std::size_t> Shapes[] = {
        {"SCALAR", 1}, {"VEC2", 2}, {"VEC3", 3}, {"VEC4", 4}, {"MAT4", 16}};
    const Data accessor = Target(_json["accessors"], accessorNumber);
    const Data view = Target(_json["bufferViews"], accessor["bufferView"]);
    const std::string_view shape = accessor["type"].AsText();
    Numbers numbers;
    for (const auto& [name, parts] : Shapes)
        if (shape == name)
            numbers.Parts = parts;
    const int type = accessor["componentType"].AsInt();
    // Bytes for each number; a type that isn't listed gives 0 and is refused below.
    const std::size_t size = type == 5126 || type == 5125 ? 4 : type == 5123 ? 2 : type == 5121 || type == 5120 ? 1 : 0;
    const auto count = static_cast<std::size_t>(accessor["count"].AsInt());
    const auto start =
        static_cast<std::size_t>(accessor["byteOffset"].AsInt()) + static_cast<std::size_t>(view["byteOffset"].AsInt());
    // Without a stride the elements lie close together: 12 bytes for three floats.
    const auto stride = static_cast<std::size_t>(view["byteStride"].AsInt(static_cast<int>(size * numbers.Parts)));
    if (!size || !numbers.Parts)
        throw std::runtime_error("a stream has a type that isn't read");
    // The last element needs only its own size, not a full stride: 10 vectors of 12 bytes at a
    // stride of 32 take 32 * 9 + 12 = 300 bytes. A negative count has become a huge one and fails
    // here as well.
    if (count && (start > _size || count > _size || start + stride * (count - 1) + size * numbers.Parts > _size))
        throw std::runtime_error("a stream is cut off");

    // Normalized whole numbers stand for shares, so that 255 in a byte or 65535 in two bytes
    // becomes 1.
    const bool isShare = accessor["normalized"].AsFlag();
    numbers.Values.reserve(count * numbers.Parts);
    for (std::size_t element = 0; element < count; ++element) {
        for (std::size_t part = 0; part < numbers.Parts; ++part) {
            const char* place = _data + start + element * stride + part * size;
            float value = 0;
            if (type == 5126) {
                std::memcpy(&value, place, 4);
            } else if (type == 5120) {
                value = static_cast<float>(static_cast<std::int8_t>(*place)) / (isShare ? 127.0f : 1.0f);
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
Reader::Numbers Reader::ReadStream(Data primitive, const char* name, std::size_t count) const
{
    const Data accessor = primitive["attributes"][name];
    if (!accessor)
        return {};
    Numbers numbers = ReadNumbers(accessor);
    // Streams are read side by side with the positions, so a shorter one would be read past its
    // end.
    if (numbers.Count() != count)
        throw std::runtime_error(std::string(name) + " has another length than POSITION");
    return numbers;
}

// Appends the primitive's vertices to the mesh. Positions are required; the other streams fall
// back to a default when they are missing.
void Reader::ReadVertices(Data primitive, const Numbers& bindings, MeshStreams& into) const
{
    const Numbers places = ReadNumbers(primitive["attributes"]["POSITION"]);
    const std::size_t count = places.Count();
    const Numbers directions = ReadStream(primitive, "NORMAL", count), tints = ReadStream(primitive, "COLOR_0", count),
                  finishes = ReadStream(primitive, "COLOR_1", count), uv = ReadStream(primitive, "TEXCOORD_0", count),
                  joints = ReadStream(primitive, "JOINTS_0", count);
    for (std::size_t i = 0; i < count; ++i) {
        Vector3 position = Mirrored(places.Vector(i));
        Vector3 normal = directions.Count() ? Mirrored(directions.Vector(i)) : Vector3(0, 0, -1);
        Surface surface;
        if (finishes.Count()) {
            // From a share to a byte, rounded: 0.5 gives 127.5 + 0.5 = 128.
            surface.Roughness = static_cast<std::uint8_t>(finishes.At(i, 0) * 255 + 0.5f);
            surface.Emission = static_cast<std::uint8_t>(finishes.At(i, 1) * 255 + 0.5f);
        }
        if (joints.Count() && bindings.Count()) {
            // A vertex follows one joint, the first that is listed for it; weights aren't read.
            const auto joint = static_cast<std::size_t>(joints.At(i, 0));
            // The joint must have a matrix, and its number must fit into a byte.
            if (joint >= std::min<std::size_t>(bindings.Count(), 256))
                throw std::runtime_error("a vertex follows a joint that isn't there");
            surface.Joint = static_cast<std::uint8_t>(joint);
            // The inverse bind matrix is worked into the vertex here, which leaves the vertex in
            // its joint's space. Drawing then needs just the place of each joint.
            const Matrix binding = Mirrored(glm::make_mat4(&bindings.Values[joint * 16]));
            position = Vector3(binding * Vector4(position, 1));
            normal = glm::mat3(binding) * normal;
        }
        into.Positions.push_back(position);
        into.Normals.push_back(normal);
        into.Surfaces.push_back(surface);
        into.Colors.push_back(tints.Count() ? Color32(Color{tints.At(i, 0), tints.At(i, 1), tints.At(i, 2),
                                                            tints.Parts == 4 ? tints.At(i, 3) : 1})
                                            : Color32());
        // Their pictures begin with the upper row, ours with the lower one.
        into.Uvs.push_back(uv.Count() ? Vector2(uv.At(i, 0), 1 - uv.At(i, 1)) : Vector2(0));
    }
}

// The primitive's vertices are the last that were read, from `base` on.
void Reader::ReadPart(Data primitive, std::size_t base, MeshStreams& into) const
{
    MeshPart& part = into.Parts.emplace_back();
    if (const Data material = primitive["material"])
        part.Slot = Text(Target(_json["materials"], material)["name"]);
    // Triangles of all primitives share one list, and a part is a range in it.
    part.First = static_cast<std::uint32_t>(into.Triangles.size());
    // Indices count from the primitive's own first vertex: with a base of 100, index 3 becomes
    // 103. Without indices, each three vertices in a row are a triangle.
    if (const Data indices = primitive["indices"])
        for (const float index : ReadNumbers(indices).Values)
            into.Triangles.push_back(static_cast<std::uint32_t>(base + static_cast<std::size_t>(index)));
    else
        for (std::size_t i = base; i < into.Positions.size(); ++i)
            into.Triangles.push_back(static_cast<std::uint32_t>(i));
    part.Count = static_cast<std::uint32_t>(into.Triangles.size()) - part.First;
    // This must come before the swap, which takes whole triples for granted.
    if (part.Count % 3 || std::any_of(into.Triangles.begin() + part.First, into.Triangles.end(),
                                      [&](std::uint32_t index) { return index >= into.Positions.size(); }))
        throw std::runtime_error("a triangle has corners that aren't there");
    // Mirroring has turned the triangles inside out, and swapping two corners turns them back.
    // MarkFloors relies on this order to tell up from down.
    for (std::size_t i = part.First; i < into.Triangles.size(); i += 3)
        std::swap(into.Triangles[i + 1], into.Triangles[i + 2]);
}

std::shared_ptr<Mesh> Reader::ReadMesh(Data mesh, const Numbers& bindings) const
{
    MeshStreams streams;
    for (const Data primitive : mesh["primitives"]) {
        const std::size_t base = streams.Positions.size();
        ReadVertices(primitive, bindings, streams);
        ReadPart(primitive, base, streams);
    }

    // Needs all primitives, as it weighs each piece against the whole mesh, and must run before
    // the surfaces are handed over.
    MarkFloors(streams.Positions, streams.Triangles, streams.Surfaces);

    auto result = std::make_shared<Mesh>();
    result->SetPositions(streams.Positions);
    result->SetNormals(streams.Normals);
    result->SetColors(streams.Colors);
    result->SetSurfaces(streams.Surfaces);
    result->SetUvs(streams.Uvs);
    result->SetTriangles(streams.Triangles);
    result->SetParts(std::move(streams.Parts));
    result->Finish();
    return result;
}

// Adds a node and then its children, depth first, so a parent stands before its children in the
// model. The parent is a place in the model, or -1 for a root.
void Reader::ReadNode(std::size_t index, int parent, Model& model)
{
    const Data source = _json["nodes"][index];
    // A place that is already taken means that a node has two parents or contains itself, which
    // would recurse without end. A missing index, as -1, is caught here too.
    if (index >= _places.size() || _places[index] >= 0)
        throw std::runtime_error("the nodes are no tree");
    const auto place = static_cast<int>(model.Nodes.size());
    _places[index] = place;
    // Reading the children makes the list grow and may move it, so `node` must not be used after
    // that loop begins.
    ModelNode& node = model.Nodes.emplace_back();
    node.Name = Text(source["name"]);
    node.Parent = parent;
    // Numbers that the file doesn't give keep their defaults, and any beyond the fourth are
    // ignored.
    const auto numbers = [&](const char* name, Vector4 result) {
        for (int i = 0; const Data number : source[name])
            if (i < 4)
                result[i++] = number.AsFloat();
        return result;
    };
    node.Position = Mirrored(Vector3(numbers("translation", {0, 0, 0, 0})));
    const Vector4 turn = numbers("rotation", {0, 0, 0, 1});
    node.Rotation = Mirrored(Quaternion(turn.w, turn.x, turn.y, turn.z));
    // Not mirrored, as scaling along the axes looks the same from both sides.
    node.Scale = Vector3(numbers("scale", {1, 1, 1, 0}));
    for (const Data child : source["children"])
        ReadNode(static_cast<std::size_t>(child.AsInt(-1)), place, model);
}

ModelClip Reader::ReadClip(Data animation) const
{
    static constexpr std::pair<const char*, MotionKind> Kinds[] = {
        {"translation", MotionKind::Position}, {"rotation", MotionKind::Rotation}, {"scale", MotionKind::Scale}};
    ModelClip clip;
    clip.Name = Text(animation["name"]);
    for (const Data channel : animation["channels"]) {
        const Data target = channel["target"];
        const Data sampler = Target(animation["samplers"], channel["sampler"]);
        const auto kind =
            std::ranges::find(Kinds, target["path"].AsText(), [](const auto& entry) { return entry.first; });
        // Motions of other kinds, such as morph weights, are left out.
        if (kind == std::end(Kinds))
            continue;
        ModelMotion& motion = clip.Motions.emplace_back();
        // Clips find their nodes by name, not by index.
        motion.Node = Text(Target(_json["nodes"], target["node"])["name"]);
        motion.Kind = kind->second;
        motion.IsStepped = sampler["interpolation"].AsText() == "STEP";
        motion.Times = ReadNumbers(sampler["input"]).Values;
        const Numbers values = ReadNumbers(sampler["output"]);
        // This also refuses cubic splines, which store three values for each time: 10 times come
        // with 30 values.
        if (values.Count() != motion.Times.size() || values.Parts < 3)
            throw std::runtime_error("clip \"" + clip.Name + "\" has another number of times than of values");
        for (std::size_t i = 0; i < values.Count(); ++i) {
            const Vector3 value = values.Vector(i);
            // The same mirroring as for a Quaternion, but with w last, as the file has it.
            if (motion.Kind == MotionKind::Rotation)
                motion.Values.emplace_back(value.x, -value.y, -value.z, values.Parts > 3 ? values.At(i, 3) : 1);
            else
                motion.Values.emplace_back(motion.Kind == MotionKind::Position ? Mirrored(value) : value, 0);
        }
        // Takes the last time for the latest one; the clip is as long as its longest motion.
        if (!motion.Times.empty())
            clip.Length = std::max(clip.Length, motion.Times.back());
    }
    return clip;
}

Model Reader::Read()
{
    Model model;
    for (const Data material : _json["materials"]) {
        ModelSlot& slot = model.Slots.emplace_back();
        slot.Name = Text(material["name"]);
        const Data color = material["pbrMetallicRoughness"]["baseColorFactor"];
        // Parts of the colour that are missing count as 1, so a material without one is opaque
        // white.
        slot.Color = {color[0].AsFloat(1), color[1].AsFloat(1), color[2].AsFloat(1), color[3].AsFloat(1)};
    }

    const Data nodes = _json["nodes"];
    _places.assign(nodes.Count(), -1);
    // Roots are the nodes that no other node lists as a child; the file's scenes aren't consulted.
    // Nodes that form a ring have no root, are never reached and keep the place -1.
    std::vector<bool> isChild(nodes.Count());
    for (const Data node : nodes)
        for (const Data child : node["children"])
            if (const auto index = static_cast<std::size_t>(child.AsInt(-1)); index < isChild.size())
                isChild[index] = true;
    for (std::size_t i = 0; i < isChild.size(); ++i)
        if (!isChild[i])
            ReadNode(i, -1, model);

    // A second pass, because a skin may name joints that come later in the file than the node
    // itself.
    for (std::size_t i = 0; const Data source : nodes) {
        const int place = _places[i++];
        if (!source["mesh"] || place < 0)
            continue;
        ModelNode& node = model.Nodes[static_cast<std::size_t>(place)];
        Numbers bindings;
        if (source["skin"]) {
            const Data skin = Target(_json["skins"], source["skin"]);
            bindings = ReadNumbers(skin["inverseBindMatrices"]);
            // From the file's numbering to the model's; `at` throws for a joint that is out of
            // range.
            for (const Data joint : skin["joints"])
                node.Joints.push_back(_places.at(static_cast<std::size_t>(joint.AsInt(-1))));
            if (node.Joints.size() != bindings.Count() || bindings.Parts != 16)
                throw std::runtime_error("a skin needs one matrix for each joint");
        }
        // Each node gets a mesh of its own, even if the file shares one, since the matrices of its
        // skin are worked into the vertices.
        node.Mesh = ReadMesh(Target(_json["meshes"], source["mesh"]), bindings);
    }
    for (const Data animation : _json["animations"])
        model.Clips.push_back(ReadClip(animation));
    return model;
}

} // namespace

Model ReadGltf(const std::string& bytes) { return Reader(bytes).Read(); }

} // namespace Engine
