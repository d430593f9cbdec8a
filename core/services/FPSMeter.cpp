/*
 * Measures a smoothed frame time in each update and shows the rate as a text label in front of a
 * camera. OnUpdate gathers the time and follows changes of the screen's height; OnGui, called
 * through ApplicationOnGui, places the label and writes the number. The switch _show gates both,
 * so the average rests while the label is hidden.
 */
#include "core/services/FPSMeter.h"

#include "base/MainThreadHelper/MainThreadHelper.h"
#include "base/Text/Text.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"

#include <bit>
#include <limits>

namespace Tarmora
{

using namespace Engine;

FPSMeter& FPSMeter::Instance()
{
    static Ref<FPSMeter> instance;
    if (!instance) {
        SceneObject& object = SceneObject::Create("[Singleton]FPSMeter");
        object.MoveTo(Scene::Persistent());
        instance = object.Add<FPSMeter>();
    }
    return *instance;
}

void FPSMeter::OnCreated()
{
    SceneObject& label = SceneObject::Create("Label", Object());
    label.SetActive(false);
    _label = label.Add<Ambrell::UI::Text>();
    _label->SetTextAnchor(Ambrell::UI::TextAnchor::UpperLeft);
    _label->SetColor(FontColor);
    _label->SetSortingOrder(std::numeric_limits<short>::max());
    Ambrell::MainThreadHelper::ApplicationOnGui.Add<&FPSMeter::OnGui>(*this);
}

void FPSMeter::OnStarted() { Layout(30, 20, Screen::Height()); }

void FPSMeter::Layout(float x, float y, int height)
{
    _screenHeight = height;
    // For a height of 1000 the font size is 30 and the rectangle is 20 high.
    _fontSize = height * 3 / 100;
    _rect = {x, y, static_cast<float>(Screen::Width()), static_cast<float>(height * 2 / 100)};
}

void FPSMeter::OnUpdate()
{
    // Only ended touches at the front of the list flip the switch, and two in the same frame
    // cancel out.
    if (const std::vector<Touch>& touches = Input::Touches(); touches.size() == 5)
        for (auto touch = touches.begin(); touch != touches.end() && touch->Phase == TouchPhase::Ended; ++touch)
            _show = !_show;
    if (!_show)
        return;
    // Moves a tenth of the way to the new time: from 0.020 s, a frame of 0.030 s gives 0.021 s.
    _deltaTime += (static_cast<float>(Clock::UnscaledFrameTime()) - _deltaTime) * 0.1f;
    if (const int height = Screen::Height(); height != _screenHeight)
        Layout(10, 10, height);
}

void FPSMeter::OnGui()
{
    const std::span<Camera* const> cameras = Camera::All();
    _label->Object().SetActive(_show && !cameras.empty());
    if (!_label->Object().IsActive())
        return;

    // The label lies close in front of the topmost camera, where one of its units is a pixel.
    const Camera& camera = *cameras.front();
    const float distance = camera.Near() * 2;
    const auto toWorld = [&](float x, float y) {
        return camera.ToWorld({x, static_cast<float>(Screen::Height()) - y, distance});
    };
    const float fontSize = static_cast<float>(_fontSize);
    // The text's box is two font sizes high, so its centre lies one below the top: with Y 20 and
    // size 30 it spans 20 to 80.
    const Vector2 center{_rect.X + _rect.Width / 2, _rect.Y + fontSize};
    // The scale is the world length of one pixel at that distance, and the layer is the lowest
    // that the camera draws.
    _label->Object()
        .SetLayer(std::countr_zero(camera.Layers().Bits))
        .SetPosition(toWorld(center.x, center.y))
        .SetRotation(camera.Object().Rotation())
        .SetLocalScale(glm::length(toWorld(1, 0) - toWorld(0, 0)));
    _label->SetScale(fontSize);
    _label->SetBoundary({_rect.Width, fontSize * 2});

    // Before its first frame step there is nothing to tell.
    _fps = _deltaTime > 0 ? static_cast<int>(1 / _deltaTime) : 0;
    _label->SetValue(std::to_string(_fps));
}

void FPSMeter::Describe(Fields<FPSMeter>& fields)
{
    fields.Add<&FPSMeter::FontColor, &FPSMeter::_show, &FPSMeter::_fps>();
}

} // namespace Tarmora
