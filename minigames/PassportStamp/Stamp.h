#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "minigames/PassportStamp/Passport.h"
#include "minigames/PassportStamp/StampType.h"

#include <optional>

namespace Tarmora::PassportStamp
{

// One of the two hand stamps. Picked up, it hovers over the desk and follows the finger; a mark below it shows where it
// would land, and is red unless that is on a passport.
class Stamp final : public Engine::Component
{
public:
    // With this stamp when it is picked up, with none when it comes down on a passport.
    Engine::Event<Engine::Ref<Stamp>> SwitchedStamp;

    void Init(Engine::Ref<Engine::SceneObject> printTemplate);
    PassportStamp::StampType StampType() const { return _stampType; }
    void SetColliderState(bool isEnabled);
    // One that goes home because the other was taken goes on.
    void PauseOrResumeGamePlay(bool isPause) { _moveSequence.SetPaused(isPause); }

    // Begins a drag where the finger is.
    void GetTapPosition() { _startDragPosition = PointUnderFinger(); }
    // Goes as far as the finger has gone since the last call.
    void Move();
    // Whether a passport lies below the stamp.
    bool IsPassport() const;

    // Let go beside the passport: the view jolts, and the stamp stays in the air.
    void MissStamp();
    // Lands on the empty slot, prints, and jumps home.
    Engine::Task<> PutStamp(Engine::Ref<Passport> passport);
    Engine::Tween ReturnToStartPosition();

    static void Describe(Engine::Fields<Stamp>& fields);

private:
    void OnPointerPressed() override;
    void OnUpdate() override;

    void Lift();
    void Thump();
    // Puts the stamp there, or as near as the limits of a drag allow.
    void PlaceAt(const Engine::Vector3& position);
    // Ends whatever moved it, and shows the mark while it is in the air.
    void SetInAir(bool isAir);
    void ColorMark();
    bool IsAbove(int layer) const;
    static std::optional<Engine::Vector3> PointUnderFinger();

    PassportStamp::StampType _stampType{};
    Engine::Ref<Engine::Renderer> _backgroundStampRenderer, _boundsStampRenderer; // the mark's patch and outline

    Engine::Ref<Engine::SceneObject> _printTemplate;
    Engine::Vector3 _startPosition{0, 0, 0};
    Engine::Vector3 _startScale{1, 1, 1};
    Engine::Color _backgroundStampColor, _boundsStampColor; // over a passport
    std::optional<Engine::Vector3> _startDragPosition;      // while a drag is under way
    Engine::Tween _moveSequence, _returnSequence, _cameraTween;
    bool _isAir = false;
};

} // namespace Tarmora::PassportStamp
