#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// Frames a second, in the upper left corner and over everything. There is one, made when it is first asked for. Five
// fingers switch it, too, each as it is lifted.
class FPSMeter final : public Engine::Component
{
public:
    static FPSMeter& Instance();

    static bool Show() { return Instance()._show; }
    static void SetShow(bool show) { Instance()._show = show; }

    Engine::Color FontColor{1, 0, 0, 1};

    static void Describe(Engine::Fields<FPSMeter>& fields);

private:
    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;

    void OnGui();
    void Layout(float x, float y, int height);

    bool _show = false;
    float _deltaTime = 0; // smoothed
    int _fps = 0;

    // Pixels from the upper left corner.
    Engine::Rectangle _rect;
    int _fontSize = 0;
    int _screenHeight = 0;
    Engine::Ref<Ambrell::UI::Text> _label;
};

} // namespace Tarmora
