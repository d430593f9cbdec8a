/*
 * Turns the values of described fields into data and back, with one ValueTraits specialisation for
 * each kind of type. Each has a static Read and Write. Those that hold references may also have
 * Redirect, which points them at the counterparts a Copier knows, and Follow, which hands their
 * targets to a Reach. Lists, maps and optionals call the traits of what they hold, so nested types
 * need no code of their own. A whole number or a name that can't be read leaves the old value
 * standing, while a container is emptied before it is filled.
 */
#pragma once

#include "engine/objects/Assets.h"
#include "engine/objects/Component.h"
#include "engine/objects/Copier.h"
#include "engine/objects/Data.h"
#include "engine/objects/DataWriter.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Layers.h"
#include "engine/objects/OrderedMap.h"
#include "engine/objects/Reach.h"
#include "engine/objects/Reading.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/ValueType.h"
#include "engine/objects/Vectors.h"

#include <concepts>
#include <cstdint>
#include <limits>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

// How data spells everything that a described field can hold. Include this where a class describes itself. A record
// with a Describe of its own needs nothing more; any other type specialises ValueTraits.
namespace Engine
{

namespace Values
{

void Read(bool& value, const Data& data);
void Read(float& value, const Data& data);
void Read(double& value, const Data& data);
void Read(std::string& value, const Data& data);
// [1, 2, 3]
void Read(Vector2& value, const Data& data);
void Read(Vector3& value, const Data& data);
void Read(Vector4& value, const Data& data);
// The angles about x, y and z in degrees.
void Read(Quaternion& value, const Data& data);
// "#FF8800", "#FF880080" or [1, 0.5, 0, 0.5]
void Read(Color& value, const Data& data);
// [x, y, width, height]
void Read(Rectangle& value, const Data& data);
// {"center": [0, 0, 0], "extents": [1, 1, 1]}, where the extents are half the size
void Read(Bounds& value, const Data& data);
// "Foreground" or its number
void Read(Layer& value, const Data& data);
// ["Default", "Foreground"], "Everything"
void Read(LayerMask& value, const Data& data);

void Write(bool value, DataWriter& out);
void Write(float value, DataWriter& out);
void Write(double value, DataWriter& out);
void Write(const std::string& value, DataWriter& out);
void Write(const Vector2& value, DataWriter& out);
void Write(const Vector3& value, DataWriter& out);
void Write(const Vector4& value, DataWriter& out);
void Write(const Quaternion& value, DataWriter& out);
void Write(const Color& value, DataWriter& out);
void Write(const Rectangle& value, DataWriter& out);
void Write(const Bounds& value, DataWriter& out);
void Write(Layer value, DataWriter& out);
void Write(LayerMask value, DataWriter& out);

// A whole number between the limits; anything else is reported and gives nothing.
std::optional<std::int64_t> ReadWhole(const Data& data, std::int64_t least, std::int64_t most);
// What was found in place of one of the names.
void ReportName(const Data& data, const std::string& found, std::string_view type,
                const std::vector<std::string_view>& names);

// Looks the name up among the entries of E. A failure is reported together with all the names that
// would have done and gives nothing, so the caller decides whether to keep an old value or go on
// with zero. The text in found is only for the report: a key passes its bare name to be looked up
// and a longer wording to be shown.
template<class E>
std::optional<E> ReadName(const Data& data, std::string_view name, const std::string& found)
{
    const std::optional<E> value = ValueNamed<E>(name);
    if (!value) {
        std::vector<std::string_view> names;
        for (const EnumEntry<E>& entry : EntriesOf<E>())
            names.push_back(entry.Name);
        ReportName(data, found, ShortTypeName<E>(), names);
    }
    return value;
}

// True where | on two values gives E itself again. A plain enum without such an operator fails,
// since there | gives an integer, and so does an enum class that defines none.
template<class E>
concept FlagSet = requires(E value) {
    {
        value | value
    } -> std::same_as<E>;
};

// The key of a member of a map.
std::optional<std::int64_t> ReadWholeKey(const Data& item);
// Only names and whole numbers can fail here. Any other K is built from the text of the key as it
// stands.
template<class K>
std::optional<K> ReadKey(const Data& item)
{
    if constexpr (std::is_enum_v<K>)
        return ReadName<K>(item, item.Key(), "the key \"" + std::string(item.Key()) + '"');
    else if constexpr (std::integral<K>)
        return ReadWholeKey(item);
    else
        return K(item.Key());
}
// The way back from ReadKey: a key of 5 becomes "5", a value of an enumeration becomes its name,
// and a text is copied.
template<class K>
std::string KeyText(const K& key)
{
    if constexpr (std::is_enum_v<K>)
        return NameOf(key);
    else if constexpr (std::integral<K>)
        return std::to_string(key);
    else
        return std::string(key);
}

// The address is untyped and the description says which fields lie behind it, so the two must
// belong to the same type.
void WriteFields(const void* whole, const Description& description, DataWriter& out);
void RedirectFields(void* whole, const Description& description);

void WriteReference(const SceneObject* object, DataWriter& out);
void WriteReference(const Component* component, bool (*willDo)(Component&), DataWriter& out);
void WriteReference(const Asset* asset, DataWriter& out);

// Another file with a kind of its own: its path, or empty after a report if there is no such file.
std::string ReadFilePath(const Data& data);
// Things that such files gave are known by them as long as they live.
void Remember(const std::shared_ptr<const void>& thing, std::string path);
void ForgetGoneFiles();
void WriteFilePath(const std::shared_ptr<const void>& thing, DataWriter& out);

// The match is exact, with no conversions, so an int is not taken for a float or a bool.
template<class T, class... Types>
concept OneOf = (std::same_as<T, Types> || ...);

} // namespace Values

// These go to the overloads in Values. They hold no references, so there is no Redirect or Follow,
// and a list of them has none either.
template<Values::OneOf<bool, float, double, std::string, Vector2, Vector3, Vector4, Quaternion, Color, Rectangle,
                       Bounds, Layer, LayerMask>
             T>
struct ValueTraits<T>
{
    static void Read(T& value, const Data& data, Reading&) { Values::Read(value, data); }
    static void Write(const T& value, DataWriter& out) { Values::Write(value, out); }
};

// bool counts as integral in C++, so it is left out here; otherwise it would match the
// specialisation above as well.
template<class T>
    requires(std::integral<T> && !std::same_as<T, bool>)
struct ValueTraits<T>
{
    // The number is narrowed only after the limits of T have been checked. For a uint8_t they are
    // 0 and 255, so 300 is reported and the field keeps what it had.
    static void Read(T& value, const Data& data, Reading&)
    {
        using Wide = std::int64_t;
        // The largest uint64_t doesn't fit into the signed 64 bits that ReadWhole works with, so
        // for that type the upper limit is the one of int64_t. Smaller types keep their own.
        constexpr bool IsAsWide = std::in_range<Wide>(std::numeric_limits<T>::max());
        constexpr Wide Most =
            IsAsWide ? static_cast<Wide>(std::numeric_limits<T>::max()) : std::numeric_limits<Wide>::max();
        if (const std::optional<Wide> number = Values::ReadWhole(data, std::numeric_limits<T>::min(), Most))
            value = static_cast<T>(*number);
    }
    static void Write(T value, DataWriter& out) { out.Number(static_cast<std::int64_t>(value)); }
};

// "Red"; for values that can be combined by | also ["Horizontal", "Vertical"]. In plain records a number.
template<class E>
    requires std::is_enum_v<E>
struct ValueTraits<E>
{
    using Number = std::underlying_type_t<E>;

    static void Read(E& value, const Data& data, Reading& reading)
    {
        if (reading.Style() == DataStyle::Records) {
            // Starts from the current value, so that a number that can't be read writes the same
            // value back.
            auto number = static_cast<Number>(value);
            ValueTraits<Number>::Read(number, data, reading);
            value = static_cast<E>(number);
            return;
        }
        if constexpr (Values::FlagSet<E>)
            if (data.Is(DataKind::List)) {
                // The list replaces the old flags instead of adding to them: ["Horizontal",
                // "Vertical"] gives the two combined and [] gives none.
                value = {};
                // An unknown name has been reported by ReadName and counts as zero, which leaves
                // the other names in force.
                for (const Data item : data)
                    value = value | Values::ReadName<E>(item, item.AsText(), item.Describe()).value_or(E{});
                return;
            }
        // A single name, also for values that can be combined. An unknown one is reported and the
        // field keeps its old value.
        value = Values::ReadName<E>(data, data.AsText(), data.Describe()).value_or(value);
    }
    // A combination may have no name of its own. The name is looked up again to find out whether
    // Read could take it; if not, the flags are listed one by one.
    static void Write(E value, DataWriter& out)
    {
        if (out.Style() == DataStyle::Records)
            out.Number(static_cast<std::int64_t>(value));
        else if (Values::FlagSet<E> && !ValueNamed<E>(NameOf(value)))
            WriteFlags(static_cast<Number>(value), out);
        else
            out.Text(NameOf(value));
    }

private:
    static void WriteFlags(Number flags, DataWriter& out)
    {
        out.BeginList();
        // A zero entry is skipped, since its test would succeed for whatever flags there are. An
        // entry of several bits needs all of them: with entries 1, 2, 4 and 3 the flags 7 give all
        // four names, which combine to 7 again.
        for (const EnumEntry<E>& entry : EntriesOf<E>())
            if (const auto flag = static_cast<Number>(entry.Value); flag != 0 && (flags & flag) == flag)
                out.Text(entry.Name);
        out.EndList();
    }
};

// --- Records, lists, maps ---

template<class T>
concept Described = std::is_class_v<T> && !std::derived_from<T, Tracked> && requires { &T::Describe; };

// {"Name": "Gold", "Price": 5}
template<Described T>
struct ValueTraits<T>
{
    // A class derived from Tracked doesn't match, even with a Describe of its own, so an object
    // can't be read into a field as if it were a record.
    static void Read(T& value, const Data& data, Reading& reading)
    {
        reading.ReadFields(&value, DescriptionOf<T>(), data);
    }
    static void Write(const T& value, DataWriter& out) { Values::WriteFields(&value, DescriptionOf<T>(), out); }
    // There for every record, whether or not a field holds a reference, so a list of records has a
    // Redirect too.
    static void Redirect(T& value) { Values::RedirectFields(&value, DescriptionOf<T>()); }
    static void Follow(const T& value, Reach& reach) { reach.AddFields(&value, DescriptionOf<T>()); }
};

namespace Values
{

// Asks whether the traits have a Redirect that can be called. The containers below make it a
// condition of their own Redirect, so the answer passes through nesting: a list of optional
// numbers has none, a list of optional references to objects has one.
template<class T>
concept Redirected = requires(T& value) { ValueTraits<T>::Redirect(value); };
// The same question for Follow. The answers can differ: a reference to an asset has Follow but no
// Redirect.
template<class T>
concept Followed = requires(const T& value, Reach& reach) { ValueTraits<T>::Follow(value, reach); };

} // namespace Values

template<class T>
struct ValueTraits<std::vector<T>>
{
    static void Read(std::vector<T>& value, const Data& data, Reading& reading)
    {
        // The wrong kind is reported before anything is cleared, so the old list survives.
        if (!data.Is(DataKind::List))
            return Reading::ReportKind(data, "a list");
        value.clear();
        value.reserve(data.Count());
        for (const Data item : data) {
            // Each element starts fresh and is added even if its data was bad, so positions hold:
            // [1, "x", 3] as whole numbers gives 1, 0, 3. The separate variable also lets a list
            // of bool work, whose elements can't be passed as a bool&.
            T element{};
            ValueTraits<T>::Read(element, item, reading);
            value.push_back(std::move(element));
        }
    }
    static void Write(const std::vector<T>& value, DataWriter& out)
    {
        out.BeginList();
        for (const T& element : value)
            ValueTraits<T>::Write(element, out);
        out.EndList();
    }
    static void Redirect(std::vector<T>& value)
        requires Values::Redirected<T>
    {
        for (T& element : value)
            ValueTraits<T>::Redirect(element);
    }
    static void Follow(const std::vector<T>& value, Reach& reach)
        requires Values::Followed<T>
    {
        for (const T& element : value)
            ValueTraits<T>::Follow(element, reach);
    }
};

// {"Red": ..., "Blue": ...}; the keys are texts, names of an enumeration or whole numbers.
template<class K, class V>
struct ValueTraits<OrderedMap<K, V>>
{
    static void Read(OrderedMap<K, V>& value, const Data& data, Reading& reading)
    {
        if (!data.Is(DataKind::Map))
            return Reading::ReportKind(data, "a map");
        value.Clear();
        // A member whose key can't be read is left out, unlike a bad element of a list, which
        // stays as a default. A bad value under a good key keeps its place in the map.
        for (const Data item : data)
            if (const std::optional<K> key = Values::ReadKey<K>(item))
                ValueTraits<V>::Read(value[*key], item, reading);
    }
    static void Write(const OrderedMap<K, V>& value, DataWriter& out)
    {
        out.BeginMap();
        for (const auto& [key, element] : value) {
            out.Key(Values::KeyText(key));
            ValueTraits<V>::Write(element, out);
        }
        out.EndMap();
    }
    static void Redirect(OrderedMap<K, V>& value)
        requires Values::Redirected<V>
    {
        for (auto& [key, element] : value)
            ValueTraits<V>::Redirect(element);
    }
    static void Follow(const OrderedMap<K, V>& value, Reach& reach)
        requires Values::Followed<V>
    {
        for (const auto& [key, element] : value)
            ValueTraits<V>::Follow(element, reach);
    }
};

// null is no value.
template<class T>
struct ValueTraits<std::optional<T>>
{
    static void Read(std::optional<T>& value, const Data& data, Reading& reading)
    {
        // The old value never shows through: null leaves the optional empty, and anything else is
        // read into a new default T. If that reading fails the default stays, so bad data for an
        // optional whole number gives 0 and not an empty one.
        value.reset();
        if (!data.Is(DataKind::Null))
            ValueTraits<T>::Read(value.emplace(), data, reading);
    }
    static void Write(const std::optional<T>& value, DataWriter& out)
    {
        if (value)
            ValueTraits<T>::Write(*value, out);
        else
            out.Null();
    }
    static void Redirect(std::optional<T>& value)
        requires Values::Redirected<T>
    {
        if (value)
            ValueTraits<T>::Redirect(*value);
    }
    static void Follow(const std::optional<T>& value, Reach& reach)
        requires Values::Followed<T>
    {
        if (value)
            ValueTraits<T>::Follow(*value, reach);
    }
};

// --- References; null and "" are empty ones ---

template<>
struct ValueTraits<Ref<SceneObject>>
{
    static void Read(Ref<SceneObject>& value, const Data& data, Reading& reading) { value = reading.FindObject(data); }
    static void Write(const Ref<SceneObject>& value, DataWriter& out) { Values::WriteReference(value.Get(), out); }
    static void Redirect(Ref<SceneObject>& value)
    {
        // Only a target with a counterpart is exchanged; a reference to anything else stays as it
        // is. The cast relies on the counterpart of an object being an object as well.
        if (Tracked* counterpart = Copier::Counterpart(value.Id()))
            value = static_cast<SceneObject*>(counterpart);
    }
    static void Follow(const Ref<SceneObject>& value, Reach& reach) { reach.Add(value.Get()); }
};

// A component, by its class or an interface.
template<class T>
struct ValueTraits<Ref<T>>
{
    // The cast is checked at run time and also reaches an interface that Component knows nothing
    // of. The same function serves as the filter for reading and for writing.
    static bool WillDo(Component& component) { return dynamic_cast<T*>(&component) != nullptr; }
    static Ref<T> RefTo(Component* component)
    {
        // An interface needn't have an id, so the id is taken from the component and stored next
        // to the pointer. Redirect looks the counterpart up by it.
        return component ? Ref<T>(dynamic_cast<T*>(component), component->Id()) : Ref<T>();
    }

    static void Read(Ref<T>& value, const Data& data, Reading& reading)
    {
        value = RefTo(reading.FindComponent(data, ShortTypeName<T>(), &WillDo));
    }
    static void Write(const Ref<T>& value, DataWriter& out)
    {
        // T may be an interface, so the way back to the component is a dynamic_cast, which leaves
        // a null pointer null.
        Values::WriteReference(dynamic_cast<const Component*>(value.Get()), &WillDo, out);
    }
    static void Redirect(Ref<T>& value)
    {
        // RefTo finds the T within the counterpart anew, since the old pointer leads into a
        // different component.
        if (Tracked* counterpart = Copier::Counterpart(value.Id()))
            value = RefTo(static_cast<Component*>(counterpart));
    }
    static void Follow(const Ref<T>& value, Reach& reach) { reach.Add(dynamic_cast<const Component*>(value.Get())); }
    // Missing for a const T, because dynamic_cast can't take const away.
    static Component* Target(const Ref<T>& value)
        requires(!std::is_const_v<T>)
    {
        return dynamic_cast<Component*>(value.Get());
    }
};

// More constrained than the Ref<T> above, so it is the one chosen for assets. It has no Redirect,
// so a reference to an asset stays the same where others are redirected.
template<std::derived_from<Asset> T>
struct ValueTraits<Ref<T>>
{
    static void Read(Ref<T>& value, const Data& data, Reading& reading)
    {
        Asset* asset =
            reading.FindAsset(data, AssetTypeOf<T>(), [](Asset& found) { return dynamic_cast<T*>(&found) != nullptr; });
        // FindAsset gives a plain Asset, so it is cast once more; null makes the reference empty.
        value = dynamic_cast<T*>(asset);
    }
    static void Write(const Ref<T>& value, DataWriter& out) { Values::WriteReference(value.Get(), out); }
    static void Follow(const Ref<T>& value, Reach& reach) { reach.Add(value.Get()); }
};

template<class T>
struct ValueTraits<LazyRef<T>>
{
    // Keeps the path alone and loads nothing from it here. There is no Follow, so a Reach isn't
    // told of the file through this reference.
    static void Read(LazyRef<T>& value, const Data& data, Reading&) { value = LazyRef<T>(Values::ReadFilePath(data)); }
    static void Write(const LazyRef<T>& value, DataWriter& out) { out.Text(value.Path()); }
};

// A picture, a material, a model: whatever has a static Load of its own, which is given the path as data has it but
// for the slash in front.
template<class T>
    requires requires(const std::string& path) {
        {
            T::Load(path)
        } -> std::convertible_to<std::shared_ptr<T>>;
    }
struct ValueTraits<std::shared_ptr<T>>
{
    static void Read(std::shared_ptr<T>& value, const Data& data, Reading&)
    {
        // Emptied first, so that an empty path doesn't leave the old thing in place.
        value.reset();
        if (const std::string path = Values::ReadFilePath(data); !path.empty()) {
            // "/Art/Wood.png" is loaded as "Art/Wood.png", but remembered with its slash, the form
            // in which ReadFilePath gave it.
            value = T::Load(path.substr(1));
            Values::Remember(value, path);
        }
    }
    static void Write(const std::shared_ptr<T>& value, DataWriter& out) { Values::WriteFilePath(value, out); }
};

} // namespace Engine
