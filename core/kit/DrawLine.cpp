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
    const Vector3 last = _keyPoints.back();
    if (const float distance = glm::distance(currentPoint, last); distance > _drawData->MaxKeyPointsSplitDistance)
        AddPoint(last + (currentPoint - last) * (_drawData->TargetKeyPointsSplitDistance / distance));
    SmoothAll(currentPoint);
}

void DrawLine::SmoothAll(const Vector3& currentPoint)
{
    _summaryPoints.clear();
    const auto addEdge = [&](const Vector3& before, const Vector3& from, const Vector3& to) {
        _summaryPoints.push_back(from);
        std::ranges::copy(SeatingPeople::Bezier::GetCurveImpruved(10, before, from, to, to, _drawData->BezierFactor,
                                                                  _drawData->MinDistance),
                          std::back_inserter(_summaryPoints));
    };
    for (std::size_t i = 0; i < _keyPoints.size(); ++i) {
        const bool isLast = i + 1 == _keyPoints.size();
        addEdge(_keyPoints[i > 0 ? i - 1 : 0], _keyPoints[i], isLast ? currentPoint : _keyPoints[i + 1]);
    }
    _lineRenderer->SetPoints(_summaryPoints);
}

std::vector<Vector3> DrawLine::GetWorldSummaryPoints() const
{
    return {_lineRenderer->Points().begin(), _lineRenderer->Points().end()};
}

void DrawLine::SetOrderInLayer(int layer) { _lineRenderer->SetSortingOrder(layer); }

void DrawLine::Release()
{
    _tween = TweenFromTo(*this, 1, 0, 0.5f,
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
    _tween.Kill();
    _keyPoints.clear();
    _vibrateTime = 0;
    _lineRenderer->SetPoints({});
    _lineRenderer->SetSortingOrder(_initSortingOrder);
    _lineRenderer->SetSharedMaterial(_initMaterial);
    _lineRenderer->SetValues({});
}

void DrawLine::Describe(Fields<DrawLine>& fields) { fields.Add<&DrawLine::_lineRenderer>(); }

} // namespace Tarmora
