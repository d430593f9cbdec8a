#pragma once

namespace Tarmora
{

// For a change of scene, behind the cover. Lets go of the pooled things, templates, models and pictures of the scenes
// before the last one, so that the hundredth level takes no more memory than the tenth.
void ReleaseUnusedMemory();

} // namespace Tarmora
