/*
 * Poses a strap's clip to match its lock, leaving the last part for the snap.
 */
#include "minigames/SuitcasePacking/suitcase/Wrapping.h"

#include "engine/objects/Values.h"
#include "engine/tweens/TweenValue.h"

#include <algorithm>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

void Wrapping::Describe(Fields<Wrapping>& fields)
{
    fields.Add<&Wrapping::_animator, &Wrapping::_mesh, &Wrapping::_animationName, &Wrapping::_timeFactor>();
}

// With a factor of 0.9, a lock that is half way shows the clip at 0.45.
void Wrapping::SetProgress(float value) { ShowMoment(std::clamp(value, 0.0f, 1.0f) * _timeFactor); }

// The snap starts from the moment now shown, so the strap doesn't jump.
void Wrapping::Complete()
{
    TweenFromTo(*this, _animator->Position(), 1, 0.2f, &Wrapping::ShowMoment).Ease(Ease::Linear);
}

} // namespace Tarmora::SuitcasePacking
