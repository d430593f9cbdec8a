/*
 * Checks the geometry of colliders: their bounds, where rays meet them, what they overlap and how
 * they take their size from a mesh. No physics step is run here; every answer has to follow from
 * the object's current position, rotation and scale as soon as these are set. Most expected
 * numbers come from unit shapes: a box of side 1, a sphere of radius 0.5 and a capsule of radius
 * 0.5 and height 2.
 */
#include "engine/graphics/MeshRenderer.h"
#include "tests/engine/physics/SmallWorld.h"

namespace Engine
{

namespace
{

struct ColliderTest : SmallWorld
{};

TEST_F(ColliderTest, BoundsAndRaysFollowInTheNextStatement)
{
    BoxCollider& box = Make<BoxCollider>("Box", {0, 0, 5});
    const Ray ray{{0, 0, 0}, {0, 0, 1}};
    EXPECT_FLOAT_EQ(Physics::Raycast(ray)->Distance, 4.5f);

    // The turn lays the local z axis along x, so the depth of 4 spans x from 8 to 12. The negative
    // scale must not swap Min and Max.
    box.Object().SetPosition({10, 0, 0}).SetRotation(Vector3(0, 90, 0)).SetLocalScale({1, 2, -4});
    ExpectNear(box.WorldBounds().Min, {8, -1, -0.5f});
    ExpectNear(box.WorldBounds().Max, {12, 1, 0.5f});
    EXPECT_FALSE(Physics::Raycast(ray));
    EXPECT_FLOAT_EQ(Physics::Raycast({{0, 0, 0}, {1, 0, 0}})->Distance, 8);

    box.SetSize({1, 1, 2});
    // The centre is scaled too: 1 * -4 moves the middle from 10 to 6, and a depth of 2 * 4 = 8
    // gives 2 to 10.
    box.SetCenter({0, 0, 1});
    ExpectNear(box.WorldBounds().Min, {2, -1, -0.5f});
    ExpectNear(box.WorldBounds().Max, {10, 1, 0.5f});

    // What rests is measured, but not met.
    box.Object().SetActive(false);
    // Moved while switched off, so the ray that hits after the switch back on shows that nothing
    // of the move was lost.
    box.Object().SetPosition({0, 0, 5}).SetRotation(Vector3(0)).SetLocalScale(1);
    ExpectNear(box.WorldBounds().Min, {-0.5f, -0.5f, 5});
    EXPECT_FALSE(Physics::Raycast(ray));
    box.Object().SetActive(true);
    EXPECT_TRUE(Physics::Raycast(ray));
    box.SetEnabled(false);
    EXPECT_FALSE(Physics::Raycast(ray));
}

// Looks at its collider as soon as it is there.
class Measurer : public Component
{
public:
    Bounds Seen;

private:
    void OnCreated() override { Seen = Object().Get<Collider>()->WorldBounds(); }
};

TEST_F(ColliderTest, CopiesAreMeasuredInTheirCreationCallback)
{
    SceneObject& source = SceneObject::CreateTemplate("A");
    // Measurer is added ahead of the sphere. In the copy its callback must still find the
    // collider, with its radius of 2 and the parent's place: 1 - 2 = -1.
    source.Add<Measurer>();
    source.Add<SphereCollider>().SetRadius(2);
    const SceneObject& copy = Copy(source, SceneObject::Create("Parent").SetPosition({1, 0, 0}));
    ExpectNear(copy.Get<Measurer>()->Seen.Min, {-1, -2, -2});
    DestroyNow(source);
}

// A ray along +z at every shape, aimed at its middle and past its edge.
TEST_F(ColliderTest, RaysMeetTheSurfaceThatFacesThem)
{
    struct
    {
        const char* Name;
        // A plain function pointer is enough, as the lambdas capture nothing. The shape is made
        // only when its case runs.
        Collider& (*Make)();
        Vector3 Aim;
        Vector3 Point, Normal;
        Vector3 Miss;
    } cases[] = {
        {"box",
         []() -> Collider& { return Make<BoxCollider>("A"); },
         {0.4f, 0, 0},
         {0.4f, 0, -0.5f},
         {0, 0, -1},
         {0.6f, 0, 0}},
        {"turned box",
         []() -> Collider& {
             BoxCollider& box = Make<BoxCollider>("A");
             box.Object().SetRotation(Vector3(0, 45, 0));
             return box;
         },
         {0.1f, 0, 0},
         {0.1f, 0, 0.1f - std::sqrt(0.5f)},
         {std::sqrt(0.5f), 0, -std::sqrt(0.5f)},
         {0.75f, 0, 0}},
        {"sphere",
         []() -> Collider& { return Make<SphereCollider>("A"); },
         {0.3f, 0, 0},
         {0.3f, 0, -0.4f},
         {0.6f, 0, -0.8f},
         {0.4f, 0.4f, 0}},
        {"sphere under an uneven scale",
         []() -> Collider& {
             SphereCollider& sphere = Make<SphereCollider>("A");
             // A sphere stays round and takes the largest scale regardless of sign: 0.5 * 4 = 2.
             sphere.Object().SetLocalScale({1, -4, 2});
             return sphere;
         },
         {0, 0, 0},
         {0, 0, -2},
         {0, 0, -1},
         {2.1f, 0, 0}},
        {"capsule, its side",
         []() -> Collider& { return Make<CapsuleCollider>("A"); },
         {0.3f, 0.4f, 0},
         {0.3f, 0.4f, -0.4f},
         {0.6f, 0, -0.8f},
         {0.6f, 0.4f, 0}},
        {"capsule, its upper end",
         []() -> Collider& { return Make<CapsuleCollider>("A"); },
         {0, 0.8f, 0},
         {0, 0.8f, -0.4f},
         {0, 0.6f, -0.8f},
         {0.4f, 0.9f, 0}},
        {"capsule, end on",
         []() -> Collider& {
             CapsuleCollider& capsule = Make<CapsuleCollider>("A");
             capsule.SetAlong(Axis::Z);
             return capsule;
         },
         {0.3f, 0, 0},
         {0.3f, 0, -0.9f},
         {0.6f, 0, -0.8f},
         {0, 0.6f, 0}},
        {"flat box, its back",
         []() -> Collider& {
             Collider2D& flat = Make<Collider2D>("A");
             flat.Object().SetRotation(Vector3(0, 180, 0)).SetLocalScale({2, 1, 1});
             // Scaled and turned, the offset of 1 puts the middle at x = -2, so the shape reaches
             // from -3 to -1 and the origin is a miss.
             flat.SetOffset({1, 0});
             return flat;
         },
         {-2.9f, 0.4f, 0},
         {-2.9f, 0.4f, 0},
         {0, 0, -1},
         {0, 0, 0}},
    };
    for (const auto& [name, make, aim, point, normal, miss] : cases) {
        SCOPED_TRACE(name);
        Collider& collider = make();
        // Meet asks this collider alone, so the shapes of earlier cases may stay where they are.
        // The ray starts at z = -10, hence the distance of point.z + 10.
        const std::optional<SurfacePoint> met = collider.Meet({aim - Vector3(0, 0, 10), {0, 0, 1}});
        ASSERT_TRUE(met);
        ExpectNear(met->Point, point);
        ExpectNear(met->Normal, normal);
        EXPECT_NEAR(met->Distance, point.z + 10, 1e-4f);
        EXPECT_FALSE(collider.Meet({miss - Vector3(0, 0, 10), {0, 0, 1}}));
        EXPECT_FALSE(collider.Meet({aim - Vector3(0, 0, 10), {0, 0, -1}})) << "behind the ray";
        // Only solid shapes have an inside; the centre of a flat one lies on its surface.
        if (collider.Kind() == ColliderKind::Solid)
            EXPECT_FALSE(collider.Meet({collider.WorldBounds().Center(), {0, 0, 1}})) << "from inside";
        collider.Object().SetLocalScale(0);
        EXPECT_FALSE(collider.Meet({{0, 0, -10}, {0, 0, 1}})) << "shrunk to nothing";
    }
}

// A tube along y whose u goes once around it.
std::shared_ptr<Mesh> Tube(int sides)
{
    std::vector<Vector3> positions;
    std::vector<Vector2> uvs;
    std::vector<std::uint32_t> triangles;
    // The column at the seam is made twice, once with u = 0 and once with u = 1. With a shared one
    // the last side would run backwards through the whole texture.
    for (int i = 0; i <= sides; ++i) {
        const float turn = 6.2831853f * i / sides;
        for (const float y : {-1, 1}) {
            positions.push_back({std::sin(turn), y, std::cos(turn)});
            uvs.push_back({float(i) / sides, y * 0.5f + 0.5f});
        }
        const std::uint32_t first = 2 * i;
        // Column i holds the points 2i and 2i + 1. The order of the corners makes the faces look
        // outwards; reversed, the tube could be met only from inside.
        if (i < sides)
            triangles.insert(triangles.end(), {first, first + 3, first + 1, first, first + 2, first + 3});
    }
    auto mesh = std::make_shared<Mesh>();
    mesh->SetPositions(positions);
    mesh->SetUvs(uvs);
    mesh->SetTriangles(triangles);
    return mesh;
}

TEST_F(ColliderTest, ATurningMeshTellsItsTextureCoordinates)
{
    MeshCollider& tube = Make<MeshCollider>("Tube", {0, 0, 5});
    EXPECT_FALSE(Physics::Raycast({{0, 0, 0}, {0, 0, 1}})) << "there is no mesh yet";
    tube.SetMesh(Tube(72));
    // The mirrored x reverses the order of the corners, yet the outside must remain the side that
    // is met.
    tube.Object().SetLocalScale({-0.5f, 2, 0.5f});
    ExpectNear(tube.WorldBounds().Max, {0.5f, 2, 5.5f});

    // From inside the tube: only faces that look at the ray are met, so it is the near side from the front alone.
    EXPECT_FALSE(Physics::Raycast({{0, 0, 5}, {0, 0, 1}}));
    int jumps = 0;
    float last = -1;
    for (int degrees = 0; degrees <= 360; ++degrees) {
        // The 72 sides have their edges every 5 degrees; the extra half degree keeps the ray off
        // them.
        tube.Object().SetRotation(Vector3(0, degrees + 0.5f, 0));
        const std::optional<RayHit> hit = Physics::Raycast({{0, 1, 0}, {0, 0, 1}});
        ASSERT_TRUE(hit);
        EXPECT_NEAR(hit->Distance, 4.5f, 1e-3f);
        EXPECT_NEAR(hit->Uv.y, 0.75f, 1e-4f);
        const float step = hit->Uv.x - last;
        // One degree moves u by 1/360, in whichever direction. Only the seam, where u springs
        // between 0 and 1, breaks this, and a full turn passes it once.
        if (last >= 0 && std::abs(std::abs(step) - 1 / 360.0f) > 1e-4f)
            ++jumps;
        last = hit->Uv.x;
    }
    EXPECT_EQ(jumps, 1);
}

TEST_F(ColliderTest, CollidersFitTheMeshBesideThem)
{
    std::vector<Vector3> positions{{0, 0, 0}, {0, 3, 0}, {2, 0, 1}};
    auto mesh = std::make_shared<Mesh>();
    mesh->SetPositions(positions);
    mesh->SetTriangles(std::vector<std::uint32_t>{0, 1, 2});
    SceneObject& object = SceneObject::Create("Piece").SetPosition({10, 0, 0});
    object.Add<MeshRenderer>().SetMesh(mesh);
    ExpectNear(object.Add<MeshCollider>().WorldBounds().Max, {12, 3, 1});
    BoxCollider& box = object.Add<BoxCollider>();
    ExpectNear(box.WorldBounds().Max, {12, 3, 1});
    // Setting the size keeps the fitted centre: y is 1.5 + 0.5 = 2.
    box.SetSize({2, 1, 1});
    ExpectNear(box.WorldBounds().Max, {12, 2, 1});
    object.Get<MeshRenderer>()->SetMesh(nullptr);
    // The copy has no mesh to fit itself to, so the size and centre must have been copied along.
    ExpectNear(Copy(object).Get<BoxCollider>()->WorldBounds().Max, {12, 2, 1});
}

TEST_F(ColliderTest, OverlapsAreExact)
{
    BoxCollider& turned = Make<BoxCollider>("Turned");
    turned.Object().SetRotation(Vector3(0, 0, 45));
    const float tip = std::sqrt(0.5f);
    EXPECT_TRUE(turned.Overlaps(Hull::Ball({tip + 0.1f, 0, 0}, 0.11f)));
    EXPECT_FALSE(turned.Overlaps(Hull::Ball({tip + 0.1f, 0, 0}, 0.09f)));
    // The nearest face is sqrt(0.5) - 0.5, about 0.207, away, just more than the radius. A test of
    // bounds alone would say yes.
    EXPECT_FALSE(turned.Overlaps(Hull::Ball({0.5f, 0.5f, 0}, 0.2f))) << "in a corner of its bounds";
    EXPECT_TRUE(turned.Overlaps(Hull::Ball({0, 0, 0}, 0.01f)));
    EXPECT_TRUE(turned.Contains({0.6f, 0, 0}));
    EXPECT_FALSE(turned.Contains({0.5f, 0.5f, 0}));

    CapsuleCollider& capsule = Make<CapsuleCollider>("Capsule", {tip + 0.49f, 0.4f, 0});
    // The tip at height 0 points at the capsule's straight side, so 0.49 against a radius of 0.5
    // decides.
    EXPECT_TRUE(capsule.Overlaps(turned));
    capsule.Object().SetPositionX(tip + 0.51f);
    EXPECT_FALSE(capsule.Overlaps(turned));

    MeshCollider& tube = Make<MeshCollider>("Tube", {5, 0, 0});
    tube.SetMesh(Tube(24));
    EXPECT_TRUE(tube.Overlaps(Hull::Ball({6, 0, 0}, 0.1f)));
    EXPECT_FALSE(tube.Overlaps(Hull::Ball({5, 0, 0}, 0.1f))) << "inside, away from every face";

    // As small as things get.
    BoxCollider& strip = Make<BoxCollider>("Strip", {100, 0, 0});
    strip.SetSize({0.05f, 0.002f, 0.05f});
    // The strip's top is at 0.001, so the balls end 0.0001 below and above it. At x = 100 floats
    // are already some 0.000008 apart.
    EXPECT_TRUE(strip.Overlaps(Hull::Ball({100, 0.0019f, 0}, 0.001f)));
    EXPECT_FALSE(strip.Overlaps(Hull::Ball({100, 0.0021f, 0}, 0.001f)));
}

} // namespace

} // namespace Engine
