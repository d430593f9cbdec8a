/*
 * Turns the finger's places into a smooth line on the ground. Begin sets the first key point, Draw
 * adds further ones and bends a curve through them, and Release fades the line and hands it to the
 * recycler. _summaryPoints has two parts: the first _settledCount points are final, and SmoothTo
 * makes the rest anew at each Draw. _keyPoints is empty from OnReleased to the next Begin, and
 * Draw does nothing in that time.
 */
#include "core/kit/DrawLine.h"

#include "core/VibrationManager.h"
#include "core/kit/Bezier.h"
#include "engine/graphics/LineRenderer.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Random.h"
#include "engine/tweens/TweenValue.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>
#include <iterator>

namespace Tarmora
{

using namespace Engine;

void DrawLine::OnCreated()
{
    _initSortingOrder = _lineRenderer->SortingOrder();
    _initMaterial = _lineRenderer->SharedMaterial();
    // Enough for a line that crosses the screen twice.
    _keyPoints.reserve(128);
    _summaryPoints.reserve(512);
    _lineRenderer->Reserve(_summaryPoints.capacity());
}

void DrawLine::Begin(const Vector3& startPosition, std::shared_ptr<const DrawData> drawData)
{
    _drawData = std::move(drawData);
    _lineRenderer->SetWidth(_drawData->Width, _drawData->Width);
    _color = _drawData->LineColor;
    ApplyColor(_color);
    AddPoint(startPosition);
}

void DrawLine::ApplyColor(const Color& color) { _lineRenderer->SetColors(color, color); }

void DrawLine::AddPoint(const Vector3& point)
{
    // The curve must be made before the new point is added, as SmoothTo starts from the last key
    // point. The new one isn't in _summaryPoints yet: the next SmoothTo puts it there.
    if (!_keyPoints.empty())
        SmoothTo(point);
    _settledCount = _summaryPoints.size();
    _keyPoints.push_back(point);
    Vibrate();
}

void DrawLine::Vibrate()
{
    if (Clock::Time() <= _vibrateTime)
        return;
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    _vibrateTime += Random::Real(0.2f, 0.45f);
}

void DrawLine::Draw(const Vector3& point)
{
    // It may have been given back under the finger.
    if (_keyPoints.empty())
        return;
    const Vector3 currentPoint{point.x, _drawData->Height, point.z};
    const float distance = glm::distance(currentPoint, _keyPoints.back());
    // At a distance of 0.5 with the default 0.3 and 0.2, the share is 0.2 / 0.5 = 0.4, which puts
    // the key point 0.2 from the last one. The curve below covers the other 0.3.
    if (distance > _drawData->MaxKeyPointsSplitDistance)
        AddPoint(glm::mix(_keyPoints.back(), currentPoint, _drawData->TargetKeyPointsSplitDistance / distance));
    SmoothTo(currentPoint);
    _lineRenderer->SetPoints(_summaryPoints);
}

void DrawLine::SmoothTo(const Vector3& point)
{
    const Vector3& from = _keyPoints.back();
    // The first key point has none before it; taking it twice gives a straight start.
    const Vector3& before = _keyPoints.size() > 1 ? _keyPoints[_keyPoints.size() - 2] : from;
    _summaryPoints.resize(_settledCount);
    _summaryPoints.push_back(from);
    std::ranges::copy(SeatingPeople::Bezier::GetCurveImpruved(10, before, from, point, point, _drawData->BezierFactor,
                                                              _drawData->MinDistance),
                      std::back_inserter(_summaryPoints));
}

std::vector<Vector3> DrawLine::GetWorldSummaryPoints() const
{
    // Taken from the renderer, which Draw fills; Begin alone doesn't.
    return {_lineRenderer->Points().begin(), _lineRenderer->Points().end()};
}

void DrawLine::SetOrderInLayer(int layer) { _lineRenderer->SetSortingOrder(layer); }

void DrawLine::Release()
{
    TweenFromTo(*this, 1, 0, 0.5f,
                [this](float alpha) {
                    Color color = _color;
                    color.A = alpha;
                    ApplyColor(color);
                })
        .Ease(Ease::OutCubic)
        .OnCompleted(*this, [this] { Ambrell::UI::Recycler::Release(*this); });
}

void DrawLine::OnReleased()
{
    // A cleared vector keeps its capacity, so the room reserved in OnCreated serves the next line
    // too.
    _keyPoints.clear();
    _summaryPoints.clear();
    _vibrateTime = 0;
    _lineRenderer->SetPoints({});
    _lineRenderer->SetSortingOrder(_initSortingOrder);
    _lineRenderer->SetSharedMaterial(_initMaterial);
    _lineRenderer->SetValues({});
}

void DrawLine::Describe(Fields<DrawLine>& fields) { fields.Add<&DrawLine::_lineRenderer>(); }

} // namespace Tarmora
