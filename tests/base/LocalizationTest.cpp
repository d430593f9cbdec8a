/*
 * Checks how texts are found, translated, filled with values and edited, and that the game's own
 * texts are complete. Most tests work on four small entries that the fixture puts into an asset in
 * an empty folder; GameTexts reads the real asset instead. References hold an entry's number, and
 * the text is looked up in the current language when it is asked for. Checks on warnings depend on
 * order, since reading the log also empties it.
 */
#include "base/TextLocalizationCore/Asset.h"
#include "base/TextLocalizationCore/LocalizableText.h"
#include "base/TextLocalizationCore/ParameterFormatter.h"
#include "base/TextLocalizationCore/StringExtensions.h"
#include "base/TextLocalizationCore/TextLocalization.h"
#include "base/TextLocalizationCore/Texts.h"
#include "engine/objects/Values.h"
#include "engine/platform/Files.h"
#include "engine/platform/Locale.h"
#include "engine/platform/Preferences.h"
#include "engine/platform/Text.h"
#include "tests/base/SmallBase.h"

#include <set>

namespace Ambrell::Localization
{

namespace
{

using enum SystemLanguage;
using testing::HasSubstr;
using testing::Not;

// Texts of its own, in place of the game's.
struct LocalizationTest : SmallBase
{
    LocalizationTest()
    {
        // Bags has an empty Russian text to show the fallback, and the Russian Order swaps its
        // values and asks for one more than the English.
        Texts.Entries = {
            MakeEntry("a", "Hello", {{English_en, "Hello"}, {Russian_ru, "Привет"}, {Portuguese_pt, "Oi"}}),
            MakeEntry("b", "Bags", {{English_en, "{0:count:int} {{bags}}"}, {Russian_ru, ""}}),
            MakeEntry("c", "Braces", {{English_en, "{{}}"}, {Russian_ru, "{{}}"}}),
            MakeEntry("d", "Order", {{English_en, "{0} of {1:f2}"}, {Russian_ru, "из {1} — {0}, {2}"}}),
        };
        TextLocalization::RuntimeInitialization();
        // Messages from the start are dropped, so that tests see only their own warnings.
        Engine::Log::Take();
    }
    ~LocalizationTest() override
    {
        Engine::Assets::Reset();
        Engine::Files::Reset();
    }

    // Runs as the initializer of Texts, before the constructor's body. The folder must be switched
    // before Instance is first asked for, or the game's asset would be loaded.
    static Asset& MakeAsset()
    {
        Engine::Assets::Reset();
        Engine::Files::SetAssetFolder(Engine::Files::DataFolder() + "/assets");
        return Asset::Instance();
    }
    static Entry MakeEntry(const char* guid, const char* key, Engine::OrderedMap<SystemLanguage, std::string> texts)
    {
        Entry entry;
        entry.Guid = guid;
        entry.Key = key;
        entry.Texts = std::move(texts);
        return entry;
    }
    // Goes from key to number, so tests can name texts by key while the code under test gets a
    // real reference.
    static TextReference Named(const char* key) { return TextReference(Asset::Instance().GetEntry(key)->Id()); }
    static std::vector<std::string> Warnings() { return Logged(Engine::LogLevel::Warning); }

    Asset& Texts = MakeAsset();
};

} // namespace

TEST_F(LocalizationTest, ATextsNumberComesFromItsIdentity)
{
    EXPECT_EQ(Entry::IdOf(""), 371857150);
    EXPECT_EQ(Entry::IdOf("a"), 372029373);
    EXPECT_EQ(Entry::IdOf("abc"), 1099313834);
    // Numbers may be negative, so a number below zero is no sign of a missing text. The values are
    // pinned because Texts.h holds such numbers, and another way of computing them would break
    // every reference.
    EXPECT_EQ(Entry::IdOf("00000000-0000-0000-0000-000000000000"), -956001730);
}

TEST_F(LocalizationTest, TheLanguageIsTheChosenOneThenTheSystemsThenTheDefault)
{
    struct Case
    {
        const char* Locale;
        // The older preference and the present one; 0 means that the case leaves it unset.
        int Old, Stored;
        SystemLanguage Expected;
    };
    for (const Case& given : {
             Case{"", 0, 0, English_en},
             {"ru_RU", 0, 0, Russian_ru},
             {"ru", 0, 0, Russian_ru},
             {"pt", 0, 0, Portuguese_pt},
             {"pt_AO", 0, 0, Portuguese_pt},
             {"pt_BR", 0, 0, Portuguese_pt},
             {"pt_MZ", 0, 0, Portuguese_pt},
             {"pt_PT", 0, 0, Portuguese_pt},
             {"rus_RU", 0, 0, English_en},
             {"ru_RU", 0, 1046, Russian_ru},
             {"ru_RU", 0, 7, Russian_ru},
             {"ru_RU", 0, -5, Russian_ru},
             {"ru_RU", 28, 9, English_en},
             {"", 30, 0, Russian_ru},
             {"", 10, 25, English_en},
             {"", 77, 25, Russian_ru},
         })
    {
        // Forgets the language chosen in the former case, so that the next call of Language has to
        // choose again.
        Engine::ResetStatics();
        Engine::Preferences::DeleteAll();
        Engine::Locale::Set(given.Locale);
        if (given.Old != 0)
            Engine::Preferences::SetWhole("Localization_language_index", given.Old);
        if (given.Stored != 0)
            Engine::Preferences::SetWhole("Language", given.Stored);
        EXPECT_EQ(Engine::NameOf(TextLocalization::Language()), Engine::NameOf(given.Expected))
            << given.Locale << ", " << given.Old << ", " << given.Stored;
        // The choice is written back at once and the older preference is removed, even when its
        // number was unknown, so the move happens only once.
        EXPECT_EQ(Engine::Preferences::GetWhole("Language"), static_cast<int>(given.Expected));
        EXPECT_FALSE(Engine::Preferences::Has("Localization_language_index"));
    }

    // One text in Portuguese_pt_BR is enough to make the language supported, and now the older
    // number 28 leads to it.
    Texts.Entries[0].SetText(Portuguese_pt_BR, "Oi");
    Engine::ResetStatics();
    Engine::Preferences::SetWhole("Localization_language_index", 28);
    EXPECT_EQ(TextLocalization::Language(), Portuguese_pt_BR);
    EXPECT_EQ(Engine::Preferences::GetWhole("Language"), 1046);
}

TEST_F(LocalizationTest, ANewLanguageIsKeptAndTold)
{
    TextLocalization::LanguageChanged.Add(
        Lifetime, [this](SystemLanguage language) { Story.push_back(Engine::NameOf(language)); });
    EXPECT_EQ(Named("Hello").Value(), "Hello");
    TextLocalization::SetLanguage(Russian_ru);
    // Setting the same language again tells nobody, and an unsupported one is refused with a
    // warning and leaves Russian in place.
    TextLocalization::SetLanguage(Russian_ru);
    TextLocalization::SetLanguage(German_de);
    EXPECT_THAT(Story, ElementsAre("Russian_ru"));
    EXPECT_THAT(Warnings(), ElementsAre("[Localization] German_de is unsupported language"));
    EXPECT_EQ(Named("Hello").Value(), "Привет");
    // An empty translation falls back to the English text. Value returns it unformatted, so the
    // doubled braces are still there.
    EXPECT_EQ(Named("Bags").Value(), "{0:count:int} {{bags}}") << "untranslated";
    EXPECT_EQ(TextReference(5).Value(), "");
    EXPECT_THAT(Warnings(), ElementsAre("[Localization] 5 is not found"));
    // The language is checked before the number, so there is no second warning about the unknown
    // 5.
    EXPECT_EQ(TextLocalization::GetTranslations(5, German_de), "");
    EXPECT_THAT(Warnings(), ElementsAre("[Localization] German_de is unsupported language"));
    // A reference that was never set gives no text and, unlike an unknown number, no warning.
    EXPECT_EQ(TextReference().Value(), "");
    EXPECT_THAT(Warnings(), IsEmpty());

    // With no entries there is no supported language at all, and a lookup must still end in a
    // warning and not in a failure.
    Texts.Entries.clear();
    Engine::ResetStatics();
    EXPECT_EQ(TextReference(5).Value(), "");
    EXPECT_THAT(Warnings(), ElementsAre("[Localization] 5 is not found"));
}

TEST_F(LocalizationTest, ALabelFollowsTheLanguageAndItsValues)
{
    Engine::SceneObject& object = Engine::SceneObject::CreateTemplate("Label");
    auto& text = object.Add<UI::LocalizableText>();
    const auto show = [&](const char* key) {
        text.SetEntry(Named(key));
        // After this pair the values of the former text are gone: the 3 given for Bags does not
        // turn up in Order.
        text.SetParams({});
        return text.TextMesh().Value();
    };
    text.SetEntry(Named("Bags"));
    Engine::MakePersistent(object);
    // A value not given yet is shown as nothing, and doubled braces become single ones.
    EXPECT_EQ(text.TextMesh().Value(), " {bags}");
    // Numbers that the text does not use are skipped, negative ones too.
    text.SetParams({{0, "3"}, {5, "ignored"}, {-1, "ignored"}});
    EXPECT_EQ(text.TextMesh().Value(), "3 {bags}");

    show("Order");
    text.SetParams({{1, "2.5"}});
    // Values arrive as strings, so the f2 does nothing to them: 2.5 stays 2.5 and does not become
    // 2.50.
    EXPECT_EQ(text.TextMesh().Value(), " of 2.5");
    // Adds to the values given before instead of replacing them; the Russian text below shows both
    // the 2 and the 2.5. It also shows that a label rewrites itself when the language changes.
    text.SetParams({{0, "2"}});
    TextLocalization::SetLanguage(Russian_ru);
    EXPECT_EQ(text.TextMesh().Value(), "из 2.5 — 2, ");

    text.SetEntry(Named("Braces"));
    TextLocalization::SetLanguage(English_en);
    EXPECT_EQ(text.TextMesh().Value(), "{{}}") << "nothing to fill, nothing to read";
    text.SetEntry(Named("Hello"));
    // Fixes this label's language while the game stays in English. An unsupported choice, as
    // below, shows the game's language again.
    text.SetLanguage(Portuguese_pt);
    EXPECT_EQ(text.TextMesh().Value(), "Oi");
    text.SetLanguage(German_de);
    EXPECT_EQ(text.TextMesh().Value(), "Hello");
    text.SetEntry(Named("Bags"));
    text.SetLanguage(Russian_ru);
    // With a language of its own the label shows even an empty translation, where the lookup by
    // reference would fall back to English.
    EXPECT_EQ(text.TextMesh().Value(), "") << "as it was written";
}

TEST_F(LocalizationTest, WordsAreFoundInTexts)
{
    EXPECT_TRUE(StringExtensions::Contains("Багаж", "гаж", false));
    // Ignoring case has to work on Cyrillic letters, so comparing bytes as ASCII would not do.
    EXPECT_TRUE(StringExtensions::Contains("Багаж", "БАГ", true));
    EXPECT_FALSE(StringExtensions::Contains("Багаж", "БАГ", false));
    EXPECT_FALSE(StringExtensions::Contains("Багаж", "", true));
    EXPECT_FALSE(StringExtensions::Contains("", "", true));
}

TEST_F(LocalizationTest, ATextTellsWhatItLeavesOpen)
{
    const auto found = [](std::string_view text) {
        const auto parameters = ParameterFormatter::GetParameters(text);
        // An empty result means a text with a mistake in it, which differs from a text that has no
        // parameters.
        if (!parameters)
            return std::string("mistake");
        std::string names;
        for (const Parameter& parameter : *parameters)
            names += std::to_string(parameter.Number) + parameter.Type + " " + parameter.Name + ";";
        return names;
    };
    EXPECT_EQ(found("No {{bags}}"), "");
    // Parameters come sorted by number, not by place, and take a default type and name when the
    // text gives none.
    EXPECT_EQ(found("{1} and {0}"), "0object param_0;1object param_1;");
    EXPECT_EQ(found("{0:count:int:more} {0}"), "0int count;");
    // A number used twice is listed once, and a later use may supply the name that the first one
    // left out.
    EXPECT_EQ(found("{0} {0:count}"), "0object count;");
    // Numbers must start at 0 without a gap, so a lone {1} is a mistake, as are an unclosed brace,
    // a name in place of the number and a stray closing brace.
    for (const char* mistaken : {"{1}", "{0", "{x}", "}"})
        EXPECT_EQ(found(mistaken), "mistake") << mistaken;
}

TEST_F(LocalizationTest, AGroupDrawsEachTextOncePerRound)
{
    TextArray group({Named("Hello"), Named("Bags"), Named("Braces")});
    for (int round = 0; round < 5; ++round) {
        std::set<int> drawn;
        for (std::size_t i = 0; i < group.Count(); ++i) {
            drawn.insert(group.RandomNextKey().Id());
            EXPECT_TRUE(drawn.contains(group.RandomCurrentKey().Id()));
        }
        // Three draws must give three different texts; a plain random choice would repeat some
        // within a round.
        EXPECT_EQ(drawn.size(), 3);
    }
    EXPECT_EQ(TextArray({}).RandomNext(), "");
}

TEST_F(LocalizationTest, AuthorsAddMoveAndRemoveTexts)
{
    const auto keys = [&] {
        std::string all;
        for (const Entry& entry : Texts.Entries)
            all += entry.Key + " ";
        return all;
    };
    // The reference points into the list of entries and is read before the list is changed again
    // below.
    const Entry& added = Texts.AddEntry("Title", "Welcome", 1);
    EXPECT_EQ(added.Guid.size(), 36);
    EXPECT_EQ(added.Text(English_en), "Welcome");
    EXPECT_TRUE(added.Texts.Contains(Portuguese_pt));
    EXPECT_EQ(keys(), "Hello Title Bags Braces Order ");
    // Hello (0) and Braces (3) are taken out in their order and put at place 1 of what remains,
    // Title Bags Order. Index 9 does not exist and is skipped.
    Texts.SetEntriesIndexes({0, 3, 9}, 1);
    EXPECT_EQ(keys(), "Title Hello Braces Bags Order ");
    // A place past the end means the end.
    Texts.SetEntriesIndexes({0}, 99);
    EXPECT_EQ(keys(), "Hello Braces Bags Order Title ");
    EXPECT_TRUE(Texts.Remove("Bags"));
    EXPECT_FALSE(Texts.Remove("Bags"));
    EXPECT_THAT(Errors(), ElementsAre("Attempt to remove the element which is not in the list"));
    EXPECT_EQ(keys(), "Hello Braces Order Title ");
    for (const char* key : {"Hello", "Braces", "Order", "Title"})
        Texts.Remove(key);
    // The list does not stay empty: removing the last entry leaves one with placeholder names.
    EXPECT_EQ(keys(), "GroupName/KeyName ");
}

TEST_F(LocalizationTest, AuthorsSeeWhatIsNewChangedAndUntranslated)
{
    Texts.CurrentVersion = 7;
    Entry& entry = Texts.AddEntry("Title", "Welcome");
    EXPECT_EQ(entry.Version, 7);
    EXPECT_THAT(entry.NotEmptyLanguages(), ElementsAre(English_en));
    // Until the first commit a new entry counts as changed even in languages that have no text.
    EXPECT_TRUE(entry.IsChanged(Russian_ru));
    entry.Commit();
    EXPECT_FALSE(entry.Changed());
    entry.SetText(English_en, "Hello");
    EXPECT_TRUE(entry.Changed() && !entry.IsChanged(Russian_ru));
    // Changes are measured against the committed text, so writing the old words back leaves
    // nothing changed.
    entry.SetText(English_en, "Welcome");
    EXPECT_FALSE(entry.Changed());
}

TEST_F(LocalizationTest, DictionariesKnowTextsByNumbersAndWordsToo)
{
    for (Entry& entry : Texts.Entries)
        entry.GroupName = "Gates";
    // Zero is a filter value like others. The entry must appear in the filtered dictionary, while
    // the two without a value appear only in the plain one.
    Texts.Entries[1].FilterValueInt = 0;
    Texts.Entries[2].FilterValueString = "B";
    EXPECT_EQ(Texts.GroupsDictionary()["Gates"].size(), 4);
    EXPECT_THAT(Texts.GroupsEntryDictionary()["Gates"], ElementsAre(&Texts.Entries[1], &Texts.Entries[2]));

    EXPECT_EQ((TextDictionary<std::string_view>{{"B", Named("Hello")}})["B"], "Hello");
    EXPECT_EQ((TextDictionary<int>{{0, Named("Hello")}})[-3], "");
    EXPECT_THAT(Warnings(), ElementsAre("[Localization] The dictionary has no text for -3"));
}

// The texts that players read.
struct GameTexts : SmallBase
{
    GameTexts()
    {
        Engine::Assets::Reset();
        RegisterBase();
    }
};

TEST_F(GameTexts, AreCompleteInEveryLanguageAndKnownToTheCode)
{
    const std::string table =
        Engine::Files::Read(Engine::Files::AssetFolder() + "/../base/TextLocalizationCore/Texts.h").Bytes;
    const Asset& asset = Asset::Instance();
    EXPECT_EQ(asset.Languages(), (std::vector{English_en, Russian_ru, Portuguese_pt}));
    std::set<int> ids;
    for (const Entry& entry : asset.Entries) {
        SCOPED_TRACE(entry.Key);
        EXPECT_TRUE(ids.insert(entry.Id()).second);
        // The name is the part after the last slash. Without a slash, rfind gives npos, and adding
        // 1 wraps it to 0, so the whole key is taken.
        const std::string name = entry.Key.substr(entry.Key.rfind('/') + 1);
        EXPECT_THAT(table, HasSubstr(" " + name + "{" + std::to_string(entry.Id()) + "};")) << "run ./texts";
        const auto parameters = ParameterFormatter::GetParameters(entry.Text(English_en));
        for (const SystemLanguage language : asset.Languages()) {
            EXPECT_NE(entry.Text(language), "");
            // A translation has to ask for the same parameters as the English text, though it may
            // place them in another order.
            EXPECT_EQ(ParameterFormatter::GetParameters(entry.Text(language)), parameters);
        }
    }
}

TEST_F(GameTexts, NameTheValuesOfEnumerations)
{
    // Each game mode needs a text except the obsolete one, hence the 1 taken off; a new mode
    // without a text fails here.
    EXPECT_EQ(Texts::Task.Count(), std::ssize(Engine::EntriesOf<Tarmora::GameModes>()) - 1);
    for (const auto& [name, mode] : Engine::EntriesOf<Tarmora::GameModes>())
        EXPECT_EQ(Texts::TaskDictionary.ContainsKey(mode), name != "Obsolete_CheckinCounterSelection") << name;
    EXPECT_EQ(Texts::CharactersName.Count(), 8);
    EXPECT_FALSE(Texts::CharactersNameDictionary.ContainsKey(Tarmora::CharacterType::None));
    EXPECT_EQ(Texts::PassportControlGoalDictionary[Tarmora::ProfessionType::Army], "Army");
    EXPECT_EQ(Texts::PassportControlGoalDictionary[Tarmora::ProfessionType::None], "");
    EXPECT_THAT(Logged(Engine::LogLevel::Warning), ElementsAre("[Localization] The dictionary has no text for None"));
    TextLocalization::SetLanguage(Russian_ru);
    // A text passed to Format is written in the current language.
    EXPECT_EQ(Engine::Format("{0} {1}", Texts::Level, 3), "День 3");
}

} // namespace Ambrell::Localization
