#pragma once

#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora
{

// The cover behind which scenes are changed: it slides in from one side and out to the other. It is lent by the
// recycler, as large as the screen needs it.
class TransitionAnimation final : public Ambrell::UI::Element, public Ambrell::UI::IReceivable
{
public:
    // Any cover has just closed.
    static inline Engine::Event<> Shown;

    // Borrows a cover, and gives it once it has closed.
    static Engine::Task<Engine::Ref<TransitionAnimation>> Cover(float z = -20);
    // Opens it, and gives it back.
    static Engine::Task<> Uncover(Engine::Ref<TransitionAnimation> cover);

    // Puts it where it comes from.
    void Init();
    Engine::Tween ShowFade(float duration);
    Engine::Tween HideFade(float duration);

    static void Describe(Engine::Fields<TransitionAnimation>& fields);

private:
    static constexpr float _defaultDuration = 0.8f;

    void OnReceived() override;

    Engine::Ref<Engine::SceneObject> _container, _movingFrom, _movingTo;
};

} // namespace Tarmora
