#include "engine/objects/Data.h"

#include "engine/platform/Text.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>
#include <utility>

// The reader's stack adds to a null pointer before it has memory.
#pragma clang attribute push(__attribute__((no_sanitize("pointer-overflow"))), apply_to = function)
#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>
#pragma clang attribute pop

namespace Engine
{

namespace
{

// What is too small for a double is 0; what is too big is no number.
std::optional<double> ToNumber(std::string_view text)
{
    double number = 0;
    if (std::from_chars(text.begin(), text.end(), number).ec == std::errc())
        return number;
    // What is too big even for this one, the reader has refused.
    long double wide = 0;
    std::from_chars(text.begin(), text.end(), wide);
    return std::abs(wide) < 1 ? std::optional(0.0) : std::nullopt;
}

} // namespace

// The nodes of a file stand in the order of its text: what a list or map holds follows it.
struct Data::Node
{
    std::string_view Key;
    std::string_view Text; // of a number too, as it is written
    double Number = 0;     // 0 or 1 for a flag
    std::uint32_t Line = 0;
    std::uint32_t Count = 0;
    std::uint32_t Size = 1; // nodes up to the next sibling
    DataKind Kind = DataKind::Null;
};

// Turns the reader's events into nodes. Texts stay where they are in the file's text.
class Data::Builder : public rapidjson::BaseReaderHandler<>
{
public:
    Builder(std::vector<Node>& nodes, const std::string& text, rapidjson::InsituStringStream& stream)
        : _nodes(nodes), _stream(stream)
    {
        for (std::size_t i = text.find('\n'); i != std::string::npos; i = text.find('\n', i + 1))
            _lineEnds.push_back(i);
    }

    std::uint32_t Line()
    {
        const std::size_t place = _stream.Tell();
        while (_line < _lineEnds.size() && _lineEnds[_line] < place)
            ++_line;
        return static_cast<std::uint32_t>(_line + 1);
    }

    bool Null() { return Add(DataKind::Null); }
    bool Bool(bool value) { return Add(DataKind::Flag, value ? 1 : 0); }
    bool RawNumber(const char* text, rapidjson::SizeType length, bool)
    {
        const std::optional<double> number = ToNumber({text, length});
        return number && Add(DataKind::Number, *number, {text, length});
    }
    bool String(const char* text, rapidjson::SizeType length, bool) { return Add(DataKind::Text, 0, {text, length}); }
    bool StartObject() { return Open(DataKind::Map); }
    bool Key(const char* text, rapidjson::SizeType length, bool)
    {
        _key = {text, length};
        return true;
    }
    bool EndObject(rapidjson::SizeType count) { return Close(count); }
    bool StartArray() { return Open(DataKind::List); }
    bool EndArray(rapidjson::SizeType count) { return Close(count); }

private:
    bool Add(DataKind kind, double number = 0, std::string_view text = {})
    {
        Node& node = _nodes.emplace_back();
        node.Key = std::exchange(_key, {});
        node.Text = text;
        node.Number = number;
        node.Line = Line();
        node.Kind = kind;
        return true;
    }
    bool Open(DataKind kind)
    {
        _open.push_back(_nodes.size());
        return Add(kind);
    }
    bool Close(rapidjson::SizeType count)
    {
        Node& node = _nodes[_open.back()];
        node.Count = count;
        node.Size = static_cast<std::uint32_t>(_nodes.size() - _open.back());
        _open.pop_back();
        return true;
    }

    std::vector<Node>& _nodes;
    rapidjson::InsituStringStream& _stream;
    std::vector<std::size_t> _lineEnds;
    std::size_t _line = 0;
    std::vector<std::size_t> _open;
    std::string_view _key;
};

DataFile::DataFile(std::string name, std::string text) : _name(std::move(name)), _text(std::move(text))
{
    // Not recursive: the text may come from outside, nested as deep as it likes. Numbers come as texts, since the
    // reader's own conversion gets some wrong and crashes on others.
    constexpr unsigned Flags = rapidjson::kParseInsituFlag | rapidjson::kParseIterativeFlag |
                               rapidjson::kParseCommentsFlag | rapidjson::kParseTrailingCommasFlag |
                               rapidjson::kParseNumbersAsStringsFlag | rapidjson::kParseValidateEncodingFlag;
    // The reader takes all bytes of a character before it looks at them, also where the text ends inside one.
    _text.append(3, '\0');
    rapidjson::InsituStringStream stream(_text.data());
    Data::Builder builder(_nodes, _text, stream);
    rapidjson::Reader reader;
    rapidjson::ParseErrorCode error = reader.Parse<Flags>(stream, builder).Code();
    if (error == rapidjson::kParseErrorTermination) // the builder refuses nothing else
        error = rapidjson::kParseErrorNumberTooBig;
    if (error != rapidjson::kParseErrorNone)
        throw MalformedData(_name + ":" + std::to_string(builder.Line()) + ": " + rapidjson::GetParseError_En(error));
}

DataFile::~DataFile() = default;

Data DataFile::Root() const& { return {this, _nodes.data()}; }

DataKind Data::Kind() const { return _node ? _node->Kind : DataKind::None; }

bool Data::AsFlag(bool otherwise) const { return Is(DataKind::Flag) ? _node->Number != 0 : otherwise; }
double Data::AsNumber(double otherwise) const { return Is(DataKind::Number) ? _node->Number : otherwise; }

int Data::AsInt(int otherwise) const
{
    return Is(DataKind::Number) ? ParseNumber<int>(_node->Text).value_or(otherwise) : otherwise;
}

std::string_view Data::AsText(std::string_view otherwise) const { return Is(DataKind::Text) ? _node->Text : otherwise; }

std::size_t Data::Count() const { return _node ? _node->Count : 0; }

Data Data::operator[](std::string_view key) const
{
    if (Is(DataKind::Map))
        for (const Data member : *this)
            if (member._node->Key == key)
                return member;
    return {};
}

Data Data::operator[](std::size_t index) const
{
    if (index >= Count())
        return {};
    Iterator member = begin();
    while (index-- > 0)
        ++member;
    return *member;
}

std::string_view Data::Key() const { return _node ? _node->Key : std::string_view(); }

Data::Iterator Data::begin() const { return Iterator(_node ? Data(_file, _node + 1) : Data()); }
Data::Iterator Data::end() const { return Iterator(_node ? Data(_file, _node + _node->Size) : Data()); }

Data::Iterator& Data::Iterator::operator++()
{
    _data._node += _data._node->Size;
    return *this;
}

std::string Data::Place() const { return _node ? _file->Name() + ":" + std::to_string(_node->Line) : std::string(); }

std::string Data::Describe() const
{
    switch (Kind()) {
    case DataKind::None:
        return "nothing";
    case DataKind::Null:
        return "null";
    case DataKind::Flag:
        return AsFlag() ? "true" : "false";
    case DataKind::Number:
        return "the number " + std::string(_node->Text);
    case DataKind::Text:
        return "the text \"" + std::string(AsText()) + "\"";
    case DataKind::List:
        return "a list";
    case DataKind::Map:
        return "a map";
    }
    return {};
}

} // namespace Engine
