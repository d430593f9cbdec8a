/*
 * Checks the written conversations themselves rather than the play. One test walks every branch
 * from the initial state, gathers the states it meets and the events it ends in, and compares them
 * with the list of states and the endings each option must have. The other puts each text into the
 * real bubble and reply label in three languages and measures whether it fits without shrinking.
 */
#include "base/TextLocalizationCore/TextLocalization.h"
#include "engine/objects/Assets.h"
#include "minigames/Dialog/Chat/MessageView.h"
#include "minigames/Dialog/GameModeConfig.h"
#include "screens/views/Button.h"
#include "tests/minigames/LevelWorld.h"
#include "ui/recycler/Recycler.h"

#include <map>
#include <set>

namespace Tarmora::Dialog
{

namespace
{

using namespace Engine;

struct ConversationsTest : Test::LevelWorld
{
    ConversationsTest() { Start(GameModes::Dialog); }

    static const auto& AllOptions() { return Assets::Get<GameModeConfig>("LevelsConfig/Dialog")->Options(); }
};

// Goes every way through a conversation.
struct Walk
{
    // Holds addresses, so a state that several ways lead to counts once.
    std::set<const DialogState*> Reached;
    // For each event, the states whose messages were the last before it.
    std::map<std::string, std::set<const DialogState*>> Endings;

    // Goes depth first. The speaker is the last state with text on this way, and is passed by
    // value so that one branch does not change it for the next.
    void Visit(const DialogState& state, const DialogState* speaker = nullptr, int depth = 0)
    {
        SCOPED_TRACE(state.Path());
        // Ends the recursion if states lead back to each other: depths 0 to 9 pass, so a way may
        // be ten states long.
        ASSERT_LT(depth, 10) << "it runs in a circle";
        Reached.insert(&state);
        if (!state.LocalizedText.empty())
            speaker = &state;
        EXPECT_TRUE(dynamic_cast<const DialogInterlocutorState*>(&state));
        EXPECT_LE(state.LocalizedText.size(), 2u);
        EXPECT_THAT(state.DialogResponses.size(), testing::AnyOf(1u, 2u, 3u));
        for (const DialogResponse& reply : state.DialogResponses) {
            // Exactly one of the two must be set. The ASSERT returns otherwise, which keeps the
            // dereferences below valid.
            ASSERT_NE(static_cast<bool>(reply.NextState), static_cast<bool>(reply.GameResponse));
            // A reply may lack text only if it is the sole one and raises an event.
            EXPECT_TRUE(reply.HasText() || (state.DialogResponses.size() == 1 && reply.GameResponse));
            if (reply.NextState) {
                Visit(*reply.NextState, speaker, depth + 1);
                continue;
            }
            const std::string& path = reply.GameResponse->Path();
            // "Events/Sulk" gives "Sulk". Without a slash, rfind returns npos, adding 1 makes 0,
            // and the whole path is kept.
            const std::string ending = path.substr(path.rfind('/') + 1);
            EXPECT_FALSE(ending == "Happy" && speaker == &state) << "the phone leaves before the punch line is read";
            Endings[ending].insert(speaker);
        }
    }
};

TEST_F(ConversationsTest, EveryStateIsReachedAndEveryWayEndsInOneEvent)
{
    ASSERT_EQ(AllOptions().size(), 4u);
    for (const Option& option : AllOptions()) {
        ASSERT_EQ(option.dialogOptions.size(), 2u);
        EXPECT_NE(option.dialogOptions[0]->DialogId, option.dialogOptions[1]->DialogId);
        for (const Ref<DialogOptions>& dialog : option.dialogOptions) {
            SCOPED_TRACE(dialog->Path());
            Walk walk;
            walk.Visit(*dialog->InitialState);
            // A listed state that no reply leads to would make the set smaller than the list.
            EXPECT_EQ(walk.Reached.size(), dialog->States.size());
            // The endings count different last messages, not replies. A missing event yields an
            // empty set here, and so fails the check.
            EXPECT_GE(walk.Endings["Happy"].size(), 2u);
            EXPECT_EQ(walk.Endings["Sulk"].size(), 1u);
            // Compared by address: the first option must have no blocked ending, each other one at
            // least one.
            EXPECT_EQ(walk.Endings["Blocked"].empty(), &option == &AllOptions().front());
        }
    }
}

TEST_F(ConversationsTest, EveryTextFitsAtFullSizeInEveryLanguage)
{
    using enum Ambrell::Localization::SystemLanguage;
    Ambrell::UI::Text& bubble = Ambrell::UI::Recycler::Get<MessageView>()->Text();
    Ambrell::UI::Text& label =
        *Copy(*Assets::Get<SceneObject>("MiniGames/Dialog/ReplyButton")).Find<Ambrell::UI::Text>();
    // Four lines are the height that a message must stay below, which leaves it three.
    bubble.SetValue("A\nA\nA\nA");
    const float fourLines = bubble.TextSize().y;

    const auto check = [&](const DialogState& state) {
        for (const auto& message : state.LocalizedText) {
            bubble.SetValue(InCapitals(message.Value()));
            EXPECT_TRUE(bubble.FactorSize() == 1 && bubble.TextSize().y < fourLines - 0.1f) << message.Value();
        }
        for (const DialogResponse& reply : state.DialogResponses) {
            label.SetValue(InCapitals(reply.LocalizedText.Value()));
            EXPECT_TRUE(!reply.HasText() || label.FactorSize() == 1) << label.Value();
        }
    };
    for (const auto language : {English_en, Russian_ru, Portuguese_pt}) {
        // Must come before the texts are read, since Value() gives the text in the current
        // language.
        Ambrell::Localization::TextLocalization::SetLanguage(language);
        for (const Option& option : AllOptions())
            for (const Ref<DialogOptions>& dialog : option.dialogOptions)
                for (const Ref<DialogState>& state : dialog->States)
                    check(*state);
    }
}

} // namespace

} // namespace Tarmora::Dialog
