#pragma once

#include "core/kit/DoneButton.h"
#include "core/kit/SmilesProgressBar.h"
#include "minigames/StencilDrawing/BrushBucketController.h"
#include "minigames/StencilDrawing/StencilController.h"
#include "minigames/StencilDrawing/Suitcase.h"
#include "ui/input/CameraAnchor.h"

namespace Tarmora::StencilDrawing
{

// The course of a level: a picture is chosen at the panel and painted layer by layer, with Done after each; then the
// panel comes back. The level ends after the last picture, or by Done at the panel once enough are painted.
class GameController final : public Engine::Component
{
public:
    Engine::Event<> Completed;

    void Init(const GameModeConfig& config, const Option& option);
    void StartGame();
    void PauseGame() { Panel().PauseGame(); }
    void ResumeGame() { Panel().ResumeGame(); }

    int CountPictures() const { return _stencilController->CountPictures(); }
    // The one that is being painted or was painted last; none before the first choice.
    const Engine::Ref<PictureStencil>& CurrentPicture() const { return _currentPicture; }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void SetTableColor(const TableInfo::TableData* data);
    Engine::Ref<SmilesProgressBar> TakeProgressBar() const;

    // --- Choosing ---
    Engine::Task<> PanelOnSelected(PictureStencilType type, bool isPremium);
    void PanelOnOfferFailed();
    Engine::Task<> SetValueIntermediateProgressBar(bool isPremium);
    void MakeCurrent(const Engine::Ref<PictureStencil>& picture);

    // --- Painting ---
    void BrushOnChangeProgress(float value);
    void BrushDrawOnCompleted() { _doneButton->ShowButton(); }
    void DoneButtonOnClick();
    Engine::Task<> GoOnToNextLayer();

    // --- The ends of a picture and of the level ---
    Engine::Task<> PictureOnComplete();
    Engine::Task<> Complete();

    Engine::Tween MoveCamera(const Engine::Vector3& position);
    StencilPanel& Panel() const { return *_stencilController->Panel; }
    Brush& Roller() const { return _brushBucketController->Brush(); }

    Engine::Ref<BrushBucketController> _brushBucketController;
    Engine::Ref<StencilController> _stencilController;
    Engine::Ref<Engine::MeshRenderer> _tableMesh;
    Engine::Ref<FoodDiscovery::DoneButton> _doneButton;
    Engine::Ref<Ambrell::UI::CameraAnchor> _topAnchor;

    Engine::Ref<Engine::SceneObject> _camera;
    Engine::Ref<Suitcase> _suitcase;
    // The first shows the layers of a picture while it is painted, the second the pictures while one is chosen.
    Engine::Ref<SmilesProgressBar> _smilesProgressBar, _intermediateProgressBar;
    Engine::Ref<PictureStencil> _currentPicture;
    // How many were chosen so far.
    int _currentPictureIndex = 0;
};

} // namespace Tarmora::StencilDrawing
