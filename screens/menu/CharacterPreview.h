#pragma once

#include "base/GameKinds.h"
#include "engine/objects/Component.h"

namespace Engine
{

class Animator;

} // namespace Engine

namespace Tarmora
{

// A loop's character outside the levels: at home, or in an offer.
class CharacterPreview final : public Engine::Component
{
public:
    CharacterType Type() const { return _type; }

    void SetDanceState() { SetDancing(true); }
    void ResetDanceState() { SetDancing(false); }

    static void Describe(Engine::Fields<CharacterPreview>& fields);

private:
    void SetDancing(bool isDancing);

    CharacterType _type{};

    Engine::Ref<Engine::Animator> _animator;
};

} // namespace Tarmora
