#pragma once

#include "screens/popups/ResultPopup.h"

namespace Tarmora
{

class SadSmileElement;

// Follows a level that was given up. The gift fills all the same, but never opens.
class DefeatPopup final : public ResultPopup
{
public:
    static constexpr Ambrell::UI::ParamKey<int> LevelKey{"LevelKey"};

    static void Describe(Engine::Fields<DefeatPopup>& fields);

private:
    void OnCreate() override;
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void Choreograph(const Engine::TweenSequence& opening) override;

    Engine::Ref<Engine::SceneObject> _levelInfoTransform;

    Engine::Ref<SadSmileElement> _sadSmileElement;
};

} // namespace Tarmora
