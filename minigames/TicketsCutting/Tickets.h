#pragma once

#include "engine/graphics/Material.h"
#include "engine/graphics/MeshSlicer.h"
#include "engine/physics/BoxCollider.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"

#include <array>
#include <map>
#include <string_view>
#include <vector>

namespace Tarmora::TicketsCutting
{

// A stack of printed sheets, which are its children. A cut leaves an upper piece of each, which is past the blade and
// falls, and a lower piece, which rides on as the sheet.
class Tickets final : public Engine::Component
{
public:
    // What the blade may cut has this tag.
    static constexpr std::string_view Tag = "ToCut";
    // That of the upper pieces.
    static constexpr int Layer = 8;
    // The cutting lines, along the stack's z.
    static constexpr std::array Points{-0.186f, -0.06f, 0.065f, 0.19f};

    // Once for each full drop: whether the cut was accurate.
    Engine::Event<bool> CuttingOver;

    // Whether a cut at that z is near enough to a line.
    static bool CheckAccuracy(float pos);

    // Prints the sheets.
    void Init(std::shared_ptr<Engine::Texture> texture);
    // Replaces a sheet by its pieces.
    void Slice(Engine::SceneObject& sheet, const Engine::SceneObject& blade);
    // Ends a drop and reports it.
    void NormalizeColliders();
    // Makes the lower pieces sheets that can be cut again: after a moment, and not while the blade is among them.
    Engine::Task<> AddCollidersWhenLeftBy(Engine::Ref<Engine::SceneObject> blade);
    // It falls off the belt.
    void LetGo();

    static void Describe(Engine::Fields<Tickets>& fields);

private:
    Engine::PropertyValues GetRendererValues() const;
    const Engine::SlicedMesh& CutResultOf(const Engine::SceneObject& sheet, const Engine::SceneObject& blade);
    Engine::SceneObject& CreatePiece(const Engine::SceneObject& sheet, std::shared_ptr<Engine::Mesh> mesh) const;
    void SetLoose(Engine::SceneObject& piece);
    void AddCollidersToLowers();

    std::shared_ptr<Engine::Material> _material; // of the pieces

    std::vector<Engine::Ref<Engine::SceneObject>> _upperPieces; // of all drops
    std::vector<Engine::Ref<Engine::SceneObject>> _lowerPieces; // that have no collider yet
    // What the last cut made of each mesh. Sheets that are alike share their pieces' meshes, and are drawn in one go.
    std::map<std::shared_ptr<Engine::Mesh>, Engine::SlicedMesh> _cutResults;
    float _pos = 0; // of the last cut, along the stack's z
    std::shared_ptr<Engine::Texture> _texture;
};

} // namespace Tarmora::TicketsCutting
