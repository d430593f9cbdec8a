#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"

#include <optional>

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// The player's stars, in a corner of the screen. It follows the balance by itself, also while it is hidden; stars that
// are won somewhere fly to it first.
class StarsPanel final : public Engine::Component
{
public:
    // Where flights end.
    Engine::Ref<Engine::SceneObject> StarsIcon;

    static Engine::Ref<StarsPanel> Instance() { return _instance; }

    // Shows or hides the whole counter. It is hidden at first.
    void SetEnabled(bool isEnabled);

    static void Describe(Engine::Fields<StarsPanel>& fields);

private:
    void OnCreated() override;

    Engine::Task<> SetStars(int newValue, int oldValue, std::optional<Engine::Vector3> position);
    // Brings the number to the balance after that change, unless it has been brought there or further.
    void Reach(int change, int balance, bool countsUp);
    void Show(int value);
    void NudgeIcon();

    static inline Engine::Ref<StarsPanel> _instance;

    Engine::Ref<Ambrell::UI::Text> _count;

    Engine::Tween _tween, _nudge;
    int _currentValue = 0;
    // Changes of the balance are numbered, since their stars may arrive in any order.
    int _lastChange = 0;
    int _reachedChange = 0;
};

} // namespace Tarmora
