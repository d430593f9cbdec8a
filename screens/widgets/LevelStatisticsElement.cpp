/*
 * Builds a row of pooled squares for the present loop, spreads them evenly about the panel's
 * centre and sets the two photos. Laying out gives the old squares back first, then fetches new
 * ones and works out the scale that fits them. That scale is shared with the wave, which swells
 * from it and returns to it. The mark is just an index into the row, checked at every use, so it
 * may point past the end without harm.
 */
#include "screens/widgets/LevelStatisticsElement.h"

#include "core/config/LevelCycleConfig.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/recycler/Recycler.h"

#include <utility>

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::Recycler;

namespace
{

// Only longer rows are shrunk to fit.
constexpr std::size_t MaxUnshrunk = 80;

} // namespace

void LevelStatisticsElement::Describe(Fields<LevelStatisticsElement>& fields)
{
    using Self = LevelStatisticsElement;
    fields.Add<&Self::_photo, &Self::_nextPhoto, &Self::_levelProgressPanel, &Self::_levelProgressSize,
               &Self::_distance, &Self::_highlightCurrentLevel, &Self::_indicatorsData>();
}

// --- The row ---

void LevelStatisticsElement::SetInfo(int currentLevelNumber)
{
    // Gives back the former row, as AddIndicators appends to whatever list it finds.
    OnReleased();
    AddIndicators(currentLevelNumber);
    if (!SetPhotos())
        Log::Error("[LevelStatisticsElement] Next config not found!");
    _currentIndicatorIndex = currentLevelNumber;
    // Init has shown the fill of the current level; hidden again, it can be popped in by
    // ShowCurrentIndicator.
    if (const auto current = CurrentIndicator())
        current->HideFill();
}

void LevelStatisticsElement::ChangeInfo(int levelNumber)
{
    OnReleased();
    AddIndicators(levelNumber);
    SetPhotos();
}

void LevelStatisticsElement::OnReleased()
{
    _indicatorSequence.Kill();
    // The list is emptied before the squares go back, so a second call has nothing to release
    // twice.
    for (const auto& indicator : std::exchange(_indicators, {}))
        Recycler::Release(indicator);
}

const IndicatorsData* LevelStatisticsElement::DataFor(int levelCount) const
{
    // The first entry that is large enough wins, so the list has to rise by MaxValue. With limits
    // of 10 and 20, 12 levels get the second entry; 25 fit neither and get the first.
    for (const IndicatorsData& data : _indicatorsData)
        if (data.MaxValue >= levelCount)
            return &data;
    return _indicatorsData.empty() ? nullptr : &_indicatorsData.front();
}

void LevelStatisticsElement::AddIndicators(int currentLevelNumber)
{
    const int loop = LevelController::LevelLoop();
    const SettingModel* const setting = SceneLoader::Instance().GetSettingModel(loop);
    // Without a setting the row stays empty, and so no square can be marked.
    if (!setting)
        return Log::Error("[LevelStatisticsElement] Level data is null");

    const IndicatorsData* const data = DataFor(setting->CountModes());
    const auto rewards = SceneLoader::Instance().GetRewardsByLoop(loop);
    for (int level = 0; level < setting->CountModes(); ++level) {
        // Null if this level has no reward, which is why the completed flag below tests the
        // pointer before using it.
        const RewardModel* const reward = rewards.Find(level);
        const auto indicator = _indicators.emplace_back(Recycler::Get<LevelProgressIndicator>());
        indicator->Object().PutInto(_levelProgressPanel).SetLayer(Object().Layer());
        // The current level counts as completed too: with 2 as the current one, levels 0, 1 and 2
        // are filled, and 2 is yellow only if highlighting is on.
        indicator->Init({.IsLevelCompleted = level <= currentLevelNumber,
                         .IsCurrentLevel = level == currentLevelNumber && _highlightCurrentLevel,
                         .RewardExpected = reward != nullptr,
                         .IsRewardCompleted = reward && PlayerData::HaveReward(reward->Type, level)},
                        data);
    }
    // ArrangeIndicators reads the first square's width, so it must not be called with an empty
    // row.
    if (!_indicators.empty())
        ArrangeIndicators(data ? data->Distance : _distance);
}

void LevelStatisticsElement::ArrangeIndicators(float gap)
{
    const auto count = static_cast<float>(_indicators.size());
    const float step = _indicators.front()->Width() + gap;
    // There is one gap fewer than squares: four squares of width 1 with gaps of 0.5 have a step of
    // 1.5 and a total of 5.5.
    const float total = step * count - gap;
    const bool shrinks = _indicators.size() > MaxUnshrunk && total > _levelProgressSize.x;
    // Only x shrinks, so the squares get narrower but keep their height. A total of 121 on a panel
    // 60.5 wide gives 0.5.
    _initIndicatorScale = {shrinks ? _levelProgressSize.x / total : 1, 1, 1};

    // Counts in steps from the centre: four squares stand at -1.5, -0.5, 0.5 and 1.5 steps, and
    // with a step of 1.5 the first lies at -2.25.
    float place = -(count - 1) / 2;
    for (const auto& indicator : _indicators) {
        indicator->Object().SetLocalPositionX(place * step * _initIndicatorScale.x);
        indicator->Container().SetLocalScale(_initIndicatorScale);
        place += 1;
    }
}

bool LevelStatisticsElement::SetPhotos()
{
    const LevelCycleConfig& art = LevelCycleConfig::Instance();
    // Missing art leaves the photo as it was; only the next character's art decides the result.
    if (const CycleData* const own = art.GetDataForCycle(PlayerData::CharacterType()))
        _photo->SetSprite(own->CharacterPhoto);
    const CycleData* const next = art.GetDataForCycle(LevelController::GetNextCharacterCycle());
    if (next)
        _nextPhoto->SetSprite(next->CharacterSilhouette);
    return next != nullptr;
}

Tween LevelStatisticsElement::Show(float duration)
{
    Object().SetLocalScale(0);
    // The row waits 0.2 and then grows, so a duration of 0.4 takes 0.64 in all.
    return Sequence().AppendInterval(0.2f).Append(ScaleTo(Object(), 1, duration * 1.1f).Ease(Ease::OutBack));
}

// --- The marked square ---

Ref<LevelProgressIndicator> LevelStatisticsElement::IndicatorAt(int index) const
{
    if (index < 0 || index >= std::ssize(_indicators))
        return {};
    return _indicators[static_cast<std::size_t>(index)];
}

Ref<LevelProgressIndicator> LevelStatisticsElement::CurrentIndicator() const
{
    return IndicatorAt(_currentIndicatorIndex);
}

Tween LevelStatisticsElement::ShowCurrentIndicator()
{
    if (const auto current = CurrentIndicator())
        _indicatorSequence = current->Show();
    return _indicatorSequence;
}

void LevelStatisticsElement::HighlightCurrentElement()
{
    if (const auto current = CurrentIndicator())
        current->PlayHighlight();
}

void LevelStatisticsElement::HighlightElement(int index)
{
    // Checked before the old pulse is stopped: in a row of five, asking for index 5 leaves the
    // mark on 4 pulsing.
    if (!IndicatorAt(index))
        return;
    if (const auto current = CurrentIndicator())
        current->StopHighlight();
    _currentIndicatorIndex = index;
    HighlightCurrentElement();
}

// --- The wave ---

void LevelStatisticsElement::ShowBounceAnimation(float delay)
{
    // Ends any earlier wave or wait, and lets the new wave start from squares at rest.
    HideBounceAnimation();
    _bounceAnimation = CallAfter(delay, *this, &LevelStatisticsElement::Bounce);
}

void LevelStatisticsElement::Bounce()
{
    const TweenSequence wave = Sequence();
    float start = 0;
    for (const auto& indicator : _indicators) {
        // Each square swells and shrinks in 0.24, and the next one sets out 0.06 after it, so they
        // overlap. Ten squares take 0.78, and with the pause a round lasts 2.78.
        wave.Insert(start,
                    ScaleTo(indicator->Container(), _initIndicatorScale * 1.2f, 0.12f).Loops(2, Loop::BackAndForth));
        start += 0.06f;
    }
    // Takes the place of the finished wait, so HideBounceAnimation can stop the wave through the
    // same handle.
    _bounceAnimation = wave.AppendInterval(2).Loops(Endless);
}

void LevelStatisticsElement::HideBounceAnimation()
{
    _bounceAnimation.Kill();
    // A wave cut off midway leaves squares partly swollen.
    for (const auto& indicator : _indicators)
        indicator->Container().SetLocalScale(_initIndicatorScale);
}

} // namespace Tarmora
