#pragma once

#include "engine/objects/OrderedMap.h"
#include "engine/tasks/Task.h"
#include "minigames/StencilDrawing/StencilButton.h"

namespace Tarmora::StencilDrawing
{

using StencilInfoMap = Engine::OrderedMap<PictureStencilType, GameModeConfig::PictureStencilInfo>;

// The palette that slides in with a tile for each picture that is still to be had. It asks for the video that a
// premium picture costs.
class StencilPanel final : public Engine::Component
{
public:
    // The picture, and whether it is the premium one. The tiles stay switched off until the next Show.
    Engine::Event<PictureStencilType, bool> Selected;
    // There was no video, and the player may choose again.
    Engine::Event<> OfferFailed;

    // Neither a tile nor Done counts: the level is ending, or a video is on its way that may bring the last picture.
    bool IsPaintComplete = false;

    // `info` has all types of the list. The distance is the gap between two tiles.
    void Init(const std::vector<PictureStencilData>& list, const StencilInfoMap& info, float distance);
    // The tiles can be tapped once it has arrived.
    Engine::Task<> Show(bool isAnimated);
    Engine::Tween Hide(bool isAnimated);
    void HideAndRemoveButton(PictureStencilType type);
    void RemoveButton(PictureStencilType type);
    void EnableButtons(bool value);
    void PauseGame();
    void ResumeGame();

    // From Show to Hide.
    bool IsShown() const { return _isShown; }
    bool ViewedReward() const { return _viewedReward; }

    static void Describe(Engine::Fields<StencilPanel>& fields);

private:
    static constexpr float ShowPositionX = 0;
    static constexpr float HidePositionX = -3;

    Engine::Tween SlideTo(float x, bool isAnimated, Engine::Ease ease);
    void RecalculatePosition();
    void ButtonOnClick(StencilButton& button);
    Engine::Task<> OfferPremium(Engine::Ref<StencilButton> button);

    Engine::Ref<Engine::SceneObject> _container;
    // The room that it takes, for whoever lays out the scene.
    Engine::Vector3 _size{0, 0, 0};

    // Those that are still on it, in the option's order.
    Engine::OrderedMap<PictureStencilType, Engine::Ref<StencilButton>> _stencilButtons;
    Engine::Tween _tween;
    float _distance = 0;
    bool _isShown = false;
    bool _isFirstAppearance = true;
    bool _isUseStandardStencil = false;
    bool _viewedReward = false;
};

} // namespace Tarmora::StencilDrawing
