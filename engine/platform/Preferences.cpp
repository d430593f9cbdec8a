#include "engine/platform/Preferences.h"

#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "engine/platform/Text.h"

#include <map>
#include <rapidjson/error/en.h>
#include <rapidjson/prettywriter.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
#include <utility>
#include <variant>

namespace Engine::Preferences
{

namespace
{

using Value = std::variant<int, std::string>;
using Values = std::map<std::string, Value, std::less<>>;

// One object of numbers and texts; anything else in the file ends the reading.
struct ValuesReader : rapidjson::BaseReaderHandler<rapidjson::UTF8<>, ValuesReader>
{
    Values Found;
    std::string Name;
    bool IsInside = false;

    bool Default() { return false; }
    bool StartObject() { return !std::exchange(IsInside, true); }
    bool EndObject(rapidjson::SizeType) { return true; }

    bool Key(const char* text, rapidjson::SizeType length, bool)
    {
        Name.assign(text, length);
        return true;
    }

    bool String(const char* text, rapidjson::SizeType length, bool) { return Add(std::string(text, length)); }
    bool RawNumber(const char* text, rapidjson::SizeType length, bool)
    {
        const std::optional<int> number = ParseNumber<int>({text, length});
        return number && Add(*number);
    }

    bool Add(Value value)
    {
        Found.insert_or_assign(Name, std::move(value));
        return true;
    }
};

// There are few preferences and they are seldom asked for. So each call works on the file itself, and a file that was
// deleted meanwhile never comes back with its old values.
std::string Path() { return Files::DataFolder() + "/" + std::string(Files::EngineFolder) + "/preferences.json"; }

// What was wrong with the file when it was last read.
std::string complaint;

std::string Read(const FileContent& content, Values& found)
{
    if (content.State == FileState::Missing)
        return {};
    if (!content)
        return content.Error;
    ValuesReader reader;
    rapidjson::StringStream text(content.Bytes.c_str());
    const rapidjson::ParseErrorCode error =
        rapidjson::Reader().Parse<rapidjson::kParseNumbersAsStringsFlag>(text, reader).Code();
    if (error == rapidjson::kParseErrorTermination)
        return Path() + ": it holds something else than whole numbers and texts";
    if (error != rapidjson::kParseErrorNone)
        return Path() + ": " + rapidjson::GetParseError_En(error);
    found = std::move(reader.Found);
    return {};
}

Values Load()
{
    Values values;
    const std::string problem = Read(Files::Read(Path()), values);
    if (problem != std::exchange(complaint, problem) && !problem.empty())
        Log::Warning("The preferences count as absent. " + problem);
    return values;
}

void Save(const Values& values)
{
    rapidjson::StringBuffer buffer;
    rapidjson::PrettyWriter writer(buffer);
    const auto write = [&writer](const std::string& text) {
        writer.String(text.data(), static_cast<rapidjson::SizeType>(text.size()));
    };
    writer.StartObject();
    for (const auto& [key, value] : values) {
        write(key);
        if (const int* number = std::get_if<int>(&value))
            writer.Int(*number);
        else
            write(std::get<std::string>(value));
    }
    writer.EndObject();
    if (const FileResult result = Files::Replace(Path(), {buffer.GetString(), buffer.GetSize()}); !result)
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
