/*
 * Fills one post and builds its entrance. SetData sets photo and caption and leaves the post
 * transparent, which needs the panels made by Init. Show picks a new random number of likes and
 * returns a tween that fades and pulses the post in, with the likes counting up if asked.
 */
#include "minigames/SeatingPeople/Publication.h"

#include "base/TextLocalizationCore/Texts.h"
#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"

#include <cmath>

namespace Tarmora::SeatingPeople
{

using namespace Engine;

void Publication::Describe(Fields<Publication>& fields)
{
    fields.Add<&Publication::_photo, &Publication::_postText, &Publication::_countLikes, &Publication::_likeIcon>();
}

void Publication::SetData(std::shared_ptr<Sprite> sprite)
{
    _photo->SetSprite(std::move(sprite));
    _postText->SetValue(Ambrell::Localization::Texts::SeatingPeopleScene::PostName.Value());
    _panels.SetAlpha(0);
}

int Publication::GetRandomLikes() { return Random::Whole(MinLikes, MaxLikes); }

void Publication::SetLikes(int value)
{
    _currentLikes = value;
    _countLikes->SetValue(std::to_string(value));
}

Tween Publication::Show(float duration, bool isShowLikesAnimation)
{
    const int likes = GetRandomLikes();
    // Set before LikesAnimation is built, because that takes the current count as its start: 0
    // when counting up.
    SetLikes(isShowLikesAnimation ? 0 : likes);
    Object().SetLocalScale(1);

    // For a duration of 0.6 the fade lasts 0.7 s, the pulse 0.24 s out and 0.24 s back, and the
    // likes count from 0.14 s to 0.38 s.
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
    // Rounds instead of cutting off, so 349.6 shows as 350.
    const auto count = [this](float value) { SetLikes(static_cast<int>(std::lround(value))); };
    return Sequence()
        .Append(TweenFromTo(*this, static_cast<float>(_currentLikes), static_cast<float>(likes), duration, count))
        .Join(PunchScale(_likeIcon->Object(), Vector3(0.3f), 0.15f).Loops(2));
}

} // namespace Tarmora::SeatingPeople
