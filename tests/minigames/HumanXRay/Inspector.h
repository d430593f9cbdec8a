/*
 * Looks up the window, the current passenger and the buttons in the active scene on each call, so
 * results follow the queue and a restarted level. The objects must exist, since the lookups are
 * dereferenced directly.
 */
#pragma once

#include "engine/objects/Scene.h"
#include "minigames/HumanXRay/GameController.h"

#include <algorithm>

// What the player and the tests see of the checkpoint.
namespace Tarmora::HumanXRay::Inspector
{

inline Scanner& Window() { return *Engine::Scene::Active().Find<Scanner>(); }
inline CharacterXRay& Passenger() { return *Engine::Scene::Active().Find<Checkpoint>()->CurrentCharacter(); }

inline Button& ButtonFor(bool isApproved)
{
    const auto buttons = Engine::Scene::Active().FindAll<Button>();
    const std::string_view name = isApproved ? "Approve" : "Reject";
    return **std::ranges::find(buttons, name, [](const auto& button) { return button->Object().Name(); });
}

// The button that approves stands for both.
inline bool AwaitsVerdict() { return ButtonFor(true).Enable; }

} // namespace Tarmora::HumanXRay::Inspector
