#pragma once

#include "base/Text/Text.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/tweens/Tween.h"
#include "minigames/DutyFree/Kinds.h"
#include "ui/elements/Element.h"
#include "ui/images/Image.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora::DutyFree
{

// One target: the picture of a kind fills up, and shines when it is full.
class ProgressIndicator final : public Ambrell::UI::Element, public Ambrell::UI::IRecyclable
{
public:
    static constexpr float MaxPercentage = 100;

    // In every frame in which the percentage is set to its top.
    Engine::Event<DutyFree::ThingType> OnCompleted;

    void Init(DutyFree::ThingType thingType, const std::shared_ptr<Engine::Sprite>& sprite, int maxCount);
    // One more article of its kind.
    void Fall();
    Engine::Tween ShowIndicator(float duration);
    Engine::Tween HideIndicator(float targetMove, float duration);

    DutyFree::ThingType ThingType() const { return _thingType; }
    // As it is shown: a moment behind the count.
    float CurrentPercentage() const { return _goalBalancePercentage; }

    static void Describe(Engine::Fields<ProgressIndicator>& fields);

private:
    void SetCurrentPercentage(float percentage);

    Engine::Ref<Engine::SpriteRenderer> _shine;
    Engine::Ref<Engine::SpriteRenderer> _backgroundSprite;
    Engine::Ref<Ambrell::UI::Image> _spriteProgress;
    Engine::Ref<Ambrell::UI::Text> _progressText;

    DutyFree::ThingType _thingType{};
    int _maxCount = 1;
    int _currentCount = 0;
    float _goalBalancePercentage = 0;
    Engine::Tween _runningTween;
};

} // namespace Tarmora::DutyFree
