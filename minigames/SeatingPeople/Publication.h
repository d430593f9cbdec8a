#pragma once

#include "base/Text/Text.h"
#include "engine/graphics/SpriteRenderer.h"
#include "screens/widgets/AnimatedPanels.h"

namespace Tarmora::SeatingPeople
{

// One post of the feed: a photo with a caption, a heart and a count.
class Publication final : public Engine::Component
{
public:
    // The greater one is never reached.
    static constexpr int MinLikes = 200, MaxLikes = 800;

    void Init() { _panels = AnimatedPanels(Object()); }
    // It can't be seen until it is shown.
    void SetData(std::shared_ptr<Engine::Sprite> sprite);
    Engine::Tween Show(float duration, bool isShowLikesAnimation);
    Engine::Tween Hide() { return DoFade(0, 0.25f); }

    static void Describe(Engine::Fields<Publication>& fields);

private:
    static int GetRandomLikes();
    void SetLikes(int value);
    Engine::Tween DoFade(float value, float time) { return _panels.TweenFade(value, time, 0, Engine::Ease::OutBack); }
    Engine::Tween LikesAnimation(float duration, int likes);

    Engine::Ref<Engine::SpriteRenderer> _photo;
    Engine::Ref<Ambrell::UI::Text> _postText;
    Engine::Ref<Ambrell::UI::Text> _countLikes;
    Engine::Ref<Engine::SpriteRenderer> _likeIcon;

    AnimatedPanels _panels;
    int _currentLikes = 0;
};

} // namespace Tarmora::SeatingPeople
