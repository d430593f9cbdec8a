#pragma once

#include "engine/objects/Static.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <functional>

namespace Engine
{

class SpriteRenderer;

} // namespace Engine

namespace Tarmora
{

// Dims what lies behind a view or a panel. It is lent by the recycler, transparent, and lies at z 0 of the layer that
// it is given.
class FadeScreen final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    using Completed = std::function<void()>;

    // The template's colour, without and with its alpha, once there has been a fade screen.
    static inline auto& DefaultInColor = Engine::Static<Engine::Color>({1, 1, 1, 0});
    static inline auto& DefaultOutColor = Engine::Static<Engine::Color>();
    static constexpr float DefaultInValue = 0.7f;
    static constexpr float DefaultDuration = 0.3f;

    // The alpha goes to `value`: from the colour that is given, else from where it is.
    Engine::Task<> Fade(float value, float duration, int layer);
    Engine::Task<> Fade(Engine::Color color, float value, float duration);
    Engine::Task<> Fade(Engine::Color color, float value, float duration, int layer);
    void Fade(float value, float duration, int layer, Completed completed);
    void Fade(Engine::Color color, float value, float duration, Completed completed);
    void Fade(Engine::Color color, float value, float duration, int layer, Completed completed);
    // For a sequence.
    Engine::Tween DoFade(Engine::Color fromColor, float value, float duration, int layer);

    // The usual fade under a view.
    Engine::Task<> Dim(int layer) { return Fade(DefaultInColor, 0.8f, DefaultDuration, layer); }
    // Fades it out and gives it back. Without one it ends at once.
    static Engine::Task<> Lift(Engine::Ref<FadeScreen> screen, int layer);

    void HideWithoutAnimation(float value);

    static void Describe(Engine::Fields<FadeScreen>& fields);

private:
    void OnCreated() override;
    void OnReleased() override;

    Engine::Ref<Engine::SpriteRenderer> _screenSprite;
};

} // namespace Tarmora
