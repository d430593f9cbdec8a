#pragma once

#include "engine/physics/BoxCollider.h"
#include "minigames/FindPair/Card.h"

namespace Tarmora::FindPair
{

// Lays equal cards out as a block about its own middle: from left to right, and row by row from the far edge. It must
// be neither turned nor scaled. Its box collider marks the area, and is switched off so that touches reach the cards.
class Grid final : public Ambrell::UI::Element
{
public:
    // Of the area, in the world.
    Engine::Bounds Bounds() const override { return Collider3d().WorldBounds(); }

    // Cards in a row, rows, and the gaps between both.
    void Init(int countInRow, int countInCol, float widthIndent, float heightIndent);
    // Into the next slot. Cards beyond the last row make further rows.
    void Add(Card& card, bool isAnimate);
    // Destroys the cards.
    void Clear();
    // Starts afresh in another area.
    void RebuildGrid(const Engine::Bounds& colliderBounds, int countInRow, int countInCol, float widthIndent,
                     float heightIndent);
    // Gathers the cards in a pile, tells that they are there, and shrinks them away.
    Engine::Tween HideCards(std::function<void()> moveCompleted = {});

private:
    static constexpr float HideDuration = 0.2f;

    Engine::BoxCollider& Collider3d() const { return *Object().Get<Engine::BoxCollider>(); }
    Engine::Vector3 NextSlot(const Engine::Vector3& cardSize) const;

    std::vector<Engine::Ref<Card>> _cards;
    // From one card of the pile to the next.
    Engine::Vector3 _initCardPos{0, 0.1f, 0};
    int _countInRow = 0, _countInCol = 0;
    float _widthIndent = 0, _heightIndent = 0;
};

} // namespace Tarmora::FindPair
