/*
 * Plays the sorting game without end: it waits until the current item can be swiped, hesitates,
 * and flicks it towards the side of its owner.
 */
#include "tests/minigames/BaggageSorting/Player.h"

namespace Tarmora::BaggageSorting
{

namespace
{

const Test::Enrolled<Player> enrolled(GameModes::BaggageSorting);

} // namespace

bool Player::IsItemReady()
{
    const Engine::Ref<Product> item = Find<GameController>()->CurrentProduct();
    return item && item->CanSwipe() && !item->Locked() && !item->IsSlidingBack();
}

Direction Player::OwnersSide()
{
    const GameController& controller = *Find<GameController>();
    const Checkpoint& left = controller.CheckpointAt(Direction::Left);
    // The count is checked first, so that an empty left side is never asked for its character. The
    // right side isn't looked at, but follows from the left one not matching.
    const bool isLeft =
        left.Count() > 0 && controller.CurrentProduct()->BelongsTo(left.CurrentCharacter()->CharacterType());
    return isLeft ? Direction::Left : Direction::Right;
}

Test::Aim Player::Beside(const Test::Finger& finger, Direction side)
{
    return Test::Aim::Pixel(finger.Position()).Shifted({side == Direction::Left ? -90 : 90, 0});
}

void Player::Flick(Test::Finger& finger, Direction side)
{
    finger.WaitUntil(IsItemReady);
    finger.Press(Find<GameController>()->CurrentProduct());
    finger.MoveTo(Beside(finger, side));
    finger.Lift();
}

void Player::Play()
{
    while (true) {
        Thumb.WaitUntil(IsItemReady);
        // The moment of recognition.
        Thumb.Wait(20);
        // The side is worked out before Flick begins its own wait, so it belongs to the item that
        // is current now.
        Flick(Thumb, OwnersSide());
    }
}

} // namespace Tarmora::BaggageSorting
