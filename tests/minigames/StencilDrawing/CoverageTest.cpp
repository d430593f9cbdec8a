/*
 * Checks that the share of a layer which the grid counts as painted agrees with what a player
 * sees. Trial rolls a stamp over a mask image and the layer's grid without playing, once by
 * stamping the spots still bare and once in lanes from each side. The remaining tests compare
 * exact cell counts on a small grid, compare the game's painted texture with the counted share
 * after one real stroke, and check how many pictures and layers the configuration holds.
 */
#include "core/config/GameModeConfigs.h"
#include "engine/graphics/Mesh.h"
#include "engine/objects/EnumNames.h"
#include "tests/minigames/LevelWorld.h"
#include "tests/minigames/PaintingDevice.h"
#include "tests/minigames/StencilDrawing/Player.h"

namespace Tarmora::StencilDrawing
{

namespace
{

using namespace Engine;

// A layer's shape and its grid, rolled over without the game. Places are texels.
class Trial
{
public:
    // Both axes are later divided by the mask's width alone, so the mask has to be square.
    Trial(Stencil& layer, const Picture& mask, Vector2 stamp)
        : _grid(layer.PixelController()), _target(layer.TargetProgress()), _stamp(stamp), _size(mask.Width)
    {
        _grid.SetBrushData(stamp);
        // Looks at one texel in nine, which is dense enough only while a stamp is well over three
        // texels wide. The box covers just the sampled texels of the shape, not the whole image.
        for (int y = 0; y < mask.Height; y += 3)
            for (int x = 0; x < mask.Width; x += 3)
                if (mask.At(x, y).R > 127) {
                    _bare.emplace_back(x, y);
                    _box.Add(Vector3(x, y, 0));
                }
        _whole = static_cast<float>(_bare.size());
    }

    // Stamps only where a bare spot is seen, until there is none. Returns the coverage.
    float PaintWhatIsSeen()
    {
        // Each stamp is centred on a bare spot and so removes at least that one, which is why the
        // loop ends.
        while (!_bare.empty())
            Stamp(_bare.front());
        return _coverage;
    }

    // Lane after lane across the rectangle from one of its sides, until the target is reached. Returns the share of
    // the shape that is still bare.
    float Sweep(int axis, bool isBackwards)
    {
        const int other = 1 - axis;
        // The first lane's centre lies half a stamp outside the box, so the shape is entered
        // gradually, 4 texels at a time. Stamps within a lane overlap by 2 texels to leave no
        // seam. The target is looked at only between lanes, so a lane that has begun is finished.
        // The limit on gone ends the sweep even if the target is out of reach.
        for (float gone = -_stamp[axis] / 2; _coverage < _target && gone < _size; gone += 4)
            for (float along = _box.Min[other]; along < _box.Max[other] + _stamp[other]; along += _stamp[other] - 2) {
                Vector2 place;
                place[axis] = isBackwards ? _box.Max[axis] - gone : _box.Min[axis] + gone;
                place[other] = along;
                Stamp(place);
            }
        return static_cast<float>(_bare.size()) / _whole;
    }

private:
    void Stamp(Vector2 place)
    {
        // The grid takes places as shares of the image and adds up over calls, so the result is
        // the coverage of the stamps so far, not of this one.
        _coverage = _grid.GetPercentageFilling(place / _size);
        std::erase_if(_bare, [&](Vector2 texel) {
            return std::abs(texel.x - place.x) < _stamp.x / 2 && std::abs(texel.y - place.y) < _stamp.y / 2;
        });
    }

    PixelController _grid;
    float _target;
    Vector2 _stamp;
    float _size;
    std::vector<Vector2> _bare;
    Bounds _box;
    float _whole = 0, _coverage = 0;
};

class StencilCoverage : public Test::LevelWorld
{
protected:
    static const GameModeConfig& Config()
    {
        return *GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::StencilDrawing);
    }

    Tarmora::Test::PaintingDevice Painting;
};

} // namespace

TEST(StencilGrid, CountsEachCellOfTheBoxOnce)
{
    PixelController grid;
    grid.Create(std::vector<Vector2>{{0.25f, 0.75f}, {0.75f, 0.25f}}, 512, 512);
    grid.SetBrushData({64, 32});
    // The box begins at texel 128 on both axes: 0.75 * 512 - 128 = 256, and 0.251 * 512 - 128 is
    // about 0.5, which gives 1.
    EXPECT_EQ(grid.CalculateArrayIndex({0.75f, 0.251f}), std::pair(256, 1));

    // The order matters, since the counts add up. A whole stamp has 64 * 32 = 2048 cells and a
    // corner takes a quarter, 512, so the second and third make 2560. Moving by 0.0625 * 512 = 32
    // texels adds half a stamp, 1024, for 3584.
    const struct
    {
        const char* What;
        Vector2 Place;
        float Cells;
    } stamps[] = {{"far outside", {-3, 4}, 0},
                  {"a quarter in the corner", {0.25f, 0.25f}, 512},
                  {"a whole one", {0.5f, 0.5f}, 2560},
                  {"the same again", {0.5f, 0.5f}, 2560},
                  {"half over it", {0.5625f, 0.5f}, 3584},
                  {"the opposite corner", {0.75f, 0.75f}, 4096}};
    for (const auto& stamp : stamps)
        EXPECT_EQ(grid.GetPercentageFilling(stamp.Place) * 256 * 256, stamp.Cells) << stamp.What;
}

TEST_F(StencilCoverage, EveryTargetIsReachedWhenTheShapeLooksFinishedAndNotLongBefore)
{
    Start(GameModes::StencilDrawing, 4);
    const auto brush = Material::Load("MiniGames/StencilDrawing/Stamp");
    const auto texture = brush->TextureOf("_Brush");
    for (const auto& info : Config().StencilsInfo) {
        const Vector2 stamp =
            Vector2(info.BrushSize) * brush->FloatOf("_BrushSize") * Vector2(texture->Width(), texture->Height());
        for (const Ref<Stencil>& layer : Find<StencilController>()->GetStencil(info.Type)->Object().FindAll<Stencil>())
        {
            const std::string name = NameOf(info.Type) + "/" + layer->Object().Name();
            const Trial fresh(*layer, Picture::Load("sprites/StencilDrawing/" + name + ".png"), stamp);
            // Each run works on its own copy of fresh, so bare spots removed by one are there
            // again for the next.
            EXPECT_GE(Trial(fresh).PaintWhatIsSeen(), layer->TargetProgress()) << name;
            // Sides 0 and 1 sweep along x, forwards and backwards, and 2 and 3 along y. Less than
            // 3% of the shape may be bare when the target is reached.
            for (int side = 0; side < 4; ++side)
                EXPECT_LT(Trial(fresh).Sweep(side / 2, side % 2), 0.03f) << name << ", from side " << side;
        }
    }
}

TEST_F(StencilCoverage, ThePaintThatIsSeenIsWhatTheGridCounts)
{
    Start(GameModes::StencilDrawing, 1);
    Painting.Open();
    Player guest(Thumb);
    guest.Choose(PictureStencilType::Passport);
    guest.WaitForRoller();
    Stencil& layer = *Player::CurrentPicture().CurrentStencil();
    const MeshRenderer& image = *layer.Object().Find<MeshRenderer>();
    const Vector3 middle = image.WorldBounds().Center() + Vector3(0, 0.06f, 0);
    Thumb.Drag(Player::Roller().Position(), middle);

    // The mesh's texture coordinates give the layer's rectangle within the 512 texel splat
    // texture, so only texels that belong to the layer are compared.
    Bounds box;
    for (const Vector2& uv : image.Mesh()->Uvs())
        box.Add(Vector3(uv * 512.0f, 0));
    const Picture splat = dynamic_cast<RenderTexture&>(*image.TextureOf("_Splat")).Read();
    float painted = 0;
    for (int y = static_cast<int>(box.Min.y); y < static_cast<int>(box.Max.y); ++y)
        for (int x = static_cast<int>(box.Min.x); x < static_cast<int>(box.Max.x); ++x)
            painted += splat.At(x, y).R > 0 ? 1 : 0;
    // CurrentPercentage is relative to the target, and the product is the plain share of the
    // rectangle: 0.5 of a target of 0.8 would be 0.4. The lower limit below keeps two empty
    // results from passing as equal.
    const float counted = layer.CurrentPercentage() * layer.TargetProgress();
    EXPECT_GT(counted, 0.15f);
    EXPECT_NEAR(painted / (box.Size().x * box.Size().y), counted, 0.01f);
    EXPECT_EQ(splat.At(static_cast<int>(box.Center().x), static_cast<int>(box.Center().y)).R, 255)
        << "under the sleeve";
}

TEST_F(StencilCoverage, EveryOptionFitsTheBars)
{
    Start(GameModes::StencilDrawing);
    for (const Option& option : Config().Options()) {
        EXPECT_EQ(std::ranges::count(option.Stencils, true, &PictureStencilData::IsPremium), 1) << option.Name();
        EXPECT_THAT(option.Stencils.size(), testing::AnyOf(2u, 3u, 4u)) << option.Name();
    }
    for (const auto& info : Config().StencilsInfo)
        EXPECT_THAT(info.Template.Get()->Get<PictureStencil>()->CountStencils(), testing::AnyOf(1, 2, 3));
}

} // namespace Tarmora::StencilDrawing
