#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Tarmora::Wrapping
{

// What the spool and its cut scene both work on.
class SpoolControllerBase : public Engine::Component
{
public:
    // The body of the roll that is on the spool; none between two rolls.
    Engine::Ref<Engine::SceneObject> RollModel() const { return _model; }

    static void Describe(Engine::Fields<SpoolControllerBase>& fields);

protected:
    // Turns the body's front to a point, unless the body stands there.
    void AimBodyAt(const Engine::Vector3& point);

    // Goes up and down, and looks at the end of the film.
    Engine::Ref<Engine::SceneObject> _body;
    // What holds the roll, below the body.
    Engine::Ref<Engine::SceneObject> Model;

    Engine::Ref<Engine::SceneObject> _model;
};

} // namespace Tarmora::Wrapping
