#pragma once

#include "base/GameKinds.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Axes.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <functional>
#include <memory>
#include <span>
#include <vector>

namespace Engine
{

class Sprite;
class SpriteRenderer;

} // namespace Engine

namespace Tarmora
{

class BaseProgressIndicator;

// The progress of a level, with faces that cheer when it reaches them:
//
//     _bar = SmilesProgressBar::HangOn(_topAnchor->Object());
//     _bar->Init(3, true);  // three faces, and something for those who watch a video
//     _bar->Show(true);
//     _bar->SetValue(0.4f);
//     _bar->ChangeMaxValue(1); // the video was watched: the rest can be filled, too
//     _bar->Hide(true);
class SmilesProgressBar final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    // How a marker looks, and what lies over it until it is reached.
    struct IndicatorData
    {
        Tarmora::EmojiType EmojiType{};
        std::shared_ptr<Engine::Sprite> Indicator;
        std::shared_ptr<Engine::Sprite> Fade;

        static void Describe(Engine::Fields<IndicatorData>& fields);
    };

    // Told the value whenever it is set, by Clear and Init too.
    Engine::Event<float> Changed;

    // Takes an empty one from the recycler, which gets it back when the parent is destroyed.
    static Engine::Ref<SmilesProgressBar> HangOn(Engine::SceneObject& parent,
                                                 const Engine::Vector3& position = Engine::Vector3(0));

    // One to three faces. The bar is hidden, and its value ends at the last face.
    void Init(int count, bool isPremium);
    void Show(bool isAnimated);
    // A hidden bar that isn't animated has told `completed` before this returns.
    Engine::Tween Hide(bool isAnimated, Engine::Ease ease = Engine::Ease::OutQuad,
                       const std::function<void()>& completed = {});
    // Takes the faces away.
    void Clear();

    // While the premium part is filled, that of the last face.
    float Value() const { return _value; }
    // Reaches one marker at the most: one that was passed over is reached by the next call.
    void SetValue(float value);
    Engine::Tween SetAnimationValue(float value, float duration, Engine::Ease ease = Engine::Ease::OutQuad,
                                    const std::function<void()>& onComplete = {});

    // Where the last face is: the player has done enough.
    float MinValue() const { return _minValue; }
    float MaxValue() const { return _maxValue; }
    void ChangeMaxValue(float value) { _maxValue = value; }

    void OnReleased() override { Clear(); }

    static void Describe(Engine::Fields<SmilesProgressBar>& fields);

private:
    void AddIndicators(std::span<const EmojiType> smiles, bool isPremium);
    template<class Indicator>
    void AddIndicator(const IndicatorData& look, std::size_t place, std::size_t places);
    const IndicatorData& LookOf(EmojiType type) const;
    void StopTweens();

    Ambrell::UI::Axes _axes = Ambrell::UI::Axes::Horizontal;
    // Both begin where the bar does.
    Engine::Ref<Engine::SpriteRenderer> _progressSprite;
    Engine::Ref<Engine::SpriteRenderer> _premiumProgressSprite;
    float _maxSize = 1; // a full one, in units
    // The markers stand along its x.
    Engine::Ref<Engine::SceneObject> _indicatorsTransform;
    std::vector<IndicatorData> _defaultIndicatorData;
    IndicatorData _premiumIndicatorData;

    float _value = 0;
    float _minValue = 0;
    float _maxValue = 0;
    // In the bar's order, the premium one last.
    std::vector<Engine::Ref<BaseProgressIndicator>> _indicators;
    std::size_t _currentIndex = 0; // the next to be reached
    bool _hasPremiumIndicator = false;
    Engine::Tween _sequence;
    Engine::Tween _changeValueTweener;
};

} // namespace Tarmora
