#pragma once

#include "engine/objects/Vectors.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"
#include "minigames/Wrapping/spool/SpoolControllerBase.h"

#include <functional>

namespace Tarmora
{

class SimpleInputManager;

} // namespace Tarmora

namespace Tarmora::Wrapping
{

class DirectDrag;
class FilmStrip;
class Knife;
class SelectionController;
class SpoolController;

// What the spool does by itself: it pulls the film onto the item, parts it again and sends the roll home. It also has
// the hand that teaches the player. It stands on the spool's object, and switches that off when the roll has left.
class SpoolCutsceneController final : public SpoolControllerBase
{
public:
    // Where the film is to be pulled to.
    void Init(const Engine::Vector3& itemAnchorPosition, bool useSmallMask);
    Engine::Task<> BeginFilmPulling();
    // The spool and the strip follow the handle on the end of the film.
    void CutsceneUpdateFrame();
    // The handle has reached the item.
    void OnMovingComplete();

    // Empty, and without a call, if there is no roll on the spool.
    Engine::Tween PlayOutro(std::function<void()> callback);

    // Each of the two hands shows once in a level: one holds and goes up and down, the other drags until it is hidden.
    void PlayRollHand(const std::function<void()>& callback);
    void PlayHandAnimation(const Engine::Vector3& from, const Engine::Vector3& to);
    void HideHand();

    void OnRestart();

    static void Describe(Engine::Fields<SpoolCutsceneController>& fields);

private:
    void OnCreated() override;

    Engine::Tween Following(Engine::Tween handleMove);
    void LayOutMask();
    Engine::Tween BuildOutro(std::function<void()> callback);
    // Returns the piece that stays on the item.
    FilmStrip& CutStrip();
    Engine::Tween FlyHome();
    void OnHandInterrupted();

    Engine::Ref<SelectionController> _selectionController;
    Engine::Ref<SimpleInputManager> _inputManager;
    Engine::Ref<Engine::SceneObject> _filmTransform; // the strip
    // They hide what of the strip goes behind the item, and what hangs round the roll before the first pull.
    Engine::Ref<Engine::SceneObject> _filmMaskTransform;
    Engine::Ref<Engine::SceneObject> _filmRoundMaskTransform;
    Engine::Ref<DirectDrag> _filmDrag;
    Engine::Ref<SpoolController> _spool;
    Engine::Ref<Engine::SceneObject> _hand;
    Engine::Ref<Knife> _knife;

    Engine::Vector3 _itemAnchorPosition{0};
    bool _useSmallMask = false;
    // As the scene has them.
    Engine::Vector3 _maskScale{1}, _maskPos{0}, _dragStartPosition{0}, _handScale{1};
    Engine::Tween _handAnimation;
    bool _isFirstHandAnimationPlayed = false;
    bool _isSecondHandAnimationPlayed = false;
};

} // namespace Tarmora::Wrapping
