#pragma once

#include "engine/graphics/Material.h"
#include "engine/objects/Assets.h"
#include "minigames/SuitcasePacking/suitcase/Container.h"
#include "minigames/SuitcasePacking/suitcase/Diaphragm.h"
#include "minigames/SuitcasePacking/suitcase/Lock.h"

namespace Tarmora::SuitcasePacking
{

class Option;

// These mark the two halves of a shell.
class BottomPart final : public Engine::Component
{};

class CoverPart final : public Engine::Component
{};

// The open suitcase, with its two layers and the cloth between them. A small load leaves the upper layer unused.
class Suitcase final : public Entity
{
public:
    // In the option's order.
    std::vector<Engine::Ref<Lock>> Locks;
    // None if the option names a shell that isn't there.
    Engine::Ref<CoverPart> CurrentCoverPart;

    void Init(const Option& option);

    // 0 is the bottom layer.
    Container& operator[](int level) const { return *_containers.at(static_cast<std::size_t>(level)); }
    SuitcasePacking::Diaphragm& Diaphragm() const { return *_diaphragm; }

    // Only this layer takes and gives things.
    void SetActiveLevel(int level);
    void SetInactiveLevel(int level) { (*this)[level].SetInteract(false); }

    Engine::Tween CloseCover();
    // It jumps upright.
    Engine::Tween PlayFinalAnimation();

    static void Describe(Engine::Fields<Suitcase>& fields);

private:
    void SetSkin(int skinIndex);
    void SetTexture(std::shared_ptr<Engine::Texture> texture);
    void SetLocks(const std::vector<Engine::LazyRef<Engine::SceneObject>>& templates);

    std::vector<Engine::Ref<Container>> _containers;
    Engine::Ref<Engine::SceneObject> _cover;
    // Each bottom goes with the cover of the same index.
    std::vector<Engine::Ref<BottomPart>> _bottoms;
    std::vector<Engine::Ref<CoverPart>> _covers;
    Engine::Ref<SuitcasePacking::Diaphragm> _diaphragm;
    // These show the option's pattern, on a copy of the material.
    std::vector<Engine::Ref<Engine::Renderer>> _meshRenderers;
    std::shared_ptr<Engine::Material> _material;
    Engine::Ref<Engine::SceneObject> _sticker;
    Engine::Ref<Engine::SceneObject> _lockTransform;
};

} // namespace Tarmora::SuitcasePacking
