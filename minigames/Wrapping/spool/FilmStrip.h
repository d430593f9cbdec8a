#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

#include <optional>

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora::Wrapping
{

// The taut film between the roll and the item. Its object trails behind the end of the film, which leaps from corner
// to corner of a suitcase. So that no gap opens, this pins what is drawn to the roll's rim and to that end; only the
// middle sways with the object. Its print goes on from the band's, and the roll's from its own.
class FilmStrip final : public Engine::Component
{
public:
    // The film of the roll that it comes from.
    void StartAt(Engine::Ref<Engine::MeshRenderer> roll) { _roll = roll; }
    // It ends there from now on, upright and in the air.
    void EndAt(Engine::Ref<Engine::SceneObject> end);
    // Its end lies on a surface, so far above it.
    void LieOn(const Engine::Vector3& normal, float distance);
    // The place in the print at its end, in repeats.
    void SetPhase(float phase) { _phase = phase; }

    // Parts it at a point, where `end` is put and it ends from now on. Returns the piece beyond: a copy beside it that
    // stays on the item, and whose cut edge follows its object once it is let go.
    FilmStrip& Part(const Engine::Vector3& point, Engine::SceneObject& end);
    void LetGo();

    static void Describe(Engine::Fields<FilmStrip>& fields);

private:
    void OnLateUpdate() override;

    Engine::Vector3 EndPoint() const;
    // Where a line from the end touches the roll's front.
    Engine::Vector3 RimPoint() const;
    // Shifts the roll's print, so that it has that place in it at a point of its rim.
    void MatchRoll(const Engine::Vector3& rim, float phase);

    Engine::Ref<Engine::SceneObject> _body;
    float _rollRadius = 0.1f;

    Engine::Ref<Engine::MeshRenderer> _roll;
    Engine::Ref<Engine::SceneObject> _end;
    Engine::Vector3 _lift{0};
    Engine::Vector3 _endUp{0, 1, 0};
    float _phase = 0;

    // What a piece that was cut off hangs between.
    struct LooseEnds
    {
        Engine::Vector3 Cut; // from its object, once it was let go
        Engine::Vector3 End;
    };
    std::optional<LooseEnds> _loose;
};

} // namespace Tarmora::Wrapping
