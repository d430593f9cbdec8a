// Changes the game's texts, and writes the table by which the code knows them.

#include "base/GameKinds.h"
#include "base/TextLocalizationCore/Asset.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Values.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Random.h"

#include <algorithm>
#include <cstdio>
#include <random>
#include <regex>
#include <span>

namespace
{

using Ambrell::Localization::Asset;
using Ambrell::Localization::Entry;
using Ambrell::Localization::Filter;

// Also the error text for an unknown command or a wrong number of words.
constexpr const char* Usage = R"(Usage: ./texts [COMMAND]
  add KEY TEXT...   adds a text in English, Russian and Portuguese; those left out are written into the file later
  task GAME TEXT... the same for the task of a mini-game, by its name in GameModes
  remove KEY        removes a text
  move KEY PLACE    moves a text in front of another one
Without a command, or after one, the table in the code is written anew.
)";

// Finds a text by its whole key, place included, and throws when there is none, so a caller never
// gets an index outside the entries.
int IndexOf(std::string_view key)
{
    const std::vector<Entry>& entries = Asset::Instance().Entries;
    const auto found = std::ranges::find(entries, key, &Entry::Key);
    if (found == entries.end())
        throw std::runtime_error("there is no text " + std::string(key));
    return static_cast<int>(found - entries.begin());
}

// Carries out one command on the texts in memory; main() writes the files afterwards. The first
// word is the command, so there must be at least one. Whatever doesn't fit throws, and then
// nothing is written.
void Change(std::span<char*> words)
{
    Asset& asset = Asset::Instance();
    const std::string_view command = words[0];
    const bool isTask = command == "task";
    if ((command == "add" || isTask) && words.size() >= 3 && words.size() <= 2 + asset.Languages().size()) {
        // It becomes a name in the code.
        if (!std::regex_match(words[1], std::regex(R"([A-Za-z]\w*(/[A-Za-z]\w*)?)")))
            throw std::runtime_error("a key is a word, perhaps after a place: Yes or Buttons/Yes");
        if (asset.GetEntry(words[1]))
            throw std::runtime_error("there is such a text already");
        // The key of a task is written into the table as a value of this enum, so an unknown name
        // would give code that doesn't compile.
        if (isTask && !Engine::ValueNamed<Tarmora::GameModes>(words[1]))
            throw std::runtime_error("base/GameKinds.h has no mini-game " + std::string(words[1]));
        Entry& entry = asset.AddEntry(words[1], words[2]);
        // The texts come in the order of the asset's languages: words[2] belongs to the first,
        // words[3] to the second. Languages without a word aren't touched here.
        for (std::size_t i = 2; i < words.size(); ++i)
            entry.Texts[asset.Languages()[i - 2]] = words[i];
        // The group and the enum value bring the text into TaskDictionary, where the code finds it
        // by its mini-game.
        if (isTask) {
            entry.GroupName = "Task";
            entry.SelectedEnumName = Engine::TypeName<Tarmora::GameModes>();
            entry.ValueEnum = words[1];
        }
    } else if (command == "remove" && words.size() == 2) {
        // Called only because it throws when the key is unknown.
        IndexOf(words[1]);
        asset.Remove(words[1]);
    } else if (command == "move" && words.size() == 3) {
        const int from = IndexOf(words[1]);
        const int to = IndexOf(words[2]);
        // The new index counts the entries without the moved one. Moving 2 in front of 5 gives 4,
        // since all behind 2 go up by one; moving 5 in front of 2 gives 2.
        asset.SetEntriesIndexes({from}, to > from ? to - 1 : to);
    } else {
        throw std::runtime_error(Usage);
    }
}

// Turns a failed write into an exception that names the file, so that main() stops and reports it.
void Replace(const std::string& path, const std::string& text)
{
    if (const auto result = Engine::Files::Replace(path, text); !result)
        throw std::runtime_error(path + ": " + result.Error);
}

// Writes one entry as a single line of JSON. The group, the filter and the version are left out
// when they aren't set, so a plain text has only its key, its translations and its Guid.
std::string LineOf(const Entry& entry)
{
    Engine::DataWriter out;
    out.BeginMap().Key("Key").Text(entry.Key).Key("Texts").BeginMap();
    for (const auto& [language, translation] : entry.Texts)
        out.Key(Engine::NameOf(language)).Text(translation);
    out.EndMap();
    if (!entry.GroupName.empty())
        out.Key("GroupName").Text(entry.GroupName);
    // An entry has one filter at most, and only the fields of that filter are written.
    if (entry.Filter() == Filter::Enum)
        out.Key("SelectedEnumName").Text(entry.SelectedEnumName).Key("ValueEnum").Text(entry.ValueEnum);
    else if (entry.Filter() == Filter::Integer)
        out.Key("FilterValueInt").Number(std::int64_t{*entry.FilterValueInt});
    else if (entry.Filter() == Filter::String)
        out.Key("FilterValueString").Text(*entry.FilterValueString);
    if (entry.Version != 0)
        out.Key("Version").Number(std::int64_t{entry.Version});
    return out.Key("Guid").Text(entry.Guid).EndMap().Json();
}

// One line for each text, so that what several branches add merges by itself.
std::string DataOf(const Asset& asset)
{
    // The head is put together by hand, as the file starts with a comment, which a JSON writer
    // wouldn't give.
    std::string text = "// All texts of the game. Change and translate them here; ./texts adds new ones.\n{\n"
                       "    \"type\": \"Ambrell.Localization.Asset\",\n    \"DefaultLanguage\": \"" +
                       Engine::NameOf(asset.DefaultLanguage) + "\",\n";
    if (asset.CurrentVersion != 0)
        text += "    \"CurrentVersion\": " + std::to_string(asset.CurrentVersion) + ",\n";
    text += "    \"Entries\": [\n";
    // The last entry gets its comma too, so a text added behind it changes no other line.
    for (const Entry& entry : asset.Entries)
        text += "        " + LineOf(entry) + ",\n";
    return text + "    ]\n}\n";
}

// Without a slash rfind gives npos, and npos + 1 wraps round to 0, so the whole key is the name:
// "Buttons/Yes" gives "Yes", and "Yes" stays "Yes". The view points into the entry's key and is
// good only as long as that key.
std::string_view NameOf(const Entry& entry) { return std::string_view(entry.Key).substr(entry.Key.rfind('/') + 1); }
std::string_view PlaceOf(const Entry& entry)
{
    const std::size_t end = entry.Key.rfind('/');
    // A key without a slash has an empty place and belongs directly in Texts.
    return end == std::string::npos ? std::string_view() : std::string_view(entry.Key).substr(0, end);
}

std::string WithColons(std::string name)
{
    // The search goes on from the colons just put in, which hold no dot, so it comes to an end:
    // "A.B.C" becomes "A::B::C".
    for (std::size_t dot = 0; (dot = name.find('.', dot)) != std::string::npos;)
        name.replace(dot, 1, "::");
    return name;
}

// Spells the constant as code inside Texts reaches it: "Buttons/Yes" becomes Buttons::Yes.
std::string ConstantOf(const Entry& entry)
{
    return PlaceOf(entry).empty() ? entry.Key : std::string(PlaceOf(entry)) + "::" + std::string(NameOf(entry));
}

// The type and the value of its key in a dictionary, as code spells them.
std::pair<std::string, std::string> KeyOf(const Entry& entry)
{
    if (entry.Filter() == Filter::Integer)
        return {"int", std::to_string(*entry.FilterValueInt)};
    // Writing it as JSON adds the quotes and escapes the quotes and backslashes inside, so it can
    // stand in the code as a literal.
    if (entry.Filter() == Filter::String)
        return {"std::string_view", Engine::DataWriter().Text(*entry.FilterValueString).Json()};
    // Whatever isn't an integer or a string is taken for an enum here, so an entry without a
    // filter must not come this far.
    const std::string type = WithColons(entry.SelectedEnumName);
    return {type, type + "::" + entry.ValueEnum};
}

// The first entry decides the key type of the whole dictionary. So the list must not be empty, and
// the entries of one group need the same kind of key.
std::string DictionaryOf(const std::string& group, const std::vector<const Entry*>& entries)
{
    std::string text =
        "    static inline const TextDictionary<" + KeyOf(*entries.front()).first + "> " + group + "Dictionary{\n";
    for (const Entry* entry : entries)
        text += "        {" + KeyOf(*entry).second + ", " + ConstantOf(*entry) + "},\n";
    return text + "    };\n";
}

// Takes only the texts whose place is exactly the given one, in the order of the entries; an empty
// place means those directly in Texts.
std::string ConstantsOf(const Asset& asset, std::string_view place, const std::string& indent)
{
    std::string text;
    for (const Entry& entry : asset.Entries)
        if (PlaceOf(entry) == place)
            text += indent + "static constexpr TextReference " + std::string(NameOf(entry)) + "{" +
                    std::to_string(entry.Id()) + "};\n";
    return text;
}

std::string TableOf(const Asset& asset)
{
    std::string text = R"(#pragma once

#include "base/GameKinds.h"
#include "base/TextLocalizationCore/TextArray.h"
#include "base/TextLocalizationCore/TextDictionary.h"

// clang-format off
namespace Ambrell::Localization
{

// All texts of the game by their names. This file is written by ./texts.
//
//     label.SetValue(Texts::Buttons::Claim);
struct Texts
{
)";
    text += ConstantsOf(asset, "", "    ");
    // The empty place is there from the start, as its constants are already written and it gets no
    // struct.
    std::vector<std::string_view> places{""};
    // A struct is opened where its place first appears and takes in all texts of that place, even
    // those further down. So each place is written once, though its entries may lie apart.
    for (const Entry& entry : asset.Entries)
        if (const std::string_view place = PlaceOf(entry); std::ranges::find(places, place) == places.end()) {
            places.push_back(place);
            // The name after the brace keeps a merge from taking the ends of two new places for one line.
            text += "\n    struct " + std::string(place) + "\n    {\n" + ConstantsOf(asset, place, "        ") +
                    "    }; // " + std::string(place) + "\n";
        }

    // Arrays and dictionaries come after all constants: a static member's initializer sees only
    // the names declared above it in the struct.
    const auto dictionaries = asset.GroupsEntryDictionary();
    for (const std::string& group : asset.Groups()) {
        text += "\n    static inline TextArray " + group + "{{\n";
        for (const Entry* entry : asset.GroupEntry(group))
            text += "        " + ConstantOf(*entry) + ",\n";
        text += "    }};\n";
        // Each group gets an array, but a dictionary only if it is found among those with keys.
        if (const auto* entries = dictionaries.Find(group))
            text += DictionaryOf(group, *entries);
    }
    return text + "};\n\n} // namespace Ambrell::Localization\n";
}

} // namespace

int main(int count, char** words)
{
    try {
        Engine::Platform::Reset();
        // A new seed for each run, so that one run doesn't draw the same random numbers as the one
        // before.
        Engine::Random::Seed(std::random_device()());
        // The data names its class in "type", so the class is made known before Instance() is
        // first called.
        Engine::AssetTypes::Add<Asset>();
        // What can't be read whole must not be written back.
        if (Asset::Instance().Entries.empty() || !Engine::Log::Take().empty())
            throw std::runtime_error("the texts have mistakes");
        // The first word is the program's own name. Without a command both files are written from
        // the texts as they are.
        if (count > 1)
            Change(std::span(words, static_cast<std::size_t>(count)).subspan(1));
        const std::string& assets = Engine::Files::AssetFolder();
        // Nothing is written until the change has worked. If only the second file fails, the texts
        // are already saved, and a run without a command writes the table from them.
        Replace(assets + "/" + std::string(Asset::ResourcePath) + ".json", DataOf(Asset::Instance()));
        Replace(assets + "/../base/TextLocalizationCore/Texts.h", TableOf(Asset::Instance()));
        std::puts("Written: Localization.json and Texts.h");
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
    return 0;
}
