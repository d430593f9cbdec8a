#pragma once

#include "base/EngineExtensions/SettingsAsset.h"

#include <string_view>

namespace Ambrell::UI
{

// Settings of the whole UI.
class Config final : public SettingsAsset<Config>
{
public:
    static constexpr std::string_view ResourcePath = "UI/Config";

    // The camera of the popups, or that of the message boxes, rests while no view asks for it.
    static bool DisableCameraWhenAllPopupsClosed() { return Instance()._disableCameraWhenAllPopupsClosed; }
    static bool DisableCameraWhenAllMessageBoxClosed() { return Instance()._disableCameraWhenAllMessageBoxClosed; }
    // A press and its release within one frame make a click.
    static bool AllowOneFrameClick() { return Instance()._allowOneFrameClick; }

    static void Describe(Engine::Fields<Config>& fields);

private:
    bool _disableCameraWhenAllPopupsClosed = false;
    bool _disableCameraWhenAllMessageBoxClosed = false;
    bool _allowOneFrameClick = false;
};

} // namespace Ambrell::UI
