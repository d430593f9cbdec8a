#pragma once

#include "minigames/StencilDrawing/GameController.h"
#include "tests/minigames/Player.h"

namespace Tarmora::StencilDrawing
{

// Paints all pictures from left to right, watching the video for the premium one. Tests use its steps one by one.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

    // Waits for the picture's tile, and taps it.
    void Choose(PictureStencilType type);
    // Waits until the roller lies on the lid and may paint.
    void WaitForRoller();
    // Scrubs up and down over the layer until Done comes.
    void PaintLayer();
    void PressDone();
    // All layers of the chosen picture, with Done after each.
    void PaintPicture();

    // Those that are still on the panel.
    static std::vector<Engine::Ref<StencilButton>> Tiles() { return FindAll<StencilButton>(); }
    static Brush& Roller() { return *Find<Brush>(); }
    static FoodDiscovery::DoneButton& Done() { return *Find<FoodDiscovery::DoneButton>(); }
    static PictureStencil& CurrentPicture() { return *Find<GameController>()->CurrentPicture(); }
    static bool CanChoose() { return !Tiles().empty() && Tiles().front()->Enable(); }

private:
    void Play() override;
};

} // namespace Tarmora::StencilDrawing
