#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>

namespace Engine
{

class SceneObject;
struct Identity;

// What punches and shakes add to objects, apart from where these really are. Whatever sets an object's place meanwhile
// sets where it really is.
namespace AdditiveOffsets
{

enum class Property : std::uint8_t
{
    Position,
    Rotation,
    Scale
};

// One tween's part changes. It begins and ends with none.
void Change(SceneObject& object, Property property, const Vector3& from, const Vector3& to);
// The part stays, as if the object were there. It may be gone.
void Keep(Identity object, Property property, const Vector3& part);
void Reset();

extern bool AreThereAny;

// Takes the offsets off an object for as long as it lives.
class Lifted
{
public:
    explicit Lifted(SceneObject& object) : _object(object)
    {
        if (AreThereAny)
            Lift();
    }
    ~Lifted()
    {
        if (AreThereAny)
            PutBack();
    }
    Lifted(const Lifted&) = delete;
    Lifted& operator=(const Lifted&) = delete;

private:
    void Lift();
    void PutBack();

    SceneObject& _object;
};

} // namespace AdditiveOffsets

} // namespace Engine
