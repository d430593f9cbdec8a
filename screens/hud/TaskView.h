#pragma once

#include "base/GameKinds.h"
#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Flag.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"
#include "ui/input/Controls.h"

namespace Engine
{

class Collider2D;
class SpriteRenderer;

} // namespace Engine

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// The boarding pass that tells what a level asks for: it swings in from the left, wobbles, and flies off to the right.
// A tap hurries it.
class TaskView final : public Engine::Component, public Ambrell::UI::IClickable
{
public:
    // Once, before the first Show.
    void Init();
    // Ends when the pass has come to rest; it leaves by itself.
    Engine::Task<> Show(GameModes gameMode);

    bool BlockerEnable() const;
    void SetBlockerEnable(bool isEnabled);

    void OnClick() override;

    static void Describe(Engine::Fields<TaskView>& fields);

private:
    void Hide();
    void StopTaps();

    Engine::Tween MovePass(const Engine::Flag& hasRested);
    Engine::Tween TurnPass() const;
    Engine::Tween SquashPass() const;
    Engine::Tween DimBackground() const;
    Engine::Tween FloatSmile(Engine::SpriteRenderer& smile, float delay, float sign) const;

    Engine::Ref<Engine::SpriteRenderer> _background;
    Engine::Ref<Engine::SceneObject> _notebook;
    Engine::Ref<Ambrell::UI::Text> _task;
    Engine::Ref<Engine::SpriteRenderer> _leftSmiles, _rightSmiles;
    Engine::Ref<Engine::Collider2D> _blocker;
    float SmileUpOffset = 8;

    Engine::Vector3 _initLeftSmilePosition{0}, _initRightSmilePosition{0};
    Engine::Tween _sequence;
    bool _isCanTap = false;
};

} // namespace Tarmora
