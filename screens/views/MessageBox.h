#pragma once

#include "screens/views/FadeScreen.h"
#include "ui/views/BaseMessageBox.h"

namespace Ambrell::UI
{

// A message box of the game; the back key leaves it alone. Its template has a flat collider as large as the screen.
class MessageBox : public BaseMessageBox
{
public:
    // Before the first scene: tells the family where its templates are. screens/Register.cpp has the list.
    static void Initialization();

    void BackPressed() override {}

protected:
    void PlayAnimationOpen(const Engine::Ref<View>&) override { DimAndAppear().Forget(); }
    void PlayAnimationClose(const Engine::Ref<View>&) override { LeaveAndClear().Forget(); }

    // On loan while the box is up.
    Engine::Ref<Tarmora::FadeScreen> FadeScreen;

private:
    Engine::Task<> DimAndAppear();
    Engine::Task<> LeaveAndClear();
};

} // namespace Ambrell::UI
