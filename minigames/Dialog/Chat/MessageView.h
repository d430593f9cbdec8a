#pragma once

#include "base/Text/Text.h"
#include "minigames/Dialog/Animations/IMessageAnimator.h"
#include "minigames/Dialog/Chat/DialogMessage.h"
#include "ui/images/Image.h"
#include "ui/lists/ListElement.h"

namespace Tarmora::Dialog
{

// Where the parts of one kind of bubble go. These marks must stand outside the body, which moves.
class MessageViewPreset
{
public:
    MessageType Type() const { return _type; }
    Engine::Vector3 AvatarPosition() const { return _avatarPosition->Position(); }
    Engine::Vector3 TextPosition() const { return _textPosition->Position(); }
    Engine::Vector3 BackgroundPosition() const { return _backgroundPosition->Position(); }

    static void Describe(Engine::Fields<MessageViewPreset>& fields);

private:
    MessageType _type = MessageType::User;
    Engine::Ref<Engine::SceneObject> _avatarPosition, _textPosition, _backgroundPosition;
};

// A bubble that hugs its text, beside its sender's portrait. The text is anchored at the upper left of its box.
class MessageView final : public Ambrell::UI::DataListElement<DialogMessage>, public Ambrell::UI::IReleasable
{
public:
    using DataListElement::SetSize;

    Ambrell::UI::Text& Text() const { return *_text; }
    Ambrell::UI::Image& Background() const { return *_background; }
    Ambrell::UI::Image& Avatar() const { return *_avatar; }

    // Makes the row as high as the bubble.
    void SetSize();
    // Lays the parts out and starts their animation. Throws if there is no preset of that type.
    void ApplySetupOfType(MessageType messageType);

    // Takes back what an interrupted animation has left: dots, faded or tinted images.
    void OnReleased() override;

    static void Describe(Engine::Fields<MessageView>& fields);

private:
    void OnCreated() override;
    void OnSetData(const DialogMessage& message, bool asFloating) override;

    Engine::Vector2 BubbleSize() const;
    // In the body.
    Engine::Vector2 BubbleCenter(Engine::Vector2 size) const;
    void AlignBackground(MessageType messageType);

    // Holds text, background and avatar, and moves so that the bubble lies in the middle of its row.
    Engine::Ref<Engine::SceneObject> _body;
    Engine::Ref<Ambrell::UI::Text> _text;
    Engine::Ref<Ambrell::UI::Image> _background, _avatar;
    std::vector<MessageViewPreset> _messageViewPresets;
    Engine::Vector2 _minSize{5, 3};
    // From the text to the bubble's upper and left edges.
    float _topOffset = 0, _leftOffset = 0;
    // How much higher and wider than its text the bubble is.
    float _bottomAdditionalSize = 0, _rightAdditionalSize = 0;
    // Marks the upper edge of the row.
    Engine::Ref<Engine::SceneObject> _anchor;

    Engine::Ref<IMessageAnimator> _messageAnimator;
    Engine::Color _plainBackground, _plainAvatar;
};

} // namespace Tarmora::Dialog
