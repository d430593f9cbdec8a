#pragma once

#include "engine/graphics/MeshRenderer.h"

namespace Tarmora::SuitcasePacking
{

// What is seen of a thing.
class ThingView final : public Engine::Component
{
public:
    // A dragged thing is drawn over everything else, and no shadow falls on it.
    void SetDragMode(bool value);
    void SetLayer(int layer);

    static void Describe(Engine::Fields<ThingView>& fields);

private:
    Engine::Ref<Engine::MeshRenderer> _meshRenderer;
    // What is below the view is a shadow of its own, and stays on its layer.
    bool _internalShadow = false;
};

} // namespace Tarmora::SuitcasePacking
