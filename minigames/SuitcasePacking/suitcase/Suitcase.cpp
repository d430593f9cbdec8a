/*
 * Dresses the suitcase for an option and controls its layers, cover and locks. Init chooses the
 * shell, pattern and sticker, prepares the layers and the cloth, and adds the locks. It is meant
 * to run once, since SetLocks appends to Locks. Afterwards SetActiveLevel decides which layer
 * takes and gives things.
 */
#include "minigames/SuitcasePacking/suitcase/Suitcase.h"

#include "core/kit/SuitcaseHop.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "minigames/SuitcasePacking/GameModeConfig.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

namespace
{

constexpr Vector3 ClosedCoverAngles{90, -90, 90};

} // namespace

void Suitcase::Describe(Fields<Suitcase>& fields)
{
    fields
        .Add<&Suitcase::_containers, &Suitcase::_cover, &Suitcase::_bottoms, &Suitcase::_covers, &Suitcase::_diaphragm,
             &Suitcase::_meshRenderers, &Suitcase::_material, &Suitcase::_sticker, &Suitcase::_lockTransform>();
}

void Suitcase::Init(const Option& option)
{
    SetSkin(option.SkinIndex());
    if (option.SuitcaseTexture)
        SetTexture(option.SuitcaseTexture);
    if (option.Sticker)
        Copy(*option.Sticker.Get(), _sticker).PutInto(_sticker);
    for (const Ref<Container>& container : _containers) {
        container->Init();
        // Only the bottom layer can receive things at first.
        if (container != _containers.front())
            container->Collider().SetEnabled(false);
    }
    _diaphragm->Init(option.DiaphragmColor);
    SetLocks(option.Locks);
}

void Suitcase::SetSkin(int skinIndex)
{
    for (std::size_t i = 0; i < _bottoms.size(); ++i) {
        // The comparison copes with mixed signs, so a negative index matches no shell instead of
        // turning into a huge one. All shells are then switched off.
        const bool isChosen = std::cmp_equal(i, skinIndex);
        _bottoms[i]->Object().SetActive(isChosen);
        // The check in at() also covers the plain index below: with fewer covers than bottoms it
        // throws.
        _covers.at(i)->Object().SetActive(isChosen);
        if (isChosen)
            CurrentCoverPart = _covers[i];
    }
}

void Suitcase::SetTexture(std::shared_ptr<Texture> texture)
{
    // The pattern goes on a copy, so other users of the original material keep their look. All the
    // renderers share this one copy.
    const auto material = std::make_shared<Material>(*_material);
    material->SetTexture(Property::MainTex, std::move(texture));
    for (const Ref<Renderer>& renderer : _meshRenderers)
        renderer->SetSharedMaterial(material);
}

void Suitcase::SetLocks(const std::vector<LazyRef<SceneObject>>& templates)
{
    for (const LazyRef<SceneObject>& model : templates) {
        SceneObject& lock = CopyInPlace(*model.Get(), _lockTransform).SetLocalPosition(0, 0, 0).SetLocalScale(1);
        Locks.push_back(lock.Find<Lock>());
    }
}

void Suitcase::SetActiveLevel(int level)
{
    // Level 1 locks layer 0 and opens layer 1. A level that doesn't exist, such as -1, locks them
    // all.
    for (int index = 0; const Ref<Container>& container : _containers)
        container->SetInteract(index++ == level);
}

Tween Suitcase::CloseCover() { return RotateLocal(_cover, ClosedCoverAngles, 0.5f); }

Tween Suitcase::PlayFinalAnimation() { return SuitcaseHop(Object()); }

} // namespace Tarmora::SuitcasePacking
