#pragma once

#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <memory>

namespace Engine
{

class ParticleSystem;
class Sprite;
class SpriteRenderer;

} // namespace Engine

namespace Tarmora
{

// A marker on a progress bar. Its icon is covered until the progress gets there.
class BaseProgressIndicator : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    // Stays hidden until Show. The line divides the bar where the marker stands.
    virtual void Init(const std::shared_ptr<Engine::Sprite>& indicator, const std::shared_ptr<Engine::Sprite>& fade,
                      float percent, bool showLine);
    virtual void Show(bool isAnimated, float delay);
    void Hide(bool isAnimated);
    // The progress is there. Only the first call does anything.
    virtual void CompleteAnimation() = 0;
    void OnReleased() override;

    // The bar's value at which it is completed.
    float Percent() const { return _percent; }

    static void Describe(Engine::Fields<BaseProgressIndicator>& fields);

protected:
    // Stops what the icon does, and straightens it.
    void Rest();

    Engine::Ref<Engine::SpriteRenderer> Line;
    Engine::Ref<Engine::SpriteRenderer> Icon;
    Engine::Ref<Engine::SpriteRenderer> Fade; // over the icon
    Engine::Ref<Engine::ParticleSystem> Fx;

    Engine::Tween Sequence;
    Engine::Vector3 InitIconRotation{0, 0, 0};

private:
    float _percent = 0;
};

} // namespace Tarmora
