/*
 * Checks the reader and writer of saved records from both sides: what the program writes must
 * match the bytes of the format and come back equal, and streams from another writer must give the
 * same records. Most tests take one of the two foreign streams, exchange a few bytes in it and
 * read the result, so the byte patterns here depend on how those streams are laid out. Input that
 * can't be used must end in Malformed, whether the bytes themselves or the step from stream to
 * record fail.
 */
#include "core/saves/Nrbf.h"

#include "core/progress/LevelData.h"
#include "core/progress/PlayerData.h"
#include "core/saves/Settings.h"
#include "tests/core/saves/OtherFiles.h"

#include <gmock/gmock.h>

namespace Tarmora
{

namespace
{

// This and Collector hold the same values as the foreign streams, so a change here needs the same
// change there. The negative stars also try the sign: -150 is stored as 6A FF FF FF.
const LevelData Replaying{3, 4, 5, 1000, {CharacterType::Rock, CharacterType::Velmor, CharacterType::Lady}, true};
const PlayerData::Model Collector{
    CharacterType::Korean,
    -150,
    {{CharacterType::Korean, RewardType::KoreanHelmet, 2}, {CharacterType::Korean, RewardType::KoreanDynamite, 5}}};

template<std::size_t Size>
std::string Bytes(const char (&text)[Size])
{
    // The streams are full of zero bytes, so the length comes from the array and not from a search
    // for the end. The last zero, which the compiler adds, is left out.
    return {text, Size - 1};
}

std::string Number(std::int32_t number)
{
    // Lowest byte first, as the format stores its numbers: 1000 becomes E8 03 00 00 and -10
    // becomes F6 FF FF FF.
    std::string bytes;
    for (int shift = 0; shift < 32; shift += 8)
        bytes += static_cast<char>(static_cast<std::uint32_t>(number) >> shift);
    return bytes;
}

template<class T>
T Read(std::string_view bytes)
{
    return FromSaved<T>(Nrbf::Read(bytes).value());
}

// With the last occurrence of one piece exchanged for another.
std::string Changed(std::string bytes, const std::string& old, const std::string& now)
{
    // The old piece must occur, or replace throws out_of_range. The new piece may have another
    // length.
    return bytes.replace(bytes.rfind(old), old.size(), now);
}

TEST(NrbfTest, StreamsAreThoseOfTheStandard)
{
    // Lengths in front of names are octal here: \24 is 20 for Tarmora.SettingsData and \15 is 13
    // for IsVibrationOn. The last \1 of the class record is the value, true by default.
    const std::string expected = Bytes("\0\1\0\0\0\377\377\377\377\1\0\0\0\0\0\0\0") // header: root 1, version 1.0
                                 + Bytes("\14\2\0\0\0\7Skyquay")                     // library 2
                                 + Bytes("\5\1\0\0\0\24Tarmora.SettingsData\1\0\0\0\15IsVibrationOn\0\1\2\0\0\0\1") +
                                 Bytes("\13");
    EXPECT_EQ(Nrbf::Write(ToSaved(SettingsData())), expected);
}

TEST(NrbfTest, RecordsComeBackWhoeverWroteThem)
{
    EXPECT_EQ(Read<LevelData>(Nrbf::Write(ToSaved(Replaying))), Replaying);
    EXPECT_EQ(Read<PlayerData::Model>(Nrbf::Write(ToSaved(Collector))), Collector);
    EXPECT_EQ(Read<LevelData>(Nrbf::Write(ToSaved(LevelData()))), LevelData());

    EXPECT_EQ(Read<LevelData>(Bytes(OtherLevelData)), Replaying);
    EXPECT_EQ(Read<PlayerData::Model>(Bytes(OtherPlayerData)), Collector);

    // A root that is empty.
    EXPECT_EQ(Nrbf::Read(Bytes("\0\1\0\0\0\377\377\377\377\1\0\0\0\0\0\0\0\12\13")), std::nullopt);
}

TEST(NrbfTest, AListThatIsNullIsEmpty)
{
    // A null in place of the reference to the list, and the end in place of the list.
    const std::string whole = Bytes(OtherPlayerData);
    // Record 9 is a reference, here to object 4, the list. Everything from there on is cut off,
    // then record 10 stands for the null and record 11 for the end.
    const std::string bytes = whole.substr(0, whole.find("\11" + Number(4))) + "\12\13";
    PlayerData::Model expected = Collector;
    expected.Rewards.clear();
    EXPECT_EQ(Read<PlayerData::Model>(bytes), expected);
}

TEST(NrbfTest, SparePlacesTakeNoMemory)
{
    // The array has 4 places and 2 nulls behind its items.
    std::string bytes = Changed(Bytes(OtherPlayerData), Number(1) + Number(4), Number(1) + Number(0x7FFFFFFF));
    // A run of nulls in record 13 has one byte for its count, so a long run needs record 14 with
    // four. 0x7FFFFFFD nulls and the 2 items fill the 0x7FFFFFFF places exactly; a reader that set
    // memory aside by the array's length would ask for about two billion places.
    bytes = Changed(bytes, Bytes("\15\2\5\6\0\0\0"), "\16" + Number(0x7FFFFFFD) + Bytes("\5\6\0\0\0"));
    EXPECT_EQ(Read<PlayerData::Model>(bytes), Collector);
}

TEST(NrbfTest, WhatIsMalformedIsRefused)
{
    const std::string good = Bytes(OtherPlayerData);
    const std::string sizes = Number(2) + Number(2); // _size and _version
    // Each changed stream differs from the good one in one spot. With size 3 the third item would
    // be one of the nulls, and 3 nulls behind 2 items overrun the 4 places. The foreign level data
    // is a sound stream, but of another type.
    const std::string cases[] = {
        Changed(good, sizes, Number(3) + Number(2)),
        Changed(good, sizes, Number(-1) + Number(2)),
        Changed(good, "\11" + Number(7), "\11" + Number(6)),                 // one keepsake in two places
        Changed(good, "\11" + Number(7), "\11" + Number(1)),                 // the whole inside itself
        Changed(good, "\11" + Number(7), "\11" + Number(99)),                // a keepsake that isn't there
        Changed(good, "\15\2", "\15\3"),                                     // more places than the array has
        Changed(good, "\7Rewards", "\7Rawards"),                             //
        Changed(good, "\22Tarmora.RewardType\1", "\22Tarmora.RewardTape\1"), //
        Changed(good, "\1" + Number(-10), "\1" + Number(-11)),               // two objects with one number
        Bytes(OtherLevelData),
        "",
        "Not a stream at all",
    };
    // The difference of the addresses is the index of the case, which tells a failure apart.
    for (const std::string& bytes : cases)
        EXPECT_THROW(Read<PlayerData::Model>(bytes), Nrbf::Malformed) << &bytes - cases;
}

TEST(NrbfTest, DepthIsLimited)
{
    constexpr int Depth = 200'000;
    const std::string header = Bytes("\0\1\0\0\0\377\377\377\377\1\0\0\0\0\0\0\0");
    // Object 1 describes a class with one member, Next, of its own type. Later objects use record
    // 1, which borrows that description by the number 1.
    const auto first = [](const std::string& value) {
        return "\5" + Number(1) + "\1A" + Number(1) + "\4Next" + Bytes("\4\1A\0\0\0\0\0\0\0\0") + value;
    };
    std::string inside = header + first("");
    std::string chain = header + first("\11" + Number(2));
    // In the first stream each object lies within the one before, so depth grows while reading. In
    // the second they lie side by side and refer to the next, so depth shows when the references
    // are followed.
    for (int id = 2; id < Depth; ++id) {
        inside += "\1" + Number(id) + Number(1);
        chain += "\1" + Number(id) + Number(1) + "\11" + Number(id + 1);
    }
    EXPECT_THROW(Nrbf::Read(inside + "\12\13"), Nrbf::Malformed);
    EXPECT_THROW(Nrbf::Read(chain + "\1" + Number(Depth) + Number(1) + "\12\13"), Nrbf::Malformed);
}

// Whatever a damaged disk makes of a file: it is read or refused, and nothing else happens.
TEST(NrbfTest, DamagedStreamsDoNoHarm)
{
    for (const std::string& good : {Bytes(OtherLevelData), Bytes(OtherPlayerData), Nrbf::Write(ToSaved(Collector))}) {
        // A stream ends with its end record, so even the loss of the last byte must be noticed.
        for (std::size_t length = 0; length < good.size(); ++length)
            EXPECT_THROW(Nrbf::Read(std::string_view(good).substr(0, length)), Nrbf::Malformed) << length;
        for (std::size_t i = 0; i < good.size(); ++i) {
            // None of these masks is zero, so the byte does change: single low bits, the low half,
            // the sign bit and all bits.
            for (const int change : {0x01, 0x02, 0x04, 0x08, 0x0F, 0x80, 0xFF}) {
                std::string bytes = good;
                bytes[i] = static_cast<char>(bytes[i] ^ change);
                // A changed byte may still give a valid record, so success is accepted too. An
                // exception of another type isn't caught and fails the test.
                try {
                    Read<PlayerData::Model>(bytes);
                } catch (const Nrbf::Malformed&) {
                }
            }
        }
    }
}

} // namespace

} // namespace Tarmora
