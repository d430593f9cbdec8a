#pragma once

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"
#include "minigames/Wrapping/config/ModeConfig.h"

namespace Ambrell::UI
{

class CameraAnchor;

} // namespace Ambrell::UI

namespace Engine
{

class Camera;
class MeshRenderer;

} // namespace Engine

namespace Tarmora
{

class SimpleInputManager;
class SmilesProgressBar;

namespace FoodDiscovery
{

class DoneButton;

} // namespace FoodDiscovery

} // namespace Tarmora

namespace Tarmora::Wrapping
{

class CameraController;
class DirectDrag;
class Knife;
class SelectionController;
class SpoolController;
class WrappingDebug;

// A few pieces of luggage come onto a turntable, one after the other. For each the player chooses a roll, holds a
// finger down to wind the film on, presses Done and cuts the film. It can't be lost.
class WrappingController final : public BaseGameMode
{
public:
    // What goes on with the present item. It decides what can be touched.
    enum class Stage : std::uint8_t
    {
        Arriving,
        Choosing,
        Mounting, // a roll goes onto the spool
        Wrapping,
        Cutting,
        Leaving,
        Over
    };

    // Film has caught on an item in this level.
    bool IsItemSelected = false;

    // The film is on the item.
    void BeginWrapping();

    Stage CurrentStage() const { return _stage; }
    Engine::Ref<ItemData> Item() const { return _item; }
    // How fast the turntable runs, 0 to 1; -1 while the last item is shown off.
    float RotationSpeedMul() const { return _rotationSpeedMul; }

    // --- For the debug panel. Both wait until the level waits for the player. ---

    // The item counts as done.
    Engine::Task<> CompleteStage();
    // Begins again, with these items.
    Engine::Task<> ApplyConfig(OptionConfig newConfig);

    static void Describe(Engine::Fields<WrappingController>& fields);

private:
    // The share of the bar that a second at full speed fills.
    static constexpr float ProgressSpeed = 0.18f;

    void Load(int optionIndex) override;
    void OnLoaded() override;
    void PauseGamePlay() override;
    void ResumeGamePlay() override;
    Engine::Task<> SkipLevel() override;
    void AddDebugButtons() override;
    void OnUpdate() override;
    void OnDestroyed() override;

    void PlaceProgressBar();
    void ListenToPieces();
    void SetStage(Stage stage);
    void UpdateLocks();

    const OptionConfig::ItemConfig& CurrentItemConfig() const;
    void InitItem();
    Engine::Tween ShowItem();
    Engine::Task<> StartPlay(bool isFirst);
    void ShowFilmFirstTutorial();
    Engine::Task<> FilmOnSelected(FilmTypes filmType);

    void InputManagerOnDown(const Engine::Vector3& position);
    void InputManagerOnDrag(const Engine::Vector3& position);
    void InputManagerOnUp();
    void RampSpeed(float from, float to);
    void UpdateProgressSimple(float turning);
    void VibrationUpdate();
    void ShowProgressBar();
    void HideProgress();
    // Offers Done, once there is enough film on the item. It is locked while another roll is on its way.
    void SmilesProgressBarOnChanged();

    void DoneButtonClick();
    void EndWrapping();
    Engine::Task<> ClearTable();
    Engine::Task<> ItemOnCompleted();
    Engine::Task<> ShowInterstitial(float delay);
    Engine::Task<> HideItem();
    void DryPuddle();
    void CompleteAnimation();
    Engine::Task<> Finish();

    // Ends the item's stages as Done and the cut do. False if the level is over.
    Engine::Task<bool> Interrupt();

    Engine::Ref<DirectDrag> _directDrag;
    Engine::Ref<CameraController> _cameraController;
    Engine::Ref<FoodDiscovery::DoneButton> _doneButton;
    Engine::Ref<SimpleInputManager> _inputManager;
    Engine::Ref<Engine::Camera> _camera;
    // Where the last item is seen from.
    Engine::Ref<Engine::SceneObject> _reviewPoint;
    Engine::Ref<SpoolController> _spoolController;
    Engine::Ref<Knife> _knife;
    // The turntable: at the origin, at scale 1.
    Engine::Ref<Engine::SceneObject> _rotatingContainer;
    Engine::Ref<SelectionController> _selectionController;
    Engine::Ref<Engine::MeshRenderer> _bloodPuddleRenderer; // perhaps none
    // For a view that shows films by icons; the table shows the rolls themselves.
    std::vector<FilmsData> _filmIcons;
    // The scene's own is played for a negative index.
    OptionConfig _optionConfig;
    // The bar hangs below it.
    Engine::Ref<Ambrell::UI::CameraAnchor> _topAnchor;
    // The anchor's offsets, in pixels, and the bar's place in it.
    Engine::Vector2 BarPositionForTopTask{0, -320};
    Engine::Vector2 BarPositionForMiddleTask{0, -270};
    Engine::Vector3 ShowProgressBarPosition{0, 0, -3};

    Engine::Ref<const ModeConfig> _gameConfig;
    Engine::Ref<SmilesProgressBar> _smilesProgressBar;
    Engine::Ref<ItemData> _item;
    std::size_t _currentItemIndex = 0;
    Stage _stage = Stage::Arriving;
    bool _levelIsLoaded = false;
    bool _isShowProgressBar = false;
    // A finger turns the item.
    bool _isHeld = false;
    Engine::Vector3 _lastMousePos{0};
    float _rotationSpeedMul = 1;
    Engine::Tween _speedChanger;
    // Seconds at full speed, for the present item.
    float _currentWrappingTime = 0;
    // The real time of the next pulse.
    double _vibrationTimer = 0;
    Engine::Task<> _tableCleared;
    std::shared_ptr<WrappingDebug> _debug;
};

} // namespace Tarmora::Wrapping
