/*
 * Turns a tree of Values into a .NET binary stream and back. The Writer puts the root first and
 * queues the lists, arrays and records it refers to, so that they follow one after another. The
 * Reader works in two passes: it takes all records up to the end into a table by number, then
 * builds the tree from the root by taking objects out of that table. Both remember class layouts,
 * because only a class's first object carries its member names and types. The texts of a Value
 * that was read point into the given bytes, which must outlive it.
 */
#include "core/saves/Nrbf.h"

#include <algorithm>
#include <deque>
#include <map>
#include <utility>

namespace Tarmora::Nrbf
{

namespace
{

// These numbers go into the stream as single bytes, so they are fixed by the format. TakeRecord
// refuses a type it has no case for.
enum class RecordType : std::uint8_t
{
    Header = 0,
    ClassWithId = 1,
    SystemClass = 4,
    Class = 5,
    Array = 7,
    Reference = 9,
    Null = 10,
    End = 11,
    Library = 12,
    Nulls256 = 13,
    Nulls = 14
};

// Tells what follows in a layout: one more byte after Primitive, a class name after SystemClass, a
// class name and a library number after Class.
enum class MemberType : std::uint8_t
{
    Primitive = 0,
    SystemClass = 3,
    Class = 4
};

enum class Primitive : std::uint8_t
{
    Boolean = 1,
    Int32 = 8
};

// 1 and 2 are taken from the start, so _lastId begins at 2 and the next object gets 3, or -3 if it
// is an enumeration.
constexpr std::int32_t RootId = 1;
constexpr std::int32_t LibraryId = 2;
constexpr std::string_view LibraryName = "Skyquay";
// Write and Read share this text: a class whose name begins with it is read as a list.
constexpr std::string_view ListStart = "System.Collections.Generic.List`1[[";
constexpr std::string_view EnumerationMember = "value__";

// --- Writing ---

class Writer
{
public:
    // The whole stream is made here and stands in Bytes afterwards. The root is written as a
    // record whatever its Kind, and it must stay alive meanwhile, since the queue points into it.
    explicit Writer(const Value& root)
    {
        Put(RecordType::Header);
        Put(RootId);
        // The header's own number, which Read skips, and then version 1 and 0, the only one that
        // Read takes.
        Put(std::int32_t{-1});
        Put(std::int32_t{1});
        Put(std::int32_t{0});
        Put(RecordType::Library);
        Put(LibraryId);
        Put(LibraryName);
        PutRecord(RootId, root);
        // What was referred to follows, in that order.
        for (; !_waiting.empty(); _waiting.pop_front()) {
            // Writing this entry may queue more behind it, as a list queues its array, so the loop
            // ends only when nothing new was referred to.
            const auto [id, value, isArray] = _waiting.front();
            if (isArray)
                PutArray(id, *value);
            else if (value->Kind == Kind::List)
                PutList(id, *value);
            else
                PutRecord(id, *value);
        }
        Put(RecordType::End);
    }

    std::string Bytes;

private:
    // A list passes through the queue twice with the same Value: first as the list object, then,
    // with IsArray set, as the array of its items.
    struct Waiting
    {
        std::int32_t Id;
        const Nrbf::Value* Value;
        bool IsArray;
    };

    template<class Byte>
        requires std::is_enum_v<Byte>
    void Put(Byte value)
    {
        Bytes += static_cast<char>(value);
    }

    // Lowest byte first: 258 becomes 02 01 00 00.
    void Put(std::int32_t value)
    {
        for (int shift = 0; shift < 32; shift += 8)
            Bytes += static_cast<char>(static_cast<std::uint32_t>(value) >> shift);
    }

    // The length comes first, seven bits to a byte, lowest first, and the top bit says that more
    // follow. A length of 300 becomes AC 02: 300 | 0x80 is 0x1AC, of which the cast keeps AC, and
    // 300 >> 7 is 2.
    void Put(std::string_view text)
    {
        std::size_t length = text.size();
        for (; length >= 0x80; length >>= 7)
            Bytes += static_cast<char>(length | 0x80);
        Bytes += static_cast<char>(length);
        Bytes += text;
    }

    void PutClass(std::string_view name)
    {
        Put(name);
        Put(LibraryId);
    }

    // "Tarmora.CharacterType" becomes "System.Collections.Generic.List`1[[Tarmora.CharacterType,
    // Skyquay]]". The member's type and the list object itself must both use this name.
    static std::string ListClass(const Value& list)
    {
        return std::string(ListStart) + std::string(list.Class) + ", " + std::string(LibraryName) + "]]";
    }

    // True if the class's layout still has to follow: only its first object has one.
    bool PutHead(std::int32_t id, RecordType type, std::string_view name)
    {
        // try_emplace keeps the id of the class's first object. If that was 3, a later object 7 is
        // written as ClassWithId, 7, 3, and its values follow at once.
        const auto [known, isNew] = _layouts.try_emplace(std::string(name), id);
        Put(isNew ? type : RecordType::ClassWithId);
        Put(id);
        if (isNew)
            Put(name);
        else
            Put(known->second);
        return isNew;
    }

    // The layout comes from the first record of a class. Later ones write only their values, so
    // all records with one Class need the same members, of the same kinds and in the same order.
    void PutRecord(std::int32_t id, const Value& record)
    {
        if (PutHead(id, RecordType::Class, record.Class)) {
            Put(static_cast<std::int32_t>(record.Parts.size()));
            // Three passes, because the stream holds all names, then all type bytes, then the
            // details that the types need.
            for (const Value& member : record.Parts)
                Put(member.Name);
            for (const Value& member : record.Parts)
                Put(TypeOf(member));
            for (const Value& member : record.Parts) {
                if (member.Kind == Kind::Flag)
                    Put(Primitive::Boolean);
                else if (member.Kind == Kind::Number)
                    Put(Primitive::Int32);
                else if (member.Kind == Kind::List)
                    Put(std::string_view(ListClass(member)));
                else
                    PutClass(member.Class);
            }
            // A Class record names its library after the layout; the SystemClass record of PutList
            // has no such number.
            Put(LibraryId);
        }
        for (const Value& member : record.Parts)
            PutValue(member);
    }

    // Must agree with the details written in PutRecord, since the reader decides by this byte how
    // much to take next.
    static MemberType TypeOf(const Value& member)
    {
        switch (member.Kind) {
        case Kind::Flag:
        case Kind::Number:
            return MemberType::Primitive;
        case Kind::List:
            return MemberType::SystemClass;
        default:
            return MemberType::Class;
        }
    }

    // Flags and numbers are bare bytes whose type the layout tells. An enumeration is a whole
    // object in place, while records and lists leave a reference here and are written later.
    void PutValue(const Value& value)
    {
        switch (value.Kind) {
        case Kind::Flag:
            Bytes += static_cast<char>(value.Number != 0);
            break;
        case Kind::Number:
            Put(value.Number);
            break;
        // One counter serves both signs, so no number is given out twice: with _lastId at 2 the
        // enumeration becomes -3 and the next reference 4.
        case Kind::Enumeration:
            // Values stand where they belong; their numbers are below zero.
            if (PutHead(-++_lastId, RecordType::Class, value.Class)) {
                Put(std::int32_t{1});
                Put(EnumerationMember);
                Put(MemberType::Primitive);
                Put(Primitive::Int32);
                Put(LibraryId);
            }
            Put(value.Number);
            break;
        default:
            PutReference(value, false);
        }
    }

    // The number is raised once, then used both for the queue and for the reference, which ties
    // the two together.
    void PutReference(const Value& value, bool isArray)
    {
        _waiting.push_back({++_lastId, &value, isArray});
        Put(RecordType::Reference);
        Put(_lastId);
    }

    // A list is an object of three members: a reference to the array that is queued here, the
    // count of items, and a version of 0. Three items give a reference, 3 and 0.
    void PutList(std::int32_t id, const Value& list)
    {
        if (PutHead(id, RecordType::SystemClass, ListClass(list))) {
            Put(std::int32_t{3});
            for (const std::string_view name : {"_items", "_size", "_version"})
                Put(name);
            for (const MemberType type : {MemberType::Class, MemberType::Primitive, MemberType::Primitive})
                Put(type);
            PutClass(std::string(list.Class) + "[]");
            Put(Primitive::Int32);
            Put(Primitive::Int32);
        }
        PutReference(list, true);
        Put(static_cast<std::int32_t>(list.Parts.size()));
        Put(std::int32_t{0});
    }

    void PutArray(std::int32_t id, const Value& list)
    {
        Put(RecordType::Array);
        Put(id);
        Bytes += '\0'; // of one dimension, counted from 0
        Put(std::int32_t{1});
        Put(static_cast<std::int32_t>(list.Parts.size()));
        // The items are declared as a class of the library, which fits enumerations and records
        // but not bare flags or numbers.
        Put(MemberType::Class);
        PutClass(list.Class);
        for (const Value& item : list.Parts)
            PutValue(item);
    }

    std::int32_t _lastId = LibraryId;
    std::deque<Waiting> _waiting;
    // From a class name to the number of its first object.
    std::map<std::string, std::int32_t> _layouts;
};

// --- Reading ---

// A game's records lie four deep.
constexpr int DeepestLevel = 8;

class Reader
{
public:
    explicit Reader(std::string_view bytes) : _rest(bytes) {}

    // Bytes behind the end record are not looked at, and objects that can't be reached from the
    // root are left out without an error.
    std::optional<Value> Read()
    {
        if (TakeType() != RecordType::Header)
            throw Malformed("no header");
        const std::int32_t root = TakeNumber();
        TakeNumber();
        if (TakeNumber() != 1 || TakeNumber() != 0)
            throw Malformed("another version of the format");
        // Next only looks at the type, so TakeRecord still finds it. The returned slot isn't
        // needed here, because objects are kept by their number.
        while (Next() != RecordType::End)
            TakeRecord(0);
        if (_objects.empty())
            return {};
        return Build(root, 0);
    }

private:
    // What a member or item holds: a number, an object that stands elsewhere, or nothing.
    struct Slot
    {
        enum class Content : std::uint8_t
        {
            Nothing,
            Flag,
            Number,
            Object
        };

        Content Holds = Content::Nothing;
        // The flag, the number or the object's number, depending on Holds.
        std::int32_t Number = 0;
    };

    // Names and Types have the same length and order, and an object's Slots follow them place by
    // place.
    struct Layout
    {
        std::string_view Class;
        std::vector<std::string_view> Names;
        // None for what is no primitive.
        std::vector<std::optional<Primitive>> Types;
    };

    struct Object
    {
        // Points into _layouts, which works because the entries of a map stay where they are when
        // others are added.
        const Nrbf::Reader::Layout* Layout = nullptr; // an array has none
        std::vector<Slot> Slots;                      // an array's end where its empty places begin
        std::int32_t Length = 0;
    };

    // Whatever moves forward in the stream goes through here, so this one check turns a stream
    // that is cut short, or a length that is too large, into Malformed.
    std::string_view Take(std::size_t count)
    {
        if (count > _rest.size())
            throw Malformed("the end is missing");
        const std::string_view bytes = _rest.substr(0, count);
        _rest.remove_prefix(count);
        return bytes;
    }

    std::uint8_t TakeByte() { return static_cast<std::uint8_t>(Take(1).front()); }
    RecordType TakeType() { return static_cast<RecordType>(TakeByte()); }

    // The reverse of Put. It gathers the bytes unsigned, so that the top bit can be set without
    // overflow: FF FF FF FF gives -1.
    std::int32_t TakeNumber()
    {
        std::uint32_t number = 0;
        for (int shift = 0; shift < 32; shift += 8)
            number |= std::uint32_t{TakeByte()} << shift;
        return static_cast<std::int32_t>(number);
    }

    // AC 02 gives 44 + (2 << 7) = 300. After five bytes that all ask for another, the text is
    // refused.
    std::string_view TakeText()
    {
        std::size_t length = 0;
        for (int shift = 0; shift < 35; shift += 7) {
            const std::uint8_t byte = TakeByte();
            length |= std::size_t{byte & 0x7Fu} << shift;
            if (byte < 0x80)
                return Take(length);
        }
        throw Malformed("a text without a length");
    }

    // The type of the next record, past all libraries.
    RecordType Next()
    {
        while (!_rest.empty() && static_cast<RecordType>(_rest.front()) == RecordType::Library) {
            TakeByte();
            TakeNumber();
            TakeText();
        }
        if (_rest.empty())
            throw Malformed("the end is missing");
        return static_cast<RecordType>(_rest.front());
    }

    // An object that stands in place is kept under its number, and the slot holds just that
    // number. So it looks the same as a reference afterwards, and a reference may come before its
    // object.
    Slot TakeRecord(int level)
    {
        if (level > DeepestLevel)
            throw Malformed("records inside each other without end");
        Next();
        const RecordType type = TakeType();
        // A null record is its type byte alone, so this must come before the number is taken.
        if (type == RecordType::Null)
            return {};
        const std::int32_t id = TakeNumber();
        switch (type) {
        case RecordType::Reference:
            break;
        case RecordType::ClassWithId:
            // The second number is that of the class's first object, under which its layout was
            // stored.
            if (const auto layout = _layouts.find(TakeNumber()); layout != _layouts.end())
                TakeObject(id, layout->second, level);
            else
                throw Malformed("an object of an unknown class");
            break;
        case RecordType::SystemClass:
        case RecordType::Class: {
            // The layout is stored before the members are taken, so an object inside this one can
            // already refer to it.
            const auto [layout, isNew] = _layouts.try_emplace(id, TakeLayout());
            if (!isNew)
                throw Malformed("two objects with one number");
            // The library's number is read past, since streams of any library are taken.
            if (type == RecordType::Class)
                TakeNumber();
            TakeObject(id, layout->second, level);
            break;
        }
        case RecordType::Array:
            TakeArray(id, level);
            break;
        default:
            throw Malformed("a record of the unknown type " + std::to_string(static_cast<int>(type)));
        }
        return {Slot::Content::Object, id};
    }

    Layout TakeLayout()
    {
        Layout layout{TakeText(), {}, {}};
        const std::int32_t count = TakeNumber();
        // Nothing is reserved for the count. Each name takes at least one byte, so a count that is
        // too large runs into the end of the stream.
        for (std::int32_t i = 0; i < count; ++i)
            layout.Names.push_back(TakeText());
        // The type bytes stand together in front of all details, so they are taken as a block
        // first.
        const std::string_view types = Take(layout.Names.size());
        for (const char type : types)
            layout.Types.push_back(TakeTypeDetails(static_cast<MemberType>(type)));
        return layout;
    }

    // Gives the primitive if values stand as bare bytes, and nothing if they are records. Class
    // names are read past, because each object tells its own.
    std::optional<Primitive> TakeTypeDetails(MemberType type)
    {
        switch (type) {
        case MemberType::Primitive: {
            const auto primitive = static_cast<Primitive>(TakeByte());
            if (primitive != Primitive::Boolean && primitive != Primitive::Int32)
                throw Malformed("a value of an unknown type");
            return primitive;
        }
        case MemberType::Class:
            TakeText();
            TakeNumber();
            return {};
        case MemberType::SystemClass:
            TakeText();
            return {};
        }
        throw Malformed("a member of an unknown type");
    }

    // The layout alone says how many bytes each value takes. Objects inside are kept before this
    // one, which is kept once all its members are there.
    void TakeObject(std::int32_t id, const Layout& layout, int level)
    {
        Object object{&layout, {}, 0};
        for (const std::optional<Primitive>& type : layout.Types) {
            if (!type)
                object.Slots.push_back(TakeRecord(level + 1));
            else if (*type == Primitive::Boolean)
                object.Slots.push_back({Slot::Content::Flag, TakeByte() != 0});
            else
                object.Slots.push_back({Slot::Content::Number, TakeNumber()});
        }
        Keep(id, std::move(object));
    }

    void TakeArray(std::int32_t id, int level)
    {
        if (TakeByte() != 0 || TakeNumber() != 1)
            throw Malformed("an array of more than one dimension");
        Object array{nullptr, {}, TakeNumber()};
        if (TakeTypeDetails(static_cast<MemberType>(TakeByte())))
            throw Malformed("an array of plain values");
        // A list has spare places behind its items: they have a length, but take no memory.
        for (std::int64_t filled = 0; filled < array.Length;) {
            const RecordType next = Next();
            if (next == RecordType::Nulls256 || next == RecordType::Nulls) {
                TakeByte();
                // The short form has a count of one byte, the long one a count of four.
                const std::int32_t count = next == RecordType::Nulls ? TakeNumber() : TakeByte();
                if (count <= 0 || count > array.Length - filled)
                    throw Malformed("more items than the array has places");
                filled += count;
                continue;
            }
            const Slot item = TakeRecord(level + 1);
            // Items are stored only up to the first empty place. With places A, B and six nulls,
            // Slots ends up with two items and filled with 8. With A, null, B only A is stored, so
            // a list that counts three items there is refused in BuildList.
            if (item.Holds != Slot::Content::Nothing && static_cast<std::int64_t>(array.Slots.size()) == filled)
                array.Slots.push_back(item);
            ++filled;
        }
        Keep(id, std::move(array));
    }

    void Keep(std::int32_t id, Object object)
    {
        if (!_objects.emplace(id, std::move(object)).second)
            throw Malformed("two objects with one number");
    }

    // Each object has one place in the result. So nothing can contain itself.
    Object TakeOut(std::int32_t id)
    {
        const auto object = _objects.extract(id);
        return object ? std::move(object.mapped()) : throw Malformed("an object that is missing, or has two places");
    }

    // Tells by the layout what the object is: a list by the start of its class name, an
    // enumeration by its single number "value__", and otherwise a record.
    Value Build(std::int32_t id, int level)
    {
        const Object object = TakeOut(id);
        // Arrays are taken out by BuildList, so one that is met here belongs to no list.
        if (!object.Layout)
            throw Malformed("an array without a list");
        const Layout& layout = *object.Layout;
        if (layout.Class.starts_with(ListStart))
            return BuildList(object, level);
        if (layout.Names.size() == 1 && layout.Names.front() == EnumerationMember &&
            object.Slots.front().Holds == Slot::Content::Number)
            return {Kind::Enumeration, layout.Class, object.Slots.front().Number, {}, {}};
        Value record{Kind::Record, layout.Class, 0, {}, {}};
        for (std::size_t i = 0; i < object.Slots.size(); ++i) {
            record.Parts.push_back(BuildPart(object.Slots[i], level));
            record.Parts.back().Name = layout.Names[i];
        }
        return record;
    }

    Value BuildPart(const Slot& slot, int level)
    {
        // Objects that stand side by side in the stream can still refer to each other in a long
        // chain, so the depth is checked here as well as in TakeRecord.
        if (level > DeepestLevel)
            throw Malformed("records inside each other without end");
        switch (slot.Holds) {
        case Slot::Content::Flag:
            return {Kind::Flag, {}, slot.Number, {}, {}};
        case Slot::Content::Number:
            return {Kind::Number, {}, slot.Number, {}, {}};
        case Slot::Content::Object:
            return Build(slot.Number, level + 1);
        default:
            return {Kind::Null, {}, 0, {}, {}};
        }
    }

    // The members are found by name, so their order doesn't matter and others are ignored.
    Value BuildList(const Object& object, int level)
    {
        const Layout& layout = *object.Layout;
        const auto find = [&](std::string_view name, Slot::Content content) {
            const auto found = std::ranges::find(layout.Names, name);
            if (found == layout.Names.end() || object.Slots[found - layout.Names.begin()].Holds != content)
                throw Malformed("a list without " + std::string(name));
            return object.Slots[found - layout.Names.begin()].Number;
        };
        const Object array = TakeOut(find("_items", Slot::Content::Object));
        const std::int32_t size = find("_size", Slot::Content::Number);
        // An array has no layout, so _items with one is some other object. Spare places are fine:
        // of four places with three items, a size of 3 is taken and a size of 4 refused.
        if (array.Layout || size < 0 || static_cast<std::size_t>(size) > array.Slots.size())
            throw Malformed("a list with more items than it has");

        // "System.Collections.Generic.List`1[[Tarmora.CharacterType, Skyquay, Version=1.0]]"
        const std::string_view itemClass = layout.Class.substr(ListStart.size());
        // The name ends at the comma, or at the bracket if no library follows: here it is
        // "Tarmora.CharacterType".
        Value list{Kind::List, itemClass.substr(0, itemClass.find_first_of(",]")), 0, {}, {}};
        for (std::int32_t i = 0; i < size; ++i)
            list.Parts.push_back(BuildPart(array.Slots[i], level));
        return list;
    }

    std::string_view _rest;
    std::map<std::int32_t, Layout> _layouts; // by the first object of the class
    // Those that have no place in the result yet: TakeOut removes what it gives.
    std::map<std::int32_t, Object> _objects;
};

} // namespace

std::string Write(const Value& record) { return Writer(record).Bytes; }

std::optional<Value> Read(std::string_view bytes) { return Reader(bytes).Read(); }

} // namespace Tarmora::Nrbf
