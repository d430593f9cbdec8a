/*
 * Adds the chat's own layout to the vertical list. A new bubble gets its height, joins the list,
 * moves to its side and is then arranged and animated, after which the list jumps to it. Touches
 * are measured on the plane of the list.
 */
#include "minigames/Dialog/Chat/ChatListView.h"

#include "engine/objects/Values.h"
#include "minigames/Dialog/Animations/ShakingAnimation.h"
#include "minigames/Dialog/Chat/MessageView.h"
#include "ui/input/InputPoint.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void ChatListView::Describe(Fields<ChatListView>& fields)
{
    fields.Base<VerticalListView>().Add<&ChatListView::_incomeMessageOffset, &ChatListView::_outgoingMessageOffset>();
    fields.AddOperations<&ChatListView::AnimateLastMessage>();
}

void ChatListView::Add(const Ref<Ambrell::UI::ListElement>& element)
{
    if (!element)
        return;
    // The cast to a reference throws std::bad_cast for any other kind of element.
    auto& bubble = dynamic_cast<MessageView&>(*element);
    const MessageType type = bubble.Data().Type;
    // The height depends on the text, so it is set before the list takes the bubble in.
    bubble.SetSize();
    VerticalListView::Add(element);
    bubble.Object().SetLocalPositionX(type == MessageType::User ? _outgoingMessageOffset : _incomeMessageOffset);
    bubble.ApplySetupOfType(type);
    ShowNewest();
}

void ChatListView::Remove(int index)
{
    VerticalListView::Remove(index);
    ShowNewest();
}

void ChatListView::AnimateLastMessage()
{
    if (const auto last = LastElement())
        last->Object().Get<ShakingAnimation>()->Animate();
}

void ChatListView::OnDown(const Ambrell::UI::InputPoint& point)
{
    VerticalListView::OnDown(point);
    // All three start at the same point, so a drag begins with no distance. If the ray misses the
    // plane, they stay as the base left them.
    if (const auto hit = OnOwnPlane(point))
        StartTouchPosition = EndTouchPosition = TouchPosition = Vector2(*hit);
}

void ChatListView::OnHold(const Ambrell::UI::InputPoint& point)
{
    if (const auto hit = OnOwnPlane(point))
        TouchPosition = Vector2(*hit);
}

std::optional<Vector3> ChatListView::OnOwnPlane(const Ambrell::UI::InputPoint& point) const
{
    return Camera()->RayThrough(point.Position).MeetPlane(Position(), {0, 0, -1});
}

} // namespace Tarmora::Dialog
