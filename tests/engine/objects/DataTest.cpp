/*
 * Feeds small JSON texts to a DataFile and checks what comes back through Data, then goes the
 * other way with DataWriter and ToJson. The reading tests walk from Root() by key and index, and a
 * missing step gives an empty Data that can be asked further, so a chain needs no checks between
 * its steps. Malformed text shows up as an exception from the constructor, with file name and line
 * in front. The record tests fill plain structs through their Describe functions and write them
 * out again.
 */
#include "engine/objects/Data.h"

#include "engine/objects/Records.h"

#include <gmock/gmock.h>

namespace Engine
{

namespace
{

TEST(Data, HoldsValuesInTheirOrderWithTheirPlaces)
{
    const DataFile file("Shop.json", R"({
        // what it sells
        "zebra": [1, 2.5, [3, 4], "a\nb"],
        "apple": {"price": 3, "isSold": true, "none": null},
    })");
    const Data shop = file.Root();

    std::string keys;
    for (const Data item : shop)
        keys += std::string(item.Key()) + " ";
    EXPECT_EQ(keys, "zebra apple ");
    EXPECT_EQ(shop["zebra"].Count(), 4u);
    EXPECT_FLOAT_EQ(shop["zebra"][1].AsFloat(), 2.5f);
    EXPECT_EQ(shop["zebra"][2][1].AsInt(), 4);
    // Within the raw string this was a backslash and an n; the reader turns them into a line
    // break.
    EXPECT_EQ(shop["zebra"][3].AsText(), "a\nb");
    EXPECT_TRUE(shop["apple"]["isSold"].AsFlag());
    EXPECT_TRUE(shop["apple"]["none"].Is(DataKind::Null));
    EXPECT_EQ(shop["apple"]["price"].Place(), "Shop.json:4");

    // What isn't there, or is something else, gives what the caller names.
    EXPECT_FALSE(shop["pear"]["price"][0]);
    EXPECT_EQ(shop["pear"].AsInt(7), 7);
    // 2.5 is a number but not a whole one, so it isn't cut to 2 and the fallback is given.
    EXPECT_EQ(shop["zebra"][1].AsInt(7), 7);
    EXPECT_EQ(shop["apple"]["price"].AsText("free"), "free");
}

TEST(Data, MalformedTextNamesItsPlace)
{
    const auto message = [](std::string text) {
        try {
            const DataFile file("Shop.json", std::move(text));
        } catch (const MalformedData& error) {
            return std::string(error.what());
        }
        return std::string("no error");
    };
    EXPECT_THAT(message("{\n\"a\": 1\n\"b\": 2}"), testing::StartsWith("Shop.json:3: Missing a comma"));
    EXPECT_THAT(message(""), testing::StartsWith("Shop.json:1: "));
    EXPECT_THAT(message("[\"\xFF\"]"), testing::HasSubstr("encoding"));
    // 0xF0 opens a UTF-8 character of four bytes, so the reader must not look for the other three
    // past the end.
    EXPECT_THAT(message("{\"a long name\": \"that ends inside a character \xF0"), testing::HasSubstr("encoding"));
    // 100e307 is 1e309, while the largest double is about 1.8e308.
    EXPECT_THAT(message("[1,\n100e307]"), testing::StartsWith("Shop.json:2: Number too big"));
    // As deep as it likes.
    EXPECT_THAT(message(std::string(1'000'000, '[')), testing::StartsWith("Shop.json:1: "));
}

TEST(Data, NumbersAreExactAndTooSmallOnesAreZero)
{
    const std::pair<const char*, double> cases[] = {
        {"0.1", 0.1},    {"-2.5E+3", -2500}, {"1.7976931348623157e308", 1.7976931348623157e308},
        {"0e38", 0},     {"1e-324", 0},      {"1.11111111111111e-335", 0},
        {"-1e-99999", 0}};
    for (const auto& [text, number] : cases) {
        const DataFile file("Number.json", text);
        // The fallback of -1 is none of the expected numbers, so a number that wasn't read can't
        // pass for a zero.
        EXPECT_EQ(file.Root().AsNumber(-1), number) << text;
    }
}

TEST(Data, WhatIsWrittenCanBeReadWhateverBytesItHad)
{
    DataWriter out;
    // The byte 0xFF never occurs in UTF-8; it is written as the replacement character, which keeps
    // the result readable.
    const DataFile file("Answer.json", out.Text("Ж\xFF").Json());
    EXPECT_EQ(file.Root().AsText(), "Ж\uFFFD");
}

enum class Mode
{
    Idle,
    Race
};

struct Wheel
{
    float Time = 1.5f;
    bool IsShown = true;

    static void Describe(Fields<Wheel>& fields) { fields.Add<&Wheel::Time, &Wheel::IsShown>(); }
};

struct Tuning
{
    int StartLevel = 4;
    Mode Kind = Mode::Race;
    std::string Title;
    std::vector<Wheel> Wheels;

    static void Describe(Fields<Tuning>& fields)
    {
        fields.Add<&Tuning::StartLevel, &Tuning::Kind, &Tuning::Title, &Tuning::Wheels>();
    }
};

TEST(Records, ComeFromAndGoToTheOutside)
{
    const auto tuning =
        FromJson<Tuning>(R"({"Kind": 17, "Title": "Ж \"1\"", "Unknown": 1, "Wheels": [{"Time": 0.1}]})");
    // A field the text leaves out keeps its initial value, an unknown key is skipped, and 17 is
    // kept though Mode has no name for it.
    EXPECT_EQ(tuning.StartLevel, 4);
    EXPECT_EQ(static_cast<int>(tuning.Kind), 17);
    ASSERT_EQ(tuning.Wheels.size(), 1u);
    EXPECT_TRUE(tuning.Wheels[0].IsShown);

    EXPECT_EQ(ToJson(tuning), R"({"StartLevel": 4, "Kind": 17, "Title": "Ж \"1\"", )"
                              R"("Wheels": [{"Time": 0.1, "IsShown": true}]})");
    EXPECT_THROW(FromJson<Tuning>("{\"StartLevel\": 4"), MalformedData);
}

} // namespace

} // namespace Engine
