/*
 * Gives an item its layers of film. OnCreated hides the sleeve and takes its draw order and
 * displacement as a start; each Init then raises both and either goes on with the last shell or
 * copies the sleeve into a new one. A new shell is dressed in its film's materials before the mask
 * is set on it. The blood and gold methods only feed progress values into materials and particles.
 */
#include "minigames/Wrapping/ItemData.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/objects/Values.h"

namespace Tarmora::Wrapping
{

using namespace Engine;

void ItemData::Describe(Fields<ItemData>& fields)
{
    fields
        .Add<&ItemData::_renderer, &ItemData::_rotationSpeed, &ItemData::_heighRange, &ItemData::_brushCurveSize,
             &ItemData::_filmAnchor, &ItemData::_drawLineStep, &ItemData::_targetProgressSeconds, &ItemData::_materials,
             &ItemData::_bloodPuddleMaterial, &ItemData::_showMovingMask, &ItemData::_useSmallMask>()
        .AddOptional<&ItemData::_bloodRenderer, &ItemData::_externalMasks>();
}

void ItemData::OnCreated()
{
    _renderQueue = _renderer->SharedMaterial()->Queue;
    _displacement = _renderer->FloatOf("_Displacement");
    // From here on the sleeve serves as the source for shells and isn't drawn itself.
    _renderer->Object().SetActive(false);
    if (_bloodRenderer)
        _bloodRenderer->Object().SetActive(false);
    // A copy for this item, so that its changing "_Value" doesn't reach the configured material.
    if (_bloodPuddleMaterial)
        _ownPuddleMaterial = std::make_shared<Material>(*_bloodPuddleMaterial);
    UpdateBloodProgress(0);
}

void ItemData::Init(FilmTypes filmType, std::shared_ptr<RenderTexture>& splatMap)
{
    ++_renderQueue;
    // With a sleeve displaced by 0.02, the first shell stands at 0.02 + 0.001 + 0.01 = 0.031, and
    // the next at 0.032, just outside it.
    _displacement += DisplacementStep;
    // Nothing was selected before the first call, so that one spawns a shell. On a match the
    // caller's mask is replaced by the one already painted.
    if (filmType == _lastSelectedFilm)
        splatMap = _lastSpawnedData.SplatMap;
    else
        SpawnShell(filmType, splatMap);
    _lastSelectedFilm = filmType;

    // Comes after SpawnShell, which records the renderers that this writes to.
    SetSplatMap(splatMap);
    _lastSpawnedData.Renderer->Object().SetActive(true);
    if (_bloodRenderer)
        _bloodRenderer->Object().SetActive(true);
}

void ItemData::SpawnShell(FilmTypes filmType, const std::shared_ptr<RenderTexture>& splatMap)
{
    SceneObject& shell = Copy(_renderer->Object(), _renderer->Object().Parent());
    _spawnedFilms.emplace_back(shell);
    // The fifth shell pushes out the oldest, so at most four stay.
    if (_spawnedFilms.size() > MostShells) {
        Destroy(_spawnedFilms.front());
        _spawnedFilms.erase(_spawnedFilms.begin());
    }
    const std::vector<Ref<MeshRenderer>> renderers = shell.FindAll<MeshRenderer>();
    _lastSpawnedData = {renderers[0], renderers.size() > 1 ? renderers[1] : nullptr, splatMap};
    _goldFx = shell.Find<ParticleSystem>();
    DressShell(filmType);
}

void ItemData::DressShell(FilmTypes filmType)
{
    // A film without materials leaves the shell looking like the sleeve.
    const auto entry = std::ranges::find(_materials, filmType, &MaterialsData::FilmType);
    if (entry == _materials.end() || entry->Materials.empty())
        return;
    const auto dress = [this](MeshRenderer& renderer, const std::shared_ptr<Material>& film) -> Material& {
        renderer.SetSharedMaterial(film);
        // Set on the renderer's own material, since the film's is shared.
        renderer.OwnMaterial()->SetFloat("_Displacement", ShellDistance());
        return *renderer.OwnMaterial();
    };
    dress(*_lastSpawnedData.Renderer, entry->Materials[0]).Queue = _renderQueue;
    // Culling the front faces leaves the back ones, which are seen from within.
    if (_lastSpawnedData.InnerRenderer && entry->Materials.size() > 1 && entry->Materials[1])
        dress(*_lastSpawnedData.InnerRenderer, entry->Materials[1]).Culling = Culling::Front;
}

void ItemData::SetSplatMap(const std::shared_ptr<RenderTexture>& texture)
{
    for (const Ref<MeshRenderer>& renderer : {_lastSpawnedData.Renderer, _lastSpawnedData.InnerRenderer})
        if (renderer)
            renderer->OwnMaterial()->SetTexture("_Splat", texture);
}

void ItemData::UpdateBloodProgress(float bloodProgress)
{
    if (_ownPuddleMaterial)
        _ownPuddleMaterial->SetFloat("_Value", bloodProgress);
    if (_bloodRenderer)
        _bloodRenderer->SetFloat("_Value", bloodProgress);
}

void ItemData::GoldFxSetAlpha(float progress)
{
    // Before the first Init no film is selected, so this returns before it touches the particles.
    if (_lastSelectedFilm != FilmTypes::Gold)
        return;
    if (!_goldFx->IsPlaying())
        StartGoldFx();
    _goldFx->StartColors.assign(1, Color{1, 1, 1, progress});
}

void ItemData::StartGoldFx() { _goldFx->Play(); }

float ItemData::PrintRepeats() const { return _renderer->FloatOf("_Repeats"); }

} // namespace Tarmora::Wrapping
