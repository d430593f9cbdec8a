#pragma once

#include "engine/tasks/Task.h"
#include "minigames/StencilDrawing/Brush.h"
#include "minigames/StencilDrawing/PaintBucket.h"

namespace Tarmora::StencilDrawing
{

// Moves roller and bucket together: they come in for a picture, the roller dips between its layers, and both leave.
// `brushBounds` is the box that holds the dragged roller, `brushPosition` the place over which it lands.
class BrushBucketController final : public Engine::Component
{
public:
    void Init();
    // The bucket slides in with the layer's colour, and the roller jumps out of it.
    Engine::Tween Show(Stencil& stencil, const Engine::Bounds& brushBounds, const Engine::Vector3& brushPosition);
    Engine::Tween ChangeBucketColor(Stencil& stencil, const Engine::Bounds& brushBounds);
    // The roller fetches the bucket's colour, and comes back.
    Engine::Tween DipBrushInBucket(const Engine::Vector3& brushPosition);
    // Ends when the roller lies in the bucket; that slides out afterwards.
    Engine::Task<> Hide();

    StencilDrawing::Brush& Brush() const { return *_brush; }
    PaintBucket& Bucket() const { return *_paintBucket; }
    Engine::Vector3 BucketPosition() const { return _paintBucket->Point->Position(); }

    static void Describe(Engine::Fields<BrushBucketController>& fields);

private:
    static constexpr Engine::Vector3 RotationInBasket{-62.99f, 90, 180};

    Engine::Tween JumpIntoBucket() const;
    Engine::Tween BrushDoPutDown(const Engine::Vector3& point);

    Engine::Ref<StencilDrawing::Brush> _brush;
    Engine::Ref<PaintBucket> _paintBucket;
};

} // namespace Tarmora::StencilDrawing
