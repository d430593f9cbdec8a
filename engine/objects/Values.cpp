/*
 * Converts field values to and from data. Each type has a Read and a Write overload, and larger
 * values are built from the smaller ones. A Read that gets the wrong kind of data reports it and
 * leaves the value as it was. References to objects, components and assets are written as paths.
 * Things loaded from other files don't know their path, so Remember notes it in a table where
 * WriteFilePath looks it up.
 */
#include "engine/objects/Values.h"

#include "engine/objects/Angles.h"
#include "engine/objects/Library.h"

#include <array>
#include <charconv>
#include <cmath>
#include <unordered_map>

namespace Engine
{

std::string ValueType::Show(const void* value) const
{
    DataWriter out;
    Write(value, out);
    return out.Json();
}

namespace Values
{

namespace
{

// Whether the data is a list of that many numbers.
template<std::size_t Count>
bool ReadNumbers(std::array<float, Count>& numbers, const Data& data)
{
    // The count is checked before the loop, which keeps the index inside the array. A wrong item
    // doesn't stop the loop, but the list is reported once, as a whole. Callers may use the
    // numbers only if the result is true, as they may be unset otherwise.
    bool isRight = data.Is(DataKind::List) && data.Count() == Count;
    std::size_t i = 0;
    if (isRight)
        for (const Data item : data) {
            isRight = isRight && item.Is(DataKind::Number);
            numbers[i++] = item.AsFloat();
        }
    if (!isRight)
        Reading::ReportKind(data, "a list of " + std::to_string(Count) + " numbers");
    return isRight;
}

template<class... Numbers>
void WriteNumbers(DataWriter& out, Numbers... numbers)
{
    out.BeginList();
    (out.Number(numbers), ...);
    out.EndList();
}

std::optional<std::uint32_t> ReadHex(std::string_view digits)
{
    std::uint32_t number = 0;
    const char* end = digits.data() + digits.size();
    const auto result = std::from_chars(digits.data(), end, number, 16);
    // All digits must be used up: "12G4" stops at the G and gives nothing. So do an empty text and
    // a number of more than 32 bits.
    return result.ec == std::errc() && result.ptr == end ? std::optional(number) : std::nullopt;
}

} // namespace

void Read(bool& value, const Data& data)
{
    if (!data.Is(DataKind::Flag))
        return Reading::ReportKind(data, "true or false");
    value = data.AsFlag();
}

void Read(float& value, const Data& data)
{
    if (!data.Is(DataKind::Number))
        return Reading::ReportKind(data, "a number");
    value = data.AsFloat();
}

void Read(double& value, const Data& data)
{
    if (!data.Is(DataKind::Number))
        return Reading::ReportKind(data, "a number");
    value = data.AsNumber();
}

void Read(std::string& value, const Data& data)
{
    if (!data.Is(DataKind::Text))
        return Reading::ReportKind(data, "a text");
    value = data.AsText();
}

void Read(Vector2& value, const Data& data)
{
    if (std::array<float, 2> n; ReadNumbers(n, data))
        value = {n[0], n[1]};
}

void Read(Vector3& value, const Data& data)
{
    if (std::array<float, 3> n; ReadNumbers(n, data))
        value = {n[0], n[1], n[2]};
}

void Read(Vector4& value, const Data& data)
{
    if (std::array<float, 4> n; ReadNumbers(n, data))
        value = {n[0], n[1], n[2], n[3]};
}

// Data holds three angles, not the four parts of the quaternion; Write turns them back with
// ToAngles.
void Read(Quaternion& value, const Data& data)
{
    if (std::array<float, 3> n; ReadNumbers(n, data))
        value = FromAngles({n[0], n[1], n[2]});
}

void Read(Rectangle& value, const Data& data)
{
    if (std::array<float, 4> n; ReadNumbers(n, data))
        value = {n[0], n[1], n[2], n[3]};
}

void Read(Color& value, const Data& data)
{
    // Three numbers leave out the alpha, which is then 1. A list of any other length must have
    // four, or ReadNumbers reports it.
    if (data.Is(DataKind::List) && data.Count() == 3) {
        if (std::array<float, 3> n; ReadNumbers(n, data))
            value = {n[0], n[1], n[2], 1};
        return;
    }
    if (data.Is(DataKind::List)) {
        if (std::array<float, 4> n; ReadNumbers(n, data))
            value = {n[0], n[1], n[2], n[3]};
        return;
    }
    const std::string_view text = data.AsText();
    const std::optional<std::uint32_t> hex = text.starts_with('#') ? ReadHex(text.substr(1)) : std::nullopt;
    // The length is checked too, since "#FFF" is a valid hex number but no colour here.
    if (!hex || (text.size() != 7 && text.size() != 9))
        return Reading::ReportKind(data, "a colour such as \"#FF8800\", \"#FF880080\" or [1, 0.5, 0, 1]");
    // Six digits get a full alpha appended: "#FF8800" becomes 0xFF8800FF, so red is 255 / 255 = 1,
    // green 136 / 255, blue 0 and alpha 1.
    const std::uint32_t bytes = text.size() == 7 ? *hex << 8 | 0xFF : *hex;
    const auto part = [&](int shift) { return static_cast<float>(bytes >> shift & 0xFF) / 255; };
    value = {part(24), part(16), part(8), part(0)};
}

void Read(Bounds& value, const Data& data)
{
    // A part that can't be read is reported and stays zero, while the other still counts. The
    // value is made from two corners: center 1 and extents 0.5 on an axis give 0.5 to 1.5.
    Vector3 center(0), extents(0);
    if (!data["center"] || !data["extents"] || data.Count() != 2)
        return Reading::ReportKind(data, "a box with its \"center\" and \"extents\"");
    Read(center, data["center"]);
    Read(extents, data["extents"]);
    value = {center - extents, center + extents};
}

void Read(Layer& value, const Data& data)
{
    // Names come first, then numbers from 0 to 31. A text that names no layer is reported along
    // with the names there are.
    if (const std::optional<Layer> named = Layer::Named(data.AsText())) {
        value = *named;
    } else if (data.Is(DataKind::Text)) {
        std::vector<std::string_view> names;
        for (const auto& [name, number] : Library::The().LayerNumbers())
            names.push_back(name);
        ReportName(data, data.Describe(), "layer", names);
    } else if (const auto number = ReadWhole(data, 0, 31)) {
        value.Number = static_cast<int>(*number);
    }
}

void Read(LayerMask& value, const Data& data)
{
    if (data.AsText() == "Everything") {
        value = LayerMask::Everything();
        return;
    }
    if (!data.Is(DataKind::List))
        return Reading::ReportKind(data, "a list of layers or \"Everything\"");
    value = {};
    for (const Data item : data) {
        // Minus one marks a layer that couldn't be read. Such an item has been reported by then
        // and is left out, and the rest of the list still counts.
        Layer layer{-1};
        Read(layer, item);
        if (layer >= 0)
            value = value | LayerMask::Of(layer);
    }
}

void Write(bool value, DataWriter& out) { out.Flag(value); }
void Write(float value, DataWriter& out) { out.Number(value); }
void Write(double value, DataWriter& out) { out.Number(value); }
void Write(const std::string& value, DataWriter& out) { out.Text(value); }
void Write(const Vector2& value, DataWriter& out) { WriteNumbers(out, value.x, value.y); }
void Write(const Vector3& value, DataWriter& out) { WriteNumbers(out, value.x, value.y, value.z); }
void Write(const Vector4& value, DataWriter& out) { WriteNumbers(out, value.x, value.y, value.z, value.w); }
void Write(const Quaternion& value, DataWriter& out) { Write(ToAngles(value), out); }
void Write(const Rectangle& value, DataWriter& out) { WriteNumbers(out, value.X, value.Y, value.Width, value.Height); }

void Write(const Color& value, DataWriter& out)
{
    constexpr char Digits[] = "0123456789ABCDEF";
    std::string hex = "#";
    for (const float part : {value.R, value.G, value.B, value.A}) {
        // Hex digits are used only if every part comes back exactly when read. 0.5 * 255 rounds to
        // 128, and 128 / 255 isn't 0.5, so that colour is written as four numbers.
        const float byte = std::nearbyint(part * 255);
        // Put as a negation so that NaN, for which every comparison fails, also ends up in the
        // list of numbers.
        if (!(byte >= 0 && byte <= 255 && byte / 255 == part))
            return WriteNumbers(out, value.R, value.G, value.B, value.A);
        hex += Digits[static_cast<int>(byte) / 16];
        hex += Digits[static_cast<int>(byte) % 16];
    }
    // An alpha of 1 is dropped, as Read adds it again: "#FF8800FF" becomes "#FF8800".
    out.Text(value.A == 1 ? hex.substr(0, 7) : hex);
}

void Write(const Bounds& value, DataWriter& out)
{
    out.BeginMap().Key("center");
    Write(value.Center(), out);
    out.Key("extents");
    // Half the size, because Read expects the distance from the center to the sides.
    Write(value.Size() * 0.5f, out);
    out.EndMap();
}

void Write(Layer value, DataWriter& out) { out.Text(value.Name()); }

void Write(LayerMask value, DataWriter& out)
{
    if (value == LayerMask::Everything()) {
        out.Text("Everything");
        return;
    }
    out.BeginList();
    for (int layer = 0; layer < 32; ++layer)
        if (value.Has(layer))
            Write(Layer{layer}, out);
    out.EndList();
}

// --- Names and keys ---

std::optional<std::int64_t> ReadWhole(const Data& data, std::int64_t least, std::int64_t most)
{
    // What isn't a number becomes NaN, fails the comparisons below and so gets the same report as
    // a number out of range.
    const double number = data.AsNumber(std::nan(""));
    // The largest 64-bit integer rounds up to 2^63 as a double, so the range check alone would let
    // 2^63 through, which the cast can't hold. The last condition stops it.
    if (number >= static_cast<double>(least) && number <= static_cast<double>(most) && std::trunc(number) == number &&
        std::abs(number) < 0x1p63)
        return static_cast<std::int64_t>(number);
    Reading::ReportKind(data, "a whole number from " + std::to_string(least) + " to " + std::to_string(most));
    return {};
}

std::optional<std::int64_t> ReadWholeKey(const Data& item)
{
    const std::string_view key = item.Key();
    std::int64_t number = 0;
    const auto result = std::from_chars(key.data(), key.data() + key.size(), number);
    // The whole key must be the number: "-3" is taken, while "12a", an empty key and numbers too
    // large for 64 bits are reported.
    if (result.ec == std::errc() && result.ptr == key.data() + key.size())
        return number;
    Reading::Report(item, "expected a whole number as the key, not \"" + std::string(key) + '"');
    return {};
}

void ReportName(const Data& data, const std::string& found, std::string_view type,
                const std::vector<std::string_view>& names)
{
    std::string expected = "expected the name of a " + std::string(type);
    // The first name opens the bracket and the others follow a comma, as in "expected the name of
    // a layer (Front, Back), not ...". Without names there is no bracket to close.
    for (const std::string_view name : names)
        (expected += name == names.front() ? " (" : ", ") += name;
    Reading::Report(data, expected + (names.empty() ? "" : ")") + ", not " + found);
}

// --- Described fields ---

void WriteFields(const void* whole, const Description& description, DataWriter& out)
{
    out.BeginMap();
    for (const Field& field : description.Fields) {
        out.Key(field.Name);
        field.Type->Write(field.In(whole), out);
    }
    out.EndMap();
}

// Types without a Redirect hold no references, so their fields stay as they were copied.
void RedirectFields(void* whole, const Description& description)
{
    for (const Field& field : description.Fields)
        if (field.Type->Redirect)
            field.Type->Redirect(field.In(whole));
}

// --- References ---

void WriteReference(const SceneObject* object, DataWriter& out)
{
    if (object)
        out.Text(object->Path());
    else
        out.Null();
}

void WriteReference(const Component* component, bool (*willDo)(Component&), DataWriter& out)
{
    if (!component) {
        out.Null();
        return;
    }
    // Counts the components that willDo accepts, up to and including this one. The second of them
    // gets "#2" after the object's path; the first gets the bare path.
    int number = 0;
    for (Component* other : component->Object().Components()) {
        number += willDo(*other) ? 1 : 0;
        if (other == component)
            break;
    }
    out.Text(component->Object().Path() + (number > 1 ? "#" + std::to_string(number) : ""));
}

void WriteReference(const Asset* asset, DataWriter& out)
{
    if (asset)
        out.Text(asset->Path());
    else
        out.Null();
}

// --- Files of other kinds ---

namespace
{

struct KnownFile
{
    // Weak, so that being listed here doesn't keep a thing alive.
    std::weak_ptr<const void> Thing;
    std::string Path;
};

std::unordered_map<const void*, KnownFile>& KnownFiles()
{
    static auto& known = *new std::unordered_map<const void*, KnownFile>;
    return known;
}

} // namespace

std::string ReadFilePath(const Data& data)
{
    // Null and an empty text both mean no file and aren't reported. The failures below return an
    // empty path too, but with a report.
    if (data.Is(DataKind::Null) || (data.Is(DataKind::Text) && data.AsText().empty()))
        return {};
    if (!data.AsText().starts_with('/')) {
        Reading::ReportKind(data, "the path of a file, with a slash in front");
        return {};
    }
    std::string path(data.AsText());
    if (!Library::The().Exists(path)) {
        Reading::Report(data, "there is no file " + path);
        return {};
    }
    return path;
}

void Remember(const std::shared_ptr<const void>& thing, std::string path)
{
    // Replaces an entry under the same address, be it an older path of this thing or one left by a
    // thing that is gone.
    KnownFiles()[thing.get()] = {thing, std::move(path)};
}

// Only keeps the table small: WriteFilePath recognises expired entries by itself.
void ForgetGoneFiles()
{
    std::erase_if(KnownFiles(), [](const auto& known) { return known.second.Thing.expired(); });
}

void WriteFilePath(const std::shared_ptr<const void>& thing, DataWriter& out)
{
    // Finding the address isn't enough, as a new thing may lie where a gone one was. The entry
    // counts only if its weak pointer still leads to this very thing.
    const auto known = KnownFiles().find(thing.get());
    if (!thing)
        out.Null();
    else if (known != KnownFiles().end() && known->second.Thing.lock() == thing)
        out.Text(known->second.Path);
    else
        out.Text("made by code");
}

} // namespace Values

} // namespace Engine
