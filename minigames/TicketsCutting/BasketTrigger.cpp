/*
 * Gathers strips that enter the trigger into a pile under the trigger's parent. Each new one is
 * flattened and frozen, then queued; after that the queue is trimmed, the trigger grows, and the
 * foot moves to the lowest strip left.
 */
#include "minigames/TicketsCutting/BasketTrigger.h"

#include "engine/objects/Values.h"
#include "engine/physics/Body.h"

#include <algorithm>

namespace Tarmora::TicketsCutting
{

using namespace Engine;

namespace
{

// Of a resting strip's collider.
constexpr float PieceHeight = 0.002f;
constexpr float HighestY = 0.06f;

void ClearObjects(const SceneObject& piece, float colSizeY, bool setTrigger)
{
    BoxCollider& collider = *piece.Get<BoxCollider>();
    collider.SetSize({collider.Size().x, colSizeY, collider.Size().z});
    collider.SetTrigger(setTrigger);
    if (const Ref<Body> body = piece.Get<Body>())
        body->SetKinematic(true);
}

} // namespace

void BasketTrigger::Describe(Fields<BasketTrigger>& fields) { fields.Add<&BasketTrigger::_foot>(); }

void BasketTrigger::OnCreated() { _collider = Object().Get<BoxCollider>(); }

void BasketTrigger::OnTriggerEnter(Collider&, Collider& other)
{
    SceneObject& piece = other.Object();
    // A strip of the pile has this parent already, so meeting it again doesn't count it twice.
    if (piece.Parent() == Object().Parent())
        return;
    piece.PutUnder(Object().Parent());
    // Asked before the strip is queued: the 40th comes in solid and LimitPile changes it with the
    // rest, while the 41st is a trigger from the start.
    ClearObjects(piece, PieceHeight, _objects.size() >= MaxObjectsInBasket);
    piece.SetLocalPositionY(piece.LocalPosition().y - PieceHeight);
    _objects.emplace_back(piece);
    LimitPile();
    Rise();
    const auto heightOf = [](const Ref<SceneObject>& strip) { return strip->Position().y; };
    _foot->SetPositionY(heightOf(std::ranges::min(_objects, {}, heightOf)));
}

void BasketTrigger::LimitPile()
{
    if (_objects.size() == MaxObjectsInBasket) {
        for (const Ref<SceneObject>& piece : _objects)
            piece->Get<BoxCollider>()->SetTrigger(true);
    } else if (_objects.size() > MaxObjectsInBasket) {
        Destroy(_objects.front());
        _objects.pop_front();
    }
}

void BasketTrigger::Rise()
{
    if (Object().LocalPosition().y > HighestY)
        return;
    // At a scale of 1 the middle rises by 0.0005 and the box grows by 0.004, so its top gains
    // 0.0025 and its bottom sinks by 0.0015.
    Object().SetPositionY(Object().Position().y + PieceHeight / 4);
    _collider->SetSize(_collider->Size() + Vector3(0, 2 * PieceHeight, 0));
}

} // namespace Tarmora::TicketsCutting
