/*
 * Tests InputField through touches and the screen keyboard. The fixture builds an inactive field
 * with its text, placeholder and caret, and gathers in Heard what the field's two events tell,
 * with "end " in front of a finished edit. A test calls Start() before it taps, types through
 * ScreenKeyboard::Current() and lets frames run before it looks for the typed text. Read() hands
 * Heard over and empties it, so a check covers only what came since the last one.
 */
#include "ui/widgets/InputField.h"

#include "base/Register.h"
#include "engine/graphics/MeshRenderer.h"
#include "tests/ui/lists/ListWorld.h"

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

struct InputFieldTest : ListWorld
{
    InputFieldTest()
    {
        RegisterBase();
        Engine::SceneObject& object = Engine::SceneObject::Create("Name");
        // Kept inactive while its parts are put in, so that a test can still change the field, its
        // mask for one, before Start() wakes it.
        object.SetActive(false);
        object.Add<Engine::Collider2D>().SetSize({10, 2});
        Field = object.Add<InputField>();
        Field->Text = Make<Text>("Text", {1, 0, 0}, object);
        Field->Text->SetBoundary({8, 2});
        Field->Placeholder = Make<Text>("Placeholder", {}, object);
        Caret = MakeSprite({0.1f, 1}, {0, 0, -2}, object);
        Field->Caret = Caret->Object();
        object.SetLayer(LayerManager::Page());
        Set(*Field, "_maxCharacters", 5);
        Field->ValueChanged.Add(_owner, [this](const std::string& value) { Heard.push_back(value); });
        Field->EditEnded.Add(_owner, [this](const std::string& value) { Heard.push_back("end " + value); });
    }

    void Start() { Field->Object().SetActive(true); }
    std::vector<std::string> Read() { return std::exchange(Heard, {}); }

    Engine::Ref<InputField> Field;
    Engine::Ref<Engine::SpriteRenderer> Caret;
    std::vector<std::string> Heard;

private:
    Engine::Lifetime _owner;
};

TEST_F(InputFieldTest, TakesWhatIsTypedUntilItEnds)
{
    Start();
    EXPECT_TRUE(Field->Placeholder->Visible());
    // The collider is 2 high around 0 and ends at y = 1, so this touch misses the field.
    Tap({0, 5});
    EXPECT_THAT(Read(), IsEmpty()) << "Nobody has begun to type.";

    Tap({0, 0});
    ASSERT_TRUE(Field->IsActive());
    EXPECT_FALSE(Field->Placeholder->Visible());
    EXPECT_TRUE(Caret->IsEnabled());
    Engine::ScreenKeyboard::Current()->Type("Анна Maria");
    Run(2);
    // The limit of 5 counts letters and not bytes: "Анна " is 5 characters but 9 bytes in UTF-8.
    EXPECT_THAT(Read(), ElementsAre("Анна "));
    EXPECT_EQ(Field->Text->Value(), "Анна ");
    EXPECT_GT(Field->Caret->LocalPosition().x, -1);
    Run(18);
    EXPECT_FALSE(Caret->IsEnabled()) << "It blinks.";
    Run(18);
    EXPECT_TRUE(Caret->IsEnabled());

    Engine::ScreenKeyboard::Current()->Finish(Engine::KeyboardStatus::Done);
    Run(2);
    EXPECT_THAT(Read(), ElementsAre("end Анна "));
    EXPECT_FALSE(Field->IsActive());
    EXPECT_FALSE(Caret->IsEnabled());
    Run(30);
    EXPECT_FALSE(Caret->IsEnabled());
}

TEST_F(InputFieldTest, NoKeyboardStaysBehindWhenItsPageGoes)
{
    Start();
    Tap({0, 0});
    Field->Object().SetActive(false);
    EXPECT_EQ(Engine::ScreenKeyboard::Current(), nullptr);
    // Hiding the object in the middle of an edit ends it as well, here with an empty text.
    EXPECT_THAT(Read(), ElementsAre("end "));
    Start();
    EXPECT_FALSE(Caret->IsEnabled());
    EXPECT_TRUE(Field->Placeholder->Visible());
}

TEST_F(InputFieldTest, ATouchElsewhereEndsTheEditOnce)
{
    Start();
    Tap({0, 0});
    // A second touch on the field itself must neither end the edit nor tell anything.
    Tap({0, 0});
    EXPECT_THAT(Read(), IsEmpty());
    Engine::ScreenKeyboard::Current()->Type("Bo");
    Run(1);
    Tap({0, 5});
    EXPECT_THAT(Read(), ElementsAre("Bo", "end Bo"));
    EXPECT_EQ(Engine::ScreenKeyboard::Current(), nullptr);
}

TEST_F(InputFieldTest, AMaskStandsAroundTheText)
{
    Field->TextMask = "+{0}!";
    Start();
    Logged();
    // The value looks like the mask's own mark and like a print format, and must come out
    // unchanged. Setting it twice is heard once.
    Field->SetValue("{0}%s");
    Field->SetValue("{0}%s");
    EXPECT_EQ(Field->Text->Value(), "+{0}%s!");
    EXPECT_EQ(Field->Value(), "{0}%s");
    EXPECT_FALSE(Field->Placeholder->Visible());
    EXPECT_THAT(Read(), ElementsAre("{0}%s"));
    // Six characters against a limit of 5: the value is refused with a message in the log, and no
    // listener hears of it.
    Field->SetValue("123456");
    EXPECT_THAT(Logged(), ElementsAre("Text length more than maximum characters"));
    EXPECT_THAT(Read(), IsEmpty());
}

TEST_F(InputFieldTest, TheCaretStandsWhereTheFirstLetterWill)
{
    Start();
    Tap({0, 0});
    EXPECT_NEAR(Field->Caret->LocalPosition().y, 0.5f, 1e-4f);
    EXPECT_EQ(Field->Caret->LocalPosition().z, -2);
}

} // namespace

} // namespace Ambrell::UI
