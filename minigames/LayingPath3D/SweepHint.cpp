/*
 * Plays a hand's sweep from the first yellow tile to the last, again and again, until a yellow or
 * blue tile has fallen; then it hides the hand and switches itself off.
 */
#include "minigames/LayingPath3D/SweepHint.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"

#include <algorithm>

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void SweepHint::Describe(Fields<SweepHint>& fields) { fields.Add<&SweepHint::_hand>(); }

void SweepHint::OnUpdate()
{
    if (BaseGameMode::SkippedLevel)
        return;
    // Passed on in each frame, before the tiles are looked at, so the hand follows both the start
    // and the end of a pause.
    _hand->PauseOrResumeGamePlay(BaseGameMode::Pause);
    const LevelInstance& level = *Object().Get<LevelInstance>();
    const Tiles &yellow = level.YellowPathData.Dominoes, &blue = level.BluePathData.Dominoes;
    const auto isFell = [](const Ref<Domino>& tile) { return tile->IsFell(); };
    if (std::ranges::any_of(yellow, isFell) || std::ranges::any_of(blue, isFell)) {
        _hand->HideHand();
        // The yellow route needs at least one tile here.
        SetEnabled(false);
    } else if (!_hand->IsPlaying())
        _hand->PlayHandMoveAnimation(yellow.front()->Object().Position(), yellow.back()->Object().Position(), 1);
}

} // namespace Tarmora::LayingPath3D
