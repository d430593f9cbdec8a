#pragma once

#include "engine/graphics/RenderTexture.h"
#include "engine/objects/Layers.h"
#include "engine/tweens/Tween.h"
#include "minigames/Wrapping/config/FilmTypes.h"
#include "minigames/Wrapping/spool/SpoolControllerBase.h"

#include <functional>
#include <optional>

namespace Ambrell
{

class PoolableFx;

} // namespace Ambrell

namespace Engine
{

class Camera;
class MeshRenderer;
struct RayHit;

} // namespace Engine

namespace Tarmora::Wrapping
{

class FilmSelector;
class FilmStrip;
class ItemData;
class ModeConfig;
class SpoolCutsceneController;
class WrappingController;

// The spool beside the turntable. While the item turns, it keeps the end of the film where the strip first touches the
// item, and paints the way that the end has come into the mask of the item's shell.
class SpoolController final : public SpoolControllerBase
{
public:
    // Has the device build the brush, which would otherwise hold up the first turn.
    void WarmUp();
    // The next roll is the first for its item.
    void ForgetItem() { _defaultAnchorPosition.reset(); }

    // --- A roll's course, in this order ---

    void Set(FilmSelector& filmSelector, FilmTypes filmType, ItemData& item, const ModeConfig& modeConfig);
    // The roll flies onto the spool; at the end the cut scene begins to pull the film.
    Engine::Tween PlayIntro();
    // The film has caught on the item, which gets its shell.
    void InitItem();
    // The film has arrived: the wrapping begins.
    void OnFilmDragged();
    // In every frame in which the item turns.
    void UpdateFrame();
    // The finger has moved so far in the world.
    void Move(const Engine::Vector3& delta);
    void PrepareOutro();
    // Parts the film and sends the roll home. Empty, and without a call, if there is no roll.
    Engine::Tween PlayOutro(std::function<void()> callback = {});
    // The roll has left.
    void ForgetModel() { _model = {}; }

    void OnRestart();
    // Shows the hand, once in a level.
    void ShowDragTutor(const std::function<void()>& callback = {});
    void HideHand();

    Engine::Ref<FilmSelector> CurrentFilm() const { return _currentFilm; }
    FilmStrip& Strip() const;
    Engine::MeshRenderer& FilmMesh() const;
    bool FilmEnable() const;
    void SetFilmEnable(bool isEnabled);
    // How often the strip's wrinkles repeat at its present size.
    Engine::Vector2 WrinkleTiling() const;

    static void Describe(Engine::Fields<SpoolController>& fields);

private:
    void OnCreated() override;
    void OnLateUpdate() override;
    void OnDestroyed() override { ReleaseGoldFx(); }

    void PlaceAnchor();
    void UpdateFilmMaterial();
    void ReleaseGoldFx();

    // The first point of the item on the way from one point towards another.
    std::optional<Engine::RayHit> Cast(const Engine::Vector3& from, const Engine::Vector3& towards, float length) const;
    void PutEndAt(const Engine::RayHit& hit);
    void TiltStrip(const Engine::Vector3& normal);
    void DrawLine(const Engine::Vector3& from, const Engine::Vector3& to);
    void DrawInPos(Engine::Vector2 place, float size);
    void MoveFilm();

    Engine::Ref<WrappingController> _controller;
    Engine::Ref<Engine::Camera> _camera;
    // Of the items' sleeves.
    Engine::LayerMask _layer;
    float _moveSensitivity = 1;
    Engine::Ref<Engine::SceneObject> _filmTransform; // the strip
    Engine::Ref<Engine::SceneObject> _edgeMaskTransform;
    std::shared_ptr<Engine::Material> _drawMaterial; // the brush of films that have none
    Engine::Ref<SpoolCutsceneController> _cutsceneController;
    Engine::Ref<Engine::SceneObject> _workingPosition;
    // Rides on the mast, at the body's height.
    Engine::Ref<Engine::SceneObject> _carriage;
    // The roll's turn for each degree of the item's.
    Engine::Vector3 _spoolRotationGearRatio{0, 0, -1.3f};
    // What shows the film; the second is the strip.
    std::vector<Engine::Ref<Engine::MeshRenderer>> _renderers;
    // Taken off the body's place in finding the strip's.
    Engine::Vector3 _offs{0};
    Engine::RenderTextureFormat _defaultRenderTextureFormat = Engine::RenderTextureFormat::Rgba32;

    Engine::Ref<const ModeConfig> _modeConfig;
    Engine::Ref<ItemData> _itemData;
    Engine::Ref<Engine::SceneObject> _filmAnchor;
    // Where the item's anchor was before its first roll.
    std::optional<Engine::Vector3> _defaultAnchorPosition;
    Engine::Ref<FilmSelector> _currentFilm;
    FilmTypes _filmType{};
    std::shared_ptr<Engine::Material> _brush;
    std::shared_ptr<Engine::RenderTexture> _splatMap;
    // Where the band ends in the mask.
    Engine::Vector2 _lastStamp{0};
    Engine::Vector2 _filmMovingSpeed{0};
    Engine::Vector2 _textureScale{1};
    // The roll comes or goes: the end of the film stays where it is.
    bool _animating = false;
    // Of gold, in the whole level.
    float _wrappingTime = 0;
    Engine::Ref<Ambrell::PoolableFx> _spoolGoldFX;
};

} // namespace Tarmora::Wrapping
