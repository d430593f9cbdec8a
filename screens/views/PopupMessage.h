#pragma once

#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <string>

namespace Engine
{

class SpriteRenderer;

} // namespace Engine

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// A few words that pop up, drift to their place, and fade. It is lent by the recycler and goes back by itself:
//
//     Recycler::Get<PopupMessage>()->SetMessage("+5").SetStartPosition(from).SetEndPosition(to).SetDuration(1).Show();
class PopupMessage final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    // The red notice that there is no video, on a white plate over all views. It starts at a point as their cameras see
    // it. The parent may be none. There is one at a time, and a level's end takes it away.
    static void ShowNotAvailable(const Engine::Ref<Engine::SceneObject>& parent, const Engine::Vector3& point,
                                 float rise = 7);
    static void HideNotAvailable();

    PopupMessage& SetParent(const Engine::Ref<Engine::SceneObject>& parent);
    // With markup.
    PopupMessage& SetMessage(std::string message);
    // Its alpha doesn't count.
    PopupMessage& SetColor(const Engine::Color& color);
    // In the world.
    PopupMessage& SetStartPosition(const Engine::Vector3& position);
    PopupMessage& SetEndPosition(const Engine::Vector3& position);
    // Seconds until it fades.
    PopupMessage& SetDuration(float duration);
    PopupMessage& SetLayer(int layer);
    // 1 is the usual size.
    PopupMessage& SetFontSize(float size);

    void Show();

    static void Describe(Engine::Fields<PopupMessage>& fields);

private:
    void OnReleased() override;

    static inline Engine::Ref<PopupMessage> _notAvailable;

    Engine::Ref<Ambrell::UI::Text> _text;
    Engine::Ref<Engine::SpriteRenderer> _plate;

    std::string _message;
    Engine::Color _color;
    float _duration = 0;
    Engine::Vector3 _startPosition{0, 0, 0}, _endPosition{0, 0, 0};
};

} // namespace Tarmora
