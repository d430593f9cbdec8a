/*
 * Moves the phone to one of two marks; the task lasts as long as the motion, so a caller can await
 * it.
 */
#include "minigames/Dialog/TelephoneAnimator.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void TelephoneAnimator::Describe(Fields<TelephoneAnimator>& fields)
{
    fields.Add<&TelephoneAnimator::_inPosition, &TelephoneAnimator::_outPosition>();
}

Task<> TelephoneAnimator::SlideTo(Vector3 position) { co_await MoveTo(Object(), position, 0.5f); }

} // namespace Tarmora::Dialog
