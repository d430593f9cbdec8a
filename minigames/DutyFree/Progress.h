#pragma once

#include "engine/tweens/Curve.h"
#include "minigames/DutyFree/ModeConfig.h"
#include "minigames/DutyFree/ProgressIndicator.h"

namespace Tarmora::DutyFree
{

// The strip with the targets of all stages, side by side.
class Progress final : public Engine::Component
{
public:
    Engine::Event<ThingType> TargetFilled;
    // As many targets have become full as the present stage has.
    Engine::Event<> SwitchedPlatform;

    // The indicators wait above the screen, that far apart.
    void Init(const Option& option, float distance);
    void Show();
    void HidePanel();
    // An article was knocked. Kinds without a target are ignored.
    void UpdateProgressBar(ThingType thingType);

    static void Describe(Engine::Fields<Progress>& fields);

private:
    void CompleteTarget(ThingType thingType);
    Engine::Ref<ProgressIndicator> IndicatorOf(ThingType thingType) const;

    // The eases of coming and going, and the time that both are measured in.
    Engine::Curve _curve;
    Engine::Curve _curveOut;
    float _time = 0.75f;
    // The sign that the indicators lie on. It waits above the screen too.
    Engine::Ref<Engine::SpriteRenderer> _board;

    std::vector<Engine::Ref<ProgressIndicator>> _indicators;
    std::vector<ListData> _stages;
    std::size_t _currentListData = 0;
    // Full since the stage began.
    std::size_t _currentCountTarget = 0;
};

} // namespace Tarmora::DutyFree
