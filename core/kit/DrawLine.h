#pragma once

#include "core/kit/DrawData.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <memory>
#include <vector>

namespace Engine
{

class LineRenderer;
class Material;

} // namespace Engine

namespace Tarmora
{

// A way that the finger draws on the ground, smoothed. It is lent by the recycler, and Release fades it and gives it
// back.
class DrawLine : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    // Whoever leads a line asks for the ground at places no further apart than this along the finger's way, in the
    // views' units.
    static constexpr float FingerStep = 0.25f;

    // The start lies at the data's height. What its owner changes in the data holds for the rest of the line.
    void Begin(const Engine::Vector3& startPosition, std::shared_ptr<const DrawData> drawData);
    // The finger is there now. One key point follows it at the most, and a curve goes the rest of the way.
    void Draw(const Engine::Vector3& point);
    // The way as it is seen.
    std::vector<Engine::Vector3> GetWorldSummaryPoints() const;
    void Release();

    void SetOrderInLayer(int layer);
    // What is changed of its look holds until it is given back.
    Engine::LineRenderer& LineRenderer() const { return *_lineRenderer; }

    void OnReleased() override;

    static void Describe(Engine::Fields<DrawLine>& fields);

private:
    void OnCreated() override;
    void ApplyColor(const Engine::Color& color);
    void AddPoint(const Engine::Vector3& point);
    void Vibrate();
    void SmoothTo(const Engine::Vector3& point);

    Engine::Ref<Engine::LineRenderer> _lineRenderer;

    std::shared_ptr<const DrawData> _drawData;
    Engine::Color _color;
    std::vector<Engine::Vector3> _keyPoints;
    // With the smoothing points between them, and those from the last one to the finger.
    std::vector<Engine::Vector3> _summaryPoints;
    // How many of these lie before the last key point, and stay as they are.
    std::size_t _settledCount = 0;
    double _vibrateTime = 0;

    int _initSortingOrder = 0;
    std::shared_ptr<Engine::Material> _initMaterial;
};

} // namespace Tarmora
