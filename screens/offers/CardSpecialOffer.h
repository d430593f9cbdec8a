#pragma once

#include "base/ObjectPool/Pooled.h"
#include "ui/elements/Element.h"

namespace Tarmora
{

// What stands in the middle of the card offer. It comes from the pool of special offers.
class CardSpecialOffer final : public Ambrell::UI::Element, public Ambrell::ObjectPool::IReleasable
{
public:
    // It breathes until it is given back.
    void BounceAnimation();

    static void Describe(Engine::Fields<CardSpecialOffer>& fields);

private:
    static constexpr float ScaleCoefficient = 1.05f;
    static constexpr float LowerDuration = 1.5f;

    void OnReleased() override { _model->SetLocalScale(1); }

    // At scale 1 in the template.
    Engine::Ref<Engine::SceneObject> _model;
};

} // namespace Tarmora
