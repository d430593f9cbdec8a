#include "minigames/TicketsCutting/Tickets.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/physics/Body.h"
#include "engine/platform/Random.h"

#include <algorithm>

namespace Tarmora::TicketsCutting
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

// Each full drop pushes the strips off by it.
constexpr Vector3 MoveOffset{0, 0, 0.001f};

// Between these, a cut counts for the line at that point.
std::pair<float, float> GetBounds(float point) { return {point - 0.013f, point + 0.013f}; }

void ChangeColliderSizeY(BoxCollider& collider, float y, bool reduceZ)
{
    constexpr float Reduction = 0.005f;
    const Vector3 size = collider.Size();
    collider.SetSize({size.x, y, reduceZ && size.z > Reduction ? size.z - Reduction : size.z});
}

// Strips don't turn, and are braked by the air: else a block of them bounces apart as it lands. No two fall quite
// alike, or those of one drop would come to rest exactly where those of the last one lie, and the prints would mix.
void SetRigidbodyParams(Body& body)
{
    body.SetFreeze(Freeze::Turns());
    body.SetDrag(Random::Real(0.9985f, 0.9993f), 0);
}

} // namespace

void Tickets::Describe(Fields<Tickets>& fields) { fields.Add<&Tickets::_material>(); }

bool Tickets::CheckAccuracy(float pos)
{
    return std::ranges::any_of(Points, [&](float line) {
        const auto [low, high] = GetBounds(line);
        return low < pos && pos < high;
    });
}

void Tickets::Init(std::shared_ptr<Texture> texture)
{
    _texture = std::move(texture);
    for (const SceneObject* sheet : Object().Children())
        sheet->Get<MeshRenderer>()->SetValues(GetRendererValues());
}

PropertyValues Tickets::GetRendererValues() const
{
    PropertyValues values;
    if (_texture)
        values.SetTexture("_MainTex", _texture);
    return values;
}

void Tickets::Slice(SceneObject& sheet, const SceneObject& blade)
{
    const float pos = sheet.Parent()->ToLocal(blade.Position()).z;
    if (std::exchange(_pos, pos) != pos)
        _cutResults.clear();

    const SlicedMesh& pieces = CutResultOf(sheet, blade);
    if (pieces.Lower)
        _lowerPieces.emplace_back(CreatePiece(sheet, pieces.Lower));
    if (pieces.Upper)
        SetLoose(CreatePiece(sheet, pieces.Upper));
    // It lives until the frame ends, and would push its own pieces away.
    sheet.Get<Collider>()->SetEnabled(false);
    Destroy(sheet);
}

const SlicedMesh& Tickets::CutResultOf(const SceneObject& sheet, const SceneObject& blade)
{
    const auto [result, isNew] = _cutResults.try_emplace(sheet.Get<MeshRenderer>()->Mesh());
    if (isNew)
        result->second = MeshSlicer::Slice(sheet, blade.Position(), {0, 0, -1});
    return result->second;
}

SceneObject& Tickets::CreatePiece(const SceneObject& sheet, std::shared_ptr<Mesh> mesh) const
{
    SceneObject& piece = MeshSlicer::CreatePiece(sheet, std::move(mesh));
    MeshRenderer& renderer = *piece.Get<MeshRenderer>();
    renderer.SetSharedMaterial(_material);
    renderer.SetValues(GetRendererValues());
    return piece;
}

void Tickets::SetLoose(SceneObject& piece)
{
    piece.SetLayer(Layer);
    BoxCollider& collider = piece.Add<BoxCollider>();
    ChangeColliderSizeY(collider, 0.005f, true);
    collider.SetFast(true);
    SetRigidbodyParams(piece.Add<Body>());
    _upperPieces.emplace_back(piece);
}

void Tickets::NormalizeColliders()
{
    for (const Ref<SceneObject>& piece : _upperPieces) {
        if (!piece)
            continue;
        piece->SetLocalPosition(piece->LocalPosition() - MoveOffset);
        ChangeColliderSizeY(*piece->Get<BoxCollider>(), 0.004f, false);
    }
    CuttingOver(CheckAccuracy(_pos));
}

Task<> Tickets::AddCollidersWhenLeftBy(Ref<SceneObject> blade)
{
    co_await Delay(400ms);
    const auto reachesBlade = [&](const Ref<SceneObject>& piece) {
        return piece && piece->Get<MeshRenderer>()->WorldBounds().Max.y >= blade->Position().y;
    };
    while (std::ranges::any_of(_lowerPieces, reachesBlade))
        co_await NextFrame();
    AddCollidersToLowers();
}

void Tickets::AddCollidersToLowers()
{
    for (const Ref<SceneObject>& piece : _lowerPieces) {
        if (!piece)
            continue;
        piece->SetTag(std::string(Tag));
        piece->Add<BoxCollider>();
    }
    _lowerPieces.clear();
}

void Tickets::LetGo()
{
    Object().Get<Body>()->SetKinematic(false);
    const Ref<BoxCollider> box = Object().Get<BoxCollider>();
    box->SetTrigger(false);
    Ambrell::DelayedCall::Run(1100ms, *this, [box] { Destroy(box); });
}

} // namespace Tarmora::TicketsCutting
