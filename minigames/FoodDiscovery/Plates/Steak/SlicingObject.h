#pragma once

#include "minigames/FoodDiscovery/Plates/Steak/SlicingCut.h"

#include <vector>

namespace Tarmora::FoodDiscovery
{

// The steak's slices, which stand below it in the order in which they are cut.
class SlicingObject final : public Engine::Component
{
public:
    void Init(float maxRotation, int punchCount, const Engine::Vector3& cutObjectOffset);
    // The next slice slides away, the first one farthest. The last one stays.
    void Cut();
    // All lean over, the last one most.
    void Punch();

    bool CanCut() const { return _currentIndex + 1 < _segments.size(); }
    bool CanPunch() const { return _currentPunch < _punchCount; }
    const std::vector<Engine::Ref<SlicingCut>>& Segments() const { return _segments; }

    static void Describe(Engine::Fields<SlicingObject>& fields);

private:
    void OnCreated() override;

    Engine::Vector3 _cutObjectOffset{-0.0015f, 0, 0.0015f}; // the gap between two slices
    float _maxRotation = 45;
    int _punchCount = 3;

    std::vector<Engine::Ref<SlicingCut>> _segments;
    std::size_t _currentIndex = 0;
    int _currentPunch = 0;
};

} // namespace Tarmora::FoodDiscovery
