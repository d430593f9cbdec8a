/*
 * Builds a hidden picture for each entry that a level offers, has the panel build the matching
 * tiles, and answers questions about the pictures. Init has to come first: it fills the map of
 * descriptions, where CreateStencil finds its templates, and then the map of pictures, which the
 * getters read.
 */
#include "minigames/StencilDrawing/StencilController.h"

#include "engine/graphics/RenderTexture.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"

#include <stdexcept>

namespace Tarmora::StencilDrawing
{

using namespace Engine;

void StencilController::Describe(Fields<StencilController>& fields)
{
    fields.Add<&StencilController::_stencilTransform, &StencilController::Panel>();
}

void StencilController::Init(const std::vector<PictureStencilData>& currentList,
                             const std::vector<GameModeConfig::PictureStencilInfo>& info, const Vector3& position,
                             float distanceBetweenButtons)
{
    _stencilTransform->SetLocalPosition(position);
    for (const auto& entry : info) {
        // The map is not cleared first, so a second Init with the same descriptions throws at the
        // first of them.
        if (_info.Contains(entry.Type))
            throw std::invalid_argument("The picture " + NameOf(entry.Type) + " is described twice");
        _info[entry.Type] = entry;
    }
    for (const PictureStencilData& entry : currentList) {
        if (!_info.Contains(entry.Type) || _pictures.Contains(entry.Type))
            throw std::invalid_argument("The picture " + NameOf(entry.Type) + " is unknown, or offered twice");
        const Ref<PictureStencil> picture = CreateStencil(entry.Type, {0, 0, 0});
        picture->Init(entry);
        picture->HideAll();
        _pictures[entry.Type] = picture;
    }
    // The panel looks up each type without a check, so it has to come after the loop above, which
    // refuses types that have no description.
    Panel->Init(currentList, _info, distanceBetweenButtons);
    // Nothing waits for the masks: Init returns while they are still being drawn, one in each
    // frame.
    PreloadMasks().Forget();
}

// A texture is read from its file when it is first drawn. One in each frame before play, so that no card stalls as it
// slides in.
Task<> StencilController::PreloadMasks()
{
    for (const Ref<Stencil>& layer : _stencilTransform->FindAll<Stencil>()) {
        co_await NextFrame();
        // One pixel is enough, since only the act of drawing matters and the result is not used.
        RenderTexture::Temporary(1, 1)->Copy(layer->Texture2D());
    }
}

Ref<PictureStencil> StencilController::CreateStencil(PictureStencilType type, const Vector3& position)
{
    const auto* info = _info.Find(type);
    if (!info)
        return {};
    return Copy(*info->Template.Get(), _stencilTransform).PutInto(_stencilTransform, position).Get<PictureStencil>();
}

Ref<PictureStencil> StencilController::GetStencil(PictureStencilType type) const
{
    const auto* picture = _pictures.Find(type);
    return picture ? *picture : Ref<PictureStencil>();
}

std::vector<PictureStencilType> StencilController::GetDefaultTypes() const
{
    std::vector<PictureStencilType> types;
    for (const auto& [type, picture] : _pictures)
        if (!picture->Data().IsPremium)
            types.push_back(type);
    return types;
}

std::optional<PictureStencilType> StencilController::GetPremiumType() const
{
    // If several pictures are premium, the first in the map's order is the answer.
    for (const auto& [type, picture] : _pictures)
        if (picture->Data().IsPremium)
            return type;
    return {};
}

bool StencilController::IsCanComplete() const
{
    // With three free pictures and one premium, any three finished ones of the four will do.
    // Without free pictures the answer is true from the start, as 0 >= 0.
    const auto complete =
        std::ranges::count_if(_pictures, [](const auto& entry) { return entry.second->IsComplete(); });
    return complete >= std::ssize(GetDefaultTypes());
}

} // namespace Tarmora::StencilDrawing
