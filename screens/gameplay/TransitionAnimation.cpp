/*
 * Slides a piece of art over the screen and away again, so that the scene can be changed behind
 * it. Cover takes one from the recycler and hands it over once it is closed; the caller keeps it
 * and passes it to Uncover, which slides it out and releases it. Shown is shared by all covers and
 * is raised at the end of a slide in.
 */
#include "screens/gameplay/TransitionAnimation.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::Recycler;

void TransitionAnimation::Describe(Fields<TransitionAnimation>& fields)
{
    fields.Add<&TransitionAnimation::_container, &TransitionAnimation::_movingFrom, &TransitionAnimation::_movingTo>();
}

Task<Ref<TransitionAnimation>> TransitionAnimation::Cover(float z)
{
    const Ref<TransitionAnimation> cover = Recycler::Get<TransitionAnimation>();
    cover->SetLocalPosition({0, 0, z});
    co_await cover->ShowFade(_defaultDuration);
    co_return cover;
}

Task<> TransitionAnimation::Uncover(Ref<TransitionAnimation> cover)
{
    co_await cover->HideFade(_defaultDuration);
    Recycler::Release(cover);
}

void TransitionAnimation::OnReceived()
{
    // The art covers a screen of 9:16.
    if (const Ref<Engine::Camera> camera = Camera()) {
        const Rectangle shown = camera->Extents();
        // The larger ratio wins, so that neither side is left bare: for 24 by 38.4 they are 1.11
        // and 1, and the scale is 1.11.
        const float scale = std::max(shown.Width / 21.6f, shown.Height / 38.4f);
        SetScale({scale, scale, 1});
    }
    Init();
}

void TransitionAnimation::Init() { _container->SetPosition(_movingFrom->Position()); }

Tween TransitionAnimation::ShowFade(float duration)
{
    return MoveLocal(_container, Vector3(0), duration)
        .OnStarted(*this, &TransitionAnimation::Init)
        .OnCompleted(*this, [] { Shown(); });
}

Tween TransitionAnimation::HideFade(float duration)
{
    return MoveTo(_container, _movingTo->Position(), duration).OnCompleted(*this, &TransitionAnimation::Init);
}

} // namespace Tarmora
