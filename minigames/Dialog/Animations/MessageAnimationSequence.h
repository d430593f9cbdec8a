#pragma once

#include "engine/objects/Asset.h"
#include "minigames/Dialog/Animations/WritingMessage.h"

namespace Tarmora::Dialog
{

class MessageView;

// How one kind of bubble appears. All bubbles share it, so what belongs to one of them lives in the routine.
class MessageAnimationSequence : public Engine::Asset
{
public:
    virtual Engine::Task<> Animate(Engine::Ref<MessageView> messageView) = 0;
};

// It is there at once.
class InterlocutorMessageAnimation final : public MessageAnimationSequence
{
public:
    Engine::Task<> Animate(Engine::Ref<MessageView> messageView) override;
};

// It fades in.
class UserMessageAnimation final : public MessageAnimationSequence
{
public:
    Engine::Task<> Animate(Engine::Ref<MessageView> messageView) override;
};

// Three dots blink while the portrait fades in.
class WritingMessageAnimation final : public MessageAnimationSequence
{
public:
    Engine::Task<> Animate(Engine::Ref<MessageView> messageView) override;

    static void Describe(Engine::Fields<WritingMessageAnimation>& fields);

private:
    // The template of the dots. Its copy is put where the portrait is.
    Engine::Ref<WritingMessage> _writingMessage;
    float _duration = 0;
};

} // namespace Tarmora::Dialog
