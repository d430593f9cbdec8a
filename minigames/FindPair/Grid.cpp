/*
 * Works out where cards lie and keeps the list of them. A slot follows from the number of cards
 * already held, so the order of the Add calls is the layout. Init has to set the measures before
 * Add.
 */
#include "minigames/FindPair/Grid.h"

#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <cstdlib>

namespace Tarmora::FindPair
{

using namespace Engine;

void Grid::Init(int countInRow, int countInCol, float widthIndent, float heightIndent)
{
    _countInRow = countInRow;
    _countInCol = countInCol;
    _widthIndent = widthIndent;
    _heightIndent = heightIndent;
}

Vector3 Grid::NextSlot(const Vector3& cardSize) const
{
    // After Clear _countInRow is 0; max keeps the division valid.
    const auto [row, column] = std::div(static_cast<int>(_cards.size()), std::max(_countInRow, 1));
    const auto fromMiddle = [](int index, int count) {
        return static_cast<float>(index) - static_cast<float>(count - 1) / 2;
    };
    // With 4 in a row and 3 rows, the sixth card has row 1 and column 1: x is 1 - 1.5 = -0.5
    // steps, z is 0. Row 0 lies one step towards the far edge.
    return {fromMiddle(column, _countInRow) * (cardSize.x + _widthIndent), 0,
            -fromMiddle(row, _countInCol) * (cardSize.z + _heightIndent)};
}

void Grid::Add(Card& card, bool isAnimate)
{
    card.SetParent(Object());
    // Taken before the card joins the list, whose size picks the slot.
    const Vector3 slot = NextSlot(card.Size3d());
    if (isAnimate)
        card.ShowPremiumCard(slot);
    else
        card.SetLocalPosition(slot);
    _cards.emplace_back(card);
}

void Grid::Clear()
{
    for (const Ref<Card>& card : _cards)
        Destroy(card->Object());
    _cards.clear();
    _countInRow = 0;
}

void Grid::RebuildGrid(const Engine::Bounds& colliderBounds, int countInRow, int countInCol, float widthIndent,
                       float heightIndent)
{
    // Goes before Init, because it zeroes _countInRow.
    Clear();
    Collider3d().SetCenter(colliderBounds.Center());
    Collider3d().SetSize(colliderBounds.Size());
    Init(countInRow, countInCol, widthIndent, heightIndent);
}

Tween Grid::HideCards(std::function<void()> moveCompleted)
{
    const TweenSequence sequence = Sequence();
    Vector3 place(0);
    for (const Ref<Card>& card : _cards) {
        sequence.Insert(0, MoveLocal(card->Object(), place, HideDuration).Ease(Ease::InCubic));
        place += _initCardPos;
    }
    // Appended while the sequence holds only the moves, so it runs at 0.2 s and not after the
    // shrinking.
    if (moveCompleted)
        sequence.AppendCallback(*this, std::move(moveCompleted));
    for (const Ref<Card>& card : _cards)
        sequence.Insert(HideDuration, ScaleTo(card->Object(), 0, HideDuration).Ease(Ease::InCubic));
    return sequence;
}

} // namespace Tarmora::FindPair
