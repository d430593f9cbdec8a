/*
 * Checks the parts behind a wrapping level one at a time: the option configs, the film shells with
 * their mask textures, the handle that is dragged by hand, the hint hand and the customer. Most
 * tests call Begin, which returns with the first film on the item, then act through Thumb or call
 * the part directly, step some frames and read the scene. How much film is on the item is read
 * from the "_Splat" mask of the newest shell.
 */
#include "core/config/GameModeConfigs.h"
#include "engine/animation/Animator.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/EnumNames.h"
#include "engine/physics/BoxCollider.h"
#include "engine/platform/Text.h"
#include "minigames/Wrapping/Character.h"
#include "minigames/Wrapping/spool/DirectDrag.h"
#include "minigames/Wrapping/spool/SpoolCutsceneController.h"
#include "samples/SimpleAverageColor.h"
#include "tests/LogTexts.h"
#include "tests/minigames/PaintingDevice.h"
#include "tests/minigames/Wrapping/WrappingWorld.h"

#include <glm/gtx/norm.hpp>
#include <set>

namespace Tarmora::Wrapping
{

namespace
{

using namespace Engine;

class WrappingPieces : public WrappingWorld
{
protected:
    // The outer sides, the oldest first.
    static std::vector<Ref<MeshRenderer>> Shells()
    {
        // The tests rely on FindAll giving shells in the order they were added: at(0) is taken as
        // the oldest and back() as the newest.
        auto shells = Game().Item()->Object().FindAll<MeshRenderer>(Search::ActiveOnly);
        std::erase_if(shells, [](const auto& renderer) { return renderer->Object().Name() != "Shell"; });
        return shells;
    }

    // Needs at least one active shell, so call it only after Begin. The cast to a reference throws
    // if the texture is no RenderTexture.
    static Picture LastMask() { return dynamic_cast<RenderTexture&>(*Shells().back()->TextureOf("_Splat")).Read(); }

    // The share of the way round that has film, at a share of the sleeve's height.
    static float Covered(const Picture& mask, float v)
    {
        // With a mask 256 high, 0.4 gives row 102. Keep v below 1, since 1 would give the row just
        // past the last.
        const auto row = static_cast<std::size_t>(v * static_cast<float>(mask.Height));
        const auto width = static_cast<std::size_t>(mask.Width);
        // One row of the mask is one way round the item, so an average of 1 means a closed ring.
        return SimpleAverageColor::GetAvgOpacity(std::span(mask.Pixels).subspan(row * width, width), 1);
    }

    Tarmora::Test::PaintingDevice Painting;
};

} // namespace

TEST_F(WrappingPieces, TheOptionsKeepTheRules)
{
    Start(GameModes::Wrapping);
    const ModeConfig& config = *GameModeConfigs::GetModeConfig<ModeConfig>(GameModes::Wrapping);
    // Gathers the films of all items, so that the last check can ask for every film type to be
    // offered somewhere.
    std::set<FilmTypes> offered;
    for (const OptionConfig& option : config.Options()) {
        const auto& first = option.WrappingItems().at(0).FilmData.at(0);
        EXPECT_TRUE(first.Type == FilmTypes::SimpleFilm && !first.IsPremium) << option.Name();
        for (const OptionConfig::ItemConfig& item : option.WrappingItems()) {
            SCOPED_TRACE(option.Name() + " " + item.ItemTemplate.Path());
            std::set<FilmTypes> films;
            for (const OptionConfig::FilmInfo& film : item.FilmData) {
                // The second part of insert's result is false for a duplicate, so an item may list
                // a film only once.
                EXPECT_TRUE(films.insert(film.Type).second);
                EXPECT_TRUE(config.MaterialsData(film.Type));
                EXPECT_EQ(std::ranges::count(item.Template().Materials(), film.Type, &MaterialsData::FilmType), 1);
            }
            EXPECT_TRUE(films.size() >= 2 && films.size() <= 4);
            EXPECT_LE(std::ranges::count_if(item.FilmData, &OptionConfig::FilmInfo::IsPremium), 1);
            // Merge moves entries out of films, so the count of films has to be checked before it.
            offered.merge(films);

            const ItemData& data = item.Template();
            const Bounds sleeve = data.Object().At("Sleeve")->Get<MeshRenderer>()->WorldBounds();
            const Bounds model = data.Object().At("Model")->Find<MeshRenderer>()->WorldBounds();
            EXPECT_NEAR(model.Min.y, 0, 0.04f) << "it stands on the turntable";
            EXPECT_GT(data.TargetProgressSeconds(), 0);
            EXPECT_TRUE(sleeve.Min.y < data.HeighRange().x && data.HeighRange().y < sleeve.Max.y);
            EXPECT_LT(sleeve.Size().x, 0.85f);
            // The curve's value is half the brush's height as a share of the sleeve: a sleeve 1
            // high needs 0.15, as 2 * 0.15 * 1 = 0.3.
            EXPECT_NEAR(2 * data.BrushCurveSize().At(0) * sleeve.Size().y, 0.3f, 0.005f) << "as high as the strip";
        }
    }
    EXPECT_EQ(offered.size(), EntriesOf<FilmTypes>().size());
}

TEST_F(WrappingPieces, TheBandClosesAcrossTheSeamAndFollowsTheFinger)
{
    // A flat suitcase, and a round drum.
    for (const int option : {0, 5}) {
        SCOPED_TRACE(option);
        Begin(option);
        Painting.Open();
        Hold(20);
        EXPECT_THAT(Covered(LastMask(), 0.4f), testing::AllOf(testing::Gt(0.1f), testing::Lt(0.6f)));
        Hold(70);
        // Exactly 1 leaves no gap where the row's last pixel meets its first, while the 0 higher
        // up shows that the band keeps to the finger's height.
        EXPECT_EQ(Covered(LastMask(), 0.4f), 1);
        EXPECT_EQ(Covered(LastMask(), 0.9f), 0);

        Thumb.Press(Middle());
        // Screen y grows downwards, so -200 takes the finger up the item, to rows with a greater
        // v.
        Thumb.MoveTo(Middle().Shifted({0, -200}));
        Step(150);
        EXPECT_EQ(Covered(LastMask(), 0.9f), 1);
        EXPECT_EQ(Covered(LastMask(), 0.05f), 0);
    }
}

TEST_F(WrappingPieces, EachNewFilmLiesOverTheLastAndFourStay)
{
    Begin(0);
    ItemData& item = *Game().Item();
    const auto put = [&](FilmTypes film) {
        auto mask = std::make_shared<RenderTexture>(4, 4);
        // Init can swap the mask it is handed. For a film that is already the newest it gives back
        // that shell's mask, so comparing the returned pointers shows whether a shell was reused.
        item.Init(film, mask);
        return mask;
    };
    const Ref<MeshRenderer> oldest = Shells().at(0);
    const auto mask = put(FilmTypes::Loli);
    EXPECT_EQ(put(FilmTypes::Loli), mask);
    ASSERT_EQ(Shells().size(), 2u);
    EXPECT_NE(oldest->TextureOf("_Splat"), mask);
    // The newer film has the higher queue and the larger displacement, which lays it over the
    // older one.
    EXPECT_GT(Shells()[1]->SharedMaterial()->Queue, oldest->SharedMaterial()->Queue);
    EXPECT_GT(Shells()[1]->FloatOf("_Displacement"), oldest->FloatOf("_Displacement"));

    // The films alternate, so none reuses the last shell. Two shells and three more make five, and
    // the oldest has to go for four to stay.
    for (const FilmTypes film : {FilmTypes::SimpleFilm, FilmTypes::Loli, FilmTypes::SimpleFilm})
        put(film);
    // The removed shell is looked for a frame later, when its Ref must have become empty.
    Step(1);
    EXPECT_EQ(Shells().size(), 4u);
    EXPECT_FALSE(oldest);
}

TEST_F(WrappingPieces, TheFilmCanBePulledByHand)
{
    Begin(0);
    DirectDrag& handle = *Find<DirectDrag>();
    const SceneObject& camera = Camera::Main()->Object();
    // A thin box that faces the camera, 1.5 units ahead of it. The drag starts from a point on it,
    // 0.25 to the side of its centre.
    SceneObject& surface = SceneObject::Create("DragSurface").SetLayer(2);
    surface.SetPosition(camera.Position() + camera.Forward() * 1.5f).SetRotation(camera.Rotation());
    surface.Add<BoxCollider>().SetSize({5, 5, 0.01f});
    const Vector3 start = surface.ToWorld({0.25f, 0, 0}), target(-0.3f, 0.3f, -0.2f);
    handle.Object().SetPosition(start);
    handle.Activate(target);

    std::string miss;
    // Noted at the moment of release, because the handle then moves on to its start or its target.
    // The log gives the same squared distance.
    handle.Up.Add(
        handle, [&] { miss = ToText(glm::distance2(handle.Object().Position(), handle.TargetProjectionPosition())); });
    Thumb.Drag(handle, Aim::Share(0.9f, 0.3f), 300);
    EXPECT_THAT(LogTexts::All(), testing::Contains("[DirectDrag] Restart " + miss));
    Step(60);
    EXPECT_FALSE(handle.IsCaught);
    EXPECT_LT(glm::distance(handle.Object().Position(), start), 0.001f);

    Thumb.Drag(handle, target, 300);
    EXPECT_TRUE(handle.IsCaught);
    EXPECT_THAT(LogTexts::All(), testing::Contains("[DirectDrag] Complete " + miss));
    Step(300);
    EXPECT_LT(glm::distance(handle.Object().Position(), target), 0.001f);
    EXPECT_EQ(Shells().size(), 1u);
}

TEST_F(WrappingPieces, EachHandShowsOnce)
{
    Begin(0);
    // One hand object serves both hints: the one that a first touch ends, and the one that
    // PlayHandAnimation starts.
    const SceneObject& hand = *Spool().Object().At("Hand");
    EXPECT_TRUE(hand.IsActive());
    Hold(1);
    EXPECT_FALSE(hand.IsActive());
    Choose(FilmTypes::Loli);
    EXPECT_FALSE(hand.IsActive());

    SpoolCutsceneController& cutscene = *Find<SpoolCutsceneController>();
    const Vector3 to(0, 0.5f, 0);
    cutscene.PlayHandAnimation({1, 0.5f, 0}, to);
    // In the pause of its second round.
    Step(220);
    EXPECT_TRUE(hand.IsActive());
    EXPECT_LT(glm::distance(hand.Position(), to), 0.001f);
    cutscene.HideHand();
    // Once HideHand has ended this hint, a second call must not bring it back.
    cutscene.PlayHandAnimation(to, to);
    Step(30);
    EXPECT_FALSE(hand.IsActive());
}

TEST_F(WrappingPieces, TheCustomerTakesAnItemAndWalksOff)
{
    Begin(0);
    const OptionConfig& option = GameModeConfigs::GetModeConfig<ModeConfig>(GameModes::Wrapping)->Options().at(0);
    Character& customer = *Copy(*Assets::Get<SceneObject>("/MiniGames/Wrapping/Customer")).Get<Character>();
    customer.CreateSkin(option.CharacterTemplate());
    const Animator& animator = *customer.Object().Find<Animator>();
    const SceneObject& item = Game().Item()->Object();
    customer.DoTakeItem(*Game().Item());
    Step(60);
    EXPECT_EQ(animator.State(), "Carrying");
    EXPECT_LT(glm::distance(item.Position(), customer.ItemContainer()->Position()), 0.001f);

    customer.DoGoAway();
    Step(160);
    EXPECT_EQ(animator.State(), "Walking (2)");
    // Measures the item and not the customer, so it also proves that the item is carried along.
    EXPECT_GT(item.Position().z, 2);
}

} // namespace Tarmora::Wrapping
