#pragma once

#include "minigames/StencilDrawing/GameModeConfig.h"
#include "minigames/StencilDrawing/Stencil.h"

namespace Tarmora::StencilDrawing
{

// A picture for the lid: layers of one colour each, which are painted one over the other.
class PictureStencil final : public Engine::Component
{
public:
    void Init(const PictureStencilData& data) { _data = data; }
    void HideAll();
    // Its layers are drawn in their order, after that queue. A negative one stands for their material's own.
    void SetRenderQueue(int lastRenderQueue);
    // After the last layer it does nothing.
    void SetNextStencil();
    // From now on it moves with that object.
    void Complete(const Engine::Ref<Engine::SceneObject>& parent) { Object().PutUnder(parent); }

    const PictureStencilData& Data() const { return _data; }
    int CountStencils() const { return static_cast<int>(_stencils.size()); }
    // None before the first SetNextStencil.
    const Engine::Ref<Stencil>& CurrentStencil() const { return _currentStencil; }
    // Every layer has been made current: true already while the last one is being painted.
    bool IsComplete() const { return _currentIndex >= _stencils.size(); }
    // The mean of its layers, 0 to 1.
    float CurrentPercentage() const;
    // For the SetRenderQueue of the next picture.
    int LastRenderQueue() const { return _lastRenderQueue; }

    static void Describe(Engine::Fields<PictureStencil>& fields);

private:
    // Three at the most, since the bar has no more faces.
    std::vector<Engine::Ref<Stencil>> _stencils;

    PictureStencilData _data;
    Engine::Ref<Stencil> _currentStencil;
    std::size_t _currentIndex = 0;
    int _lastRenderQueue = 0;
};

} // namespace Tarmora::StencilDrawing
