/*
 * Plays the stencil level as a guest would, and gives the tests the same steps one at a time. Play
 * takes the first tile whenever the panel is open and then paints the picture layer by layer. The
 * steps wait for the state they need before they touch anything, so they can be called in a row
 * without pauses between them.
 */
#include "tests/minigames/StencilDrawing/Player.h"

namespace Tarmora::StencilDrawing
{

using namespace Engine;

namespace
{

const Test::Enrolled<Player> enrolled(GameModes::StencilDrawing);

} // namespace

void Player::Play()
{
    for (;;) {
        Thumb.WaitUntil([] { return CanChoose() || Roller().IsCanDraw(); });
        if (CanChoose())
            Choose(Tiles().front()->StencilType());
        PaintPicture();
    }
}

void Player::Choose(PictureStencilType type)
{
    Thumb.WaitUntil(CanChoose);
    Thumb.Wait(30);
    // Taps nothing, and reports nothing, if no tile of that type is left.
    for (const Ref<StencilButton>& tile : Tiles())
        if (tile->StencilType() == type)
            Thumb.Tap(tile);
}

void Player::WaitForRoller()
{
    Thumb.WaitUntil([] { return Roller().IsCanDraw() && Roller().Parent()->Get<BrushBucketController>(); });
}

void Player::PaintLayer()
{
    WaitForRoller();
    const Bounds area = CurrentPicture().CurrentStencil()->Object().Find<MeshRenderer>()->WorldBounds();
    const float height = Roller().Position().y;
    Thumb.Press(Roller().Position());
    // The strokes have no end of their own; they are broken off as soon as Done is shown.
    Thumb.DoUntil([] { return Done().IsShown(); },
                  [&] {
                      constexpr int Lanes = 6;
                      for (int stroke = 0;; ++stroke) {
                          // The lid's edge holds the roller back, and then it isn't under the finger any more.
                          if (stroke >= Lanes) {
                              Thumb.Lift();
                              Thumb.Press(Roller().Position());
                          }
                          // The middle of each lane: 0.5 / 6 = 0.08 for the first and 5.5 / 6 =
                          // 0.92 for the last. Stroke 6 begins at the first again.
                          const float lane = (static_cast<float>(stroke % Lanes) + 0.5f) / Lanes;
                          const float z = glm::mix(area.Max.z, area.Min.z, lane);
                          Thumb.MoveTo(Vector3(area.Max.x - 0.03f, height, z), 600);
                          Thumb.MoveTo(Vector3(area.Min.x + 0.03f, height, z), 600);
                      }
                  });
    Thumb.Lift();
}

void Player::PressDone()
{
    Thumb.WaitUntil([] { return Done().Collider()->IsEnabled(); });
    Thumb.Tap(Done());
}

void Player::PaintPicture()
{
    for (bool isLast = false; !isLast;) {
        PaintLayer();
        // Asked before Done is pressed, so that the answer is about the layer just painted. Done
        // is pressed after the last one too.
        isLast = CurrentPicture().IsComplete();
        PressDone();
    }
}

} // namespace Tarmora::StencilDrawing
