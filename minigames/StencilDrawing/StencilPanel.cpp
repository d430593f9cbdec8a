/*
 * Slides a row of picture tiles in and out and turns a tap into a choice. A tap switches all tiles
 * off; a free tile then raises Selected at once, while a premium one waits in OfferPremium for its
 * video. The next Show switches the tiles on again, and RemoveButton closes the gap that a used
 * tile leaves. While IsPaintComplete is set, taps are ignored.
 */
#include "minigames/StencilDrawing/StencilPanel.h"

#include "core/publisher/AnalyticsController.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "screens/AdsManager.h"
#include "screens/views/PopupMessage.h"

namespace Tarmora::StencilDrawing
{

using namespace Engine;

namespace
{

constexpr const char* Placement = "suitcasePacking_stencil";

} // namespace

void StencilPanel::Describe(Fields<StencilPanel>& fields)
{
    fields.Add<&StencilPanel::_container, &StencilPanel::_size>();
}

void StencilPanel::Init(const std::vector<PictureStencilData>& list, const StencilInfoMap& info, float distance)
{
    _distance = distance;
    for (const PictureStencilData& entry : list) {
        const SceneObject& source = *info.Find(entry.Type)->Button.Get();
        const Ref<StencilButton> button = Copy(source, _container).PutInto(_container).Get<StencilButton>();
        button->Click.Add<&StencilPanel::ButtonOnClick>(*this);
        button->Init(entry);
        _stencilButtons[entry.Type] = button;
    }
    RecalculatePosition();
    // The row starts switched off and out of place, and stays so until the first Show.
    EnableButtons(false);
    Hide(false);
}

// A row about the container's middle, the first tile at the largest z.
void StencilPanel::RecalculatePosition()
{
    if (_stencilButtons.IsEmpty())
        return;
    // The first tile's size stands for all. Three tiles of 0.4 with a gap of 0.1 have a pitch of
    // 0.5 and lie at z = 0.5, 0 and -0.5.
    const float pitch = _stencilButtons.begin()->second->Size3D().z + _distance;
    float z = pitch * static_cast<float>(_stencilButtons.Count() - 1) / 2;
    for (const auto& [type, button] : _stencilButtons) {
        button->SetLocalPosition({0, 0, z});
        z -= pitch;
    }
}

Task<> StencilPanel::Show(bool isAnimated)
{
    // No tile can be chosen while the row is still moving.
    EnableButtons(false);
    _isShown = true;
    IsPaintComplete = false;
    co_await SlideTo(ShowPositionX, isAnimated, Ease::OutCubic);

    // The offer is tracked on the first Show only, however often the panel comes back.
    if (std::exchange(_isFirstAppearance, false))
        for (const auto& [type, button] : _stencilButtons)
            if (button->IsPremium())
                AnalyticsController::TrackRewardedOffer(Placement);
    EnableButtons(true);
}

Tween StencilPanel::Hide(bool isAnimated)
{
    _isShown = false;
    return SlideTo(HidePositionX, isAnimated, Ease::InCubic);
}

Tween StencilPanel::SlideTo(float x, bool isAnimated, Ease ease)
{
    // A slide that is still running would go on moving the container against the new one.
    _tween.Kill();
    if (isAnimated)
        return _tween = MoveLocalX(_container, x, 0.35f).Ease(ease);
    _container->SetLocalPositionX(x);
    return {};
}

void StencilPanel::HideAndRemoveButton(PictureStencilType type)
{
    // The tile goes after the slide out, so the player doesn't see the others close up.
    Hide(true).OnCompleted(*this, [this, type] { RemoveButton(type); });
}

void StencilPanel::RemoveButton(PictureStencilType type)
{
    const auto* button = _stencilButtons.Find(type);
    // A type that is unknown or already removed changes nothing.
    if (!button)
        return;
    (*button)->Object().SetActive(false);
    _stencilButtons.Remove(type);
    RecalculatePosition();
}

void StencilPanel::EnableButtons(bool value)
{
    for (const auto& [type, button] : _stencilButtons)
        button->SetEnable(value);
}

void StencilPanel::PauseGame()
{
    for (const auto& [type, button] : _stencilButtons)
        button->Pause();
}

void StencilPanel::ResumeGame()
{
    for (const auto& [type, button] : _stencilButtons)
        button->Resume();
}

void StencilPanel::ButtonOnClick(StencilButton& button)
{
    if (IsPaintComplete)
        return;
    // This comes before the video is asked for, so a second tap can't start another offer
    // meanwhile.
    EnableButtons(false);
    if (button.IsPremium()) {
        OfferPremium(button).Forget();
        return;
    }
    button.ShowChosen();
    Selected(button.StencilType(), false);
    _isUseStandardStencil = true;
}

Task<> StencilPanel::OfferPremium(Ref<StencilButton> button)
{
    // The flag is set during the video only if a free picture has been chosen before. After a
    // success it stays set until Show clears it; after a failure it is cleared below.
    IsPaintComplete = _isUseStandardStencil;
    if (co_await AdsManager::ShowReward(Placement, false) != AdsManager::State::Complete) {
        // The tiles work again before OfferFailed is raised, so its listeners find the panel ready
        // for another choice.
        EnableButtons(true);
        IsPaintComplete = false;
        PopupMessage::ShowNotAvailable({}, button->Position());
        OfferFailed();
        co_return;
    }
    _viewedReward = true;
    button->HidePremium(true);
    button->ShowChosen();
    Selected(button->StencilType(), true);
    AnalyticsController::SelectPremiumStencilTrackItem(NameOf(button->StencilType()),
                                                       AnalyticsController::SourceKind::Ads);
}

} // namespace Tarmora::StencilDrawing
