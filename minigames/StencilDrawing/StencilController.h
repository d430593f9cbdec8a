#pragma once

#include "minigames/StencilDrawing/PictureStencil.h"
#include "minigames/StencilDrawing/StencilPanel.h"

#include <optional>

namespace Tarmora::StencilDrawing
{

// Makes the pictures of a level and their panel, and knows how far they are painted.
class StencilController final : public Engine::Component
{
public:
    // How much higher each picture lies than the one before it.
    static constexpr float PictureOffsetY = 0.001f;

    Engine::Ref<StencilPanel> Panel;

    // Throws if a type comes twice in a list, or a picture has no entry in `info`.
    void Init(const std::vector<PictureStencilData>& currentList,
              const std::vector<GameModeConfig::PictureStencilInfo>& info, const Engine::Vector3& position,
              float distanceBetweenButtons);
    // None for a type that has no entry.
    Engine::Ref<PictureStencil> CreateStencil(PictureStencilType type, const Engine::Vector3& position);

    const StencilInfoMap& Info() const { return _info; }
    // None if the level doesn't offer it.
    Engine::Ref<PictureStencil> GetStencil(PictureStencilType type) const;
    int CountPictures() const { return static_cast<int>(_pictures.Count()); }
    // Those that cost no video, in the option's order.
    std::vector<PictureStencilType> GetDefaultTypes() const;
    std::optional<PictureStencilType> GetPremiumType() const;
    // As many pictures are complete as there are free ones. A premium picture counts as well.
    bool IsCanComplete() const;

    static void Describe(Engine::Fields<StencilController>& fields);

private:
    Engine::Task<> PreloadMasks();

    Engine::Ref<Engine::SceneObject> _stencilTransform;

    StencilInfoMap _info;
    Engine::OrderedMap<PictureStencilType, Engine::Ref<PictureStencil>> _pictures;
};

} // namespace Tarmora::StencilDrawing
