/*
 * Takes two optional callbacks from the opening parameters, ties them to the Yes and No buttons,
 * and runs the chosen one before closing.
 */
#include "screens/boxes/RateUsMessageBox.h"

#include "engine/objects/Values.h"
#include "screens/views/Button.h"
#include "screens/views/ViewParamExtensions.h"

namespace Tarmora
{

void RateUsMessageBox::Describe(Engine::Fields<RateUsMessageBox>& fields)
{
    fields.Base<AnimatedMessageBox>();
    fields.Add<&RateUsMessageBox::_yesButton, &RateUsMessageBox::_noButton>();
}

void RateUsMessageBox::OnCreate()
{
    AnimatedMessageBox::OnCreate();
    _yesButton->Click.Add<&RateUsMessageBox::YesButtonOnClick>(*this);
    _noButton->Click.Add<&RateUsMessageBox::NoButtonOnClick>(*this);
}

void RateUsMessageBox::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    AnimatedMessageBox::OnOpenStart(viewParam);
    // Either key may be left out, as RateUsManager does with the negative one; Answer then finds
    // an empty function and just closes the box.
    _positiveAction = GetValueOrDefault(viewParam, YesButtonKey);
    _negativeAction = GetValueOrDefault(viewParam, NoButtonKey);
}

void RateUsMessageBox::Answer(Action action) // NOLINT(performance-unnecessary-value-param)
{
    if (action)
        action();
    Close();
}

} // namespace Tarmora
