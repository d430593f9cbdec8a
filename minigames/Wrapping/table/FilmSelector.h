#pragma once

#include "core/kit/PremiumItem.h"
#include "engine/tasks/Event.h"
#include "minigames/Wrapping/config/FilmTypes.h"

#include <memory>
#include <vector>

namespace Engine
{

class Collider;
class Material;
class MeshRenderer;

} // namespace Engine

namespace Tarmora::Wrapping
{

// A roll of film on the table. A tap lifts it; the spool then borrows its body.
class FilmSelector final : public Engine::Component
{
public:
    // It has begun to lift.
    Engine::Event<> Lifting;
    // It asks to be chosen: it has lifted, or it was tapped while it is locked behind a video.
    Engine::Event<FilmTypes> Selected;
    // Whoever raises it has the table send the roll back into its slot.
    Engine::Event<FilmSelector&> Return;

    // What lifts, wiggles and returns.
    Engine::Ref<Engine::SceneObject> MovableObject;
    // The body, which stands below that. Its axis is its own z.
    Engine::Ref<Engine::SceneObject> ControlledObject;

    // Once it stands in its slot.
    void Init(FilmTypes filmType, bool isPremium);
    void SetMaterial(const std::shared_ptr<Engine::Material>& material);
    void Show();
    void Hide();

    // What shows its print.
    Engine::Ref<Engine::MeshRenderer> Film() const { return _meshRenderers.at(0); }
    FilmTypes FilmType() const { return _filmType; }
    // Also after the video.
    bool IsPremium() const { return _isPremium; }
    // Its video hasn't been watched.
    bool IsPremiumAvailable() const { return _premiumAvailable; }

    // Locks it behind a video, and gives it a badge that can't be seen yet.
    void CreatePremiumItem(const PremiumItem& badgeTemplate);
    void ShowPremiumItem();
    // The video was watched.
    void HidePremiumItem();
    // A premium roll wiggles until then.
    void PremiumFilmAnimation();

    void StartSelectionAnimation();
    // Sinks back into its slot.
    void OnReturn();
    void LockSelectionPossibility();
    void UnlockSelectionPossibility();

    // Where the body belongs in the world, wherever the table is now.
    Engine::Vector3 OriginPoint() const;
    Engine::Vector3 OriginRotation() const;
    // The body comes back from the spool.
    void TakeBodyBack();

    // Moves the whole roll to so far beside its slot.
    Engine::Tween MoveFilm(const Engine::Vector3& offset);
    // Of the part that lifts, in the world.
    Engine::Vector3 GetCurrentPosition() const;
    void SetPosition(const Engine::Vector3& position);

    static void Describe(Engine::Fields<FilmSelector>& fields);

private:
    void OnPointerPressed() override;

    Engine::Ref<Engine::SceneObject> _pointToBeSelected;
    std::vector<Engine::Ref<Engine::MeshRenderer>> _meshRenderers;
    Engine::Ref<Engine::SceneObject> _premiumAnimationSpawnPosition;
    Engine::Ref<Engine::Collider> _interactionReader;

    FilmTypes _filmType{};
    bool _isPremium = false;
    bool _premiumAvailable = false;
    // It is lifted, or on its way up.
    bool _canReturnToOriginPoint = false;
    Engine::Ref<PremiumItem> _premiumItem;
    // The first in the roll, the others in the part that lifts.
    Engine::Vector3 _originMovablePoint{0};
    Engine::Vector3 _bodyPosition{0};
    Engine::Quaternion _bodyRotation{1, 0, 0, 0};
    Engine::Tween _selectingSequence;
    Engine::Tween _rotationSequence;
};

} // namespace Tarmora::Wrapping
