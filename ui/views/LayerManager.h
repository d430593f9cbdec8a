#pragma once

#include "base/EngineExtensions/SettingsAsset.h"
#include "engine/objects/Layers.h"

#include <string_view>
#include <type_traits>

namespace Ambrell::UI
{

class BaseMessageBox;
class BasePage;
class BasePopup;

// The layers on which the three families of views are drawn, each by a camera of its own. Whatever must show above a
// family stands on its layer.
class LayerManager final : public SettingsAsset<LayerManager>
{
public:
    static constexpr std::string_view ResourcePath = "Config/LayerManager";

    static int Page() { return Instance()._page; }
    static int Popup() { return Instance()._popup; }
    static int MessageBox() { return Instance()._messageBox; }

    // Of the family to which a class belongs; -1 for any other class.
    template<class T>
    static int GetLayer()
    {
        if constexpr (std::is_base_of_v<BasePage, T>)
            return Page();
        else if constexpr (std::is_base_of_v<BasePopup, T>)
            return Popup();
        else if constexpr (std::is_base_of_v<BaseMessageBox, T>)
            return MessageBox();
        else
            return -1;
    }

    static void Describe(Engine::Fields<LayerManager>& fields);

private:
    Engine::Layer _page, _popup, _messageBox;
};

} // namespace Ambrell::UI
