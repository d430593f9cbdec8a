#include "engine/platform/Preferences.h"

#include "engine/objects/Values.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

#include <map>
#include <utility>
#include <variant>

namespace Engine::Preferences
{

namespace
{

using Value = std::variant<int, std::string>;
using Values = std::map<std::string, Value, std::less<>>;

// There are few preferences and they are seldom asked for. So each call works on the file itself, and a file that was
// deleted meanwhile never comes back with its old values.
std::string Path() { return Files::DataFolder() + "/" + std::string(Files::EngineFolder) + "/preferences.json"; }

// What was wrong with the file when it was last read.
std::string complaint;

Values Read()
{
    const FileContent content = Files::Read(Path());
    if (content.State == FileState::Missing)
        return {};
    if (!content)
        throw MalformedData(content.Error);
    const DataFile file(Path(), content.Bytes);
    bool isSound = file.Root().Is(DataKind::Map);
    Values values;
    for (const Data value : file.Root()) {
        const bool isText = value.Is(DataKind::Text);
        // AsInt returns its argument for all that is no whole number, so that two arguments give two results.
        const bool isWhole = value.AsInt(0) == value.AsInt(1);
        isSound = isSound && (isText || isWhole);
        values[std::string(value.Key())] = isText ? Value(std::string(value.AsText())) : value.AsInt();
    }
    if (!isSound)
        throw MalformedData(Path() + ": it holds something else than whole numbers and texts");
    return values;
}

Values Load()
{
    Values values;
    std::string problem;
    try {
        values = Read();
    } catch (const MalformedData& error) {
        problem = error.what();
    }
    if (problem != std::exchange(complaint, problem) && !problem.empty())
        Log::Warning("The preferences count as absent. " + problem);
    return values;
}

void Save(const Values& values)
{
    DataWriter out;
    out.BeginMap();
    for (const auto& [key, value] : values) {
        out.Key(key);
        std::visit([&]<class T>(const T& held) { ValueTraits<T>::Write(held, out); }, value);
    }
    if (const FileResult result = Files::Replace(Path(), out.EndMap().Json()); !result)
        Log::Error("Preferences not saved: " + result.Error);
}

template<class Kind>
Kind Get(std::string_view key, Kind otherwise)
{
    const Values values = Load();
    const auto found = values.find(key);
    const Kind* value = found == values.end() ? nullptr : std::get_if<Kind>(&found->second);
    return value == nullptr ? std::move(otherwise) : *value;
}

void Set(std::string_view key, Value value)
{
    Values values = Load();
    values.insert_or_assign(std::string(key), std::move(value));
    Save(values);
}

} // namespace

bool Has(std::string_view key) { return Load().contains(key); }
int GetWhole(std::string_view key, int otherwise) { return Get(key, otherwise); }
std::string GetText(std::string_view key, std::string_view otherwise) { return Get(key, std::string(otherwise)); }
void SetWhole(std::string_view key, int value) { Set(key, value); }
void SetText(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

void Delete(std::string_view key)
{
    Values values = Load();
    if (const auto found = values.find(key); found != values.end()) {
        values.erase(found);
        Save(values);
    }
}

void DeleteAll()
{
    if (const FileResult result = Files::Delete(Path()); !result)
        Log::Error("Preferences not deleted: " + result.Error);
}

} // namespace Engine::Preferences
