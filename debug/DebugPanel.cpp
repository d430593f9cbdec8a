/*
 * Runs the testers' panel each frame and keeps its touches from the game. OnUpdate fits the
 * drawing to the screen, then either waits for a tap on the tab or runs the open sheet: the
 * pointer goes through the gesture into ImGui, the sheet is built, and the result goes to the
 * renderer. Whether the sheet is open is asked of the DebugService each time. Covers tells the
 * input which presses belong to the panel.
 */
#include "debug/DebugPanel.h"

#include "core/debug/DebugService.h"
#include "debug/ImGuiRenderer.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Files.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "ui/input/CameraManager.h"
#include "ui/input/InputManager.h"
#include "ui/views/LayerManager.h"

#include <cfloat>
#include <imgui.h>

namespace Tarmora
{

using namespace Engine;

namespace
{

// In pixels of a 540 x 960 screen.
constexpr float FontSize = 36;
constexpr Vector2 TabSize{30, 96};

Vector2 ScreenSize() { return {Screen::Width(), Screen::Height()}; }

// On 1080 x 2400 this is 2, the smaller of 2 and 2.5, so sizes fit the tighter side.
float Unit() { return std::min(ScreenSize().x / 540, ScreenSize().y / 960); }

// These two count from the top-left.
Rectangle TabArea()
{
    const Vector2 size = TabSize * Unit();
    return {Screen::SafeArea().X, (ScreenSize().y - size.y) / 2, size.x, size.y};
}

Rectangle SheetArea()
{
    const Rectangle safe = Screen::SafeArea();
    const float height = safe.Height * 0.75f;
    // The safe area counts from the bottom: on a screen 1000 high, with Y 40 and a safe height of
    // 900, the sheet is 675 high and its top lies at 285.
    return {safe.X, ScreenSize().y - safe.Y - height, safe.Width, height};
}

bool IsUiHidden()
{
    const Ref<Camera> pages = Ambrell::UI::CameraManager::GetCameraOn(Ambrell::UI::LayerManager::Page());
    return pages && !pages->IsEnabled();
}

} // namespace

void DebugPanel::Describe(Fields<DebugPanel>& fields)
{
    fields.Add<&DebugPanel::_camera, &DebugPanel::_pixels, &DebugPanel::_tab, &DebugPanel::_renderer>();
}

void DebugPanel::ContextDeleter::operator()(ImGuiContext* context) const { ImGui::DestroyContext(context); }

void DebugPanel::OnCreated()
{
    _instance = this;
    Input::SetOverlay(&DebugPanel::Covers);
    DebugService::PanelVisibilityChanged.Add(*this,
                                             [](bool isVisible) { Ambrell::UI::InputManager::SetEnable(!isVisible); });
}

// The static callback would otherwise go on claiming presses after the panel is gone.
void DebugPanel::OnDestroyed() { Input::SetOverlay({}); }

const PanelSheet::Places& DebugPanel::Controls() const
{
    static const PanelSheet::Places none;
    return DebugService::IsPanelVisible() ? _sheet.Controls() : none;
}

bool DebugPanel::Covers(Vector2 point)
{
    return DebugService::IsPanelVisible() || Contains(TabArea(), {point.x, ScreenSize().y - point.y});
}

void DebugPanel::OnUpdate()
{
    FitToScreen();
    if (DebugService::IsPanelVisible())
        UpdateSheet();
    else
        UpdateTab();

    // Asked again, since a tap may just have opened the sheet or a request closed it.
    const bool isOpen = DebugService::IsPanelVisible();
    _renderer->SetEnabled(isOpen);
    // Hidden with the rest, so that recordings are clean. It still takes a tap.
    _tab->SetActive(!isOpen && !IsUiHidden());
}

void DebugPanel::FitToScreen()
{
    constexpr float Distance = 50;
    const Vector3 corner = _camera->ToWorld({0, ScreenSize().y, Distance});
    // Only the x distance is measured, so the camera must not be turned. The negative y scale
    // below makes y grow downward.
    const float pixel = _camera->ToWorld({1, ScreenSize().y, Distance}).x - corner.x;
    _pixels->SetPosition(corner).SetLocalScale({pixel, -pixel, 1});
    _tab->SetLocalPosition(TabArea().X, ScreenSize().y / 2, 0).SetLocalScale({Unit(), Unit(), 1});
}

void DebugPanel::UpdateTab()
{
    const Mouse& pointer = Input::OverlayPointer();
    if (!pointer.WentUp || pointer.IsCancelled || !Covers(pointer.Position))
        return;
    _gesture = {};
    DebugService::ShowPanel();
    // Built in the same frame, before OnUpdate turns the renderer on, so that it has something
    // current to show.
    UpdateSheet();
}

void DebugPanel::UpdateSheet()
{
    PrepareImGui();
    // Game time rests under an advertisement.
    const auto seconds = static_cast<float>(Clock::UnscaledFrameTime());
    _gesture.Step(Input::OverlayPointer(), seconds, Unit(), _sheet.HasSliderAt(_gesture.PressPoint()));

    ImGuiIO& io = ImGui::GetIO();
    // ImGui takes this far negative point to mean that there is no mouse.
    const Vector2 mouse = _gesture.MousePoint().value_or(Vector2(-FLT_MAX));
    io.DisplaySize = {ScreenSize().x, ScreenSize().y};
    // ImGui needs a time step above zero, even when the clock gives 0.
    io.DeltaTime = std::max(seconds, FLT_MIN);
    io.MousePos = {mouse.x, mouse.y};
    io.MouseDown[0] = _gesture.IsMouseDown();

    const auto containers = DebugService::Containers();
    ImGui::NewFrame();
    const PanelSheet::Request request = _sheet.Build(containers, SheetArea(), Unit(), _gesture.Scroll());
    ImGui::Render();
    _renderer->Show(*ImGui::GetDrawData());
    // Run last, because a request may change the entries or close the sheet that was just drawn.
    if (request)
        request();
}

void DebugPanel::PrepareImGui()
{
    if (!_context) {
        FileContent font = Files::ReadAsset("fonts/Andika-Bold.ttf");
        if (!font) {
            // Closed before the throw, or the next frame would try again and fail in the same way.
            DebugService::HidePanel();
            throw std::runtime_error("The debug panel's font can't be read. " + font.Error);
        }
        _fontFile = std::move(font.Bytes);
        _context.reset(ImGui::CreateContext());
        ImGui::GetIO().IniFilename = nullptr;
    }
    // The first call gets past this, as the stored unit starts at 0; later only a change of the
    // unit does.
    if (std::exchange(_fontUnit, Unit()) == Unit())
        return;

    ImFontAtlas& atlas = *ImGui::GetIO().Fonts;
    ImFontConfig config;
    // The bytes belong to _fontFile, which is declared before the context and so destroyed after
    // it.
    config.FontDataOwnedByAtlas = false;
    atlas.Clear();
    atlas.AddFontFromMemoryTTF(_fontFile.data(), static_cast<int>(_fontFile.size()), std::ceil(FontSize * Unit()),
                               &config, atlas.GetGlyphRangesCyrillic());
    _renderer->SetFont(atlas);
    PanelSheet::SetStyle(Unit());
}

} // namespace Tarmora
