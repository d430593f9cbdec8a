#pragma once

#include "ui/lists/VerticalListView.h"

#include <optional>

namespace Tarmora::Dialog
{

// The bubbles of a chat, from the oldest down. It jumps to the newest one, and can be dragged back.
class ChatListView final : public Ambrell::UI::VerticalListView
{
public:
    using VerticalListView::Add;

    // Takes a MessageView only.
    void Add(const Engine::Ref<Ambrell::UI::ListElement>& element) override;
    void Remove(int index) override;
    // The newest bubble turns red and trembles.
    void AnimateLastMessage();

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint& point) override;

    static void Describe(Engine::Fields<ChatListView>& fields);

private:
    void OnDestroyed() override { Clear(); }

    void ShowNewest() { Show(Count() - 1, AnchorPosition::StartListArea); }
    // Where the finger meets the plane of the list, in the world.
    std::optional<Engine::Vector3> OnOwnPlane(const Ambrell::UI::InputPoint& point) const;

    // The local x of the other side's bubbles, and of the player's.
    float _incomeMessageOffset = 0, _outgoingMessageOffset = 0;
};

} // namespace Tarmora::Dialog
