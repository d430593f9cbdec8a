/*
 * Keeps the claim on a plane and its colour. SetInfo only stores the claiming bus's colour; the
 * parts change when SetAnimationProgress blends from white towards it. Init paints white at once,
 * while ResetInfo undoes the claim and repaints nothing.
 */
#include "minigames/BoardingThePlane/BaseTarget.h"

#include "engine/objects/Values.h"
#include "minigames/BoardingThePlane/Bus.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

namespace
{

constexpr Color White;

} // namespace

void BaseTarget::Describe(Fields<BaseTarget>& fields)
{
    fields.Base<BaseRayCastTarget>().Add<&BaseTarget::MeshList, &BaseTarget::ExitPoint>();
}

void BaseTarget::Init(const PlaneData& data, int number)
{
    _data = data;
    _number = number;
    SetColor(White);
}

void BaseTarget::SetInfo(const Bus& bus)
{
    _isFound = true;
    _endColor = bus.Data().Color;
}

void BaseTarget::SetAnimationProgress(float value)
{
    const float share = std::clamp(value, 0.0f, 1.0f);
    // Each channel is blended by itself: one that goes from 1 to 0.2 stands at 0.4 when the share
    // is 0.75.
    const auto blend = [&](float Color::* channel) { return std::lerp(White.*channel, _endColor.*channel, share); };
    SetColor({blend(&Color::R), blend(&Color::G), blend(&Color::B), blend(&Color::A)});
}

void BaseTarget::SetColor(const Color& color)
{
    for (const Ref<Renderer>& part : MeshList)
        part->SetColor(Property::Color, color, 0);
}

void BaseTarget::ResetInfo()
{
    _isFound = false;
    _endColor = White;
}

} // namespace Tarmora::BoardingThePlane
