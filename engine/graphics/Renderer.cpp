/*
 * Keeps the materials, property values and drawing order of a visible component, and a list of the
 * renderers that are enabled. Materials() puts in the usual material while there is none, and most
 * access to materials passes through it. A property is looked up in the values of the slot, then
 * in those of the whole renderer, then in the material. _isOwn marks the slots whose material is a
 * private copy, and MakeItem packs everything for one draw.
 */
#include "engine/graphics/Renderer.h"

#include "engine/graphics/PropertyData.h"
#include "engine/graphics/Texture.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"

#include <algorithm>

namespace Engine
{

namespace
{

// The list is never deleted, so renderers that are disabled while the program shuts down can still
// take themselves out.
std::vector<Renderer*>& Running()
{
    static auto& running = *new std::vector<Renderer*>;
    return running;
}

const PropertyValues None;

} // namespace

void Renderer::Describe(Fields<Renderer>& fields)
{
    fields.Add<&Renderer::_materials, &Renderer::_values, &Renderer::_slotValues, &Renderer::_sortingOrder,
               &Renderer::_castsShadow, &Renderer::_receivesShadow>();
}

// The span points into the list itself. Enabling or disabling a renderer changes that list, so
// don't do so while walking through the span.
std::span<Renderer* const> Renderer::All() { return Running(); }

void Renderer::OnEnabled()
{
    Running().push_back(this);
    OnShown();
}

void Renderer::OnDisabled()
{
    std::erase(Running(), this);
    OnHidden();
}

void Renderer::OnCopied(const Component& source)
{
    // What the source had for itself, the copy has for itself too.
    _isOwn = static_cast<const Renderer&>(source)._isOwn;
    // The source's materials must already be in _materials. _isOwn may be shorter than that list,
    // and a marked slot is never empty, since OwnMaterial marks only after copying.
    for (std::size_t slot = 0; slot < _isOwn.size(); ++slot)
        if (_isOwn[slot])
            _materials[slot] = std::make_shared<Material>(*_materials[slot]);
}

std::vector<std::shared_ptr<Material>>& Renderer::Materials() const
{
    if (_materials.empty())
        _materials.push_back(Material::Load(UsualMaterial()));
    return _materials;
}

const std::shared_ptr<Material>& Renderer::SharedMaterial(int slot) const
{
    static const std::shared_ptr<Material> none;
    // SlotCount() has to run first: it fills an empty list. A slot past the end gives an empty
    // pointer.
    return slot < SlotCount() ? _materials[static_cast<std::size_t>(slot)] : none;
}

void Renderer::SetSharedMaterial(std::shared_ptr<Material> material, int slot)
{
    const auto index = static_cast<std::size_t>(slot);
    // Slots that are skipped stay empty: setting slot 2 on an empty list makes three slots, and
    // the usual material is no longer put in.
    _materials.resize(std::max(_materials.size(), index + 1));
    _materials[index] = std::move(material);
    // Without this, OwnMaterial would take the new shared material for a private copy, and changes
    // to it would show on other renderers.
    if (index < _isOwn.size())
        _isOwn[index] = false;
}

void Renderer::SetSharedMaterials(std::vector<std::shared_ptr<Material>> materials)
{
    _materials = std::move(materials);
    _isOwn.clear();
}

const std::shared_ptr<Material>& Renderer::OwnMaterial(int slot)
{
    // Throws if there is no such slot. An empty slot stays empty and unmarked.
    std::shared_ptr<Material>& material = Materials().at(static_cast<std::size_t>(slot));
    _isOwn.resize(_materials.size());
    if (!_isOwn[static_cast<std::size_t>(slot)] && material) {
        material = std::make_shared<Material>(*material);
        _isOwn[static_cast<std::size_t>(slot)] = true;
    }
    return material;
}

PropertyValues& Renderer::Change(int slot)
{
    if (slot == AllSlots)
        return _values;
    // Growing may move the sets, so references to a slot's values don't outlast a call with a
    // higher slot.
    _slotValues.resize(std::max(_slotValues.size(), static_cast<std::size_t>(slot) + 1));
    return _slotValues[static_cast<std::size_t>(slot)];
}

const PropertyValues& Renderer::Values(int slot) const
{
    if (slot == AllSlots)
        return _values;
    return static_cast<std::size_t>(slot) < _slotValues.size() ? _slotValues[static_cast<std::size_t>(slot)] : None;
}

Vector4 Renderer::VectorOf(Property property, int slot) const
{
    // For AllSlots both entries are the same set.
    for (const PropertyValues* values : {&Values(slot), &_values})
        if (const Vector4* value = values->FindVector(property))
            return *value;
    const std::shared_ptr<Material>& material = SharedMaterial(slot);
    return material ? material->VectorOf(property) : Vector4(0);
}

Color Renderer::ColorOf(Property property, int slot) const
{
    const Vector4 value = VectorOf(property, slot);
    return {value.x, value.y, value.z, value.w};
}

std::shared_ptr<Texture> Renderer::TextureOf(Property property, int slot) const
{
    for (const PropertyValues* values : {&Values(slot), &_values})
        if (const std::shared_ptr<Texture>* value = values->FindTexture(property))
            return *value;
    const std::shared_ptr<Material>& material = SharedMaterial(slot);
    return material ? material->TextureOf(property) : Texture::White();
}

void Renderer::CheckSortingLayer(std::string_view name)
{
    if (!name.empty() && name != SortingLayer)
        Log::Warning("There is no sorting layer \"" + std::string(name) + "\"");
}

DrawItem Renderer::MakeItem(int slot) const
{
    DrawItem item;
    // Material, Values and SlotValues are plain pointers that keep nothing alive: use the item
    // before this renderer's materials or values change. SlotValues is never null, as Values falls
    // back to None.
    item.Material = SharedMaterial(slot).get();
    item.Values = &_values;
    item.SlotValues = &Values(slot);
    item.Place = Object().WorldMatrix();
    item.Position = Object().Position();
    item.Layer = Object().Layer();
    item.SortingOrder = _sortingOrder;
    item.CastsShadow = _castsShadow;
    item.ReceivesShadow = _receivesShadow;
    return item;
}

} // namespace Engine
