#pragma once

#include "core/Timer.h"
#include "engine/objects/Static.h"
#include "engine/platform/Calendar.h"
#include "screens/views/Page.h"

namespace Engine
{

class Camera;
class ParticleSystem;

} // namespace Engine

namespace Tarmora
{

class CancelButtonView;
class DailyWheel;
struct WheelData;

// A free spin for stars, then one on the VIP wheel for a video. It greets a player who has been away long enough, and
// comes once between two levels of the first loop.
class WheelPage final : public Ambrell::UI::Page
{
public:
    // Without it the page stays in view after it has closed, until another page's cover hides it.
    static inline bool& ShowCloseAnimation = Engine::Static(true);

    static const WheelData& ConfigData();
    // At the start of the game.
    static bool CanBeShown();
    // Before the level at which the player stands now.
    static bool CanBeShownBetweenLevels();

    // When a wheel last paid. If that isn't known, or lies in the future, the wait begins now.
    static Engine::UtcTime LastViewed();
    static void SetLastViewed(Engine::UtcTime time);

    static void Describe(Engine::Fields<WheelPage>& fields);

private:
    static constexpr float ButtonTextScaleForTimer = 0.065f;
    static constexpr float _minScale = 0.9f, _defaultScale = 1, _maxScale = 1.3f;

    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void OnOpenComplete() override;
    void PlayAnimationClose(const Engine::Ref<View>&) override { Leave().Forget(); }

    void SetContentShown(bool isShown);
    Engine::Task<> OnRotationFinished(int reward, bool isPremium);
    void ShowTimeLeft(Timer::TimeSpan left);
    Engine::Task<> ChangeWheels();
    Engine::Task<> OnVipButtonClicked();
    void Decline();
    Engine::Task<> Leave();

    Engine::Ref<Engine::Camera> _camera;
    Engine::Ref<Engine::SceneObject> _container;
    Engine::Ref<DailyWheel> _commonWheel, _vipWheel;
    Engine::Ref<Engine::SceneObject> _commonWheelHandler, _vipWheelHandler;
    // Stars fly from it.
    Engine::Ref<Engine::SceneObject> _pointer;
    // On the VIP wheel's button, until the spin is paid for.
    Engine::Ref<Engine::SceneObject> _videoBadge;
    Engine::Ref<CancelButtonView> _cancelButton;
    Engine::Ref<Engine::ParticleSystem> _confetti;

    Timer _timer;
    // The VIP spin has been paid for.
    bool _isPremium = false;
};

} // namespace Tarmora
