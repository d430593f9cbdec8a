/*
 * Carries the running bodies that are not kinematic through a time step in a Bullet world that is
 * made once and kept. A step first brings that world up to date: movers are found, solid colliders
 * go to their mover or become still obstacles, and whatever was not stamped with the current step
 * number is taken out. Then the movers take over their state, the solver runs in one to eight
 * equal parts while touches are noted, and the results are given back. The stamps tie the order
 * down: FindMovers() before FindColliders(), and both before Clean().
 */
#include "engine/physics/Simulation.h"

#include "engine/objects/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/MovingBody.h"
#include "engine/physics/SeparateLayers.h"
#include "engine/physics/SolverMemory.h"
#include "engine/physics/SolverSpace.h"

#include <algorithm>
#include <btBulletDynamicsCommon.h>
#include <cmath>
#include <limits>
#include <memory>
#include <unordered_map>
#include <vector>

namespace Engine
{

namespace
{

// The colliders behind an object of the solver: one, or all of a body.
const Ref<Collider>& ColliderOf(const btCollisionObject& object, int part)
{
    const auto* colliders = static_cast<const Ref<Collider>*>(object.getUserPointer());
    // Only for a compound is the solver's part number a place in the array of colliders. For a
    // triangle mesh it is the number of a triangle, so every shape but a compound uses the first
    // entry. The solver's -1 for "no part" becomes 0.
    return colliders[object.getCollisionShape()->isCompound() ? std::max(0, part) : 0];
}

// A collider that stands in the way of bodies.
struct Obstacle
{
    explicit Obstacle(Collider& collider) : Owner(collider), Form(collider, false)
    {
        Object.setCollisionShape(Form.Get());
        // This leads to a member of the obstacle itself, read by ColliderOf() as an array of one.
        // So an obstacle must keep its address, which is why the map holds it by pointer.
        Object.setUserPointer(&Owner);
        // The world refreshes the bounds of active objects only, so sleeping obstacles cost
        // nothing there. Put() has to update them itself when they move.
        Object.forceActivationState(ISLAND_SLEEPING);
    }

    Ref<Collider> Owner;
    SolidShape Form;
    btCollisionObject Object;
    // The object's place version at the last Put(); a different one means it has moved since.
    std::uint32_t Place = 0;
    // The last step that put it. Clean() takes out obstacles with an older number.
    std::uint32_t Step = 0;
};

// The solver's world. It holds something only while bodies move.
class World
{
public:
    static World& The()
    {
        static World* const world = [] {
            // This must come before the world is made, since the world's members already take
            // memory from the solver's allocator.
            SolverMemory::KeepFreedBlocks();
            return new World;
        }();
        return *world;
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
                // ColliderOf() reads through the user pointer, so an object without one is passed
                // over here and meets nothing.
                const bool areSolid = one->getUserPointer() && other->getUserPointer();
                if (areSolid && SeparateLayers::MayMeet(*ColliderOf(*one, 0), *ColliderOf(*other, 0)))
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
    // Built from the four members above, so it has to stay below them.
    btDiscreteDynamicsWorld _world{&_dispatcher, &_broadphase, &_solver, &_configuration};

    std::unordered_map<Identity, std::unique_ptr<MovingBody>> _movers;
    std::unordered_map<Identity, std::unique_ptr<Obstacle>> _obstacles;
    std::vector<MovingBody*> _moving; // in this step
    std::vector<btCollisionObject*> _leaving;
    std::vector<Simulation::Touch> _touches;
    std::uint32_t _step = 0;
};

// Movers are kept from step to step and found again by the body's identity. A body that has
// stopped running or turned kinematic gets no new stamp, and so Clean() drops its mover.
void World::FindMovers()
{
    _moving.clear();
    for (Body* body : Body::Running()) {
        if (body->IsKinematic())
            continue;
        std::unique_ptr<MovingBody>& mover = _movers[body->Id()];
        if (!mover)
            mover = std::make_unique<MovingBody>(*body);
        mover->Step = _step;
        mover->Colliders.clear();
        // The plain pointer stays good while the map grows, because the map owns each mover
        // through a pointer of its own.
        _moving.push_back(mover.get());
    }
}

void World::FindColliders()
{
    for (Collider* collider : Collider::Running(ColliderKind::Solid)) {
        // An obstacle made before its collider became a trigger is not stamped either, and leaves
        // in Clean().
        if (collider->IsTrigger() || collider->IsTouchOnly())
            continue;
        const Body* body = collider->OwnBody();
        const auto mover = body ? _movers.find(body->Id()) : _movers.end();
        // A body that has just turned kinematic still has its old mover in the map until Clean().
        // The stamp tells them apart, and its colliders become obstacles.
        if (mover != _movers.end() && mover->second->Step == _step)
            mover->second->Colliders.emplace_back(collider);
        else
            Put(*collider);
    }
}

// Has three cases: a new or reshaped collider gets a new obstacle, a moved one gets a new
// transform and bounds, and for one that rests only friction and stamps are written.
void World::Put(Collider& collider)
{
    std::unique_ptr<Obstacle>& obstacle = _obstacles[collider.Id()];
    if (!obstacle || !obstacle->Form.Fits(collider)) {
        // The world holds a plain pointer to the object, so it must let go before the assignment
        // below destroys the old obstacle.
        if (obstacle)
            _world.removeCollisionObject(&obstacle->Object);
        obstacle = std::make_unique<Obstacle>(collider);
        obstacle->Object.setWorldTransform(SolverSpace::PlaceOf(collider));
        // The mask is every group but the static one, so obstacles are never paired with each
        // other.
        _world.addCollisionObject(&obstacle->Object, btBroadphaseProxy::StaticFilter,
                                  btBroadphaseProxy::AllFilter ^ btBroadphaseProxy::StaticFilter);
    } else if (obstacle->Place != collider.Object().PlaceVersion()) {
        obstacle->Object.setWorldTransform(SolverSpace::PlaceOf(collider));
        _world.updateSingleAabb(&obstacle->Object);
    }
    obstacle->Object.setFriction(collider.Friction());
    obstacle->Place = collider.Object().PlaceVersion();
    obstacle->Step = _step;
}

// Takes out what has no part in this step. How things fall depends on the order in which the solver has them, and that
// must not depend on what has happened before: they leave in the solver's own order, and an empty world begins anew.
void World::Clean()
{
    _leaving.clear();
    for (const auto& [id, obstacle] : _obstacles)
        if (obstacle->Step != _step)
            _leaving.push_back(&obstacle->Object);
    for (const auto& [id, mover] : _movers)
        if (mover->Step != _step)
            _leaving.push_back(&mover->Solid);
    // The maps give no dependable order, the world's indices do. They are all read before the
    // first removal, because the world fills each gap with its last object and so changes that
    // one's index.
    std::ranges::sort(_leaving, {}, &btCollisionObject::getWorldArrayIndex);
    for (btCollisionObject* object : _leaving)
        _world.removeCollisionObject(object);

    // Erasing destroys the solver's objects, so it may only follow their removal from the world.
    const auto hasLeft = [&](const auto& item) { return item.second->Step != _step; };
    std::erase_if(_obstacles, hasLeft);
    std::erase_if(_movers, hasLeft);
    if (_world.getNumCollisionObjects() == 0)
        _broadphase.resetPool(&_dispatcher);
}

// The thinner a thing, the sooner it has fallen through its own thickness: small ones need shorter steps to lie still.
int World::CountParts(float seconds) const
{
    float least = std::numeric_limits<float>::infinity();
    for (const MovingBody* mover : _moving)
        if (mover->Thickness > 0)
            least = std::min(least, mover->Thickness);
    // For a sixtieth of a second and a least thickness of 1, 8 / 60 * sqrt(981 / 1) is about 4.2,
    // which gives 5 parts. A thickness of 100 gives 0.42 and so 1 part; 0.2 gives 9.3, held to 8.
    // If no mover has a thickness above 0, least stays infinite, the root is 0 and the clamp makes
    // it 1.
    return std::clamp(static_cast<int>(std::ceil(8 * seconds * std::sqrt(SolverSpace::Gravity / least))), 1, 8);
}

// Called after every part, so a touch that ends within the step is still noted, and a lasting one
// is listed once for each part.
void World::NoteTouches()
{
    for (int i = 0; i < _dispatcher.getNumManifolds(); ++i) {
        const btPersistentManifold& manifold = *_dispatcher.getManifoldByIndexInternal(i);
        for (int j = 0; j < manifold.getNumContacts(); ++j) {
            const btManifoldPoint& point = manifold.getContactPoint(j);
            // The solver also keeps points where the two are still a little apart. Such a point
            // counts only if an impulse was needed there.
            if (point.getDistance() > 0 && point.getAppliedImpulse() <= 0)
                continue;
            _touches.push_back(
                {ColliderOf(*manifold.getBody0(), point.m_index0), ColliderOf(*manifold.getBody1(), point.m_index1)});
            // One entry for each manifold is enough; the first point that counts names the
            // colliders.
            break;
        }
    }
}

void World::Step(float seconds)
{
    ++_step;
    _touches.clear();
    FindMovers();
    // Movers left over from the last step still have to be taken out, even if nothing moves now.
    if (_moving.empty() && _movers.empty())
        return;
    // Without moving bodies no obstacle is stamped, so Clean() empties the whole world.
    if (!_moving.empty())
        FindColliders();
    Clean();
    for (MovingBody* mover : _moving) {
        const bool fits = mover->Fits();
        if (!fits) {
            // The body is outside the world while its shape and state change, so that it is
            // entered again with the final ones.
            _world.removeRigidBody(&mover->Solid);
            mover->Reshape();
        }
        mover->TakeOver();
        if (!fits)
            _world.addRigidBody(&mover->Solid);
    }
    const int parts = CountParts(seconds);
    for (int i = 0; i < parts; ++i) {
        // With 0 as the last argument Bullet takes the given time as one single step. Otherwise it
        // would cut it into fixed steps of its own and undo the count of parts.
        _world.stepSimulation(seconds / parts, 0);
        NoteTouches();
    }

    // A body below another one is put in its place after it.
    std::ranges::sort(_moving, {}, &MovingBody::Depth);
    for (MovingBody* mover : _moving)
        mover->GiveBack();
}

} // namespace

void Simulation::Step(float seconds) { World::The().Step(seconds); }
std::span<const Simulation::Touch> Simulation::Touches() { return World::The().Touches(); }

} // namespace Engine
