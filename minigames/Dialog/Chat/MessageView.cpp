/*
 * Fills a reusable bubble with a message and fits its background to the text. Data comes first,
 * then SetSize, which gives the list its height, and then ApplySetupOfType, which places the parts
 * and starts the animation. OnReleased undoes what animations left behind, so that the next
 * message starts afresh.
 */
#include "minigames/Dialog/Chat/MessageView.h"

#include "engine/objects/EnumNames.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/platform/Text.h"
#include "minigames/Dialog/Animations/WritingMessage.h"

#include <algorithm>
#include <glm/common.hpp>
#include <stdexcept>

namespace Tarmora::Dialog
{

using namespace Engine;

void MessageViewPreset::Describe(Fields<MessageViewPreset>& fields)
{
    fields.Add<&MessageViewPreset::_type, &MessageViewPreset::_avatarPosition, &MessageViewPreset::_textPosition,
               &MessageViewPreset::_backgroundPosition>();
}

void MessageView::Describe(Fields<MessageView>& fields)
{
    fields.Base<ListElement>();
    fields.Add<&MessageView::_body, &MessageView::_text, &MessageView::_background, &MessageView::_avatar,
               &MessageView::_messageViewPresets, &MessageView::_minSize, &MessageView::_topOffset,
               &MessageView::_bottomAdditionalSize, &MessageView::_leftOffset, &MessageView::_rightAdditionalSize,
               &MessageView::_anchor>();
}

void MessageView::OnCreated()
{
    _messageAnimator = Object().Get<IMessageAnimator>();
    // Animations change these colours, so the plain ones are kept for OnReleased.
    _plainBackground = _background->Color();
    _plainAvatar = _avatar->Color();
}

void MessageView::OnSetData(const DialogMessage& message, bool)
{
    _text->SetValue(InCapitals(message.Message));
    _text->SetColor(message.DialogParticipant.TextColor);
    _avatar->SetSprite(message.DialogParticipant.Avatar);
    _background->SetSprite(message.DialogParticipant.Background);
}

void MessageView::OnReleased()
{
    // The text needs no such reset, since OnSetData gives it a whole new colour.
    _background->SetColor(_plainBackground);
    _avatar->SetColor(_plainAvatar);
    for (const Ref<WritingMessage>& dots : Object().FindAll<WritingMessage>()) {
        // The bubble may be shown again before this frame ends.
        dots->Object().SetActive(false);
        Destroy(dots->Object());
    }
}

Vector2 MessageView::BubbleSize() const
{
    // Each side is compared by itself. A text of 150 by 120 with 40 and 30 added needs 190 by 150,
    // and a minimum of 200 by 80 makes that 200 by 150.
    return glm::max(_minSize, _text->TextSize() + Vector2(_rightAdditionalSize, _bottomAdditionalSize));
}

Vector2 MessageView::BubbleCenter(Vector2 size) const
{
    const Vector2 place(_text->Object().LocalPosition());
    // Half of the room that the bubble leaves in the text's boundary. With 300 by 200 around a
    // bubble of 200 by 150 it is 50 and 25, so the centre moves that far left and up, towards the
    // upper left corner, before the offsets are added.
    const Vector2 slack = (_text->Boundary() - size) / 2.0f;
    return {place.x - slack.x - _leftOffset, place.y + slack.y + _topOffset};
}

void MessageView::SetSize()
{
    const float height = BubbleSize().y;
    _anchor->SetLocalPositionY(height / 2);
    SetSize({Width(), height});
}

void MessageView::ApplySetupOfType(MessageType messageType)
{
    const auto preset = std::ranges::find(_messageViewPresets, messageType, &MessageViewPreset::Type);
    if (preset == _messageViewPresets.end())
        throw std::runtime_error("the bubble has no preset for " + NameOf(messageType));
    // Places are set anew for each message, so the shift to the left in AlignBackground doesn't
    // add up when a bubble is used again.
    _avatar->Object().SetPosition(preset->AvatarPosition());
    _text->Object().SetPosition(preset->TextPosition());
    _background->Object().SetPosition(preset->BackgroundPosition());
    AlignBackground(messageType);

    // Comes last, because the dots are put where the portrait stands by now. Without an animator
    // the bubble is still laid out, and only the log tells.
    if (_messageAnimator)
        _messageAnimator->Animate(*this, messageType);
    else
        Log::Line(Format("{0} require IMessageAnimator", Object().Name()));
}

void MessageView::AlignBackground(MessageType messageType)
{
    const Vector2 size = BubbleSize();
    // Makes anchor, body and centre add up to half the height. With a height of 150, the anchor at
    // 75 and the centre at 20, the body goes to -20. It needs the anchor that SetSize has placed.
    if (messageType != MessageType::Writing)
        _body->SetLocalPositionY(size.y / 2 - BubbleCenter(size).y - _anchor->LocalPosition().y);
    // The player's bubbles grow to the left.
    if (messageType == MessageType::User)
        _text->Object().SetLocalPositionX(_text->Object().LocalPosition().x - size.x);

    // Worked out only now, since it starts from the text's place, which may just have moved.
    const Vector2 center = BubbleCenter(size);
    _background->SetSize(size);
    _background->Object().SetLocalPositionXY(center.x, center.y);
}

} // namespace Tarmora::Dialog
