#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Static.h"

namespace Ambrell::UI
{

class View;

// Brings the back key to the view in front. Lives as long as the process.
class BackManager final : public Engine::Component
{
public:
    // While true, Back closes nothing but message boxes.
    static inline bool& IsLocked = Engine::Static(false);
    // While false, the back key does nothing.
    static inline bool& ActiveInput = Engine::Static(true);

    // Creates the one instance.
    static void Init();
    // None before Init.
    static Engine::Ref<BackManager> Instance() { return _instance; }

    // A view asks for a step back in its own family, whose present view closes. Nothing happens while a higher family
    // covers it.
    static void Back(const Engine::Ref<View>& instigator);

    // No message box is up.
    static bool PopupLayerActive();
    // Nor a popup.
    static bool PageLayerActive();
    // Nor a page other than the main page.
    static bool IsEmpty();

private:
    void OnUpdate() override;

    static inline Engine::Ref<BackManager> _instance;
};

} // namespace Ambrell::UI
