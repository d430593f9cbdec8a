#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Engine
{

enum class DataStyle : std::uint8_t
{
    // Enumerations are names, and every mistake counts.
    Assets,
    // Exchanged with the outside: enumerations are numbers, and unknown keys are passed over.
    Records
};

// Writes JSON, one call for each value; commas and quotes come by themselves:
//
//     DataWriter out;
//     out.BeginMap().Key("frame").Number(12).EndMap();   // {"frame": 12}
class DataWriter
{
public:
    explicit DataWriter(DataStyle style = DataStyle::Assets) : _style(style) {}

    DataWriter& Null();
    DataWriter& Flag(bool value);
    DataWriter& Number(int value) { return Number(std::int64_t{value}); }
    DataWriter& Number(std::int64_t value);
    // In the shortest form that reads back the same; null for what is no number.
    DataWriter& Number(float value);
    DataWriter& Number(double value);
    DataWriter& Text(std::string_view value);
    // Any value that is JSON already.
    DataWriter& Raw(std::string_view json);

    DataWriter& BeginList();
    DataWriter& EndList();
    DataWriter& BeginMap();
    DataWriter& Key(std::string_view key);
    DataWriter& EndMap();

    DataStyle Style() const { return _style; }
    const std::string& Json() const { return _json; }

private:
    template<class T>
    DataWriter& Add(T number);
    // Before every value and key.
    void Separate();
    void Quote(std::string_view text);

    std::string _json;
    DataStyle _style;
};

} // namespace Engine
