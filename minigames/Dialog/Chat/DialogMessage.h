#pragma once

#include "engine/graphics/Sprite.h"
#include "engine/objects/Fields.h"
#include "engine/objects/Vectors.h"

#include <memory>
#include <string>
#include <string_view>

namespace Tarmora::Dialog
{

enum class MessageType : std::int32_t
{
    User,
    Interlocutor,
    Writing // the three dots
};

// One side of a conversation, and how its bubbles look.
struct DialogParticipant
{
    // The same in all languages.
    std::string Name;
    std::shared_ptr<Engine::Sprite> Avatar, Background;
    Engine::Color TextColor{1, 1, 1, 1};
    // The template of who looks over the phone; only the other side has one.
    Engine::Ref<Engine::SceneObject> Figure;

    static void Describe(Engine::Fields<DialogParticipant>& fields);
};

struct DialogMessage
{
    std::string Message{};
    MessageType Type = MessageType::User;
    // Filled in by the view.
    Dialog::DialogParticipant DialogParticipant{};
};

// As bubbles and buttons show a text. From the first "<" on it stays as it is, so that markup keeps its meaning.
std::string InCapitals(std::string_view text);

} // namespace Tarmora::Dialog
