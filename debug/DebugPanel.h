#pragma once

#include "debug/PanelGesture.h"
#include "debug/PanelSheet.h"
#include "engine/objects/Component.h"

#include <memory>
#include <string>

struct ImGuiContext;

namespace Engine
{

class Camera;

} // namespace Engine

namespace Tarmora
{

class ImGuiRenderer;

// The testers' panel, over everything else: a small tab at the left edge, which opens a sheet with the entries of the
// DebugService. The game runs on meanwhile, without input.
class DebugPanel final : public Engine::Component
{
public:
    // None unless the debug service is present.
    static Engine::Ref<DebugPanel> Instance() { return _instance; }

    // Where the sheet's controls are; empty while it is closed.
    const PanelSheet::Places& Controls() const;

    static void Describe(Engine::Fields<DebugPanel>& fields);

private:
    struct ContextDeleter
    {
        void operator()(ImGuiContext* context) const;
    };

    void OnCreated() override;
    void OnUpdate() override;
    void OnDestroyed() override;

    // In pixels from the bottom-left. While the sheet is open no press is the game's.
    static bool Covers(Engine::Vector2 point);
    void FitToScreen();
    void UpdateTab();
    void UpdateSheet();
    // ImGui's context, with a font of the screen's size.
    void PrepareImGui();

    static inline Engine::Ref<DebugPanel> _instance;

    Engine::Ref<Engine::Camera> _camera;
    // The parent of the two below. Its unit is a pixel, counted from the top-left.
    Engine::Ref<Engine::SceneObject> _pixels;
    Engine::Ref<Engine::SceneObject> _tab;
    Engine::Ref<ImGuiRenderer> _renderer;

    // ImGui reads the font's file for as long as it lives.
    std::string _fontFile;
    std::unique_ptr<ImGuiContext, ContextDeleter> _context;
    // The size of a pixel of a 540 x 960 screen, when the font was made.
    float _fontUnit = 0;
    PanelGesture _gesture;
    PanelSheet _sheet;
};

} // namespace Tarmora
