#pragma once

#include "engine/objects/Component.h"
#include "engine/tweens/Curve.h"
#include "minigames/Wrapping/config/MaterialsData.h"

#include <optional>

namespace Engine
{

class MeshRenderer;
class ParticleSystem;
class RenderTexture;

} // namespace Engine

namespace Tarmora::Wrapping
{

// A shell of film, and the mask that says where it is seen.
struct ItemRenderingData
{
    Engine::Ref<Engine::MeshRenderer> Renderer;
    Engine::Ref<Engine::MeshRenderer> InnerRenderer;
    std::shared_ptr<Engine::RenderTexture> SplatMap;
};

// A piece of luggage on the turntable. Each film that is wound onto it is a shell: a copy of its sleeve that shows
// wherever the spool has painted into the shell's mask, over the shells that came before.
class ItemData final : public Engine::Component
{
public:
    // Shows a shell of that film with that mask. If the last shell is of the same film, it stays, and the caller gets
    // its mask to go on with.
    void Init(FilmTypes filmType, std::shared_ptr<Engine::RenderTexture>& splatMap);
    void SetSplatMap(const std::shared_ptr<Engine::RenderTexture>& texture);

    // How far the jam has spread, 0 to 1, if the item leaks.
    void UpdateBloodProgress(float bloodProgress);
    // How strongly it sparkles, 0 to 1, if the last shell is gold.
    void GoldFxSetAlpha(float progress);
    void StartGoldFx();

    // Degrees a second.
    float RotationSpeed() const { return _rotationSpeed; }
    // The spool's lowest and highest y.
    Engine::Vector2 HeighRange() const { return _heighRange; }
    // Half the band's height in the mask, by the squared distance from the item's axis.
    const Engine::Curve& BrushCurveSize() const { return _brushCurveSize; }
    // The end of the film.
    Engine::Ref<Engine::SceneObject> FilmAnchor() const { return _filmAnchor; }
    float DrawLineStep() const { return _drawLineStep; }
    // After so much wrapping the jam has spread in full.
    float TargetProgressSeconds() const { return _targetProgressSeconds; }
    const std::vector<MaterialsData>& Materials() const { return _materials; }
    // For the floor. None unless the item leaks.
    const std::shared_ptr<Engine::Material>& BloodPuddleMaterial() const { return _ownPuddleMaterial; }
    // Masks that stand still while the item turns; perhaps none.
    Engine::Ref<Engine::SceneObject> ExternalMasks() const { return _externalMasks; }
    bool ShowMovingMask() const { return _showMovingMask; }
    bool UseSmallMask() const { return _useSmallMask; }

    // How often a film's print repeats on its way round.
    float PrintRepeats() const;
    // How far the last shell stands off the sleeve.
    float ShellDistance() const { return _displacement + DisplacementOffset; }

    static void Describe(Engine::Fields<ItemData>& fields);

private:
    static constexpr float DisplacementOffset = 0.01f;
    static constexpr float DisplacementStep = 0.001f;
    static constexpr std::size_t MostShells = 4;

    void OnCreated() override;
    void SpawnShell(FilmTypes filmType, const std::shared_ptr<Engine::RenderTexture>& splatMap);
    void DressShell(FilmTypes filmType);

    // The sleeve. Its object is what shells are copied from: below it stand the inner side and the gold sparkle.
    Engine::Ref<Engine::MeshRenderer> _renderer;
    Engine::Ref<Engine::MeshRenderer> _bloodRenderer; // perhaps none
    float _rotationSpeed = 300;
    Engine::Vector2 _heighRange{0, 1};
    Engine::Curve _brushCurveSize;
    Engine::Ref<Engine::SceneObject> _filmAnchor;
    float _drawLineStep = 0.1f;
    float _targetProgressSeconds = 1;
    std::vector<MaterialsData> _materials;
    std::shared_ptr<Engine::Material> _bloodPuddleMaterial;
    Engine::Ref<Engine::SceneObject> _externalMasks;
    bool _showMovingMask = false;
    bool _useSmallMask = false;

    std::optional<FilmTypes> _lastSelectedFilm;
    ItemRenderingData _lastSpawnedData;
    Engine::Ref<Engine::ParticleSystem> _goldFx;
    // The oldest first.
    std::vector<Engine::Ref<Engine::SceneObject>> _spawnedFilms;
    float _displacement = 0;
    int _renderQueue = 0;
    std::shared_ptr<Engine::Material> _ownPuddleMaterial;
};

} // namespace Tarmora::Wrapping
