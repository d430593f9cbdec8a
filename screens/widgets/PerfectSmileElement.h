#pragma once

#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

#include <memory>
#include <string>
#include <vector>

namespace Engine
{

class MeshRenderer;
class ParticleSystem;
class Texture;

} // namespace Engine

namespace Ambrell::UI
{

class Image;
class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// A beaming smiley before turning rays, with a word of praise.
class PerfectSmileElement final : public Ambrell::UI::Element, public Ambrell::UI::IRecyclable
{
public:
    // The word and the particles are drawn by lot each time.
    Engine::Tween Show(float duration);

    static void Describe(Engine::Fields<PerfectSmileElement>& fields);

private:
    void OnCreated() override;

    Engine::Ref<Ambrell::UI::Image> _shineSprite;
    Engine::Ref<Engine::MeshRenderer> _smileMesh;
    Engine::Ref<Ambrell::UI::Text> _messageText;
    Engine::Ref<Engine::ParticleSystem> _smileFx;
    std::vector<std::shared_ptr<Engine::Texture>> _smileFxTextures;

    std::vector<std::string> _messages;
};

} // namespace Tarmora
