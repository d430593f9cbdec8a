#pragma once

#include "engine/tweens/Tween.h"
#include "ui/images/Image.h"

namespace Tarmora::TicketsCutting
{

// The face that pops up beside the blade to tell how a cut went. It fades by its image's material, so no other image
// may share that.
class EmojiController final : public Engine::Component
{
public:
    // Hides it.
    void Init();
    void Show(const std::shared_ptr<Engine::Sprite>& sprite);
    void ShowPositive() { Show(_positiveSmile); }
    void ShowNegative() { Show(_negativeSmile); }

    static void Describe(Engine::Fields<EmojiController>& fields);

private:
    void OnDestroyed() override { SetOpacity(1); }

    float Opacity() const;
    void SetOpacity(float opacity);
    Engine::Tween FadeTo(float opacity, float seconds);

    Engine::Ref<Ambrell::UI::Image> _image;
    std::shared_ptr<Engine::Sprite> _positiveSmile, _negativeSmile;
    Engine::Tween _sequence;
};

} // namespace Tarmora::TicketsCutting
