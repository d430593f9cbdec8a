#pragma once

#include "engine/objects/Component.h"
#include "engine/tweens/Tween.h"

namespace Ambrell::UI
{

class Image;

} // namespace Ambrell::UI

namespace Tarmora
{

// The rays behind a prize. They turn from Play until Hide.
class ShineElement final : public Engine::Component
{
public:
    void Init();
    void Play() { _shineTweener.Play(); }
    Engine::Tween Show(float duration);
    // They reach further out, for the prize's great moment.
    Engine::Tween Flare(float duration);
    void Hide();

    static void Describe(Engine::Fields<ShineElement>& fields);

private:
    Engine::Ref<Ambrell::UI::Image> _shineSprite;

    Engine::Tween _shineTweener;
};

} // namespace Tarmora
