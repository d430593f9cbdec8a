/*
 * Plays the parts of the wrapping that run without the player, mostly by moving the handle at the
 * film's end. Init has to store the goal first; BeginFilmPulling then draws the handle out and
 * onto the item, while CutsceneUpdateFrame makes the body and the strip follow, and
 * OnMovingComplete hands over to the spool. PlayOutro cuts the strip in two, sends the roll home
 * and gives its body back to the FilmSelector. The teaching hand stands apart from this and has a
 * single tween, which HideHand replaces.
 */
#include "minigames/Wrapping/spool/SpoolCutsceneController.h"

#include "core/kit/SimpleInputManager.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"
#include "minigames/Wrapping/Knife.h"
#include "minigames/Wrapping/spool/DirectDrag.h"
#include "minigames/Wrapping/spool/FilmStrip.h"
#include "minigames/Wrapping/spool/SpoolController.h"
#include "minigames/Wrapping/table/SelectionController.h"

#include <utility>

namespace Tarmora::Wrapping
{

using namespace Engine;

void SpoolCutsceneController::Describe(Fields<SpoolCutsceneController>& fields)
{
    using Self = SpoolCutsceneController;
    fields.Base<SpoolControllerBase>()
        .Add<&Self::_selectionController, &Self::_inputManager, &Self::_filmTransform, &Self::_filmMaskTransform,
             &Self::_filmRoundMaskTransform, &Self::_filmDrag, &Self::_spool, &Self::_hand, &Self::_knife>();
}

void SpoolCutsceneController::OnCreated()
{
    // Read before the hand is shrunk to nothing, since PlayHandAnimation grows it back to this
    // scale.
    _handScale = _hand->LocalScale();
    _hand->SetLocalScale(0);
    _maskScale = _filmMaskTransform->LocalScale();
    _maskPos = _filmMaskTransform->LocalPosition();
    _dragStartPosition = _filmDrag->Object().LocalPosition();
}

// --- The pull ---

void SpoolCutsceneController::Init(const Vector3& itemAnchorPosition, bool useSmallMask)
{
    _itemAnchorPosition = itemAnchorPosition;
    _useSmallMask = useSmallMask;
}

Task<> SpoolCutsceneController::BeginFilmPulling()
{
    const Ref<SceneObject> handle = _filmDrag->Object().SetLocalPosition(Vector3(0));
    _filmTransform->SetLocalRotation(Vector3(0, 75, 0));
    _spool->Strip().EndAt(handle);
    _spool->SetFilmEnable(true);
    _selectionController->LockSelection();

    co_await Following(MoveLocal(handle, _dragStartPosition, 0.3f));
    co_await LookAt(_body, _itemAnchorPosition, 0.2f);
    // The mask is laid out by the body's right and forward, so the body must have finished its
    // turn to the anchor.
    LayOutMask();
    co_await Following(MoveTo(handle, _itemAnchorPosition, AtSpeed(0.9f)).Ease(Ease::InOutQuart));
    _filmDrag->SimulateActivation();
    OnMovingComplete();
}

Tween SpoolCutsceneController::Following(Tween handleMove)
{
    return handleMove.OnUpdated(*this, &SpoolCutsceneController::CutsceneUpdateFrame);
}

void SpoolCutsceneController::LayOutMask()
{
    const Vector3 from = _body->Position() + _body->Right() * 0.1f, to = _itemAnchorPosition + _body->Forward() * 0.2f;
    _filmMaskTransform->SetPosition((from + to) / 2.0f).SetLocalScaleX(glm::distance(from, to));
    _filmRoundMaskTransform->SetActive(false);
}

void SpoolCutsceneController::CutsceneUpdateFrame()
{
    const Vector3 body = _body->Position(), end = _filmDrag->Object().Position();
    // At a frame time of 1/60 the strip covers a third of the way it has left, from 1/20 on all of
    // it. Without the limit of 1 a slow frame would carry it past its goal.
    const float share = std::min(static_cast<float>(Clock::FrameTime()) * 20, 1.0f);
    AimBodyAt(end);
    _filmTransform->SetPosition(glm::mix(_filmTransform->Position(), (body + end) / 2.0f, share))
        .SetLocalScaleX(glm::mix(_filmTransform->LocalScale().x, glm::distance(body, end), share));
    const Vector2 tiling = _spool->WrinkleTiling();
    // A coordinate u becomes tiling * (u - 1), which is 0 at u = 1 for every tiling, so the
    // wrinkles stay put at that edge while the strip's length changes.
    _spool->FilmMesh().OwnMaterial()->SetTiling("_BumpMap", tiling, -tiling);
}

void SpoolCutsceneController::OnMovingComplete()
{
    const float size = _useSmallMask ? 0.5f : 1;
    // Scale and place take the same factor, so the small mask is the scene's own, shrunk towards
    // its parent's origin. The spool doesn't wait for these two tweens.
    ScaleTo(_filmMaskTransform, _maskScale * size, 0.6f);
    MoveLocal(_filmMaskTransform, _maskPos * size, 0.6f);
    _spool->OnFilmDragged();
}

// --- The outro ---

Tween SpoolCutsceneController::PlayOutro(std::function<void()> callback)
{
    // The spool inherits a _model of its own, so this one has to be fetched anew for each outro.
    _model = _spool->RollModel();
    if (!_model)
        return {};
    // This covers only the building of the sequence: if that throws, the caller gets an empty
    // tween and the callback isn't called.
    try {
        return BuildOutro(std::move(callback));
    } catch (const std::exception& error) {
        Log::Error(std::string("[Wrapping] SpoolCutsceneController. ") + error.what());
        return {};
    }
}

Tween SpoolCutsceneController::BuildOutro(std::function<void()> callback)
{
    const Ref<SceneObject> piece = CutStrip().Object();
    const Ref<SceneObject> edge = _knife->DuplacateIncisionMask().PutUnder(_filmTransform).SetLocalPositionX(-0.53f);
    // FlyHome is called while the sequence is being built and notes the roll's position at once.
    // Freed from its parent, the roll is still there when its flight begins, although the body
    // turns and is switched off before.
    _model->RemoveParent();

    MeshRenderer& film = *piece->Get<MeshRenderer>();
    const auto setAlpha = [&film](float alpha) { film.SetColor(Property::Color, {1, 1, 1, alpha}); };
    const Vector3 forward(0, 0, 1);
    return Sequence()
        .Append(Following(MoveTo(_filmDrag->Object(), _body->Position() + forward * 0.05f, 0.2f).Ease(Ease::InOutQuad)))
        .Join(TweenFromTo(film, 1, 0, 0.1f, setAlpha).Ease(Ease::InQuad))
        .Join(MoveBy(piece, forward * 0.5f, 0.1f).Ease(Ease::InOutQuad))
        .AppendCallback(*this, [this] { _body->SetActive(false); })
        .Append(RotateTo(piece, Vector3(0), 0.1f).Ease(Ease::InOutQuad))
        .Append(FlyHome())
        .AppendCallback(*this, [this, piece, edge, callback = std::move(callback)] {
            _spool->CurrentFilm()->TakeBodyBack();
            _spool->ForgetModel();
            Destroy(edge);
            Destroy(piece);
            Object().SetActive(false);
            callback();
        });
}

FilmStrip& SpoolCutsceneController::CutStrip()
{
    FilmStrip& piece = _spool->Strip().Part(_knife->CutPoint(), _filmDrag->Object());
    // Both values are read before the strip is changed. The halves cover the old length only if
    // the strip starts at its parent's origin: from 0 to 2 its middle is 1, and the halves of
    // length 1 get their middles at 0.5 and 1.5.
    const Vector3 place = _filmTransform->LocalPosition();
    const float half = _filmTransform->LocalScale().x / 2;
    _filmTransform->SetLocalPosition(place / 2.0f).SetLocalScaleX(half);
    piece.Object().SetLocalPosition(place * 1.5f).SetLocalScaleX(half);
    piece.LetGo();
    return piece;
}

// The table may be moving meanwhile. A roll whose set has left shrinks away, or it would land inside a new one.
Tween SpoolCutsceneController::FlyHome()
{
    const Ref<FilmSelector> roll = _spool->CurrentFilm();
    const auto fly = [this, roll, from = _model->Position()](float share) {
        // The goal is asked for on each update, so the roll follows its slot; only the start is
        // fixed.
        _model->SetPosition(glm::mix(from, roll->OriginPoint(), share));
        if (!roll->Object().IsActive())
            _model->SetLocalScale(1 - share * share);
    };
    return Sequence()
        .Append(TweenFromTo(*this, 0, 1, 0.2f, fly).Ease(Ease::InQuart))
        .Join(RotateTo(_model, roll->OriginRotation(), 0.1f));
}

// The flags of the two hands stay set, so a hand that was shown doesn't come back after a restart.
void SpoolCutsceneController::OnRestart()
{
    _filmDrag->Stop();
    HideHand();
}

// --- The hand ---

void SpoolCutsceneController::PlayRollHand(const std::function<void()>& callback)
{
    if (std::exchange(_isSecondHandAnimationPlayed, true))
        return;
    _hand->SetActive(true);
    _inputManager->Down.Add<&SpoolCutsceneController::OnHandInterrupted>(*this);
    const Vector3 from = _body->Position() + Vector3(0, 0, -0.1f);
    if (callback)
        callback();
    _hand->SetPosition(from);
    _handAnimation = Sequence()
                         .Append(ScaleTo(_hand, 0.8f, 0.3f).Ease(Ease::OutBack))
                         .Append(MoveY(_hand, from.y + 0.3f, 0.45f).Ease(Ease::InOutSine))
                         .Append(MoveY(_hand, from.y - 0.2f, 0.8f).Ease(Ease::InOutSine))
                         .Append(MoveY(_hand, from.y, 0.45f).Ease(Ease::InOutSine))
                         .AppendCallback(*this, &SpoolCutsceneController::HideHand);
}

void SpoolCutsceneController::PlayHandAnimation(const Vector3& from, const Vector3& to)
{
    if (std::exchange(_isFirstHandAnimationPlayed, true))
        return;
    _hand->SetActive(true);
    // The hand is placed in a step of the sequence, because each round leaves it at the far end
    // and the next has to begin at the start again.
    _handAnimation = Sequence()
                         .AppendCallback(*this, [this, from] { _hand->SetPosition(from - _body->Right() * 0.05f); })
                         .Append(ScaleTo(_hand, _handScale, 0.3f).Ease(Ease::OutBack))
                         .Append(MoveTo(_hand, to, 0.8f).Ease(Ease::InSine))
                         .Append(ScaleTo(_hand, 0, 0.3f).Ease(Ease::InBack))
                         .AppendInterval(0.6f)
                         .Loops(Endless);
}

void SpoolCutsceneController::OnHandInterrupted()
{
    _inputManager->Down.Remove<&SpoolCutsceneController::OnHandInterrupted>(*this);
    HideHand();
}

void SpoolCutsceneController::HideHand()
{
    // The drag animation is endless and would go on moving the hand while it shrinks. The object
    // is switched off only after the shrinking, which would otherwise not be seen.
    _handAnimation.Kill();
    _handAnimation = ScaleTo(_hand, 0, 0.3f).Ease(Ease::InBack).OnCompleted(*this, [this] { _hand->SetActive(false); });
}

} // namespace Tarmora::Wrapping
