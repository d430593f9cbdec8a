#pragma once

#include "core/kit/BaseProgressIndicator.h"
#include "core/kit/SmilesProgressBar.h"

#include <vector>

namespace Tarmora
{

// A glowing badge at the end of a bar that turns into a face.
class PremiumIndicator final : public BaseProgressIndicator
{
public:
    void Init(const std::shared_ptr<Engine::Sprite>& indicator, const std::shared_ptr<Engine::Sprite>& fade,
              float percent, bool showLine) override;
    void Show(bool isAnimated, float delay) override;
    void CompleteAnimation() override;
    void OnReleased() override;

    static void Describe(Engine::Fields<PremiumIndicator>& fields);

private:
    // Behind the badge, or behind the face.
    void PutGlowUnder(Engine::SpriteRenderer& icon);

    Engine::Ref<Engine::SpriteRenderer> _glow;
    Engine::Ref<Engine::SpriteRenderer> _smileIcon;
    Engine::Ref<Engine::SpriteRenderer> _smileFade;
    std::vector<SmilesProgressBar::IndicatorData> _smiles; // one of them comes, by chance

    bool _isComplete = false;
    Engine::Tween _glowTween;
};

} // namespace Tarmora
