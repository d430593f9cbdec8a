#pragma once

#include "base/Text/Text.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::SeatingPeople
{

// Her speech bubble names the seat of the passenger whose turn it is.
class Stewardess final : public Engine::Component
{
public:
    void SetInfo(std::string text) { _bubbleText->SetValue(std::move(text)); }
    Engine::Tween ShowAnimated();
    void Hide();

    static void Describe(Engine::Fields<Stewardess>& fields);

private:
    void OnCreated() override;

    Engine::Ref<Engine::SceneObject> _bubble;
    Engine::Ref<Ambrell::UI::Text> _bubbleText;
};

} // namespace Tarmora::SeatingPeople
