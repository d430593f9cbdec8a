#pragma once

#include "engine/graphics/DrawList.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/PropertyValues.h"
#include "engine/objects/Component.h"
#include "engine/objects/Fields.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

namespace Engine
{

// What every visible component has: materials by slot, values of its own for their properties, a place in the drawing
// order. A kind of its own derives from this and adds its items when it is asked to draw.
//
// Three things can say what a property is: the values of this renderer, for one slot or for all; its own copy of the
// material; the material that it shares with others. The first that says something wins.
class Renderer : public Component
{
public:
    // Those that are switched on.
    static std::span<Renderer* const> All();

    // The box around it in the world, as of this moment, also while it is switched off.
    virtual Bounds WorldBounds() const = 0;

    // --- Materials. Without any, it has the usual one of its kind. ---

    int SlotCount() const { return static_cast<int>(Materials().size()); }
    const std::shared_ptr<Material>& SharedMaterial(int slot = 0) const;
    void SetSharedMaterial(std::shared_ptr<Material> material, int slot = 0);
    void SetSharedMaterials(std::vector<std::shared_ptr<Material>> materials);
    // A copy that belongs to this renderer, made when it is first asked for.
    const std::shared_ptr<Material>& OwnMaterial(int slot = 0);

    // --- Values of this renderer ---

    static constexpr int AllSlots = -1;

    void SetFloat(Property property, float value, int slot = AllSlots) { Change(slot).SetFloat(property, value); }
    void SetColor(Property property, const Color& color, int slot = AllSlots)
    {
        Change(slot).SetColor(property, color);
    }
    void SetVector(Property property, const Vector4& value, int slot = AllSlots)
    {
        Change(slot).SetVector(property, value);
    }
    void SetTexture(Property property, std::shared_ptr<Texture> texture, int slot = AllSlots)
    {
        Change(slot).SetTexture(property, std::move(texture));
    }
    void SetTiling(Property texture, const Vector2& tiling, const Vector2& offset = {0, 0}, int slot = AllSlots)
    {
        Change(slot).SetTiling(texture, tiling, offset);
    }
    // The whole set: to read it, to replace it, or to take it away with {}.
    const PropertyValues& Values(int slot = AllSlots) const;
    void SetValues(PropertyValues values, int slot = AllSlots) { Change(slot) = std::move(values); }

    // What is in force, wherever it comes from.
    float FloatOf(Property property, int slot = 0) const { return VectorOf(property, slot).x; }
    Color ColorOf(Property property, int slot = 0) const;
    Vector4 VectorOf(Property property, int slot = 0) const;
    std::shared_ptr<Texture> TextureOf(Property property, int slot = 0) const;

    // --- Order ---

    int SortingOrder() const { return _sortingOrder; }
    void SetSortingOrder(int order) { _sortingOrder = order; }
    // All renderers are in this sorting layer. Who asks for another one by name gets a warning.
    static constexpr std::string_view SortingLayer = "Default";
    static void CheckSortingLayer(std::string_view name);

    bool CastsShadow() const { return _castsShadow; }
    void SetCastsShadow(bool castsShadow) { _castsShadow = castsShadow; }
    bool ReceivesShadow() const { return _receivesShadow; }
    void SetReceivesShadow(bool receivesShadow) { _receivesShadow = receivesShadow; }

    static void Describe(Fields<Renderer>& fields);

protected:
    friend class Graphics;

    // Adds what is to be seen in this frame. Called once a frame, after all steps.
    virtual void Draw(DrawList& list) = 0;
    // An item with everything filled in that all renderers have in common; mesh and bounds are still to come.
    DrawItem MakeItem(int slot = 0) const;

    virtual const char* UsualMaterial() const { return "Materials/Lit"; }

    // Instead of OnEnabled and OnDisabled, which are taken.
    virtual void OnShown() {}
    virtual void OnHidden() {}

    void OnCopied(const Component& source) override;

private:
    void OnEnabled() final;
    void OnDisabled() final;
    PropertyValues& Change(int slot);
    std::vector<std::shared_ptr<Material>>& Materials() const;

    mutable std::vector<std::shared_ptr<Material>> _materials;
    std::vector<bool> _isOwn; // by slot
    PropertyValues _values;
    std::vector<PropertyValues> _slotValues;
    int _sortingOrder = 0;
    bool _castsShadow = true;
    bool _receivesShadow = true;
};

} // namespace Engine
