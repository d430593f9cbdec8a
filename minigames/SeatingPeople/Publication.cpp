#include "minigames/SeatingPeople/Publication.h"

#include "base/TextLocalizationCore/Texts.h"
#include "core/VibrationManager.h"
#include "core/kit/SpriteExtensions.h"
#include "core/kit/TextExtensions.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <cmath>

namespace Tarmora::SeatingPeople
{

using namespace Engine;

using Ambrell::UI::Text;

void Publication::Describe(Fields<Publication>& fields)
{
    fields.Add<&Publication::_photo, &Publication::_postText, &Publication::_countLikes, &Publication::_likeIcon>();
}

void Publication::Init()
{
    _sprites = Object().FindAll<SpriteRenderer>();
    _texts = Object().FindAll<Text>();
}

void Publication::SetData(std::shared_ptr<Sprite> sprite)
{
    _photo->SetSprite(std::move(sprite));
    _postText->SetValue(Ambrell::Localization::Texts::SeatingPeopleScene::PostName.Value());
    for (const Ref<SpriteRenderer>& picture : _sprites)
        SpriteExtensions::SetAlpha(*picture, 0);
    for (const Ref<Text>& text : _texts)
        Ambrell::UI::TextExtensions::SetAlpha(*text, 0);
}

int Publication::GetRandomLikes() { return Random::Whole(MinLikes, MaxLikes); }

void Publication::SetLikes(int value)
{
    _currentLikes = value;
    _countLikes->SetValue(std::to_string(value));
}

Tween Publication::DoFade(float value, float time)
{
    const TweenSequence fade = Sequence();
    for (const Ref<SpriteRenderer>& picture : _sprites)
        fade.Insert(0, Fade(picture, value, time).Ease(Ease::OutBack));
    for (const Ref<Text>& text : _texts)
        fade.Insert(0, Fade(text, value, time).Ease(Ease::OutBack));
    return fade;
}

Tween Publication::Show(float duration, bool isShowLikesAnimation)
{
    const int likes = GetRandomLikes();
    SetLikes(isShowLikesAnimation ? 0 : likes);
    Object().SetLocalScale(1);

    const float fadeTime = duration + 0.1f;
    const auto vibrate = [] { VibrationManager::Vibrate(Ambrell::HapticType::LightImpact); };
    const TweenSequence entrance =
        Sequence()
            .Insert(0, DoFade(1, fadeTime).OnCompleted(*this, vibrate))
            .Insert(0, ScaleTo(Object(), 1.2f, duration * 0.4f).Loops(2, Loop::BackAndForth));
    if (isShowLikesAnimation)
        entrance.Insert(fadeTime * 0.2f, LikesAnimation(duration * 0.4f, likes));
    return entrance;
}

Tween Publication::LikesAnimation(float duration, int likes)
{
    const auto count = [this](float value) { SetLikes(static_cast<int>(std::lround(value))); };
    return Sequence()
        .Append(TweenFromTo(*this, static_cast<float>(_currentLikes), static_cast<float>(likes), duration, count))
        .Join(PunchScale(_likeIcon->Object(), Vector3(0.3f), 0.15f).Loops(2));
}

} // namespace Tarmora::SeatingPeople
