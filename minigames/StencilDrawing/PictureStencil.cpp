/*
 * Leads a picture through its layers in order, and gives them their places in the drawing order
 * and a common progress.
 */
#include "minigames/StencilDrawing/PictureStencil.h"

#include "engine/objects/Values.h"

namespace Tarmora::StencilDrawing
{

using namespace Engine;

void PictureStencil::Describe(Fields<PictureStencil>& fields) { fields.Add<&PictureStencil::_stencils>(); }

void PictureStencil::HideAll()
{
    for (const Ref<Stencil>& layer : _stencils)
        layer->Hide();
}

void PictureStencil::SetRenderQueue(int lastRenderQueue)
{
    _lastRenderQueue = lastRenderQueue;
    if (_lastRenderQueue < 0 && !_stencils.empty())
        _lastRenderQueue = _stencils.front()->ImageMaterial().Queue;
    // If the queue before is 100, three layers get 101, 102 and 103, and 103 is kept as the start
    // for the next picture.
    for (const Ref<Stencil>& layer : _stencils)
        layer->SetRenderQueue(++_lastRenderQueue);
}

void PictureStencil::SetNextStencil()
{
    // The index is already one past the current layer, which is why IsComplete holds during the
    // last.
    if (!IsComplete())
        _currentStencil = _stencils[_currentIndex++];
}

float PictureStencil::CurrentPercentage() const
{
    float sum = 0;
    for (const Ref<Stencil>& layer : _stencils)
        sum += layer->CurrentPercentage();
    return sum / static_cast<float>(_stencils.size());
}

} // namespace Tarmora::StencilDrawing
