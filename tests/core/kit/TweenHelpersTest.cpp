/*
 * Starts tweens on a text, sprites, an object and a camera anchor, runs them to their end and
 * checks the final values. Some run together on the same target, so a tween has to change its own
 * part and leave the rest alone.
 */
#include "core/kit/TweenHelpers.h"

#include "core/kit/SpriteExtensions.h"
#include "core/kit/TextExtensions.h"
#include "engine/tweens/VertexPath.h"
#include "tests/ui/UiWorld.h"

namespace Tarmora
{

namespace
{

using Ambrell::UI::CameraAnchor;
using Ambrell::UI::Text;
using Engine::Color;
using Engine::ExpectNear;
using Engine::SceneObject;

struct TweenHelpersTest : Ambrell::UI::UiWorld
{
    static void Finish()
    {
        // The longest tween here takes a second, which is 60 frames; one more lets it end.
        for (int i = 0; i < 61; ++i)
            Engine::Frame::Run();
    }
};

} // namespace

TEST_F(TweenHelpersTest, ColoursAndTheirAlpha)
{
    auto& text = Make<Text>("Text");
    text.SetColor({1, 0, 0, 1});
    TweenHelpers::TweenFade(text, 0.2f, 0.5f);
    // The fade took its colour when it was made, so it ends in red although the text is blue by
    // now.
    text.SetColor({0, 0, 1, 1});
    Finish();
    // Goes through Color32 because the faded colour comes back in steps of 1/255.
    EXPECT_EQ(text.Color(), Color(Engine::Color32(Color{1, 0, 0, 0.2f})));
    TweenHelpers::TweenColor(text, {0, 1, 0, 1}, 0.5f);
    Finish();
    Ambrell::UI::TextExtensions::SetAlpha(text, 0);
    EXPECT_EQ(text.Color(), (Color{0, 1, 0, 0}));

    Engine::SpriteRenderer& sprite = MakeSprite({1, 1});
    sprite.SetColor({1, 0, 0, 1});
    EXPECT_EQ(SpriteExtensions::SetAlpha(sprite, 0.5f), (Color{1, 0, 0, 0.5f}));
    EXPECT_EQ(sprite.Color(), (Color{1, 0, 0, 0.5f}));
}

TEST_F(TweenHelpersTest, SizesAndPlaces)
{
    SceneObject& thing = SceneObject::Create("Thing").SetLocalScale({1, 1, 5});
    TweenHelpers::TweenScaleXY(thing, 2, 1);
    TweenHelpers::TweenMove(thing, Engine::VertexPath({{0, 0, 0}, {3, 0, 0}}), 1, {0, 1, 0});
    Engine::SpriteRenderer& sprite = MakeSprite({1, 1});
    sprite.SetMode(Engine::SpriteMode::Sliced);
    TweenHelpers::TweenSizeSprite(sprite, {4, 2}, 1);
    MakeCamera(0);
    auto& anchor = Make<CameraAnchor>("Anchor");
    TweenHelpers::TweenOffsetMoveX(anchor, 100, 0.5f);
    // Runs twice as long as the move in X, so it must keep the 100 that X has reached by then.
    TweenHelpers::TweenOffsetMoveY(anchor, 50, 1);
    Finish();
    ExpectNear(thing.LocalScale(), {2, 2, 5});
    ExpectNear(thing.Position(), {3, 1, 0});
    EXPECT_EQ(sprite.Size(), Engine::Vector2(4, 2));
    EXPECT_EQ(anchor.OffsetXY(), Engine::Vector2(100, 50));
}

} // namespace Tarmora
