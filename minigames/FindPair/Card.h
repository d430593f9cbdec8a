#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "minigames/FindPair/GameModeConfig.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"
#include "ui/recycler/Recyclable.h"

#include <functional>

namespace Tarmora::FindPair
{

// A playing card. It can be touched only while it lies face down.
class Card final : public Ambrell::UI::Element, public Ambrell::UI::IClickable, public Ambrell::UI::IReleasable
{
public:
    Engine::Event<Engine::Ref<Card>> Click;

    CardType Type() const { return _type; }
    // Of its collider, in the world.
    Engine::Bounds Bounds() const override { return Collider3d().WorldBounds(); }
    Engine::Vector3 Size3d() const { return Bounds().Size(); }

    // Gives it a picture, and the side that all cards share; lays it face down.
    void Init(const GameModeConfig::CardData& data, const std::shared_ptr<Engine::Texture>& texture);
    // Lifts it and turns it face up.
    Engine::Tween Open();
    // Face down: after a shake, or at once.
    void Close(bool isAnimated);
    // It flies to a place in its parent, tells that it is there, and shrinks away.
    void Hide(const Engine::Vector3& position, std::function<void()> moveCompleted = {});
    // It grows at the world's origin, and flies out to its place.
    void ShowPremiumCard(const Engine::Vector3& localPosition);

    void OnClick() override { Click(*this); }
    void OnReleased() override;

    static void Describe(Engine::Fields<Card>& fields);

private:
    static constexpr float Vibrato = 15;
    static constexpr float OffsetY = 0.05f;
    static constexpr float Duration = 0.35f;
    static constexpr float ShowDuration = 0.2f;

    Engine::Collider& Collider3d() const { return *Object().Get<Engine::Collider>(); }
    Engine::Tween Turn(float height, const Engine::Vector3& angles);

    // The front is the side that all cards share; the back carries the icon.
    Engine::Ref<Engine::MeshRenderer> _front, _back, _icon;
    // All that is seen of the card.
    Engine::Ref<Engine::SceneObject> _container;

    Engine::Vector3 _openingTurn{0, 0, 0}, _closureTurn{0, 0, 180};
    CardType _type{};
    // The last opening, closing or flight.
    Engine::Tween _sequence;
};

} // namespace Tarmora::FindPair
