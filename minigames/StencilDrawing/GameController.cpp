/*
 * Drives a level as a chain of event handlers and coroutines. A choice at the panel makes a
 * picture current and starts the roller; the roller's progress goes through the current layer to
 * the bar, and its completion brings up Done. Done leads either to the next layer or to the end of
 * the picture, from which the panel returns or the level completes. The steps share the current
 * picture and the count of chosen ones, which change together in MakeCurrent.
 */
#include "minigames/StencilDrawing/GameController.h"

#include "core/kit/WaitOutPause.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::StencilDrawing
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

// In the camera's rig: while choosing, while painting, and at the end.
constexpr Vector3 CameraPosition{-3.76f, 5.19f, 0};
constexpr Vector3 CameraPositionWithZoom{-3.19f, 4.75f, 0};
constexpr Vector3 EndCameraPosition{-1.6f, 6, 0};
constexpr Vector3 EndCameraRotation{70.274f, 89.264f, -1.078f};

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    using Self = GameController;
    fields.Add<&Self::_brushBucketController, &Self::_stencilController, &Self::_tableMesh, &Self::_doneButton,
               &Self::_topAnchor>();
}

void GameController::Init(const GameModeConfig& config, const Option& option)
{
    _camera = Camera::Main()->Object();
    SetTableColor(TableInfo::GetData(option.TableColor));
    _suitcase = CopyInPlace(*option.SuitcaseTemplate.Get(), Object()).Get<Suitcase>();
    _suitcase->Init(option.SuitcaseTexture);

    _doneButton->Init();
    _doneButton->Click.Add<&GameController::DoneButtonOnClick>(*this);
    Panel().Selected.Add<&GameController::PanelOnSelected>(*this);
    Panel().OfferFailed.Add<&GameController::PanelOnOfferFailed>(*this);
    _brushBucketController->Init();
    Roller().ChangeProgress.Add<&GameController::BrushOnChangeProgress>(*this);
    Roller().Completed.Add<&GameController::BrushDrawOnCompleted>(*this);
    _stencilController->Init(option.Stencils, config.StencilsInfo, option.StencilsPosition,
                             option.DistanceBetweenButtons);

    _smilesProgressBar = TakeProgressBar();
    _intermediateProgressBar = TakeProgressBar();
    // CountPictures asks the stencil controller, so this comes after that one's Init.
    _intermediateProgressBar->Init(CountPictures() - 1, true);
}

void GameController::SetTableColor(const TableInfo::TableData* data)
{
    // Without data the table keeps the look of its own material.
    if (!data)
        return;
    Material& material = *_tableMesh->OwnMaterial();
    material.SetColor(Property::Color, data->Color);
    material.SetColor("_EmissionColor", data->EmissionColor);
    material.SetTiling(Property::MainTex, data->Tilling);
}

Ref<SmilesProgressBar> GameController::TakeProgressBar() const
{
    const Ref<SmilesProgressBar> bar = SmilesProgressBar::HangOn(_topAnchor->Object());
    // Both bars hang on the same anchor, so each starts hidden and waits for its phase.
    bar->Hide(false);
    return bar;
}

void GameController::StartGame()
{
    Panel().Show(true).Forget();
    _intermediateProgressBar->Show(true);
}

Task<> GameController::PanelOnSelected(PictureStencilType type, bool isPremium)
{
    // From the second choice on Done stands beside the panel. It goes first, so that it can't be
    // pressed while the bar below is still moving.
    _doneButton->HideButton();
    co_await SetValueIntermediateProgressBar(isPremium);

    // Comes before the layer bar's Init, which takes its number of layers from the new current
    // picture. The picture bar has been hidden by now.
    MakeCurrent(_stencilController->GetStencil(type));
    _smilesProgressBar->Clear();
    _smilesProgressBar->Init(_currentPicture->CountStencils(), false);
    _smilesProgressBar->Show(true);
    Panel().HideAndRemoveButton(type);
    co_await MoveCamera(CameraPositionWithZoom);

    Stencil& layer = *_currentPicture->CurrentStencil();
    layer.Show();
    // A type without an entry leaves the roller at the size it had before.
    if (const auto* info = _stencilController->Info().Find(type))
        Roller().SetSize(Vector4(info->BrushSize, 0));
    _brushBucketController->Show(layer, _suitcase->CoverCollider->WorldBounds(), _currentPicture->Object().Position());
    Roller().StartDraw();
}

// Done may have been pressed in vain during the offer, and has hidden itself then.
void GameController::PanelOnOfferFailed()
{
    // Before the first choice there is no picture that Done could end, so the button stays hidden
    // then.
    if (_currentPictureIndex > 0 && !_doneButton->IsShown())
        _doneButton->ShowButton();
}

Task<> GameController::SetValueIntermediateProgressBar(bool isPremium)
{
    if (isPremium)
        _intermediateProgressBar->ChangeMaxValue(1);
    // MakeCurrent raises the index only after this, hence the 1. For the second of four pictures
    // the index is still 1, and the bar runs to 2 / 4 = 0.5.
    const float chosen = static_cast<float>(_currentPictureIndex + 1) / static_cast<float>(CountPictures());
    co_await _intermediateProgressBar->SetAnimationValue(chosen, 0.35f, Ease::Linear);
    co_await Delay(600ms);
    co_await _intermediateProgressBar->Hide(true, Ease::InQuad);
}

// It lies over all that were painted before.
void GameController::MakeCurrent(const Ref<PictureStencil>& picture)
{
    // Must read the previous picture before _currentPicture is replaced below. The first picture
    // has none before it and passes -1, which starts from its own material's queue.
    picture->SetRenderQueue(_currentPicture ? _currentPicture->LastRenderQueue() : -1);
    // Uses the index before it is raised: the first picture lies at height 0, the second one
    // offset higher, the third two.
    picture->Object().SetLocalPositionY(static_cast<float>(_currentPictureIndex) * StencilController::PictureOffsetY);
    picture->SetNextStencil();
    _currentPicture = picture;
    ++_currentPictureIndex;
}

void GameController::BrushOnChangeProgress(float value)
{
    // The layer comes first, because the picture's mean is taken from its layers. With three
    // layers, one finished and the second at 0.5, the bar gets (1 + 0.5 + 0) / 3 = 0.5.
    _currentPicture->CurrentStencil()->SetPercentage(value);
    _smilesProgressBar->SetValue(_currentPicture->CurrentPercentage());
}

// Serves two situations. While the panel is shown, it ends the level if enough is painted;
// otherwise it falls through and ends the last picture again, which brings the panel and Done
// back. While a picture is painted, only the lower part runs.
void GameController::DoneButtonOnClick()
{
    // Hidden at each press, so that the steps started below aren't started twice.
    _doneButton->HideButton();
    if (Panel().IsShown()) {
        if (Panel().IsPaintComplete)
            return;
        if (_stencilController->IsCanComplete()) {
            // Set before Complete starts, so that another press during its waits returns above.
            Panel().IsPaintComplete = true;
            Complete().Forget();
            return;
        }
        // Too early: the last picture ends once more, and no other may begin meanwhile.
        Panel().EnableButtons(false);
    }

    Roller().StopDraw();
    _currentPicture->CurrentStencil()->HideFrame();
    // True as soon as the last layer is current, so here it tells whether the layer just painted
    // was the last. With three layers, the first two presses go on to the next layer and the third
    // ends the picture.
    if (_currentPicture->IsComplete())
        PictureOnComplete().Forget();
    else
        GoOnToNextLayer().Forget();
}

Task<> GameController::GoOnToNextLayer()
{
    _currentPicture->SetNextStencil();
    // A copy of the reference, which keeps hold of this layer across the waits below.
    const Ref<Stencil> layer = _currentPicture->CurrentStencil();
    // The waits keep the order: the bucket changes its colour, the card starts to slide in, the
    // roller dips, and only then does drawing start again.
    co_await _brushBucketController->ChangeBucketColor(*layer, _suitcase->CoverCollider->WorldBounds());
    layer->Show();
    co_await _brushBucketController->DipBrushInBucket(_currentPicture->Object().Position());
    Roller().StartDraw();
}

Task<> GameController::PictureOnComplete()
{
    // Not awaited, so the bar leaves while the roller returns to the bucket.
    _smilesProgressBar->Hide(true, Ease::OutQuad);
    co_await _brushBucketController->Hide();
    // Hung under the cover, so the painted picture follows it from here on.
    _currentPicture->Complete(_suitcase->CoverCollider->Object());
    co_await MoveCamera(CameraPosition);

    // The index counts the chosen pictures, the current one included: after the fourth of four it
    // is 4, and the level ends without showing the panel again.
    if (_currentPictureIndex >= CountPictures()) {
        co_await Complete();
        co_return;
    }
    Panel().Show(true).Forget();
    _intermediateProgressBar->Show(true);
    _doneButton->ShowButton();
}

Task<> GameController::Complete()
{
    // Reported only if the level has a premium picture and the panel holds no viewed reward.
    if (const auto premium = _stencilController->GetPremiumType(); premium && !Panel().ViewedReward())
        AnalyticsController::PremiumStencilItemLoss(NameOf(*premium), AnalyticsController::SourceKind::Ads);
    co_await Panel().Hide(true);

    // Neither motion is awaited, so the camera travels while the suitcase plays its animation.
    RotateLocal(_camera, EndCameraRotation, 0.6f).Ease(Ease::InQuad);
    MoveLocal(_camera, EndCameraPosition, 0.6f).Ease(Ease::InQuad);
    co_await _suitcase->PlayFinalAnimation();
    co_await WaitOutPause();
    Completed();
}

Tween GameController::MoveCamera(const Vector3& position)
{
    return MoveLocal(_camera, position, 0.35f).Ease(Ease::InQuad);
}

} // namespace Tarmora::StencilDrawing
