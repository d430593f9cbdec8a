#pragma once

#include "ui/widgets/CheckBox.h"

#include <memory>

namespace Engine
{

class Sprite;
class SpriteRenderer;

} // namespace Engine

namespace Bistrova
{

// A check box with one picture for on and one for off.
class SpriteReplaceCheckBox final : public Ambrell::UI::CheckBox
{
public:
    static void Describe(Engine::Fields<SpriteReplaceCheckBox>& fields);

private:
    void OnCreated() override;
    void ShowValue(bool value);

    Engine::Ref<Engine::SpriteRenderer> _sprite;
    std::shared_ptr<Engine::Sprite> _onSprite, _offSprite;
};

} // namespace Bistrova
