#pragma once

#include "engine/tasks/Routine.h"
#include "screens/boxes/AnimatedMessageBox.h"

namespace Ambrell::UI
{

class BaseButton;

} // namespace Ambrell::UI

namespace Tarmora
{

// Says that the internet doesn't answer. OK asks again, and closes the box if it does now.
class InternetCheckMessageBox final : public AnimatedMessageBox
{
public:
    static void Describe(Engine::Fields<InternetCheckMessageBox>& fields);

private:
    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void OnCloseStart() override;

    Engine::Task<> CheckAgain();
    void ShowLoading();
    void HideLoading();

    Engine::Ref<Engine::SpriteRenderer> _loadingIndicator;
    Engine::Ref<Ambrell::UI::BaseButton> _okButton;

    Engine::Routine _check;
    Engine::Tween _sequence;
};

} // namespace Tarmora
