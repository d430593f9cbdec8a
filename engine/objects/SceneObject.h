#pragma once

#include "engine/objects/ComponentType.h"
#include "engine/objects/Vectors.h"

#include <concepts>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

class Scene;

enum class Search : std::uint8_t
{
    All,
    ActiveOnly
};

// A thing with a place in the world: a name, a parent, children and components. Made by Create, Copy or a data file,
// ended by Destroy.
class SceneObject final : public Tracked
{
public:
    // Active, on layer 0, at the origin; without a parent it belongs to the active scene.
    static SceneObject& Create(std::string name, Ref<SceneObject> parent = {});
    // Outside every scene: nothing on it or below it lives, until a copy does.
    static SceneObject& CreateTemplate(std::string name);

    const std::string& Name() const { return _name; }
    void SetName(std::string name) { _name = std::move(name); }
    const std::string& Tag() const { return _tag; }
    void SetTag(std::string tag) { _tag = std::move(tag); }
    // "Main/Canvas/Button"
    std::string Path() const;

    int Layer() const { return _layer; }
    // Of this object alone.
    SceneObject& SetOwnLayer(int layer);
    // Of this object and all below it, inactive ones included.
    SceneObject& SetLayer(int layer);

    bool IsActive() const { return _isActive; }
    bool IsActiveInHierarchy() const { return _isLive; }
    void SetActive(bool isActive);

    // The scene of the topmost ancestor; none for templates.
    Scene* OwnScene() const override;
    bool IsTemplate() const { return OwnScene() == nullptr; }

    // --- Family ---

    Ref<SceneObject> Parent() const { return _parent; }
    std::size_t ChildCount() const { return _children.size(); }
    SceneObject& Child(std::size_t index) const { return *_children.at(index); }
    std::span<SceneObject* const> Children() const { return _children; }
    // Its place among its parent's children.
    std::size_t Index() const;
    void SetIndex(std::size_t index);
    // The object below this one at "Body/Arm", or none.
    Ref<SceneObject> At(std::string_view path) const;

    // Changes the parent and keeps the place, rotation and size in the world. No parent: the object's scene.
    SceneObject& PutUnder(Ref<SceneObject> parent);
    // Changes the parent and sets the place in it.
    SceneObject& PutInto(Ref<SceneObject> parent, const Vector3& position = Vector3(0),
                         const Quaternion& rotation = Quaternion(1, 0, 0, 0), const Vector3& scale = Vector3(1));
    SceneObject& RemoveParent() { return PutUnder({}); }
    // Into a scene, away from its parent. The place in the world stays.
    void MoveTo(Scene& scene);

    // --- Components ---

    template<class T>
    T& Add()
    {
        return static_cast<T&>(Add(TypeOf<T>()));
    }
    Component& Add(const ComponentType& type);
    std::span<Component* const> Components() const { return _components; }

    // The first component of a class or interface on this object.
    template<class T>
    Ref<T> Get() const;
    // The first on this object or below it, parents first, in order.
    template<class T>
    Ref<T> Find(Search search = Search::All) const;
    template<class T>
    std::vector<Ref<T>> FindAll(Search search = Search::All) const;
    // The nearest on this object or above it.
    template<class T>
    Ref<T> FindAbove() const;

    // --- Place. Setters can be chained. Angles are degrees, in the order of Angles.h. ---

    const Vector3 Position() const { return Placed()._worldPosition; }
    const Quaternion Rotation() const { return Placed()._worldRotation; }
    const Vector3 EulerAngles() const;
    const Vector3 WorldScale() const { return Placed()._worldScale; }
    const Vector3 LocalPosition() const { return _position; }
    const Quaternion LocalRotation() const { return _rotation; }
    const Vector3 LocalEulerAngles() const;
    const Vector3 LocalScale() const { return _scale; }

    SceneObject& SetPosition(const Vector3& position);
    SceneObject& SetPositionX(float x) { return SetPosition({x, Position().y, Position().z}); }
    SceneObject& SetPositionY(float y) { return SetPosition({Position().x, y, Position().z}); }
    SceneObject& SetPositionZ(float z) { return SetPosition({Position().x, Position().y, z}); }
    SceneObject& SetPositionXY(float x, float y) { return SetPosition({x, y, Position().z}); }
    SceneObject& SetRotation(const Quaternion& rotation);
    SceneObject& SetRotation(const Vector3& angles);

    SceneObject& SetLocalPosition(const Vector3& position)
    {
        _position = position;
        Moved();
        return *this;
    }
    SceneObject& SetLocalPosition(float x, float y, float z) { return SetLocalPosition({x, y, z}); }
    SceneObject& SetLocalPositionX(float x) { return SetLocalPosition({x, _position.y, _position.z}); }
    SceneObject& SetLocalPositionY(float y) { return SetLocalPosition({_position.x, y, _position.z}); }
    SceneObject& SetLocalPositionZ(float z) { return SetLocalPosition({_position.x, _position.y, z}); }
    SceneObject& SetLocalPositionXY(float x, float y) { return SetLocalPosition({x, y, _position.z}); }
    SceneObject& SetLocalRotation(const Quaternion& rotation)
    {
        _rotation = rotation;
        Moved();
        return *this;
    }
    SceneObject& SetLocalRotation(const Vector3& angles);
    SceneObject& SetLocalRotationX(float degrees);
    SceneObject& SetLocalRotationY(float degrees);
    SceneObject& SetLocalRotationZ(float degrees);
    SceneObject& SetLocalScale(const Vector3& scale)
    {
        _scale = scale;
        Moved();
        return *this;
    }
    SceneObject& SetLocalScale(float scale) { return SetLocalScale(Vector3(scale)); }
    SceneObject& SetLocalScaleX(float x) { return SetLocalScale({x, _scale.y, _scale.z}); }
    SceneObject& SetLocalScaleY(float y) { return SetLocalScale({_scale.x, y, _scale.z}); }
    SceneObject& SetLocalScaleXY(float x, float y) { return SetLocalScale({x, y, _scale.z}); }

    const Vector3 Right() const { return Rotation() * Vector3(1, 0, 0); }
    const Vector3 Up() const { return Rotation() * Vector3(0, 1, 0); }
    const Vector3 Forward() const { return Rotation() * Vector3(0, 0, 1); }
    const Vector3 ToWorld(const Vector3& localPoint) const;
    const Vector3 ToLocal(const Vector3& worldPoint) const;
    const Matrix WorldMatrix() const;

    // Changes whenever the object's place in the world does: whoever keeps something made of it compares.
    std::uint32_t PlaceVersion() const { return Placed()._version; }

    // A child that a component makes for itself: copies of the object are made without it.
    void SetOwnPart(bool isOwnPart) { _isOwnPart = isOwnPart; }

private:
    friend class Copier;
    friend class Lifecycle;
    friend class Scene;

    explicit SceneObject(std::string name);
    ~SceneObject() override;

    const SceneObject& Placed() const
    {
        if (_isMoved)
            Place();
        return *this;
    }
    void Place() const;
    void Moved()
    {
        if (!_isMoved)
            MarkMoved();
    }
    void MarkMoved();
    void Attach(SceneObject* parent, Scene* scene);
    void Detach();
    void ChangeParent(SceneObject* parent);

    // What motion touches stands together, in front.
    Vector3 _position{0, 0, 0};
    Quaternion _rotation{1, 0, 0, 0};
    Vector3 _scale{1, 1, 1};
    mutable bool _isMoved = true;
    bool _isActive = true;
    bool _isLive = false;
    bool _isEnded = false;
    bool _isOnLoan = false;
    bool _isOwnPart = false;
    std::uint8_t _layer = 0;
    mutable std::uint32_t _version = 0;
    mutable Vector3 _worldPosition{0, 0, 0};
    mutable Quaternion _worldRotation{1, 0, 0, 0};
    mutable Vector3 _worldScale{1, 1, 1};

    SceneObject* _parent = nullptr;
    Scene* _scene = nullptr;
    std::vector<SceneObject*> _children;
    std::vector<Component*> _components;
    std::string _name;
    std::string _tag;
};

template<class T>
Ref<T> SceneObject::Get() const
{
    for (Component* component : _components)
        if (T* found = dynamic_cast<T*>(component))
            return {found, component->Id()};
    return {};
}

template<class T>
Ref<T> SceneObject::Find(Search search) const
{
    if (search == Search::ActiveOnly && !_isLive)
        return {};
    if (Ref<T> own = Get<T>())
        return own;
    for (const SceneObject* child : _children)
        if (Ref<T> found = child->Find<T>(search))
            return found;
    return {};
}

template<class T>
std::vector<Ref<T>> SceneObject::FindAll(Search search) const
{
    std::vector<Ref<T>> found;
    const auto collect = [&](const auto& self, const SceneObject& object) -> void {
        if (search == Search::ActiveOnly && !object._isLive)
            return;
        for (Component* component : object._components)
            if (T* match = dynamic_cast<T*>(component))
                found.emplace_back(match, component->Id());
        for (const SceneObject* child : object._children)
            self(self, *child);
    };
    collect(collect, *this);
    return found;
}

template<class T>
Ref<T> SceneObject::FindAbove() const
{
    for (const SceneObject* object = this; object; object = object->_parent)
        if (Ref<T> found = object->Get<T>())
            return found;
    return {};
}

// Marks an object with all below it, or one component, to end with this frame. Until then it stays whole; doing it
// twice, or to nothing, is harmless.
void Destroy(Ref<SceneObject> object);
void Destroy(Ref<Component> component);
// At once: only for parts that a component made for itself.
void DestroyNow(Ref<SceneObject> object);
void DestroyNow(Ref<Component> component);

// Copies a template or any live object with all below it: described fields are copied, renderers keep their present
// look, references inside the copy point inside the copy, everything else starts fresh.
// Under a parent the copy keeps the source's local place.
SceneObject& Copy(const SceneObject& source, Ref<SceneObject> parent = {});
// Copies the object that a component is on, and returns the copy's own such component.
Component& CopyObjectOf(const Component& source, Ref<SceneObject> parent);
template<std::derived_from<Component> T>
T& Copy(const T& source, Ref<SceneObject> parent = {})
{
    return static_cast<T&>(CopyObjectOf(source, parent));
}
// The copy stands where the source stands in the world.
SceneObject& CopyInPlace(const SceneObject& source, Ref<SceneObject> parent);

} // namespace Engine
