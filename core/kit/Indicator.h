#pragma once

#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <memory>

namespace Engine
{

class Sprite;
class SpriteRenderer;

} // namespace Engine

namespace Tarmora::BaggageSorting
{

// One marker of a task strip: an empty slot, until its task is done or failed.
class Indicator final : public Ambrell::UI::Element, public Ambrell::UI::IRecyclable
{
public:
    // Empties the slot.
    void Init();
    // Marks the task.
    void Setup(bool correct);
    Engine::Tween TweenFade(float value, float time);
    void PauseOrResumeGamePlay(bool isPause) { _sequence.SetPaused(isPause); }

    static void Describe(Engine::Fields<Indicator>& fields);

private:
    Engine::Ref<Engine::SpriteRenderer> _back;       // the slot, the widest of all
    Engine::Ref<Engine::SpriteRenderer> _background; // the disc in it
    Engine::Ref<Engine::SpriteRenderer> _errorIcon;
    std::shared_ptr<Engine::Sprite> _correctSprite;
    std::shared_ptr<Engine::Sprite> _incorrectSprite;
    Engine::Tween _sequence;
};

} // namespace Tarmora::BaggageSorting
