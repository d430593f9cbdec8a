#pragma once

#include "screens/views/FadeScreen.h"
#include "ui/views/BasePopup.h"

namespace Ambrell::UI
{

// A popup of the game: what lies behind it is dimmed, and the back key leaves it alone. Its template stands in front of
// z 0, where the dimming lies, and has a flat collider as large as the screen.
class Popup : public BasePopup
{
public:
    // Before the first scene: tells the family where its templates are. screens/Register.cpp has the list.
    static void Initialization();

    void Create3DBlocker();

    void BackPressed() override {}

protected:
    void OnCreate() override { Create3DBlocker(); }
    void PlayAnimationOpen(const Engine::Ref<View>&) override { DimAndAppear().Forget(); }
    // Gives the fade screen back, also one that another opening animation took.
    void PlayAnimationClose(const Engine::Ref<View>&) override { LeaveAndClear().Forget(); }

    // On loan while the popup is up.
    Engine::Ref<Tarmora::FadeScreen> FadeScreen;
    Engine::Ref<Engine::SceneObject> Blocker3D;

private:
    Engine::Task<> DimAndAppear();
    Engine::Task<> LeaveAndClear();
};

} // namespace Ambrell::UI
