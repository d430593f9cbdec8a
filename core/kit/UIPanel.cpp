/*
 * Shows a row of recycled markers that drop in one after another, take results from left to right
 * and fade out. Init lays out the row and fills _indicators, which the other methods walk;
 * OnDestroyed gives the markers back to the recycler.
 */
#include "core/kit/UIPanel.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;
using Ambrell::UI::Recycler;

void UIPanel::Describe(Fields<UIPanel>& fields)
{
    fields.Add<&UIPanel::_curve, &UIPanel::_curveOut, &UIPanel::_time, &UIPanel::_maxWidth>();
}

void UIPanel::Init(int count, float distance)
{
    for (int i = 0; i < count; ++i) {
        const Ref<Indicator> marker = Recycler::Get<Indicator>();
        const float step = marker->Width() + distance;
        // Centres the row on x = 0: three markers with a step of 2 stand at -2, 0 and 2.
        const float x = step * (static_cast<float>(i) - static_cast<float>(count - 1) / 2);
        marker->Object().SetLayer(Object().Layer()).PutInto(Object(), {x, HidePositionY, 0});
        marker->Init();
        _indicators.push_back(marker);
    }
    if (count > 0)
        ShrinkToFit((_indicators.back()->Width() + distance) * static_cast<float>(count) - distance);
}

void UIPanel::ShrinkToFit(float rowWidth)
{
    // A limit of 0 means none. A row of 10 at scale 1 with a limit of 8 gets 8 / 10 = 0.8.
    if (_maxWidth > 0 && rowWidth * Object().LocalScale().x > _maxWidth)
        Object().SetLocalScale(_maxWidth / rowWidth);
}

void UIPanel::Show()
{
    const TweenSequence drop = Sequence();
    for (float start = 0; const Ref<Indicator>& marker : _indicators) {
        // Starts lie a tenth of _time apart and each drop takes half of it, so neighbouring drops
        // overlap.
        drop.Insert(start, MoveLocalY(marker->Object(), 0, _time / 2).Ease(_curve));
        start += 0.1f * _time;
    }
    _sequence = drop;
}

void UIPanel::UpdateInfo(bool correct)
{
    // Results beyond the last marker are ignored.
    if (_currentIndex < _indicators.size())
        _indicators[_currentIndex++]->Setup(correct);
}

void UIPanel::Hide()
{
    for (const Ref<Indicator>& marker : _indicators)
        marker->TweenFade(0, _time / 2).Ease(_curveOut);
}

void UIPanel::PauseOrResumeGamePlay(bool isPause)
{
    for (const Ref<Indicator>& marker : _indicators)
        marker->PauseOrResumeGamePlay(isPause);
    _sequence.SetPaused(isPause);
}

void UIPanel::OnDestroyed()
{
    for (const Ref<Indicator>& marker : _indicators)
        Recycler::Release(marker);
    _indicators.clear();
}

} // namespace Tarmora::BaggageSorting
