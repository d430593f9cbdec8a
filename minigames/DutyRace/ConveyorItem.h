#pragma once

#include "base/Text/Text.h"
#include "engine/graphics/ParticleSystem.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora::DutyRace
{

// The number of one segment of the belt, with its fountain of stars. Lent by the recycler.
class ConveyorItem final : public Ambrell::UI::Element, public Ambrell::UI::IRecyclable
{
public:
    void Init(float value);
    void ShowFx() { _fx->Play(); }
    const Engine::Vector3& Size3D() const { return _size; }

    static void Describe(Engine::Fields<ConveyorItem>& fields);

private:
    Engine::Ref<Ambrell::UI::Text> _text;
    Engine::Ref<Engine::ParticleSystem> _fx;
    Engine::Vector3 _size{0, 0, 0};
};

} // namespace Tarmora::DutyRace
