/*
 * Dresses a card and moves it with tweens between lying face down, being open and vanishing. Init
 * sets the looks and the type by which cards are compared. Open switches the collider off, and
 * only an animated Close or OnReleased switches it on again.
 */
#include "minigames/FindPair/Card.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FindPair
{

using namespace Engine;

void Card::Describe(Fields<Card>& fields)
{
    fields.Add<&Card::_front, &Card::_back, &Card::_icon, &Card::_container>();
}

void Card::Init(const GameModeConfig::CardData& data, const std::shared_ptr<Texture>& texture)
{
    _type = data.Type;
    _icon->SetMesh(data.Icon);
    _icon->SetTexture(Property::MainTex, data.Texture);
    _icon->Object().SetLocalScale(data.Scale).SetLocalPosition(data.Offset);
    _front->SetTexture(Property::MainTex, texture);
    _back->SetTexture(Property::MainTex, data.FrontTexture);
    Close(false);
}

Tween Card::Turn(float height, const Vector3& angles)
{
    return Sequence()
        .Append(MoveLocalY(Object(), height, Duration).Ease(Ease::OutCirc))
        .Join(RotateLocal(Object(), angles, Duration).Ease(Ease::OutCirc));
}

Tween Card::Open()
{
    Collider3d().SetEnabled(false);
    // A closing still under way would fight this turn, and its end would switch the collider on.
    _sequence.Kill();
    _sequence = Turn(OffsetY, _openingTurn);
    return _sequence;
}

void Card::Close(bool isAnimated)
{
    if (!isAnimated) {
        SetRotation(_closureTurn);
        return;
    }
    _sequence.Kill();
    // Shake and turn take 0.35 s each, so the card can be touched again after 0.7 s.
    _sequence = Sequence()
                    .Append(ShakeRotation(Object(), Vector3(0, 5, 0), Duration, {.Vibrato = Vibrato}))
                    .Append(Turn(0, _closureTurn))
                    .OnCompleted(*this, [this] { Collider3d().SetEnabled(true); });
}

void Card::Hide(const Vector3& position, std::function<void()> moveCompleted)
{
    Collider3d().SetEnabled(false);
    // The callback hangs on the flight alone: it runs at 0.2 s, before the shrinking that ends at
    // 0.4 s.
    const Tween flight = MoveLocal(Object(), position, ShowDuration).Ease(Ease::InCubic);
    if (moveCompleted)
        flight.OnCompleted(*this, std::move(moveCompleted));
    _sequence = Sequence().Append(flight).Append(ScaleTo(Object(), 0, ShowDuration).Ease(Ease::InCubic));
}

void Card::ShowPremiumCard(const Vector3& localPosition)
{
    // The card takes its slot first; moved later, it would carry the container away from the
    // world's origin.
    SetLocalPosition(localPosition);
    _container->SetLocalScale(0).SetPosition(Vector3(0));
    Sequence()
        .Append(ScaleTo(_container, 1, ShowDuration).Ease(Ease::OutCubic))
        .Append(MoveLocal(_container, Vector3(0), ShowDuration).Ease(Ease::OutCubic));
}

// Undoes the shrinking and the disabled collider that Hide leaves, and drops the listeners.
void Card::OnReleased()
{
    Click.Clear();
    SetScale(Vector3(1));
    Collider3d().SetEnabled(true);
}

} // namespace Tarmora::FindPair
