/*
 * Brings in a smiley, its rays and a word of praise as one joint motion. The endless turning and
 * rocking start once at creation and touch only rotation, while Show works on scale and the text's
 * alpha, so the two don't disturb each other.
 */
#include "screens/widgets/PerfectSmileElement.h"

#include "base/Text/Text.h"
#include "base/TextLocalizationCore/Texts.h"
#include "core/kit/AnyOf.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/widgets/Reveal.h"
#include "ui/images/Image.h"

namespace Tarmora
{

namespace
{

// The mesh's scale in full view, to which Show grows it from zero.
constexpr float SmileScale = 30;

} // namespace

void PerfectSmileElement::OnCreated()
{
    Reveal::Turn(_shineSprite->Object());
    Reveal::Rock(_smileMesh->Object());
    using Praise = Ambrell::Localization::Texts::VictoryPopup;
    // The list is filled here, before Show draws from it.
    _messages = {Praise::Awesome, Praise::Fantastic, Praise::Perfect, Praise::GoosJob};
}

Engine::Tween PerfectSmileElement::Show(float duration)
{
    static const Engine::Property MainTex("_MainTex");
    _messageText->SetValue(Engine::UpperCase(AnyOf(_messages)));
    _smileFx->SetTexture(MainTex, AnyOf(_smileFxTextures));
    // All three start together and the longest sets the end: for a duration of 0.4 the smiley
    // takes 0.5, the rays 0.4 and the heading 0.44.
    return Engine::Sequence()
        .Append(Reveal::Item(_smileMesh->Object(), Engine::Vector3(SmileScale), duration))
        .Join(Reveal::Shine(_shineSprite->Object(), Engine::Vector3(1), duration))
        .Join(Reveal::Heading(*_messageText, duration));
}

void PerfectSmileElement::Describe(Engine::Fields<PerfectSmileElement>& fields)
{
    fields.Add<&PerfectSmileElement::_shineSprite, &PerfectSmileElement::_smileMesh, &PerfectSmileElement::_messageText,
               &PerfectSmileElement::_smileFx, &PerfectSmileElement::_smileFxTextures>();
}

} // namespace Tarmora
