#pragma once

#include "core/kit/Drag3D.h"
#include "core/kit/ProgressBar.h"

namespace Tarmora::HumanXRay
{

// The x-ray window. The finger slides it over the drag plane, and its bar shows how far a scan has come.
class Scanner final : public Drag3D
{
public:
    // The bar is full.
    Engine::Event<> CompletedScanning;

    // Where it stands now is its start. It is locked, and its x and y will stay within the bounds.
    void Init(const Engine::Bounds& bounds);
    // Unlocks it for a new passenger.
    void InitMove();
    // Both lock it: it glides back to its start, or out of view.
    void SetInitState();
    void Hide();
    void SetStartPosition(bool isAnimated);

    // It can't be grabbed or dropped.
    bool Locked() const { return _locked; }
    // Follows the finger while it is held. The controller calls this in every frame of play.
    void Move();

    // From 0 to 1. Ignored after a completed scan.
    void SetProgress(float value);
    void HideProgressBar();
    // It has revealed something of this passenger, and reveals nothing more.
    bool IsCompleted() const { return _isCompleted; }

    static void Describe(Engine::Fields<Scanner>& fields);

private:
    void OnUpdate() override {}
    Engine::Vector3 Move(const Engine::Vector3& mousePosition) override;
    void BeginDrag() override;
    void EndDrag() override;

    void Lock();
    void ShowProgressBar();

    Engine::Ref<ProgressBar> _progressBar;
    Engine::Vector3 _hidePosition{4, -1.634f, 1.517f};

    Engine::Bounds _screenBounds;
    Engine::Vector3 _initPosition{0, 0, 0};
    Engine::Vector3 _startDragPosition{0, 0, 0}; // where the finger was last
    Engine::Tween _showTween;
    bool _isEnableProgress = true;
    bool _isCompleted = false;
    bool _locked = false;
};

} // namespace Tarmora::HumanXRay
