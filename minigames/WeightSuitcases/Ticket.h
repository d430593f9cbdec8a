#pragma once

#include "base/Text/Text.h"
#include "engine/objects/SceneObject.h"

namespace Tarmora::WeightSuitcases
{

// The luggage tag that goes onto a shut suitcase and is stamped there. Its pivot is on its upper face.
class Ticket final : public Engine::Component
{
public:
    // Where the stamp lands.
    Engine::SceneObject& LabelTargetTransform() const { return *_labelTargetTransform; }
    Ambrell::UI::Text& MaxWeightText() const { return *_maxWeightText; }

    static void Describe(Engine::Fields<Ticket>& fields);

private:
    Engine::Ref<Engine::SceneObject> _labelTargetTransform;
    Engine::Ref<Ambrell::UI::Text> _maxWeightText;
};

} // namespace Tarmora::WeightSuitcases
