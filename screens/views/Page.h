#pragma once

#include "ui/views/BasePage.h"

namespace Ambrell::UI
{

// A page of the game. Unless it has animations of its own it comes and goes at once; the back key leaves it alone.
class Page : public BasePage
{
public:
    // Before the first scene: tells the family where its templates are. screens/Register.cpp has the list.
    static void Initialization();

    void BackPressed() override {}

protected:
    void PlayAnimationOpen(const Engine::Ref<View>& previousView) override;
    void PlayAnimationClose(const Engine::Ref<View>& nextView) override;
};

} // namespace Ambrell::UI
