/*
 * Shows and hides a page by position alone, reporting each animation complete in the same call.
 */
#include "screens/views/Page.h"

namespace Ambrell::UI
{

void Page::PlayAnimationOpen(const Engine::Ref<View>&)
{
    SetPosition2D({0, 0});
    CompleteAnimationOpen();
}

void Page::PlayAnimationClose(const Engine::Ref<View>&)
{
    MoveOffScreen();
    CompleteAnimationClose();
}

} // namespace Ambrell::UI
