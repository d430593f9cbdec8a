/*
 * Declares a box with two answers, whose callbacks arrive through the view parameters under the
 * two keys below and are kept only while it is open.
 */
#pragma once

#include "screens/boxes/AnimatedMessageBox.h"

#include <functional>

namespace Tarmora
{

// Asks whether the player likes the game. Either answer closes it.
class RateUsMessageBox final : public AnimatedMessageBox
{
public:
    using Action = std::function<void()>;

    static constexpr Ambrell::UI::ParamKey<Action> YesButtonKey{"positiveAction"};
    static constexpr Ambrell::UI::ParamKey<Action> NoButtonKey{"negativeAction"};

    static void Describe(Engine::Fields<RateUsMessageBox>& fields);

private:
    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    // Runs on closing without an answer too, and releases whatever the callbacks have captured.
    void OnCloseStart() override { _positiveAction = _negativeAction = {}; }

    // The callback moves into Answer's parameter, so clearing the members can't destroy it while
    // it runs.
    void YesButtonOnClick() { Answer(std::move(_positiveAction)); }
    void NoButtonOnClick() { Answer(std::move(_negativeAction)); }
    void Answer(Action action);

    Engine::Ref<Ambrell::UI::Button> _yesButton, _noButton;

    Action _positiveAction, _negativeAction;
};

} // namespace Tarmora
