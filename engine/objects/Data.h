#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

class DataFile;

enum class DataKind : std::uint8_t
{
    None, // there is no such value
    Null,
    Flag,
    Number,
    Text,
    List,
    Map
};

// A value in a data file. It points into its file and must not outlive it. Asking a value for something that it isn't
// gives what the caller names instead, so optional values need no test:
//
//     const float speed = data["speed"].AsFloat(2);
//     for (Data point : data["points"])
//         Add(point[0].AsFloat(), point[1].AsFloat());
class Data
{
public:
    Data() = default;

    DataKind Kind() const;
    explicit operator bool() const { return _node != nullptr; }
    bool Is(DataKind kind) const { return Kind() == kind; }

    bool AsFlag(bool otherwise = false) const;
    double AsNumber(double otherwise = 0) const;
    float AsFloat(float otherwise = 0) const { return static_cast<float>(AsNumber(otherwise)); }
    // A number that doesn't fit, or is written with a fraction or an exponent, is no whole number.
    int AsInt(int otherwise = 0) const;
    std::string_view AsText(std::string_view otherwise = {}) const;

    // Members of a map or list, in the order of the file.
    std::size_t Count() const;
    Data operator[](std::string_view key) const;
    Data operator[](std::size_t index) const;
    // The name under which a map holds this value.
    std::string_view Key() const;

    class Iterator;
    Iterator begin() const;
    Iterator end() const;

    // "assets/UI/Star.json:12"
    std::string Place() const;
    // What it is, for messages: the text "Red", the number 5, a list.
    std::string Describe() const;
    const DataFile* File() const { return _file; }

    bool operator==(const Data&) const = default;

private:
    friend class DataFile;
    struct Node;
    class Builder;

    Data(const DataFile* file, const Node* node) : _file(file), _node(node) {}

    const DataFile* _file = nullptr;
    const Node* _node = nullptr;
};

class Data::Iterator
{
public:
    Data operator*() const { return _data; }
    Iterator& operator++();
    bool operator==(const Iterator& other) const { return _data._node == other._data._node; }

private:
    friend class Data;
    explicit Iterator(Data data) : _data(data) {}
    Data _data;
};

// A text that is not well-formed; the message has the place.
class MalformedData : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

// The values of a JSON text with comments; a comma after the last value is fine.
class DataFile
{
public:
    // The name stands in messages. Throws MalformedData.
    DataFile(std::string name, std::string text);
    ~DataFile();
    DataFile(const DataFile&) = delete;
    DataFile& operator=(const DataFile&) = delete;

    const std::string& Name() const { return _name; }
    Data Root() const&;
    Data Root() const&& = delete;

private:
    friend class Data;

    std::string _name;
    std::string _text;
    std::vector<Data::Node> _nodes;
};

} // namespace Engine
