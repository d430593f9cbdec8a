/*
 * Checks how the fields of a described type are read from JSON text and spelled again, and how a
 * gradient is sampled between its keys. Read fills a fresh Basket from a text with a single field
 * and returns that field as Show spells it. One test expects the same text back, the other the
 * untouched default. Errors are gathered on the side, so both tests ask for them too.
 */
#include "engine/objects/Values.h"

#include "engine/objects/Gradient.h"
#include "tests/engine/objects/AssetFolder.h"

#include <gmock/gmock.h>

namespace Engine
{

namespace
{

enum class Fruit : std::uint8_t
{
    Apple,
    Pear = 5
};

enum class Locale
{
    English = 9,
    Chinese = 2052
};

} // namespace

// An explicit specialization has to stand in a namespace that encloses the template, so the
// unnamed namespace is closed before it and opened again after it.
template<>
inline constexpr std::array EnumValues<Locale>{Locale::English, Locale::Chinese};

namespace
{

enum class Axes
{
    None,
    Horizontal,
    Vertical
};

// Horizontal | Vertical is 1 | 2 = 3, which no enumerator names. Such a value is expected to be
// spelled as a list of names, a lone flag as a plain name.
constexpr Axes operator|(Axes a, Axes b) { return static_cast<Axes>(static_cast<int>(a) | static_cast<int>(b)); }

struct Basket
{
    bool IsFull = false;
    int Count = 0;
    std::uint8_t Small = 0;
    float Weight = 0;
    std::string Label;
    Fruit Best = Fruit::Apple;
    Locale Origin = Locale::English;
    Axes Stretch = Axes::None;
    Vector3 Place{0, 0, 0};
    Quaternion Turn{1, 0, 0, 0};
    Color Paint;
    Bounds Box;
    Layer On;
    LayerMask Hits;
    std::vector<std::vector<int>> Rows;
    OrderedMap<Fruit, float> Prices;
    std::optional<Vector2> Aim;
    Gradient Shine;

    static void Describe(Fields<Basket>& fields)
    {
        using B = Basket;
        fields
            .Add<&B::IsFull, &B::Count, &B::Small, &B::Weight, &B::Label, &B::Best, &B::Origin, &B::Stretch, &B::Place,
                 &B::Turn, &B::Paint, &B::Box, &B::On, &B::Hits, &B::Rows, &B::Prices, &B::Aim, &B::Shine>();
    }
};

struct ValuesTest : AssetFolder
{
    // The layer names must be written before On or Hits is read. Default is known without being
    // listed.
    ValuesTest() { Write("Layers.json", R"({"Foreground": 1, "Thing": 14})"); }

    // What the field holds after reading the text.
    static std::string Read(const std::string& field, const std::string& text)
    {
        const DataFile file("Basket", "{\"" + field + "\": " + text + "}");
        Basket basket;
        Reading().ReadFields(&basket, DescriptionOf<Basket>(), file.Root());
        // An unknown field has nothing to show and gives an empty text, as the Colour case
        // expects.
        const Field* described = DescriptionOf<Basket>().Find(field);
        return described ? described->Type->Show(described->In(&basket)) : "";
    }
};

TEST_F(ValuesTest, AreShownAsTheyAreSpelled)
{
    // Every text is already in the form that Show gives. Prices keeps Pear ahead of Apple, as
    // written. [1, 0.3, 0, 2] stays a list because two hex digits hold neither 0.3 * 255 = 76.5
    // nor anything above 1.
    const std::pair<const char*, const char*> cases[] = {
        {"IsFull", "true"},
        {"Count", "-12"},
        {"Weight", "0.1"},
        {"Label", R"("a \"b\"\n")"},
        {"Best", R"("Pear")"},
        {"Origin", R"("Chinese")"},
        {"Stretch", R"("Vertical")"},
        {"Stretch", R"(["Horizontal", "Vertical"])"},
        {"Place", "[1, -2.5, 3]"},
        {"Turn", "[30, 45, 10]"},
        {"Paint", R"("#FF8800")"},
        {"Paint", R"("#FF880080")"},
        {"Paint", "[1, 0.3, 0, 2]"},
        {"Box", R"({"center": [1, 2, 3], "extents": [1, 1, 0.5]})"},
        {"On", R"("Thing")"},
        {"Hits", R"(["Default", "Foreground"])"},
        {"Hits", R"("Everything")"},
        {"Rows", "[[1, 2], [], [3]]"},
        {"Prices", R"({"Pear": 2, "Apple": 1.5})"},
        {"Aim", "[1, 2]"},
        {"Aim", "null"},
        {"Shine", R"({"ColorKeys": [{"Color": "#FF0000", "Time": 0.5}], "AlphaKeys": [], "Mode": "Fixed"})"},
    };
    for (const auto& [field, text] : cases)
        EXPECT_EQ(Read(field, text), text) << field;
    EXPECT_EQ(Read("Paint", "[1, 0, 0]"), R"("#FF0000")");
    EXPECT_THAT(Errors(), testing::IsEmpty());
}

TEST_F(ValuesTest, MistakesAreReportedAndChangeNothing)
{
    const struct
    {
        const char* Field;
        const char* Text;
        const char* Kept;
        const char* Message;
    } cases[] = {
        {"IsFull", "1", "false", "Basket:1: expected true or false, not the number 1"},
        {"Count", "2.5", "0", "expected a whole number from -2147483648 to 2147483647, not the number 2.5"},
        {"Small", "256", "0", "from 0 to 255, not the number 256"},
        {"Weight", "\"5\"", "0", "expected a number, not the text \"5\""},
        {"Best", "\"Plum\"", "\"Apple\"", "expected the name of a Fruit (Apple, Pear), not the text \"Plum\""},
        {"Place", "[1, 2]", "[0, 0, 0]", "expected a list of 3 numbers, not a list"},
        {"Paint", "\"red\"", "\"#FFFFFF\"", "expected a colour"},
        {"On", "\"Sky\"", "\"Default\"", "(Default, Foreground, Thing), not the text \"Sky\""},
        {"Prices", "{\"Plum\": 1}", "{}", "expected the name of a Fruit (Apple, Pear), not the key \"Plum\""},
        {"Colour", "1", "", "there is no field \"Colour\", only IsFull, Count"},
    };
    for (const auto& [field, text, kept, message] : cases) {
        EXPECT_EQ(Read(field, text), kept) << field;
        // Exactly one message may be there, so those of the case before must be gone by now.
        EXPECT_THAT(Errors(), testing::ElementsAre(testing::HasSubstr(message))) << field;
    }
}

TEST(GradientTest, BlendsOrHoldsBetweenItsKeys)
{
    Gradient gradient;
    gradient.ColorKeys = {{{1, 0, 0}, 0.2f}, {{0, 0, 1}, 0.6f}};
    gradient.AlphaKeys = {{0, 0}, {1, 1}};
    EXPECT_EQ(gradient.At(0), (Color{1, 0, 0, 0}));
    // 0.4 is halfway between the colour keys at 0.2 and 0.6, so blue is 0.5. Alpha runs over its
    // own keys from 0 to 1 and is 0.4.
    EXPECT_NEAR(gradient.At(0.4f).B, 0.5f, 1e-5f);
    EXPECT_NEAR(gradient.At(0.4f).A, 0.4f, 1e-5f);
    EXPECT_EQ(gradient.At(1), (Color{0, 0, 1, 1}));

    gradient.Mode = Gradient::BlendMode::Fixed;
    // Fixed takes the value of the next key: 0.3 is past red at 0.2, so blue at 0.6 counts
    // already, with the alpha of the key at 1.
    EXPECT_EQ(gradient.At(0.3f), (Color{0, 0, 1, 1}));
    EXPECT_EQ(Gradient().At(0.5f), Color());
}

} // namespace

} // namespace Engine
