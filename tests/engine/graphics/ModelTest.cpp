/*
 * Reads models from glTF bytes made in memory and follows them through loading, copying into
 * scenes and release. File collects streams of numbers and wraps them in the binary container, and
 * Triangle uses it to build one skinned, animated model that most tests share. The reader tests
 * work on those bytes directly, while the asset tests write them to a folder first and load them
 * by path. Weak pointers then show when a model or a controller has really gone.
 */
#include "engine/graphics/Model.h"

#include "engine/animation/Animation.h"
#include "engine/animation/AnimatorController.h"
#include "engine/graphics/GltfReader.h"
#include "engine/graphics/Graphics.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "tests/engine/objects/AssetFolder.h"

#include <cstring>
#include <gmock/gmock.h>

namespace Engine
{

namespace
{

// Puts a binary glTF file together: streams of numbers and the description around them.
class File
{
public:
    // Gives the number of the stream.
    template<class T>
    int Add(const std::vector<T>& numbers, int parts, bool isNormalized = false)
    {
        // Indexed by the count of parts per element; 16 parts make a matrix and are handled apart
        // below.
        static const char* const Shapes[] = {"", "SCALAR", "", "VEC3", "VEC4"};
        const int type = std::is_same_v<T, float> ? 5126 : std::is_same_v<T, std::uint16_t> ? 5123 : 5121;
        const std::size_t size = numbers.size() * sizeof(T);
        // The offset is read before the numbers are appended, and the length leaves out the
        // padding, so both describe exactly this stream.
        _views += (_count ? "," : "") + std::string("{\"byteOffset\":") + std::to_string(_data.size()) +
                  ",\"byteLength\":" + std::to_string(size) + "}";
        _accessors += (_count ? "," : "") + std::string("{\"bufferView\":") + std::to_string(_count) +
                      ",\"componentType\":" + std::to_string(type) +
                      ",\"count\":" + std::to_string(numbers.size() / static_cast<std::size_t>(parts)) +
                      ",\"type\":\"" + (parts == 16 ? "MAT4" : Shapes[parts]) + "\"" +
                      (isNormalized ? ",\"normalized\":true" : "") + "}";
        _data.append(reinterpret_cast<const char*>(numbers.data()), size);
        // Filling up to four bytes keeps the next stream aligned: three 16-bit indices take 6
        // bytes and are padded to 8.
        _data.resize((_data.size() + 3) / 4 * 4);
        return _count++;
    }

    std::string Bytes(const std::string& rest) const
    {
        // The rest is spliced in as further members of the outermost object, so it comes without
        // braces around it.
        std::string json = "{\"bufferViews\":[" + _views + "],\"accessors\":[" + _accessors + "]," + rest + "}";
        // The padding is spaces, because zero bytes would not be valid JSON.
        json.resize((json.size() + 3) / 4 * 4, ' ');
        // 28 is the file header of 12 bytes plus two chunk headers of 8. Without its explicit
        // length the string "BIN\0" would lose its fourth byte.
        return "glTF" + Number(2) + Number(28 + json.size() + _data.size()) + Number(json.size()) + "JSON" + json +
               Number(_data.size()) + std::string("BIN\0", 4) + _data;
    }

private:
    static std::string Number(std::size_t value)
    {
        std::string bytes(4, '\0');
        // Copies the first four bytes in memory, which on a little-endian machine are the low
        // ones, in the order that glTF asks for.
        std::memcpy(bytes.data(), &value, 4);
        return bytes;
    }

    std::string _views, _accessors, _data;
    int _count = 0;
};

// A triangle in front of the origin that faces +z, on the second joint.
std::string Triangle(const std::string& primitive = "\"indices\":4,")
{
    // The description below names streams by their order here, from 0 for positions to 8 for
    // rotations, so a stream added in between shifts the numbers after it. The primitive argument
    // is put in front of other members and has to end with a comma.
    File file;
    file.Add<float>({1, 0, 0, 2, 0, 0, 1, 1, 0}, 3);
    file.Add<float>({0, 0, 1, 0, 0, 1, 0, 0, 1}, 3);
    file.Add<std::uint8_t>({255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255}, 4, true);
    file.Add<std::uint8_t>({64, 32, 0, 0, 64, 32, 0, 0, 64, 32, 0, 0}, 4, true);
    file.Add<std::uint16_t>({0, 1, 2}, 1);
    // Joint 1 of the skin is node 2, the arm, because the skin lists the nodes 1 and 2.
    file.Add<std::uint8_t>({1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0}, 4);
    // One matrix for each joint, column by column; the second one moves by -1 along x.
    file.Add<float>({1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -1, 0, 0, 1},
                    16);
    file.Add<float>({0, 0.5f}, 1);
    file.Add<float>({0, 0, 0, 1, 0, 0.6f, 0, 0.8f}, 4);
    return file.Bytes(
        R"("nodes":[{"name":"Skin","mesh":0,"skin":0},{"name":"Root","translation":[3,4,5],"children":[2]},
        {"name":"Arm","rotation":[0,0.6,0,0.8]}],
        "skins":[{"joints":[1,2],"inverseBindMatrices":6}],
        "materials":[{"name":"Main","pbrMetallicRoughness":{"baseColorFactor":[1,0.5,0,1]}}],
        "animations":[{"name":"Wave","channels":[{"sampler":0,"target":{"node":2,"path":"rotation"}}],
                       "samplers":[{"input":7,"output":8}]}],
        "meshes":[{"primitives":[{)" +
        primitive + R"("material":0,
            "attributes":{"POSITION":0,"NORMAL":1,"COLOR_0":2,"COLOR_1":3,"JOINTS_0":5}}]}])");
}

// Their right is our left, and +z stays the front.
TEST(GltfReader, TurnsTheOtherHandedWorldIntoOurs)
{
    const Model model = ReadGltf(Triangle());
    ASSERT_EQ(model.Nodes.size(), 3u);
    // Mirroring x negates the x of positions and the y and z of rotations. Quaternion takes w
    // first, so 0, 0.6, 0, 0.8 in the file becomes 0.8, 0, -0.6, 0 here.
    EXPECT_EQ(model.Nodes[1].Position, Vector3(-3, 4, 5));
    EXPECT_EQ(model.Nodes[2].Parent, 1);
    EXPECT_EQ(model.Nodes[2].Rotation, Quaternion(0.8f, 0, -0.6f, 0));
    EXPECT_EQ(Color32(model.ColorOf("Main")), Color32(255, 128, 0));

    // Vertex 1 stands at x = 2, goes to 1 through the matrix of its joint and is mirrored to -1.
    const Mesh& mesh = *model.FirstMesh();
    // In the space of its joint, which stands at x = 1 in their world.
    EXPECT_EQ(mesh.Positions()[1], Vector3(-1, 0, 0));
    EXPECT_EQ(mesh.Normals()[1], Vector3(0, 0, 1));
    EXPECT_EQ(mesh.Colors()[1], Color32(0, 255, 0));
    // The first two values come from COLOR_1, the third is the vertex's joint.
    EXPECT_EQ(mesh.Surfaces()[1], (Surface{64, 32, 1}));
    // A mirror turns the winding round, so two corners change places to keep the front in front.
    EXPECT_THAT(mesh.Triangles(), testing::ElementsAre(0, 2, 1));
    EXPECT_EQ(mesh.Parts()[0].Slot, "Main");
    EXPECT_THAT(model.Nodes[0].Joints, testing::ElementsAre(1, 2));

    ASSERT_EQ(model.Clips.size(), 1u);
    EXPECT_EQ(model.Clips[0].Length, 0.5f);
    EXPECT_EQ(model.Clips[0].Motions[0].Node, "Arm");
    EXPECT_EQ(model.Clips[0].Motions[0].Values[1], Vector4(0, -0.6f, 0, 0.8f));
}

TEST(GltfReader, RefusesBrokenFiles)
{
    const std::string good = Triangle();
    // The file ends at once, within its header of 12 bytes, within the JSON and within the binary
    // chunk.
    for (const std::size_t length : {std::size_t{0}, std::size_t{10}, std::size_t{200}, good.size() - 100})
        EXPECT_THROW(ReadGltf(good.substr(0, length)), std::exception) << length;
    // There is no stream 99, and stream 7 holds two numbers, too few for a triangle.
    EXPECT_THROW(ReadGltf(Triangle("\"indices\":99,")), std::exception);
    EXPECT_THROW(ReadGltf(Triangle("\"indices\":7,")), std::exception) << "two corners";
}

using ModelTemplate = AssetFolder;

TEST_F(ModelTemplate, ScenesCopyAModelWithItsJoints)
{
    Graphics::Register();
    Write("models/Arm.glb", Triangle());
    // Changes are addressed by path, with a component after the colon. Moving the root to the
    // origin and undoing the arm's turn leaves the vertices where they are in the space of their
    // joint, so the bounds begin at x = -1.
    Write("Hero.json", R"({"template": "/models/Arm", "changes": {
        "Root": {"position": [0, 0, 0]}, "Root/Arm": {"rotation": [0, 0, 0]},
        "Skin:MeshRenderer": {"_values": {"_Color": "#FF0000"}, "_sortingOrder": 3}}})");
    SceneObject& hero = Copy(*Assets::Get<SceneObject>("Hero"));
    // This folder has no materials, and no shaders to stand in for them.
    EXPECT_THAT(Errors(), testing::Each(testing::EndsWith("there is no such file")));
    const Ref<MeshRenderer> renderer = hero.Find<MeshRenderer>();
    ASSERT_TRUE(renderer);
    EXPECT_EQ(renderer->ColorOf("_Color"), (Color{1, 0, 0, 1}));
    EXPECT_EQ(renderer->SortingOrder(), 3);
    // Its vertices follow the copy's own arm.
    EXPECT_EQ(renderer->WorldBounds().Min, Vector3(-1, 0, 0));
    hero.At("Root/Arm")->SetPosition({0, 5, 0});
    EXPECT_EQ(renderer->WorldBounds().Min, Vector3(-1, 5, 0));
}

TEST_F(ModelTemplate, AModelStaysWhileAMeshOfItIsHeld)
{
    Write("models/Arm.glb", Triangle());
    // A weak pointer watches the model without keeping it alive; the mesh below is what holds it.
    const std::weak_ptr<const Model> model = Model::Load("models/Arm");
    std::shared_ptr<Mesh> mesh = Mesh::Load("models/Arm");
    Model::ReleaseUnused();
    EXPECT_EQ(Mesh::Load("models/Arm"), mesh);
    mesh.reset();
    Model::ReleaseUnused();
    EXPECT_TRUE(model.expired());
    // After the release the same path has to work again, with the model read afresh.
    EXPECT_EQ(Mesh::Load("models/Arm")->Triangles().size(), 3u);
}

// As a change of level does.
void ReleaseUnused()
{
    // Assets go first: a model that is held by nothing but an asset can then leave in the same
    // pass.
    Assets::ReleaseUnused();
    Model::ReleaseUnused();
}

// Heroes are copies of a figure, and may have another animator or none.
TEST_F(ModelTemplate, AControllerAndItsClipsStayForTheNextLevelAndLeaveIfThatDoesWithoutThem)
{
    Animation::Register();
    Write("models/Arm.glb", Triangle());
    Write("Animators/Arm.animator", R"({"Model": "/models/Arm", "Layers": [{"States": {"Wave": {}}}]})");
    Write("Figure.json", R"({"components": [{"type": "Engine.Animator", "_controller": "/Animators/Arm"}]})");
    // The null takes the animator away again, so the finished hero has no use for the controller.
    Write("Hero.json", R"({"template": "/Figure", "changes": {":Animator": null}})");
    ASSERT_TRUE(Assets::Get<SceneObject>("Hero"));
    const std::weak_ptr<const AnimatorController> controller = AnimatorController::Load("Animators/Arm");
    const std::weak_ptr<const Model> model = Model::Load("models/Arm");
    // The first pass spares both. The second, with no load in between, lets both go.
    ReleaseUnused();
    EXPECT_FALSE(controller.expired());
    EXPECT_FALSE(model.expired());
    ReleaseUnused();
    EXPECT_TRUE(controller.expired());
    EXPECT_TRUE(model.expired());
    EXPECT_THAT(Errors(), testing::IsEmpty());
}

TEST(Model, AMissingOneIsNamedOnceAndABox)
{
    Platform::Reset();
    // Empties the log, so that the records counted below come from the two loads.
    Log::Take();
    const auto model = Model::Load("models/Nowhere");
    Model::Load("models/Nowhere");
    EXPECT_FALSE(model->FirstMesh()->Triangles().empty());
    const std::vector<LogRecord> log = Log::Take();
    ASSERT_EQ(log.size(), 1u);
    EXPECT_THAT(log[0].Text, testing::HasSubstr("assets/models/Nowhere.glb"));
}

} // namespace

} // namespace Engine
