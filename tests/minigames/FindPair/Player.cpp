#include "tests/minigames/Player.h"

#include "screens/offers/CardSpecialOfferPopup.h"
#include "tests/minigames/FindPair/Cards.h"

#include <algorithm>

namespace Tarmora::FindPair
{

namespace
{

// Knows where every picture lies, and takes the premium cards when they are offered.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        using Ambrell::UI::PopupManager;
        for (;;) {
            Thumb.Wait(20);
            if (PopupManager::IsOpen<CardSpecialOfferPopup>()) {
                Thumb.Wait(60);
                if (PopupManager::IsOpen<CardSpecialOfferPopup>())
                    Thumb.Tap("CardSpecialOfferPopup/Claim");
            } else if (const Engine::Ref<Card> card = NextCard()) {
                Thumb.Tap(card);
            }
        }
    }

    // The partner of the open card, or any if none is open. None while two are in motion.
    static Engine::Ref<Card> NextCard()
    {
        std::vector<Engine::Ref<Card>> faceDown, open;
        for (const Engine::Ref<Card>& card : FindAll<Card>())
            if (!IsGone(card))
                (CanBeTurned(card) ? faceDown : open).push_back(card);
        if (open.size() > 1)
            return {};
        const auto next = std::ranges::find_if(
            faceDown, [&](const Engine::Ref<Card>& card) { return open.empty() || card->Type() == open[0]->Type(); });
        return next == faceDown.end() ? Engine::Ref<Card>() : *next;
    }
};

const Test::Enrolled<Player> enrolled(GameModes::FindPair);

} // namespace

} // namespace Tarmora::FindPair
