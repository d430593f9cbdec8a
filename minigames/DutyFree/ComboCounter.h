#pragma once

#include "base/Text/Text.h"
#include "engine/tweens/Tween.h"
#include "minigames/DutyFree/ModeConfig.h"

#include <optional>

namespace Tarmora::DutyFree
{

// Counts the wanted articles and the stars of one drag, turns red at a wrong article, and praises a finished stage.
// With the magnet, which takes everything, it neither counts nor praises.
class ComboCounter final : public Engine::Component
{
public:
    void Init(const Option& option);
    void SetTypeBasket(BasketType basketType) { _basketType = basketType; }
    // An article was knocked, or a star, which has no kind, was collected.
    void UpdateInfo(std::optional<ThingType> thingType, bool isStar);
    // The target of that kind is full. The strip tells it a moment late: something else may have been knocked
    // meanwhile.
    void SetCurrentTarget(ThingType thingType) { _currentTarget = thingType; }
    // The praise pulses until something else is shown. The present target's kind is neither a hit nor a miss then.
    void ShowGreat();
    // The count begins anew.
    void HideAnimation();

    bool IsShowGreat() const { return _isShowGreat; }

    static void Describe(Engine::Fields<ComboCounter>& fields);

private:
    void Hit();
    void Miss();
    void WriteGreat();
    void Pulse();
    void StopAnimation();
    void ResetData();

    Engine::Ref<Engine::SceneObject> _textParent;
    Engine::Ref<Ambrell::UI::Text> _comboText;
    // The count, or the praise.
    Engine::Ref<Ambrell::UI::Text> _counterText;

    // The kinds that are hits.
    std::vector<ThingType> _targetThingType;
    // What was knocked last or has just become full, and what ended the last stage.
    std::optional<ThingType> _currentTarget, _previousTarget;
    BasketType _basketType = BasketType::Standard;
    Engine::Color _startColor;
    Engine::Tween _sequence;
    int _counter = 0;
    // The last article was a miss.
    bool _isFallThing = false;
    bool _isShowGreat = false;
};

} // namespace Tarmora::DutyFree
