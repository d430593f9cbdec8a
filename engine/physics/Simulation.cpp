#include "engine/physics/Simulation.h"

#include "engine/graphics/Mesh.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/SeparateLayers.h"

#include <algorithm>
#include <btBulletDynamicsCommon.h>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/trigonometric.hpp>
#include <limits>
#include <memory>
#include <unordered_map>
#include <vector>

namespace Engine
{

namespace
{

// The solver's tolerances are made for things about as large as 1, ours begin at 0.002: it gets a world enlarged by
// this, gravity included.
constexpr float Enlargement = 100;
constexpr float Gravity = 9.81f * Enlargement;

btVector3 Inner(const Vector3& vector) { return btVector3(vector.x, vector.y, vector.z) * Enlargement; }
btQuaternion Inner(const Quaternion& rotation) { return {rotation.x, rotation.y, rotation.z, rotation.w}; }
Vector3 Outer(const btVector3& vector) { return Vector3(vector.x(), vector.y(), vector.z()) / Enlargement; }
Quaternion Outer(const btQuaternion& rotation) { return {rotation.w(), rotation.x(), rotation.y(), rotation.z()}; }

btTransform PlaceOf(const SceneObject& object)
{
    return btTransform(Inner(object.Rotation()), Inner(object.Position()));
}

// Where a collider's shape has its middle.
btTransform PlaceOf(const Collider& collider)
{
    btTransform place = PlaceOf(collider.Object());
    if (collider.Shape() != ColliderShape::Mesh)
        place.setOrigin(Inner(collider.WorldBounds().Center()));
    return place;
}

// What the solver knows of a collider's shape, and what it was made from.
class Shape
{
public:
    Shape(const Collider& collider, bool isMoving)
        : _owner(collider.Id()), _version(collider.ShapeVersion()), _scale(collider.Object().WorldScale())
    {
        if (collider.Shape() == ColliderShape::Mesh)
            MakeMesh(static_cast<const MeshCollider&>(collider), isMoving);
        else
            MakePlain(collider);
    }

    bool Fits(const Collider& collider) const
    {
        return _owner == collider.Id() && _version == collider.ShapeVersion() &&
               glm::distance(_scale, collider.Object().WorldScale()) <= 1e-5f * glm::length(_scale);
    }

    btCollisionShape* Get() const { return _shape.get(); }

    btVector3 HalfSize() const
    {
        btVector3 low, high;
        _shape->getAabb(btTransform::getIdentity(), low, high);
        return (high - low) * 0.5f;
    }

private:
    void MakePlain(const Collider& collider)
    {
        const Hull piece = collider.Piece(0);
        const float radius = piece.Skin * Enlargement;
        if (collider.Shape() == ColliderShape::Box) {
            const auto& box = static_cast<const BoxCollider&>(collider);
            _shape = std::make_unique<btBoxShape>(Inner(glm::abs(_scale * box.Size()) * 0.5f));
        } else if (collider.Shape() == ColliderShape::Sphere) {
            _shape = std::make_unique<btSphereShape>(radius);
        } else {
            const float height = glm::distance(piece.Points[0], piece.Points[1]) * Enlargement;
            const Axis along = static_cast<const CapsuleCollider&>(collider).Along();
            if (along == Axis::X)
                _shape = std::make_unique<btCapsuleShapeX>(radius, height);
            else if (along == Axis::Y)
                _shape = std::make_unique<btCapsuleShape>(radius, height);
            else
                _shape = std::make_unique<btCapsuleShapeZ>(radius, height);
        }
    }

    // A moving one is filled out to its hull.
    void MakeMesh(const MeshCollider& collider, bool isMoving)
    {
        if (collider.PieceCount() == 0) {
            _shape = std::make_unique<btEmptyShape>();
            return;
        }
        const std::span<const Vector3> positions = collider.OwnMesh()->Positions();
        const std::span<const std::uint32_t> corners = collider.OwnMesh()->Triangles();
        const auto corner = [&](std::size_t index) { return Inner(positions[corners[index]] * _scale); };
        if (isMoving) {
            auto hull = std::make_unique<btConvexHullShape>();
            for (std::size_t i = 0; i < corners.size(); ++i)
                hull->addPoint(corner(i), false);
            hull->optimizeConvexHull();
            hull->recalcLocalAabb();
            hull->setMargin(0.01f);
            _shape = std::move(hull);
            return;
        }
        _triangles = std::make_unique<btTriangleMesh>();
        for (std::size_t i = 0; i + 2 < corners.size(); i += 3)
            _triangles->addTriangle(corner(i), corner(i + 1), corner(i + 2));
        _shape = std::make_unique<btBvhTriangleMeshShape>(_triangles.get(), true);
    }

    Identity _owner;
    std::uint32_t _version;
    Vector3 _scale;
    std::unique_ptr<btTriangleMesh> _triangles;
    std::unique_ptr<btCollisionShape> _shape;
};

constexpr float Friction = 0.77f; // of each side; a pair has their product

// The colliders behind an object of the solver: one, or all of a body.
const Ref<Collider>& ColliderOf(const btCollisionObject& object, int part)
{
    const auto* colliders = static_cast<const Ref<Collider>*>(object.getUserPointer());
    return colliders[object.getCollisionShape()->isCompound() ? std::max(0, part) : 0];
}

// A collider that stands in the way of bodies.
struct Obstacle
{
    explicit Obstacle(Collider& collider) : Owner(collider), Form(collider, false)
    {
        Object.setCollisionShape(Form.Get());
        Object.setFriction(Friction);
        Object.setUserPointer(&Owner);
        Object.forceActivationState(ISLAND_SLEEPING);
    }

    Ref<Collider> Owner;
    Shape Form;
    btCollisionObject Object;
    std::uint32_t Place = 0;
    std::uint32_t Step = 0;
};

// A body that is not kinematic, with the solid colliders that it carries.
struct Mover
{
    explicit Mover(Body& body) : Owner(body), Solid(btRigidBody::btRigidBodyConstructionInfo(1, nullptr, &Nothing)) {}

    // Whether the solver's body still has the shape of ours.
    bool Fits() const;
    void Reshape();
    // Before a step our body tells the solver's where it is and how it moves; afterwards it is told.
    void TakeOver();
    void GiveBack();

    Body& Owner;
    std::vector<Ref<Collider>> Colliders;

    std::vector<Shape> Forms;
    std::vector<btTransform> Places; // of the forms in the object's space
    btCompoundShape Whole;
    btEmptyShape Nothing;
    btTransform Middle{btTransform::getIdentity()}; // the center of mass in the object's space
    btRigidBody Solid;
    float Mass = -1;
    float Thickness = 0;

    // The object's place as it was left.
    Vector3 Position{0, 0, 0};
    Quaternion Rotation{0, 0, 0, 0};
    int Depth = 0;
    std::uint32_t Step = 0;
};

bool IsSame(const btTransform& one, const btTransform& other)
{
    return one.getOrigin().distance(other.getOrigin()) <= 1e-3f &&
           std::abs(one.getRotation().dot(other.getRotation())) >= 1 - 1e-5f;
}

bool Mover::Fits() const
{
    if (Mass != Owner.Mass() || Forms.size() != Colliders.size())
        return false;
    const btTransform back = PlaceOf(Owner.Object()).inverse();
    for (std::size_t i = 0; i < Colliders.size(); ++i)
        if (!Forms[i].Fits(*Colliders[i]) || !IsSame(Places[i], back * PlaceOf(*Colliders[i])))
            return false;
    return true;
}

void Mover::Reshape()
{
    Forms.clear();
    Places.clear();
    while (Whole.getNumChildShapes() > 0)
        Whole.removeChildShapeByIndex(0);

    const btTransform back = PlaceOf(Owner.Object()).inverse();
    btVector3 sum(0, 0, 0);
    float volume = 0;
    for (const Ref<Collider>& collider : Colliders) {
        const btVector3 half = Forms.emplace_back(*collider, true).HalfSize();
        const float share = std::max(1e-6f, float(half.x() * half.y() * half.z()));
        sum += Places.emplace_back(back * PlaceOf(*collider)).getOrigin() * share;
        volume += share;
    }
    btCollisionShape* shape = &Nothing;
    Middle.setIdentity();
    if (Forms.size() == 1) {
        shape = Forms[0].Get();
        Middle = Places[0];
    } else if (!Forms.empty()) {
        shape = &Whole;
        Middle.setOrigin(sum / volume);
        for (std::size_t i = 0; i < Forms.size(); ++i)
            Whole.addChildShape(Middle.inverse() * Places[i], Forms[i].Get());
    }

    Mass = Owner.Mass();
    btVector3 inertia(1, 1, 1);
    if (!Forms.empty())
        shape->calculateLocalInertia(std::max(Mass, 1e-3f), inertia);
    Solid.setCollisionShape(shape);
    Solid.setMassProps(std::max(Mass, 1e-3f), inertia);
    Solid.setFriction(Friction);
    Solid.setActivationState(DISABLE_DEACTIVATION);
    Solid.setFlags(BT_DISABLE_WORLD_GRAVITY);

    // One that goes farther than half its thickness is swept, so that it doesn't fall through a plate.
    btVector3 low, high;
    shape->getAabb(btTransform::getIdentity(), low, high);
    const btVector3 size = high - low;
    Thickness = std::min({size.x(), size.y(), size.z()});
    Solid.setCcdMotionThreshold(Thickness * 0.5f);
    Solid.setCcdSweptSphereRadius(Thickness * 0.25f);

    // It is put in its place anew.
    Rotation = Quaternion(0, 0, 0, 0);
}

void Mover::TakeOver()
{
    const SceneObject& object = Owner.Object();
    if (object.Position() != Position || object.Rotation() != Rotation) {
        const btTransform place = PlaceOf(object) * Middle;
        Solid.setWorldTransform(place);
        Solid.setInterpolationWorldTransform(place);
    }
    const Freeze& freeze = Owner.Freeze();
    const btVector3 ways(!freeze.MoveX, !freeze.MoveY, !freeze.MoveZ);
    const btVector3 turns(!freeze.TurnX, !freeze.TurnY, !freeze.TurnZ);
    Solid.setLinearFactor(ways);
    Solid.setAngularFactor(turns);
    Solid.setLinearVelocity(Inner(Owner.Velocity()) * ways);
    const Vector3 spin = glm::radians(Owner.Spin());
    Solid.setAngularVelocity(btVector3(spin.x, spin.y, spin.z) * turns);
    Solid.setDamping(Owner.Drag(), Owner.SpinDrag());
    Solid.setGravity({0, Owner.UsesGravity() ? -Gravity : 0, 0});
    Solid.updateInertiaTensor();
    Solid.setUserPointer(Colliders.data());

    Depth = 0;
    for (const SceneObject* above = object.Parent().Get(); above; above = above->Parent().Get())
        ++Depth;
}

void Mover::GiveBack()
{
    Owner.SetVelocity(Outer(Solid.getLinearVelocity()));
    const btVector3& spin = Solid.getAngularVelocity();
    Owner.SetSpin(glm::degrees(Vector3(spin.x(), spin.y(), spin.z())));

    // What only trembles where it lies stays as it is.
    SceneObject& object = Owner.Object();
    const btTransform place = Solid.getWorldTransform() * Middle.inverse();
    if (!IsSame(place, PlaceOf(object)))
        object.SetPosition(Outer(place.getOrigin())).SetRotation(Outer(place.getRotation()));
    Position = object.Position();
    Rotation = object.Rotation();
}

// The solver's world. It holds something only while bodies move.
class World
{
public:
    static World& The()
    {
        static World& world = *new World;
        return world;
    }

    void Step(float seconds);
    std::span<const Simulation::Touch> Touches() const { return _touches; }

private:
    World()
    {
        _world.setForceUpdateAllAabbs(false);
        // With less, small things creep about where they lie.
        _world.getSolverInfo().m_solverMode |= SOLVER_USE_2_FRICTION_DIRECTIONS;
        _world.getSolverInfo().m_numIterations = 20;
        _dispatcher.setNearCallback(
            [](btBroadphasePair& pair, btCollisionDispatcher& dispatcher, const btDispatcherInfo& info) {
                const auto* one = static_cast<const btCollisionObject*>(pair.m_pProxy0->m_clientObject);
                const auto* other = static_cast<const btCollisionObject*>(pair.m_pProxy1->m_clientObject);
                if (SeparateLayers::MayMeet(*ColliderOf(*one, 0), *ColliderOf(*other, 0)))
                    btCollisionDispatcher::defaultNearCallback(pair, dispatcher, info);
            });
    }

    void FindMovers();
    void FindColliders();
    void Put(Collider& collider);
    void Clean();
    int CountParts(float seconds) const;
    void NoteTouches();

    btDefaultCollisionConfiguration _configuration;
    btCollisionDispatcher _dispatcher{&_configuration};
    btDbvtBroadphase _broadphase;
    btSequentialImpulseConstraintSolver _solver;
    btDiscreteDynamicsWorld _world{&_dispatcher, &_broadphase, &_solver, &_configuration};

    std::unordered_map<Identity, std::unique_ptr<Mover>> _movers;
    std::unordered_map<Identity, std::unique_ptr<Obstacle>> _obstacles;
    std::vector<Mover*> _moving; // in this step
    std::vector<Simulation::Touch> _touches;
    std::uint32_t _step = 0;
};

void World::FindMovers()
{
    _moving.clear();
    for (Body* body : Body::Running()) {
        if (body->IsKinematic())
            continue;
        std::unique_ptr<Mover>& mover = _movers[body->Id()];
        if (!mover)
            mover = std::make_unique<Mover>(*body);
        mover->Step = _step;
        mover->Colliders.clear();
        _moving.push_back(mover.get());
    }
}

void World::FindColliders()
{
    for (Collider* collider : Collider::Running(ColliderKind::Solid)) {
        if (collider->IsTrigger() || collider->IsTouchOnly())
            continue;
        const Body* body = collider->OwnBody();
        const auto mover = body ? _movers.find(body->Id()) : _movers.end();
        if (mover != _movers.end() && mover->second->Step == _step)
            mover->second->Colliders.emplace_back(collider);
        else
            Put(*collider);
    }
}

void World::Put(Collider& collider)
{
    std::unique_ptr<Obstacle>& obstacle = _obstacles[collider.Id()];
    if (!obstacle || !obstacle->Form.Fits(collider)) {
        if (obstacle)
            _world.removeCollisionObject(&obstacle->Object);
        obstacle = std::make_unique<Obstacle>(collider);
        obstacle->Object.setWorldTransform(PlaceOf(collider));
        _world.addCollisionObject(&obstacle->Object, btBroadphaseProxy::StaticFilter,
                                  btBroadphaseProxy::AllFilter ^ btBroadphaseProxy::StaticFilter);
    } else if (obstacle->Place != collider.Object().PlaceVersion()) {
        obstacle->Object.setWorldTransform(PlaceOf(collider));
        _world.updateSingleAabb(&obstacle->Object);
    }
    obstacle->Place = collider.Object().PlaceVersion();
    obstacle->Step = _step;
}

// Takes out what has no part in this step.
void World::Clean()
{
    std::erase_if(_obstacles, [&](const auto& item) {
        if (item.second->Step == _step)
            return false;
        _world.removeCollisionObject(&item.second->Object);
        return true;
    });
    std::erase_if(_movers, [&](const auto& item) {
        if (item.second->Step == _step)
            return false;
        _world.removeRigidBody(&item.second->Solid);
        return true;
    });
}

// The thinner a thing, the sooner it has fallen through its own thickness: small ones need shorter steps to lie still.
int World::CountParts(float seconds) const
{
    float least = std::numeric_limits<float>::infinity();
    for (const Mover* mover : _moving)
        if (mover->Thickness > 0)
            least = std::min(least, mover->Thickness);
    return std::clamp(static_cast<int>(std::ceil(8 * seconds * std::sqrt(Gravity / least))), 1, 8);
}

void World::NoteTouches()
{
    for (int i = 0; i < _dispatcher.getNumManifolds(); ++i) {
        const btPersistentManifold& manifold = *_dispatcher.getManifoldByIndexInternal(i);
        for (int j = 0; j < manifold.getNumContacts(); ++j) {
            const btManifoldPoint& point = manifold.getContactPoint(j);
            if (point.getDistance() > 0 && point.getAppliedImpulse() <= 0)
                continue;
            _touches.push_back(
                {ColliderOf(*manifold.getBody0(), point.m_index0), ColliderOf(*manifold.getBody1(), point.m_index1)});
            break;
        }
    }
}

void World::Step(float seconds)
{
    ++_step;
    _touches.clear();
    FindMovers();
    if (_moving.empty() && _movers.empty())
        return;
    if (!_moving.empty())
        FindColliders();
    Clean();
    for (Mover* mover : _moving) {
        if (!mover->Fits()) {
            _world.removeRigidBody(&mover->Solid);
            mover->Reshape();
            mover->TakeOver();
            _world.addRigidBody(&mover->Solid);
        }
        mover->TakeOver();
    }
    const int parts = CountParts(seconds);
    for (int i = 0; i < parts; ++i) {
        _world.stepSimulation(seconds / parts, 0);
        NoteTouches();
    }

    // A body below another one is put in its place after it.
    std::ranges::sort(_moving, {}, &Mover::Depth);
    for (Mover* mover : _moving)
        mover->GiveBack();
}

} // namespace

void Simulation::Step(float seconds) { World::The().Step(seconds); }
std::span<const Simulation::Touch> Simulation::Touches() { return World::The().Touches(); }

} // namespace Engine
