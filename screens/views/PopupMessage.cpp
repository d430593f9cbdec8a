/*
 * Runs short notices that grow out of a point, drift to another, and fade. The setters store a
 * value or change the object and return the message for chaining; Show puts it all to use, so it
 * comes last. When its sequence completes, the message goes back to the recycler, and OnReleased
 * undoes scales, plate and raising for the next loan. One static reference marks the notice about
 * a missing video, so that it can be taken away early.
 */
#include "screens/views/PopupMessage.h"

#include "base/Text/Text.h"
#include "base/TextLocalizationCore/Texts.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::Recycler;

void PopupMessage::Describe(Fields<PopupMessage>& fields) { fields.Add<&PopupMessage::_text, &PopupMessage::_plate>(); }

void PopupMessage::HideNotAvailable() { Recycler::Release(_notAvailable); }

void PopupMessage::ShowNotAvailable(const Ref<SceneObject>& parent, const Vector3& point, float rise)
{
    constexpr Color Red{0.886f, 0.231f, 0.247f};
    // Before the new one is stored, as this releases whatever _notAvailable holds.
    HideNotAvailable();
    const Ref<PopupMessage> notice = _notAvailable = Recycler::Get<PopupMessage>();
    notice->_plate->Object().SetActive(true);
    // Raised, so that the plate of the lowest notice stays on the screen.
    notice->_plate->Object().Parent()->SetLocalPositionY(0.9f);
    notice->SetParent(parent)
        .SetColor(Red)
        .SetMessage(Ambrell::Localization::Texts::Ads::NotAvailable)
        .SetStartPosition(point)
        .SetEndPosition(point + Vector3(0, rise, 0))
        .SetDuration(2)
        .SetLayer(Ambrell::UI::LayerManager::MessageBox())
        .Show();
}

PopupMessage& PopupMessage::SetParent(const Ref<SceneObject>& parent)
{
    Element::SetParent(parent);
    return *this;
}

PopupMessage& PopupMessage::SetMessage(std::string message)
{
    _message = std::move(message);
    return *this;
}

PopupMessage& PopupMessage::SetColor(const Color& color)
{
    _color = color;
    return *this;
}

PopupMessage& PopupMessage::SetStartPosition(const Vector3& position)
{
    _startPosition = position;
    return *this;
}

PopupMessage& PopupMessage::SetEndPosition(const Vector3& position)
{
    _endPosition = position;
    return *this;
}

PopupMessage& PopupMessage::SetDuration(float duration)
{
    _duration = duration;
    return *this;
}

PopupMessage& PopupMessage::SetLayer(int layer)
{
    Object().SetLayer(layer);
    return *this;
}

PopupMessage& PopupMessage::SetFontSize(float size)
{
    _text->SetScale(size);
    return *this;
}

void PopupMessage::Show()
{
    constexpr Color White{0.969f, 0.98f, 0.984f}, Ink{0.133f, 0.188f, 0.29f};
    // Judged by the darkest channel, so only near-white colours get the dark outline: the notice's
    // red has 0.231 there and gets the white one.
    const bool isPale = std::min({_color.R, _color.G, _color.B}) > 0.8f;
    _text->OutlineData().Color = isPale ? Ink : White;
    _text->SetRichText(true);
    // Starts clear whatever alpha was set; the fades below bring it in.
    _text->SetColor({_color.R, _color.G, _color.B, 0});
    _text->SetValue(_message);
    _plate->SetColor({1, 1, 1, 0});
    Object().SetLocalScale({0, 0, 1}).SetPosition(_startPosition);
    // For the notice's 2 seconds: in place and at 1.2 times its size by 0.25, back to 1 by 0.45,
    // fading from 2 and released at 2.15. A duration under 0.4 would start the text's fade-out
    // before its fade-in is done.
    Sequence()
        .Insert(0, ScaleXY(Object(), 1.2f, 0.25f))
        .Insert(0, MoveTo(Object(), _endPosition, 0.25f).Ease(Ease::OutSine))
        .Insert(0, Fade(_text, 1, 0.4f))
        .Insert(0, Fade(_plate, 1, 0.25f))
        .Insert(0.25f, ScaleXY(Object(), 1, 0.2f).Ease(Ease::OutCubic))
        .Insert(_duration, Fade(_text, 0, 0.15f))
        .Insert(_duration, Fade(_plate, 0, 0.15f))
        .OnCompleted(*this, [this] { Recycler::Release(*this); });
}

void PopupMessage::OnReleased()
{
    // Other messages come through here too, and must not make the notice lose its reference.
    if (_notAvailable == Ref<PopupMessage>(*this))
        _notAvailable = {};
    Object().SetLocalScale(1);
    _text->SetScale(1);
    _plate->Object().SetActive(false);
    _plate->Object().Parent()->SetLocalPositionY(0);
}

} // namespace Tarmora
