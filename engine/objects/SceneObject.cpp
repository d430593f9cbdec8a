/*
 * Keeps the tree of objects and works out their places in the world on demand. An object stores
 * its place relative to its parent; setters only mark it and all below it as moved, and the next
 * read of a world value recomputes it, ancestors first. Changes to the family go through Detach
 * and Attach, which keep both sides of the link in step, and then Lifecycle::Refresh is told.
 */
#include "engine/objects/SceneObject.h"

#include "engine/objects/Angles.h"
#include "engine/objects/Lifecycle.h"
#include "engine/objects/Scene.h"

#include <algorithm>
#include <glm/ext/matrix_transform.hpp>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/vector_relational.hpp>
#include <stdexcept>

namespace Engine
{

namespace
{

// Zero counts as positive, so no sign is ever 0.
Vector3 Signs(const Vector3& scale) { return {scale.x < 0 ? -1 : 1, scale.y < 0 ? -1 : 1, scale.z < 0 ? -1 : 1}; }

// A rotation as it looks from inside a mirrored space. Its own inverse.
Quaternion Mirrored(const Quaternion& rotation, const Vector3& signs)
{
    // The hand is -1 when an odd number of axes is mirrored. With signs (-1, 1, 1), turns about x
    // keep their sense and those about y and z reverse.
    const float hand = signs.x * signs.y * signs.z;
    return {rotation.w, hand * signs.x * rotation.x, hand * signs.y * rotation.y, hand * signs.z * rotation.z};
}

// How much a scaled space stretches things that are turned in it, along their own axes. There is no shear.
Vector3 Stretch(const Vector3& scale, const Quaternion& turned)
{
    const Vector3 size = glm::abs(scale);
    // Turning doesn't change lengths in an evenly scaled space, so the general case below isn't
    // needed.
    if (size.x == size.y && size.y == size.z)
        return Signs(scale) * size;
    // Each own axis is turned into the scaled space and measured there. With scale (2, 1, 1) and a
    // quarter turn about z, the own y axis lies along the stretched x, so the result is (1, 2, 1).
    return Signs(scale) * Vector3(glm::length(size * (turned * Vector3(1, 0, 0))),
                                  glm::length(size * (turned * Vector3(0, 1, 0))),
                                  glm::length(size * (turned * Vector3(0, 0, 1))));
}

Vector3 Divided(const Vector3& value, const Vector3& by, const Vector3& otherwise)
{
    // Decided for each axis by itself: where the divisor is 0, the caller's substitute stands in.
    return {by.x != 0 ? value.x / by.x : otherwise.x, by.y != 0 ? value.y / by.y : otherwise.y,
            by.z != 0 ? value.z / by.z : otherwise.z};
}

} // namespace

SceneObject::SceneObject(std::string name) : _name(std::move(name)) {}
SceneObject::~SceneObject() = default;

SceneObject& SceneObject::Create(std::string name, Ref<SceneObject> parent)
{
    auto* object = new SceneObject(std::move(name));
    // The active scene is asked for only without a parent, as asking may create the persistent
    // scene.
    object->Attach(parent.Get(), parent ? nullptr : &Scene::Active());
    Lifecycle::Refresh(*object);
    return *object;
}

// Attached to nothing, so OwnScene finds no scene and IsTemplate holds.
SceneObject& SceneObject::CreateTemplate(std::string name) { return *new SceneObject(std::move(name)); }

std::string SceneObject::Path() const { return _parent ? _parent->Path() + "/" + _name : _name; }

SceneObject& SceneObject::SetOwnLayer(int layer)
{
    _layer = static_cast<std::uint8_t>(std::clamp(layer, 0, 31));
    return *this;
}

SceneObject& SceneObject::SetLayer(int layer)
{
    SetOwnLayer(layer);
    for (SceneObject* child : _children)
        child->SetLayer(layer);
    return *this;
}

void SceneObject::SetActive(bool isActive)
{
    _isActive = isActive;
    Lifecycle::Refresh(*this);
}

Scene* SceneObject::OwnScene() const
{
    // Only a topmost object holds a scene; Attach clears the pointer of one that has a parent.
    const SceneObject* top = this;
    while (top->_parent)
        top = top->_parent;
    return top->_scene;
}

// --- Family ---

std::size_t SceneObject::Index() const
{
    // Without a parent there must be a scene, so this isn't for the root of a template.
    const auto& siblings = _parent ? _parent->_children : _scene->_roots;
    return static_cast<std::size_t>(std::ranges::find(siblings, this) - siblings.begin());
}

void SceneObject::SetIndex(std::size_t index)
{
    auto& siblings = _parent ? _parent->_children : _scene->_roots;
    siblings.erase(std::ranges::find(siblings, this));
    // The limit is the size after the erase, so a large index means last. In A, B, C, moving A to
    // 1 gives B, A, C, and to 9 gives B, C, A.
    siblings.insert(siblings.begin() + static_cast<std::ptrdiff_t>(std::min(index, siblings.size())), this);
}

Ref<SceneObject> SceneObject::At(std::string_view path) const
{
    const std::string_view name = path.substr(0, path.find('/'));
    // For "Body/Arm" the child "Body" is asked for "Arm". The first child with a matching name
    // decides; later ones of the same name aren't tried.
    for (SceneObject* child : _children)
        if (child->_name == name)
            return name.size() == path.size() ? Ref<SceneObject>(child) : child->At(path.substr(name.size() + 1));
    return {};
}

void SceneObject::Attach(SceneObject* parent, Scene* scene)
{
    _parent = parent;
    _scene = parent ? nullptr : scene;
    if (parent)
        parent->_children.push_back(this);
    else if (scene)
        scene->_roots.push_back(this);
}

void SceneObject::Detach()
{
    if (_parent)
        std::erase(_parent->_children, this);
    else if (_scene)
        std::erase(_scene->_roots, this);
    _parent = nullptr;
    _scene = nullptr;
}

void SceneObject::ChangeParent(SceneObject* parent)
{
    // Climbing from the new parent also catches the object itself. It throws before anything has
    // changed.
    for (const SceneObject* above = parent; above; above = above->_parent)
        if (above == this)
            throw std::logic_error(Path() + " can't be put under " + parent->Path() + ": that is a part of it.");
    // Read before Detach, which cuts the links that lead to the scene. Attach uses it only if
    // there is no parent.
    Scene* scene = OwnScene();
    Detach();
    Attach(parent, scene);
}

SceneObject& SceneObject::PutUnder(Ref<SceneObject> parent)
{
    if (parent.Get() == _parent)
        return *this;
    // The world values must be taken while the old parent still applies.
    const Vector3 position = Position();
    const Quaternion rotation = Rotation();
    const Vector3 scale = WorldScale();
    ChangeParent(parent.Get());

    MarkMoved();
    SetPosition(position);
    SetRotation(rotation);
    // Comes after the rotation, which Stretch needs. Under an unturned parent of world scale 2, a
    // world size of 1 becomes 0.5; on an axis that the parent flattens to 0, the old local scale
    // stays. The object is still marked as moved, so writing the field directly is enough.
    _scale = _parent ? Divided(scale, Stretch(_parent->WorldScale(), _rotation), _scale) : scale;
    Lifecycle::Refresh(*this);
    return *this;
}

SceneObject& SceneObject::PutInto(Ref<SceneObject> parent, const Vector3& position, const Quaternion& rotation,
                                  const Vector3& scale)
{
    if (parent.Get() != _parent)
        ChangeParent(parent.Get());
    _position = position;
    _rotation = rotation;
    _scale = scale;
    MarkMoved();
    Lifecycle::Refresh(*this);
    return *this;
}

void SceneObject::MoveTo(Scene& scene)
{
    // Leaving the parent first turns the world place into the local one, which then holds in any
    // scene.
    RemoveParent();
    Detach();
    Attach(nullptr, &scene);
    Lifecycle::Refresh(*this);
}

Component& SceneObject::Add(const ComponentType& type) { return Lifecycle::Add(*this, type); }

// --- Place ---

void SceneObject::MarkMoved()
{
    _isMoved = true;
    // Place cleans the ancestors before the object, so everything below a moved object is marked
    // too. That is why a marked child can be skipped with all below it.
    for (SceneObject* child : _children)
        if (!child->_isMoved)
            child->MarkMoved();
}

void SceneObject::Place() const
{
    if (_parent) {
        const SceneObject& parent = _parent->Placed();
        // Scale, then rotation, then offset: under an unturned parent at x = 10 with scale 2, a
        // local x of 1 lands at 12.
        _worldPosition = parent._worldPosition + parent._worldRotation * (parent._worldScale * _position);
        _worldRotation = parent._worldRotation * Mirrored(_rotation, Signs(parent._worldScale));
        _worldScale = Stretch(parent._worldScale, _rotation) * _scale;
    } else {
        _worldPosition = _position;
        _worldRotation = _rotation;
        _worldScale = _scale;
    }
    // Counts recomputations, not setter calls: several changes between two reads raise it once.
    ++_version;
    _isMoved = false;
}

const Vector3 SceneObject::EulerAngles() const { return ToAngles(Rotation()); }
const Vector3 SceneObject::LocalEulerAngles() const { return ToAngles(_rotation); }

SceneObject& SceneObject::SetPosition(const Vector3& position)
{
    return SetLocalPosition(_parent ? _parent->ToLocal(position) : position);
}

SceneObject& SceneObject::SetRotation(const Quaternion& rotation)
{
    if (!_parent)
        return SetLocalRotation(rotation);
    // Undoes the rotation step of Place: the parent's turn is taken off, and Mirrored, being its
    // own inverse, takes off the mirroring.
    return SetLocalRotation(Mirrored(glm::inverse(_parent->Rotation()) * rotation, Signs(_parent->WorldScale())));
}

SceneObject& SceneObject::SetRotation(const Vector3& angles) { return SetRotation(FromAngles(angles)); }
SceneObject& SceneObject::SetLocalRotation(const Vector3& angles) { return SetLocalRotation(FromAngles(angles)); }

SceneObject& SceneObject::SetLocalRotationX(float degrees)
{
    // Only the quaternion is stored, so the other two angles are derived from it and may differ
    // from those last set, while describing the same rotation.
    const Vector3 angles = LocalEulerAngles();
    return SetLocalRotation(Vector3(degrees, angles.y, angles.z));
}

SceneObject& SceneObject::SetLocalRotationY(float degrees)
{
    const Vector3 angles = LocalEulerAngles();
    return SetLocalRotation(Vector3(angles.x, degrees, angles.z));
}

SceneObject& SceneObject::SetLocalRotationZ(float degrees)
{
    const Vector3 angles = LocalEulerAngles();
    return SetLocalRotation(Vector3(angles.x, angles.y, degrees));
}

const Vector3 SceneObject::ToWorld(const Vector3& localPoint) const
{
    return Position() + Rotation() * (WorldScale() * localPoint);
}

const Vector3 SceneObject::ToLocal(const Vector3& worldPoint) const
{
    // The steps of ToWorld undone in reverse order. An axis with scale 0 gives 0 instead of a
    // division by zero.
    return Divided(glm::inverse(Rotation()) * (worldPoint - Position()), WorldScale(), Vector3(0));
}

const Matrix SceneObject::WorldMatrix() const
{
    Matrix matrix = glm::mat4_cast(Rotation());
    const Vector3 scale = WorldScale();
    // The first three columns are the turned axes, so scaling them applies the scale before the
    // rotation, as ToWorld does.
    matrix[0] *= scale.x;
    matrix[1] *= scale.y;
    matrix[2] *= scale.z;
    matrix[3] = Vector4(Position(), 1);
    return matrix;
}

} // namespace Engine
