#pragma once

#include "minigames/FindPair/Card.h"

// What a person sees of a card.
namespace Tarmora::FindPair
{

inline bool CanBeTurned(const Engine::Ref<Card>& card) { return card->Object().Get<Engine::Collider>()->IsEnabled(); }
inline bool IsFaceUp(const Engine::Ref<Card>& card) { return card->Object().Up().y > 0.99f; }
inline bool IsGone(const Engine::Ref<Card>& card) { return card->Scale().x < 0.001f; }

} // namespace Tarmora::FindPair
