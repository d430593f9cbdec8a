#pragma once

#include <cstdint>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// The .NET Remoting Binary Format [MS-NRBF], as far as plain records need it.
namespace Tarmora::Nrbf
{

enum class Kind : std::uint8_t
{
    Flag,
    Number,
    Enumeration,
    Record,
    List,
    Null // only ever read
};

// Names point to where they came from: the record's class, or the stream.
struct Value
{
    Nrbf::Kind Kind{};
    // Of the enumeration, the record or the list's items: "Tarmora.PlayerData+Model".
    std::string_view Class;
    // A flag is 0 or 1.
    std::int32_t Number = 0;
    // The record's members, the list's items.
    std::vector<Value> Parts;
    // As a member.
    std::string_view Name;

    bool operator==(const Value&) const = default;
};

// The bytes are no such stream, or it holds something else than records.
class Malformed : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

std::string Write(const Value& record);

// Takes streams of any library. Time and memory are in proportion to the bytes, whatever they are. Nothing if the
// stream holds no object; throws Malformed.
std::optional<Value> Read(std::string_view bytes);

} // namespace Tarmora::Nrbf
