#pragma once

#include "engine/tasks/Task.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePage.h"
#include "ui/views/BasePopup.h"

// A few views to try the families with: `skyquay --scene SampleViews`.
namespace Ambrell::UI::Samples
{

// Its buttons are called by what they do: "Back", or the class of the view that they open. If it has a child "Body",
// that grows and shrinks.
template<class Family>
class SampleView : public Family
{
    void OnCreate() override;
    void PlayAnimationOpen(const Engine::Ref<View>&) override { Appear().Forget(); }
    void PlayAnimationClose(const Engine::Ref<View>&) override { Disappear().Forget(); }
    Engine::Task<> Appear();
    Engine::Task<> Disappear();
};

class LoadingPage final : public SampleView<BasePage>, public ILoadingPage
{};
class HallPage final : public SampleView<BasePage>, public IMainPage
{};
class GatePage final : public SampleView<BasePage>
{};
class MapPopup final : public SampleView<BasePopup>
{};
class GiftPopup final : public SampleView<BasePopup>
{};
class DelayBox final : public SampleView<BaseMessageBox>
{};
class RatingBox final : public SampleView<BaseMessageBox>
{};

// Stands in the scene, and opens the first page.
class SampleViews final : public Engine::Component
{
private:
    void OnStarted() override { Open().Forget(); }
    Engine::Task<> Open();
};

void Register();

} // namespace Ambrell::UI::Samples
