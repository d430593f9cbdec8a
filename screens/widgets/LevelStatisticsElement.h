#pragma once

#include "screens/widgets/LevelProgressIndicator.h"

#include <vector>

namespace Tarmora
{

// The present loop as a row of squares, one for each level, between its character's photo and the silhouette of the
// next one. One square is the marked one. The squares get the layer that the row has when they are laid out.
class LevelStatisticsElement final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    // Lays the row out anew and marks that level's square, which stays empty until ShowCurrentIndicator.
    void SetInfo(int currentLevelNumber);
    // For the debug panel's jumps: the same without marking.
    void ChangeInfo(int levelNumber);

    // Pops the whole row in.
    Engine::Tween Show(float duration);

    // None beyond the loop's end.
    Engine::Ref<LevelProgressIndicator> CurrentIndicator() const;
    // Pops its fill in. Without a marked square it gives the last such motion.
    Engine::Tween ShowCurrentIndicator();
    void HighlightCurrentElement();
    void HighlightNextElement() { HighlightElement(_currentIndicatorIndex + 1); }
    // Moves the mark and its pulse there, if there is such a square.
    void HighlightElement(int index);

    // A wave that runs over the squares again and again.
    void ShowBounceAnimation(float delay);
    void HideBounceAnimation();

    // Gives the squares back.
    void OnReleased() override;

    static void Describe(Engine::Fields<LevelStatisticsElement>& fields);

private:
    Engine::Ref<LevelProgressIndicator> IndicatorAt(int index) const;
    const IndicatorsData* DataFor(int levelCount) const;
    void AddIndicators(int currentLevelNumber);
    void ArrangeIndicators(float gap);
    // False if the next character has no art.
    bool SetPhotos();
    void Bounce();

    Engine::Ref<Engine::SpriteRenderer> _photo, _nextPhoto;
    Engine::Ref<Engine::SceneObject> _levelProgressPanel;
    Engine::Vector2 _levelProgressSize{0, 0};
    float _distance = 0;
    // The current level is yellow from the start, not green.
    bool _highlightCurrentLevel = false;
    std::vector<IndicatorsData> _indicatorsData;

    std::vector<Engine::Ref<LevelProgressIndicator>> _indicators;
    int _currentIndicatorIndex = 0;
    Engine::Vector3 _initIndicatorScale{1};
    Engine::Tween _indicatorSequence;
    // The wave, or the wait for it.
    Engine::Tween _bounceAnimation;
};

} // namespace Tarmora
