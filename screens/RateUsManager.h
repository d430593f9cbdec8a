#pragma once

#include "engine/tasks/Task.h"

namespace Tarmora
{

// Asks whether the player likes the game, and leads a yes to the store's review.
class RateUsManager
{
public:
    // Asks if this is the place that the tuning names, however often the player comes by.
    static Engine::Task<> TryShowPopup(int loop, int level);
    // Ends when the question has closed; the review goes on by itself.
    static Engine::Task<> ShowPopup();

private:
    static Engine::Task<> ShowRateUs();
};

} // namespace Tarmora
