/*
 * Runs a roll from its arrival on the spool to its outro, and paints film onto the item. Set
 * stores the roll and item and makes an empty mask; PlayIntro then places the film's end, prepares
 * the materials and starts the cut scene. OnFilmDragged ends the animating state, after which
 * UpdateFrame casts a ray from the spool to the end and paints wherever the item has come between.
 * The anchor, the last stamp and the strip's phase describe one point and move together in
 * PutEndAt. PrepareOutro stops the painting before the roll leaves.
 */
#include "minigames/Wrapping/spool/SpoolController.h"

#include "base/FxManager/FxManager.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/Wrapping/ItemData.h"
#include "minigames/Wrapping/WrappingController.h"
#include "minigames/Wrapping/config/ModeConfig.h"
#include "minigames/Wrapping/spool/FilmStrip.h"
#include "minigames/Wrapping/spool/PaintMask.h"
#include "minigames/Wrapping/spool/SpoolCutsceneController.h"
#include "minigames/Wrapping/table/FilmSelector.h"
#include "screens/Effects.h"

#include <glm/gtx/norm.hpp>

namespace Tarmora::Wrapping
{

using namespace Engine;

namespace
{

// Over the shells, and after the masks that hide parts of the strip.
constexpr int SpoolQueue = 4000;

float FrameTime() { return static_cast<float>(Clock::FrameTime()); }

// The share of its way that the strip catches up with in this frame.
float CatchUp() { return std::min(FrameTime() * 20, 1.0f); }

} // namespace

void SpoolController::Describe(Fields<SpoolController>& fields)
{
    fields.Base<SpoolControllerBase>()
        .Add<&SpoolController::_controller, &SpoolController::_camera, &SpoolController::_layer,
             &SpoolController::_moveSensitivity, &SpoolController::_filmTransform, &SpoolController::_edgeMaskTransform,
             &SpoolController::_drawMaterial, &SpoolController::_cutsceneController, &SpoolController::_workingPosition,
             &SpoolController::_carriage, &SpoolController::_spoolRotationGearRatio, &SpoolController::_renderers,
             &SpoolController::_offs, &SpoolController::_defaultRenderTextureFormat>();
}

// The strip has no length at first; MoveFilm stretches it.
void SpoolController::OnCreated() { _filmTransform->SetLocalScaleX(0); }

void SpoolController::OnLateUpdate() { _carriage->SetPositionY(_body->Position().y); }

void SpoolController::WarmUp()
{
    // Nothing keeps this mask, so the stamp is seen on no item.
    SplatMap::Stamp(PaintMask::Create(_defaultRenderTextureFormat), *_drawMaterial, _defaultRenderTextureFormat);
}

// --- A roll comes ---

void SpoolController::Set(FilmSelector& filmSelector, FilmTypes filmType, ItemData& item, const ModeConfig& modeConfig)
{
    _modeConfig = modeConfig;
    _currentFilm = filmSelector;
    _itemData = item;
    _filmType = filmType;
    _model = filmSelector.ControlledObject;
    _filmAnchor = item.FilmAnchor();
    SetFilmEnable(false);
    // Only while no home is stored: the anchor is still where the item has it, and the body stays
    // hidden until it has reached its working place.
    if (!_defaultAnchorPosition) {
        _body->SetActive(false);
        _defaultAnchorPosition = _filmAnchor->Position();
    }
    // Each roll paints into a mask of its own, so that its film starts from nothing.
    _splatMap = PaintMask::Create(_defaultRenderTextureFormat);
    Sequence()
        .Append(MoveTo(_body, _workingPosition->Position(), 0.2f).Ease(Ease::InQuart))
        .Join(RotateLocal(_body, {0, -100, 0}, 0.2f))
        .AppendCallback(*this, [this] { _body->SetActive(true); });
}

Tween SpoolController::PlayIntro()
{
    PlaceAnchor();
    _edgeMaskTransform->SetActive(false);
    // Until OnFilmDragged, UpdateFrame may tilt and aim but not paint.
    _animating = true;
    return Sequence()
        .AppendCallback(*this, &SpoolController::UpdateFilmMaterial)
        .Append(MoveTo(_model, _workingPosition->Position(), 0.3f))
        .Join(RotateTo(_model, {-90, -100, 0}, 0.2f))
        .AppendCallback(*this, [this] {
            _cutsceneController->Init(_filmAnchor->Position(), _itemData->UseSmallMask());
            _model->PutUnder(Model);
            Strip().StartAt(_currentFilm->Film());
            _cutsceneController->BeginFilmPulling().Forget();
        });
}

// The item may have turned since its first roll, so the anchor's old place only gives the direction. The film starts
// on the surface there, or at the corner that hides that point from the spool.
void SpoolController::PlaceAnchor()
{
    const Vector3 home = *_defaultAnchorPosition, axis(0, home.y, 0);
    _filmAnchor->SetPosition(home);
    // The ray starts one unit out from the vertical axis and runs inwards. For a home of (0.4,
    // 0.5, 0.3) it starts at (0.8, 0.5, 0.6). Home must lie off the axis, or there is no
    // direction.
    if (const auto front = Cast(axis + glm::normalize(home - axis), axis, 1))
        PutEndAt(*front);
    // This ray aims at the anchor as just moved, so it must come second. If neither ray hits, the
    // anchor stays at home, and the last stamp and phase keep their old values.
    if (const auto seen = Cast(_workingPosition->Position(), _filmAnchor->Position(), 5))
        PutEndAt(*seen);
}

void SpoolController::PutEndAt(const RayHit& hit)
{
    _filmAnchor->SetPosition(hit.Point);
    // The next band is painted from here, so a new roll isn't joined to the place where the former
    // one ended.
    _lastStamp = hit.Uv;
    Strip().SetPhase(hit.Uv.x * _itemData->PrintRepeats());
}

void SpoolController::UpdateFilmMaterial()
{
    const SpoolMaterialsData* look = _modeConfig->MaterialsData(_filmType);
    // A copy, because DrawInPos writes each stamp's values into it. It is made even for a film
    // without an entry, since painting needs a brush.
    _brush = std::make_shared<Material>(look && look->BrushMaterial ? *look->BrushMaterial : *_drawMaterial);
    if (!look)
        return;
    for (std::size_t i = 0; i < _renderers.size(); ++i) {
        // A film needs at least as many materials as there are renderers, or at() throws.
        _renderers[i]->SetSharedMaterial(look->Materials.at(i));
        _renderers[i]->OwnMaterial()->Queue = SpoolQueue;
    }
    Material& strip = *FilmMesh().OwnMaterial();
    strip.Culling = Culling::None;
    // The tiling is taken as meant for a strip 0.5 long. WrinkleTiling multiplies by the present
    // size, so at length 1 there are twice as many repeats, and wrinkles keep their size as the
    // strip stretches.
    _textureScale = strip.TilingOf("_BumpMap") / Vector2(0.5f, _filmTransform->LocalScale().y);
    _filmMovingSpeed = look->MovingSpeed;
    if (_filmType == FilmTypes::Gold)
        _spoolGoldFX = Ambrell::FxManager::GetAndPlay(Effects::FxList::SpoolGoldFX, _model);
}

void SpoolController::InitItem() { _itemData->Init(_filmType, _splatMap); }

void SpoolController::OnFilmDragged()
{
    _animating = false;
    Strip().EndAt(_filmAnchor);
    _controller->BeginWrapping();
    _edgeMaskTransform->SetActive(_itemData->ShowMovingMask());
}

// --- Wrapping ---

void SpoolController::Move(const Vector3& delta)
{
    const Vector2 range = _itemData->HeighRange();
    // The range's x is the lowest height and its y the highest.
    _body->SetPositionY(std::clamp(_body->Position().y + _moveSensitivity * delta.y, range.x, range.y));
}

std::optional<RayHit> SpoolController::Cast(const Vector3& from, const Vector3& towards, float length) const
{
    return Physics::Raycast({from, glm::normalize(towards - from)}, length, _layer);
}

void SpoolController::UpdateFrame()
{
    const Vector3 end = _filmAnchor->Position();
    Vector3 aim = end;
    // The item has turned the end of the film away, and stands between it and the spool.
    if (const auto hit = Cast(_body->Position(), end, 5); hit && glm::distance2(end, hit->Point) > 0.01f) {
        if (!_animating) {
            // This must come before PutEndAt, which overwrites the last stamp that the first band
            // starts from.
            DrawLine(end, hit->Point);
            PutEndAt(*hit);
            Strip().LieOn(hit->Normal, _itemData->ShellDistance());
        }
        TiltStrip(hit->Normal);
        aim = hit->Point;
    }
    // At 60 frames a second this goes about a thirtieth of the way from the old end to the new, so
    // the spool doesn't jerk round when the end leaps to another corner.
    AimBodyAt(glm::mix(end, aim, FrameTime() * 2));
    MoveFilm();
}

void SpoolController::TiltStrip(const Vector3& normal)
{
    // An upright side gives 0 degrees; a normal with y of 0.5 gives 30, which tilts the strip by
    // 10. The limit keeps a rounding error out of asin's reach.
    const float slope = glm::degrees(std::asin(std::min(std::abs(normal.y), 1.0f)));
    _filmTransform->SetLocalRotation(
        glm::mix(_filmTransform->LocalEulerAngles(), Vector3(slope / 3, 75, 0), CatchUp()));
}

void SpoolController::DrawLine(const Vector3& from, const Vector3& to)
{
    // A way of 0.26 with a step of 0.1 gives three stamps. There is at least one, so the division
    // below holds and even a short way is painted.
    const int stamps = std::max(static_cast<int>(std::round(glm::distance(from, to) / _itemData->DrawLineStep())), 1);
    // The rays come from the camera's side: from behind they would paint the far side of the item.
    const Vector3 toCamera = glm::normalize(_camera->Object().Position() - (from + to) / 2.0f);
    for (int i = 1; i <= stamps; ++i) {
        // Counting from 1 leaves out the start, where the last stamp already lies.
        const Vector3 point = glm::mix(from, to, static_cast<float>(i) / static_cast<float>(stamps));
        const Vector3 out = point - _itemData->Object().Position();
        // The ray starts a unit in front of the point and ends a unit behind it. A miss is
        // skipped, and the next hit's band bridges the gap. The curve is read at the squared
        // distance from the item's axis: 0.3 and 0.4 give 0.25.
        if (const auto hit = Cast(point + toCamera, point, 2))
            DrawInPos(hit->Uv, _itemData->BrushCurveSize().At(out.x * out.x + out.z * out.z) * _body->LocalScale().y);
    }
}

// The brush lays the band from the last stamp to this one, across the mask's seam if that lies between them.
void SpoolController::DrawInPos(Vector2 place, float size)
{
    _brush->SetVector("_Coordinate", Vector4(place, 0, 0));
    _brush->SetVector("_From", Vector4(_lastStamp, 0, 0));
    _brush->SetFloat("_BrushSize", size);
    SplatMap::Stamp(_splatMap, *_brush, _defaultRenderTextureFormat);
    // Only after the drawing, which needed the old value as its start.
    _lastStamp = place;

    if (_filmType == FilmTypes::Gold) {
        // Time is added with each stamp, so the gold effect grows only while film is being laid,
        // up to full strength.
        _wrappingTime += FrameTime();
        _itemData->GoldFxSetAlpha(std::min(_wrappingTime, 1.0f));
    }
}

void SpoolController::MoveFilm()
{
    const Vector3 body = _body->Position(), end = _filmAnchor->Position();
    const Vector3 middle = (body - _offs + end) * Vector3(0.47f, 0.5f, 0.48f);
    // CatchUp is about a third at 60 frames a second, and 1 from 0.05 s on, so a slow frame lands
    // on the goal and not beyond it.
    _filmTransform->SetPosition(glm::mix(_filmTransform->Position(), middle, CatchUp()))
        .SetLocalScaleX(glm::mix(_filmTransform->LocalScale().x, glm::distance(body, end) + 0.23f, CatchUp()));
    _edgeMaskTransform->SetPosition(glm::mix(_edgeMaskTransform->Position(), end, CatchUp() / 10));

    // With a multiplier of -1 the roll and the wrinkles run backwards. At 0 both rest, though the
    // strip above still follows.
    const float turning = FrameTime() * _controller->RotationSpeedMul();
    if (turning == 0)
        return;
    const Vector3 spin = _spoolRotationGearRatio * _itemData->RotationSpeed() * turning;
    // Normalizing keeps rounding errors from building up over many small turns.
    _model->SetLocalRotation(glm::normalize(_model->LocalRotation() * FromAngles(spin)));
    if (_filmMovingSpeed != Vector2(0)) {
        Material& strip = *FilmMesh().OwnMaterial();
        // While animating, the wrinkles are still fitted to the strip's length but don't run.
        const Vector2 way = _animating ? Vector2(0) : _filmMovingSpeed * turning;
        strip.SetTiling("_BumpMap", WrinkleTiling(), strip.OffsetOf("_BumpMap") + way);
    }
}

// --- A roll goes ---

void SpoolController::PrepareOutro()
{
    if (_itemData->ShowMovingMask())
        MoveLocalZ(_edgeMaskTransform, 0, 0.6f).OnCompleted(*this, [this] { _edgeMaskTransform->SetActive(false); });
    // From here on UpdateFrame leaves the mask and the anchor alone.
    _animating = true;
    MoveFilm();
}

Tween SpoolController::PlayOutro(std::function<void()> callback)
{
    HideHand();
    return _cutsceneController->PlayOutro([this, callback = std::move(callback)] {
        // The effect goes before the caller's callback, which may already bring on the next roll.
        ReleaseGoldFx();
        if (callback)
            callback();
    });
}

void SpoolController::ReleaseGoldFx()
{
    if (_spoolGoldFX)
        _spoolGoldFX->Release();
    // Emptied, so that a second call releases nothing twice.
    _spoolGoldFX = {};
}

void SpoolController::OnRestart() { _cutsceneController->OnRestart(); }

void SpoolController::ShowDragTutor(const std::function<void()>& callback)
{
    _cutsceneController->PlayRollHand(callback);
}

void SpoolController::HideHand() { _cutsceneController->HideHand(); }

// --- The strip ---

FilmStrip& SpoolController::Strip() const { return *_filmTransform->Get<FilmStrip>(); }
// The strip is the second of the renderers, so their order in the scene matters; with fewer than
// two, at() throws.
MeshRenderer& SpoolController::FilmMesh() const { return *_renderers.at(1); }
bool SpoolController::FilmEnable() const { return FilmMesh().IsEnabled(); }
void SpoolController::SetFilmEnable(bool isEnabled) { FilmMesh().SetEnabled(isEnabled); }
Vector2 SpoolController::WrinkleTiling() const { return Vector2(_filmTransform->LocalScale()) * _textureScale; }

} // namespace Tarmora::Wrapping
